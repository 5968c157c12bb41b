namespace Vexils.World.Journal;

/// <summary>Where goods are cheap and where they are dear, as a business centre has told the player.</summary>
public sealed record TradeRoute(int Day, ItemType Goods, Planet From, int Buy, Planet To, int Sell)
{
    /// <summary>Twice as long as news, for there is one flight to the goods and one with them.</summary>
    public const int DaysOfUse = 2 * PlanetNewsService.DaysInTheNews;

    /// <summary>The key of the journal's copy.</summary>
    public const string EntryKey = "tradePath";

    private const string EventType = "PlayerBoughtTradeRoute";

    /// <summary>Whether the player knows by now where they are sold.</summary>
    public static bool WasEverBought => ToldNews.WasTold(EventType);

    public static void Remember(ItemType goods, Planet from, int buy, Planet to, int sell)
    {
        var deed = ServiceLocator.Get<IPlayerEventService>().NewEvent(EventType);
        deed.Add((long)goods);
        deed.Add(from.id);
        deed.Add(to.id);
        deed.Add(buy);
        deed.Add(sell);
    }

    /// <summary>
    /// All that the player got for the last payment, as long as it is of use. They outlive the journal's entry.
    /// </summary>
    public static List<TradeRoute> LastBought()
    {
        int oldest = Galaxy.Instance.turn - DaysOfUse;
        var bought = ServiceLocator.Get<IPlayerEventService>()
            .FindAll(deed => deed.type == EventType && deed.turn >= oldest);
        return [.. bought.Where(deed => deed.turn == bought[^1].turn).Select(Read).OfType<TradeRoute>()];
    }

    private static TradeRoute? Read(PlayerEvent deed) =>
        deed.data is [var goods, var from, var to, var buy, var sell]
        && Galaxy.Instance.IdToPlanet(from) is { } source && Galaxy.Instance.IdToPlanet(to) is { } target
            ? new TradeRoute(deed.turn, (ItemType)goods, source, (int)buy, target, (int)sell)
            : null;
}
