namespace Vexils.World.Bodies.Bases;

public sealed partial class SpaceBase
{
    public TShopGoods GetGoods(ItemType goods) => shopGoods[(int)goods];

    public Goods[] GetGoodsList() => TShopGoods.AsItems(shopGoods);

    public bool BuyGoods(Goods goods) => shopGoods[(int)goods.type].TryTake(goods.count);

    public bool SellGoods(Goods goods)
    {
        shopGoods[(int)goods.type].count += goods.count;
        return true;
    }

    /// <summary>The market's day.</summary>
    public void GoodsCostCnt()
    {
        if (GameController.Instance.player is null)
            return;

        for (var type = ItemType.Food; type <= ItemType.Narcotics; type++)
        {
            ref TShopGoods line = ref shopGoods[(int)type];
            GoodsInfo info = Galaxy.Instance.GetGoodsInfo(type);
            TLikeGoodsInfo byRace = RaceConfig.Instance.RaceInfo(pilotRace).Goods[(int)type];
            GoodsLikeInfo byKind = StationConfig.Instance.GetGoodsLikeInfo(shipType)[(int)type];
            int normal = Maths.Round(info.MaxCnt * byRace.Cnt * byKind.Count);
            float plenty = GameUtils.PortionInDiapason(line.count, 0.3f * normal, 2 * normal, 0.8f, 1.2f);

            line.DriftPrice(info.AverageCost * byRace.Cost * byKind.Cost / plenty, info, 0.0035f, 0.006f, ref rndOut);
            line.Quote(GameUtils.PortionInDiapason(line.count, normal, 2 * normal, 0.9f, 0.7f));
            line.DriftStock(normal, overstocked: line.count >= normal, ref rndOut);
        }
    }

    /// <summary>Puts goods on sale cheaply and in quantity.</summary>
    public void MiniCostMaxSizeGoods(params ReadOnlySpan<ItemType> goods)
    {
        foreach (var type in goods)
        {
            ref TShopGoods line = ref shopGoods[(int)type];
            GoodsInfo info = Galaxy.Instance.GetGoodsInfo(type);
            int lot = info.MaxCnt / 10 + 1;
            line.ForcePrice(info.MinCost * MyRnd.RndFloatOut(0.9f, 1.1f, ref rndOut));
            line.count = Math.Max(line.count + RO(1, lot), lot);
        }
    }

    private void InitGoods()
    {
        for (var type = ItemType.Food; type <= ItemType.Narcotics; type++)
        {
            GoodsInfo info = Galaxy.Instance.GetGoodsInfo(type);
            float share = StationConfig.Instance.GetGoodsLikeInfo(shipType)[(int)type].Count;
            shopGoods[(int)type] = TShopGoods.Opening(Maths.Round(share * info.MaxCnt), info.AverageCost);
        }
    }
}
