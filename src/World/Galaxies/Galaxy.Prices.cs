namespace Vexils.World.Galaxies;

// The scales of money and goods, and how they grow over the years.
public sealed partial class Galaxy
{
    private const int InflationFirstDay = 1000;
    private const int InflationLastDay = 10000;

    /// <summary>What is kept of a sum's excess over the item cost of its size.</summary>
    private const float ExcessShare = 0.3f;

    public GoodsInfo[] goodsInfoArray = [.. GoodsConfig.Instance.mGoodsConst];
    public StandartCountFloatSet goodsCountList = CountFactors(GoodsConfig.Instance);

    public GoodsInfo[] StaticGoods => goodsInfoArray;

    private static EconomyConfig Economy => EconomyConfig.Instance;

    public int MiniMoney(OwnerType owner) => Money(owner, Economy.MoneyMini, Economy.MiniItemCost);

    public int SmallMoney(OwnerType owner) => Money(owner, Economy.MoneySmall, Economy.SmallItemCost);

    public int AverageMoney(OwnerType owner) => Money(owner, Economy.MoneyAverage, Economy.AverageItemCost);

    public int BigMoney(OwnerType owner) => Money(owner, Economy.MoneyBig, Economy.BigItemCost);

    public int HugeMoney(OwnerType owner) => Money(owner, Economy.MoneyHuge, Economy.HugeItemCost);

    public int StrToMoney(string size, OwnerType owner) => size switch
    {
        "Zero" => 0,
        "Mini" => MiniMoney(owner),
        "Small" => SmallMoney(owner),
        "Average" => AverageMoney(owner),
        "Big" => BigMoney(owner),
        "Huge" => HugeMoney(owner),
        _ => throw new ArgumentException("Wrong input string"),
    };

    public GoodsInfo GetGoodsInfo(ItemType type) => goodsInfoArray[(int)type];

    public int CurInflation(float baseCost) =>
        Grown(baseCost, GoodsConfig.Instance.kInflationMin, GoodsConfig.Instance.kInflationMax);

    public int CurGoodsCnt(float baseCount) =>
        Grown(baseCount, GoodsConfig.Instance.kStockMin, GoodsConfig.Instance.kStockMax);

    public int StandartToGoodsCount(StandartCount size, ItemType type) =>
        Maths.Round(goodsCountList[size] * GetGoodsInfo(type).MaxCnt);

    public int StandartToGoodsCost(StandartCount size, ItemType type)
    {
        GoodsInfo goods = GetGoodsInfo(type);
        return size switch
        {
            StandartCount.Mini => goods.MinCost,
            StandartCount.Small => (goods.MinCost + goods.AverageCost) / 2,
            StandartCount.Average => goods.AverageCost,
            StandartCount.Big => (goods.AverageCost + goods.MaxCost) / 2,
            StandartCount.Huge => goods.MaxCost,
            _ => 0,
        };
    }

    public StandartCount GoodsCountToStandart(int count, ItemType type) =>
        NearestSize(count, size => StandartToGoodsCount(size, type));

    public StandartCount GoodsCostIntToStandart(int cost, ItemType type) =>
        NearestSize(cost, size => StandartToGoodsCost(size, type));

    /// <summary>Brings prices and stocks up to the day. Narcotics keep theirs.</summary>
    public void GoodsInflation()
    {
        float narrowing = DifficultyInfo(DifficultyItem.dTrade).DeltaMinGoodsCost;
        for (int kind = 0; kind < (int)ItemType.Narcotics; kind++)
        {
            GoodsInfo start = GoodsConfig.Instance.mGoodsConst[kind];
            int min = CurInflation(start.MinCost);
            int average = CurInflation(start.AverageCost);
            int max = CurInflation(start.MaxCost);
            int shift = Maths.Round((average - min) * narrowing);

            ref GoodsInfo goods = ref goodsInfoArray[kind];
            goods.MaxCnt = CurGoodsCnt(start.MaxCnt);
            goods.AverageCost = average;
            goods.MinCost = min + shift < average ? min + shift : average - 2;
            goods.MaxCost = max - shift > average ? max - shift : average + 2;
        }
    }

    private int Money(OwnerType owner, float share, int itemCost)
    {
        int sum = Maths.Round(vexilAverageCapital * share * OwnerConfig.Instance.GetOwnerInfo(owner).kMargin);
        return sum <= itemCost ? sum : itemCost + Maths.Round((sum - itemCost) * ExcessShare);
    }

    private int Grown(float value, float firstFactor, float lastFactor) => GameUtils.RoundPortionInDiapason(
        turn, InflationFirstDay, InflationLastDay, firstFactor * value, lastFactor * value);

    private static StandartCount NearestSize(int value, Func<StandartCount, int> valueOf)
    {
        if (value == 0)
            return StandartCount.Zero;

        var size = StandartCount.Mini;
        while (size < StandartCount.Huge && Maths.Abs(valueOf(size) - value) >= Maths.Abs(valueOf(size + 1) - value))
            size++;
        return size;
    }

    private static StandartCountFloatSet CountFactors(GoodsConfig goods) => new(
        [0, goods.kGoodsCntMini, goods.kGoodsCntSmall, goods.kGoodsCntAverage, goods.kGoodsCntBig,
            goods.kGoodsCntHuge]);
}
