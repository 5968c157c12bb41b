namespace Vexils.World.Ships.Storage;

public sealed partial class ShipStorage
{
    public TShipGoods GetGoods(ItemType type) => goodsArray[(int)type];

    public int GetGoodsCount(ItemType goods) => goodsArray[(int)goods].count;

    public float AverageCostProduction(ItemType goodsType) =>
        GetGoods(goodsType) is { count: > 0 } goods ? (float)goods.cost / goods.count : 0f;

    public void AddGoods(ItemType goodsType, int count, int buyCost)
    {
        ref var goods = ref goodsArray[(int)goodsType];
        goods.count += count;
        goods.cost += Galaxy.Instance.GetGoodsInfo(goodsType).WorthOf(count);
        UpdateGoodsInfo(goodsType, buyCost, count);
        CalculateGoodsSize();
        CalculateSpace();
    }

    public void RemoveGoods(ItemType goodsType, int count)
    {
        ref var goods = ref goodsArray[(int)goodsType];
        if (count < 0 || count > goods.count)
        {
            Log.Error(LogCategoryType.HostLog, count < 0
                ? "RemoveGoods. Negative count number."
                : "RemoveGoods. Trying to remove goods amount more than have in hold.");
            return;
        }

        UpdateGoodsInfo(goodsType, -goods.PaidFor(count), -Math.Min(goods.buyCount, count));
        var limits = EconomyConfig.Instance;
        var worthLeft = goods.cost - Maths.Round(count * AverageCostProduction(goodsType));
        goods.count = Math.Min(goods.count - count, limits.MaxAllowedGoodsInCargo);
        goods.cost = Maths.Clamp(worthLeft, limits.BasicGoodsCost, limits.MaxAllowedMoney);
        if (goods.count == 0)
            goods = default;
        CalculateGoodsSize();
        CalculateSpace();
    }

    public void UpdateGoodsInfo(ItemType goods, int deltaBuyCost, int deltaBuyCount)
    {
        goodsArray[(int)goods].buyCost += deltaBuyCost;
        goodsArray[(int)goods].buyCount += deltaBuyCount;
    }

    public int NodesQuantityInStorage() => CountNodes(null);

    public int NodesByTypeInStorage(RurerSeries series) => CountNodes(series);

    private int CountNodes(RurerSeries? series)
    {
        var count = 0;
        foreach (var item in inventoryList)
            count += item is Protoplasm nodes && (series is null || nodes.FDS == series) ? nodes.size : 0;

        return count;
    }
}
