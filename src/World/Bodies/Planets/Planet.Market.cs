namespace Vexils.World.Bodies.Planets;

public sealed partial class Planet
{
    public TShopGoods GetGoods(ItemType goods) => shopGoods[(int)goods];

    public Goods[] GetGoodsList() => TShopGoods.AsItems(shopGoods);

    /// <summary>The clan bans nothing.</summary>
    public bool Permits(ItemType goods) =>
        owner == OwnerType.PirateClan || GoodsConfig.Instance.GoodsPermit(goverment, race, goods);

    /// <summary>What the market has when it lacks nothing.</summary>
    public int UsualStock(ItemType goods)
    {
        GoodsInfo info = Galaxy.Instance.GetGoodsInfo(goods);
        float liking = RaceInfo.Goods[(int)goods].Cnt * LikingOfGoverment(goods).Count;
        return Maths.Round(info.MaxCnt * liking * Output(info) * ByRadius(0.5f, 1.5f));
    }

    public bool BuyGoods(Goods goods) => shopGoods[(int)goods.type].TryTake(goods.count);

    public bool SellGoods(Goods goods)
    {
        shopGoods[(int)goods.type].count += goods.count;
        return true;
    }

    /// <summary>Starts a glut, or carries one on for a day.</summary>
    public void UpsurgeGoods(bool isNew, params ReadOnlySpan<ItemType> types)
    {
        foreach (var type in types)
        {
            GoodsInfo info = Galaxy.Instance.GetGoodsInfo(type);
            ref TShopGoods line = ref shopGoods[(int)type];
            line.ForcePrice(info.MinCost);
            line.count = Math.Min(line.count + info.MaxCnt / 5, 3 * info.MaxCnt);
            CountDay(ref shopGoodsUpsurge[(int)type], isNew, GoodsConfig.Instance.DayForUpsurgeGoods);
        }
    }

    /// <summary>Starts a shortage, or carries one on for a day.</summary>
    public void DecayGoods(bool isNew, params ReadOnlySpan<ItemType> types)
    {
        foreach (var type in types)
        {
            GoodsInfo info = Galaxy.Instance.GetGoodsInfo(type);
            ref TShopGoods line = ref shopGoods[(int)type];
            line.ForcePrice(info.MaxCost);
            line.count = Math.Min(line.count, info.MaxCnt / 10);
            CountDay(ref shopGoodsDecay[(int)type], isNew, GoodsConfig.Instance.DayForDecayGoods);
        }
    }

    /// <summary>The market's day.</summary>
    public void GoodsCostCnt()
    {
        if (GameController.Instance.player is not { } player)
            return;

        for (var type = ItemType.Food; type <= ItemType.Narcotics; type++)
        {
            if (shopGoodsDecay[(int)type] != 0)
                DecayGoods(isNew: false, type);
            if (shopGoodsUpsurge[(int)type] != 0)
                UpsurgeGoods(isNew: false, type);

            // Goods in the hold of a player who waits in port count as stock, or waiting would drive up their price.
            Drift(type, held: player.port == this ? player.ship.GetGoods(type).count : 0);
        }
    }

    private void InitGoods(ref int seed)
    {
        for (var type = ItemType.Food; type <= ItemType.Narcotics; type++)
        {
            GoodsInfo info = Galaxy.Instance.GetGoodsInfo(type);
            int count = MyRnd.RndOut(info.MaxCnt / 2, info.MaxCnt, ref seed);
            shopGoods[(int)type] = TShopGoods.Opening(count, info.AverageCost);
        }
    }

    private static void CountDay(ref byte daysLeft, bool isNew, float usualDays)
    {
        if (isNew)
            daysLeft = (byte)Maths.Round(Galaxy.Instance.DifficultyInfo(DifficultyItem.dTrade).Universal * usualDays);
        else if (daysLeft > 0)
            daysLeft--;
    }

    private GoodsLikeInfo LikingOfGoverment(ItemType goods) =>
        GovermentConfig.Instance.GetInfo(goverment).GoodsLike[(int)goods];

    private float Output(in GoodsInfo info) =>
        info.mEconomyTypeKof[(int)economy] * (owner == OwnerType.PirateClan ? info.PirateModifier : 1);

    private void Drift(ItemType type, int held)
    {
        ref TShopGoods line = ref shopGoods[(int)type];
        GoodsInfo info = Galaxy.Instance.GetGoodsInfo(type);
        int normal = UsualStock(type);
        int supply = line.count + held;
        float plenty = supply >= normal
            ? GameUtils.PortionInDiapason(supply, normal, 3 * normal, 1, 1.2f)
            : GameUtils.PortionInDiapason(supply, 0.1f * normal, normal, 0.8f, 1);

        float liking = RaceInfo.Goods[(int)type].Cost * LikingOfGoverment(type).Cost;
        float target = info.AverageCost * liking / Output(info) / plenty;
        line.DriftPrice(target, info, 0.005f, 0.008f, ref rndOut);
        line.Quote(GameUtils.PortionInDiapason(line.count, normal, 2.2f * normal, 0.99f, 0.5f));
        line.DriftStock(normal, overstocked: supply >= normal, ref rndOut);
    }
}
