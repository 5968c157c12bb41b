namespace Vexils.World.Journal;

/// <summary>What a port paid the player for goods on the day of the last visit.</summary>
/// <param name="Pays">For one of each kind.</param>
public sealed record PricesSeen(int Day, IHasSpaceport Port, IReadOnlyList<int> Pays)
{
    /// <summary>After that a market has gone its own way.</summary>
    public const int DaysOfUse = 200;

    private const string EventType = "PlayerLeavesMarket";

    public static void Remember(IHasSpaceport port, Player player)
    {
        var deeds = ServiceLocator.Get<IPlayerEventService>();
        deeds.Forget(deed => deed.type == EventType && deed.data[0] == port.id);
        var visit = deeds.NewEvent(EventType);
        visit.Add(port.id);
        for (var goods = ItemType.Food; (int)goods < TShopGoods.LineCount; goods++)
            visit.Add(player.ShopGoodsSellPrice(goods, port));
    }

    /// <summary>In all ports on the map that trade and would take the player in again.</summary>
    public static List<PricesSeen> Elsewhere(Player player)
    {
        List<PlayerEvent> visits = [];
        int oldest = Galaxy.Instance.turn - DaysOfUse;
        ServiceLocator.Get<IPlayerEventService>().QueryEvents(
            visits, deed => deed.type == EventType && deed.turn >= oldest);
        var ports = Galaxy.Instance.starList.Where(star => star.VisibleOnMap).SelectMany(star => star.GetAllPorts())
            .Where(port => port != player.port && port is not Planet { HasCouncil: false }
                && port.IsLandingAllowed(player));
        return
        [
            .. from port in ports
            let last = visits.FindLast(visit => visit.data[0] == port.id)
            where last is not null
            select new PricesSeen(last.turn, port, [.. last.data.Skip(1).Select(price => (int)price)]),
        ];
    }
}
