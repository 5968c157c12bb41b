namespace Vexils.World.Ai.Strategy.Liberators;

/// <summary>What the player has paid for squads that still gather. One that never sets out gives it back.</summary>
public static class SquadOrder
{
    private const string EventType = "PlayerPaysForSquad";

    public static void Remember(LiberatorGroupAI squad, int price)
    {
        var deed = ServiceLocator.Get<IPlayerEventService>().NewEvent(EventType);
        deed.Add(squad.id);
        deed.Add(price);
    }

    /// <summary>The squad has done its part, whatever comes of it.</summary>
    internal static void Settle(LiberatorGroupAI squad) => Find(squad)?.data.Clear();

    internal static void PayBack(LiberatorGroupAI squad)
    {
        if (GameController.Instance.player is not { } player || Find(squad) is not { data: [_, var price] } deed)
            return;

        deed.data.Clear();
        player.propMoney += (int)price;

        // Nobody is tired, so the next one is no dearer.
        player.InvestmentDay[Investment.WarOperation] = 0;
        ServiceLocator.Get<IPlayerMessageService>().AddNewsMessage("GalaxyNews_Group_PaidBack".Localize(
            "<Star>", squad.enemyStar!.name, "<Money>", $"{price}"));
    }

    private static PlayerEvent? Find(LiberatorGroupAI squad) => ServiceLocator.Get<IPlayerEventService>()
        .FindAll(deed => deed.type == EventType && deed.data is [var id, _] && id == squad.id).FirstOrDefault();
}
