namespace Vexils.World.Journal;

/// <summary>
/// What a port pays the player for one of these goods: today in the same star, elsewhere when the player was last in
/// its star, or had it from a business centre, a council or the news.
/// </summary>
public sealed record KnownPrice(int Day, IHasSpaceport Port, ItemType Goods, int Pays)
{
    /// <summary>After that a market has gone its own way.</summary>
    public const int DaysOfUse = 200;

    private const float FallenFrom = 1.1f;

    private const string EventType = "PlayerLeavesMarket", HearsayType = "PlayerHearsPrice";

    public bool IsOfToday => Day == Galaxy.Instance.turn;

    /// <summary>As old as news may be.</summary>
    public bool IsFresh => Galaxy.Instance.turn - Day <= PlanetNewsService.DaysInTheNews;

    /// <summary>The last prices of a star that the player is about to leave.</summary>
    public static void RememberStar(Player player)
    {
        var deeds = ServiceLocator.Get<IPlayerEventService>();
        foreach (var port in player.CurrentStar.GetAllPorts().Where(IsMarket))
        {
            deeds.Forget(deed => deed.type == EventType && deed.data[0] == port.id);
            var visit = deeds.NewEvent(EventType);
            visit.Add(port.id);
            foreach (var price in Today(port, player))
                visit.Add(price.Pays);
        }
    }

    /// <summary>Somebody has told the player. It counts as long as news, or until the next word of it.</summary>
    public void Hear()
    {
        var deeds = ServiceLocator.Get<IPlayerEventService>();
        deeds.Forget(deed => deed.type == HearsayType
            && (IsOld(deed) || (deed.data[0] == Port.id && deed.data[1] == (long)Goods)));
        var hearsay = deeds.NewEvent(HearsayType);
        hearsay.Add(Port.id);
        hearsay.Add((long)Goods);
        hearsay.Add(Pays);
    }

    /// <summary>
    /// The newest of each kind that may be sold, in all ports on the map that trade and that the player can enter alive
    /// and free.
    /// </summary>
    public static List<KnownPrice> Elsewhere(Player player)
    {
        var heard = Memory();
        var deadly = player.DeadlyStars();
        return
        [
            .. Galaxy.Instance.starList.Where(star => star.VisibleOnMap && !deadly.Contains(star))
                .SelectMany(star => star.GetAllPorts())
                .Where(port => port != player.port && IsMarket(port) && port.IsLandingAllowed(player)
                    && !player.IsWantedAt(port))
                .SelectMany(port => port.GetStar() == player.CurrentStar ? Today(port, player) : heard(port))
                .Where(price => price.Port is not Planet planet || planet.Permits(price.Goods)),
        ];
    }

    /// <summary>What the player came for: the last that was known of a port, if it pays clearly less today.</summary>
    public static KnownPrice? FallenSince(IHasSpaceport port, GoodsCard today) => Memory()(port)
        .FirstOrDefault(price => price.Goods == today.Type && price.Pays >= FallenFrom * today.Sell);

    /// <summary>Reads the deeds once for any number of ports.</summary>
    private static Func<IHasSpaceport, IEnumerable<KnownPrice>> Memory()
    {
        int today = Galaxy.Instance.turn;
        var deeds = ServiceLocator.Get<IPlayerEventService>();
        var visits = deeds.FindAll(deed => deed.type == EventType && today - deed.turn <= DaysOfUse);
        var hearsay = deeds.FindAll(deed => deed.type == HearsayType && !IsOld(deed));
        var routes = TradeRoute.LastBought();
        return port =>
        {
            var last = visits.Find(visit => visit.data[0] == port.id);
            return (last?.data.Skip(1) ?? [])
                .Select((pays, goods) => new KnownPrice(last!.turn, port, (ItemType)goods, (int)pays))
                .Concat(routes.Where(route => route.To == port)
                    .Select(route => new KnownPrice(route.Day, port, route.Goods, route.Sell)))
                .Concat(hearsay.Where(told => told.data[0] == port.id)
                    .Select(told => new KnownPrice(told.turn, port, (ItemType)told.data[1], (int)told.data[2])))
                .GroupBy(price => price.Goods).Select(kind => kind.MaxBy(price => price.Day)!);
        };
    }

    private static bool IsOld(PlayerEvent hearsay) =>
        Galaxy.Instance.turn - hearsay.turn > PlanetNewsService.DaysInTheNews;

    internal static bool IsMarket(IHasSpaceport port) => port is not Planet { HasCouncil: false };

    private static IEnumerable<KnownPrice> Today(IHasSpaceport port, Player player) =>
        ItemConfig.Instance.GoodsItemTypes.Select(goods =>
            new KnownPrice(Galaxy.Instance.turn, port, goods, player.ShopGoodsSellPrice(goods, port)));
}
