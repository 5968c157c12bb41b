namespace Vexils.World.Characters.Deals;

public static partial class Negotiation
{
    /// <summary>
    /// A hunter lets its victim go because somebody asked. The victim is grateful, sometimes in money.
    /// </summary>
    public static void LetGo(Character hunter, Character victim, Player protector)
    {
        const int Goodwill = 15, Gratitude = 50;
        int reward = RewardOf(victim, hunter, protector);
        if (hunter.shipType == TShipType.Vexil)
            victim.relations.ChangeRelationAndUpdateCache(hunter, Goodwill);
        if (victim.shipType == TShipType.Vexil)
            hunter.relations.ChangeRelationAndUpdateCache(victim, Goodwill);

        hunter.SetEnemy(null);
        victim.SetEnemy(null);
        hunter.SetAlly(victim);
        hunter.SetOrderNone();
        victim.SetOrderNone();
        hunter.DecideAnew(Sight.IsVisible(hunter));
        victim.DecideAnew(Sight.IsVisible(victim));
        hunter.TruceWithActor(victim);

        victim.relations.ChangeRelationAndUpdateCache(protector, Gratitude);
        if (hunter.shipType == TShipType.Pirate)
        {
            protector.AddStatusOperation(StatusType.Warrior, 4);
            ServiceLocator.Get<IAchievementService>().Inc(AchievementType.NEGOCIANT);
        }

        if (victim.shipType == TShipType.Pirate)
            protector.AddStatusOperation(StatusType.Pirate, 8);
        victim.propMoney -= reward;
        protector.propMoney += reward;
    }

    /// <summary>Only those pay who had no other way out, and who travel without cargo.</summary>
    private static int RewardOf(Character victim, Character hunter, Player protector)
    {
        var galaxy = Galaxy.Instance;
        int reward = GameUtils.RoundPortionInDiapason(victim.ChanceToWin(hunter), 0.1f, 1,
            0.5f * galaxy.SmallMoney(victim.owner), 0.5f * galaxy.MiniMoney(victim.owner));
        bool isSaved = victim.shipType is TShipType.Vexil or TShipType.Transport && victim.Fear(hunter)
            && (!victim.MayRunAway(hunter) || victim.HPPercent <= 30) && !victim.HasAnyGoods;
        return isSaved && !protector.chameleon && victim.masterPartner != protector && victim.propMoney >= reward
            ? reward : 0;
    }
}
