namespace Vexils.World.Players;

/// <summary>
/// The business centre's analyst: it finds a good route for the player, with a little whim of its own.
/// </summary>
internal sealed class TradeAdviser(Player player, bool nearest, int seed)
{
    private readonly Galaxy galaxy = Galaxy.Instance;

    private readonly int reach = player.ship.Engine is null
        ? GameUtils.LvInt(Galaxy.Instance.techLevel, 8, 30)
        : Math.Max(GameUtils.LvInt(Galaxy.Instance.techLevel, 8, 20), player.ship.EngineParsec);

    public (Planet BuyAt, Planet SellAt, ItemType Goods)? FindBest(
        Planet? notFrom, Planet? notTo, ICollection<ItemType> wanted)
    {
        var markets = galaxy.planetList.Index()
            .Where(entry => entry.Item.star.constellation.FVisible && entry.Item.inNormalOwner
                && !entry.Item.star.status.battle && !player.IsWantedAt(entry.Item))
            .ToList();
        var offers =
            from source in markets
            where source.Item != notFrom
            from target in markets
            where target.Item != notTo && target.Item != source.Item && IsWithinBrief(source.Item, target.Item)
            from goods in wanted.Where(static goods => goods <= ItemType.Narcotics).Order()
            let score = Score(source.Item, target.Item, target.Index, goods)
            where score > 0
            select (Route: ((Planet, Planet, ItemType)?)(source.Item, target.Item, goods), Score: score);
        return offers.DefaultIfEmpty().MaxBy(static offer => offer.Score).Route;
    }

    private float DistanceTo(Planet planet) => Vector2.Distance(player.CurrentStar.position, planet.star.position);

    private bool IsWithinBrief(Planet source, Planet target)
    {
        var toSource = DistanceTo(source);
        var toTarget = DistanceTo(target);
        return nearest
            ? toSource <= Math.Min(reach, 20) && toTarget <= Math.Min(2 * reach, 40)
            : toSource >= 20 && toTarget >= 30;
    }

    private float Score(Planet source, Planet target, int targetIndex, ItemType goods)
    {
        var isOverlooked = MyRnd.Rnd01(target.rnd + (int)goods * seed * source.rnd) < 0.2f;
        if (isOverlooked || !source.Permits(goods) || !target.Permits(goods))
            return 0;

        var sell = player.ShopGoodsSellPrice(goods, target);
        var buy = player.ShopGoodsPurchasePrice(goods, source);
        var margin = (float)sell / buy;
        var stock = source.GetGoods(goods).count;
        var fullStock = galaxy.GetGoodsInfo(goods).MaxCnt;
        if (sell - 5 < buy || margin < 1.11f || stock < fullStock / 3)
            return 0;

        var haul = Vector2.Distance(source.star.position, target.star.position);
        return margin
            * GameUtils.PortionInDiapason(stock, fullStock / 3, fullStock * 1.1f, 0.7f, 1.5f)
            * GameUtils.PortionInDiapason(DistanceTo(source) / reach, 0, 2, 1.3f, 1)
            * GameUtils.PortionInDiapason(haul / reach, 0, 3, 1.3f, 1)
            * MyRnd.FloatRnd(1, 2.1f, source.rnd * (int)goods * target.rnd + seed * targetIndex);
    }
}
