using static Vexils.World.Config.Kinds.Gear.ItemType;

namespace Vexils.World.Config.Tables.Trade;

/// <summary>The eight kinds of goods: prices, stocks, inflation, and where they are forbidden.</summary>
[CompleteByDefault]
public sealed class GoodsConfig : Config<GoodsConfig>
{
    public const int GoodsCount = 8;

    public GoodsInfo[] StartGoodsInfo =
    [
        new(Food, "Food", 300, 17, 30, 43, 1654f, [1.15f, 1, 0.85f], 0.9f),
        new(Medicine, "Medicine", 160, 27, 40, 53, 2.038f, [1.1f, 1, 0.9f], 0.7f),
        new(Technics, "Technics", 100, 62, 80, 98, 2.722f, [0.85f, 1, 1.15f], 0.8f),
        new(Luxury, "Luxury", 60, 160, 200, 240, 3f, [1, 1.1f, 1.05f], 0.8f),
        new(Minerals, "Minerals", 250, 8, 12, 16, 2f, [1.15f, 1, 0.85f], 2.5f),
        new(Alcohol, "Alcohol", 120, 25, 40, 55, 1.833f, [1.2f, 1, 0.8f], 1.3f),
        new(Arms, "Arms", 70, 75, 100, 125, 2.5f, [0.85f, 1, 1.15f], 1.5f),
        new(Narcotics, "Narcotics", 30, 250, 400, 550, 1.833f, [1.1f, 1, 0.9f], 2f),
    ];

    public GoodsByRaceByGov[] goodsPermit =
    [
        Bans(GovermentType.Anarchy, [], [], [], [], []),
        Bans(GovermentType.Dictatorship, [Luxury, Alcohol, Narcotics], [], [Narcotics], [], [Alcohol, Narcotics]),
        Bans(GovermentType.Monarchy, [Alcohol, Narcotics], [], [], [Arms, Narcotics], [Alcohol, Arms, Narcotics]),
        Bans(GovermentType.Republic,
            [Luxury, Narcotics], [], [Narcotics], [Alcohol, Arms, Narcotics], [Arms, Narcotics]),
        Bans(GovermentType.Democracy,
            [Luxury, Narcotics], [], [Arms, Narcotics], [Alcohol, Arms, Narcotics], [Arms, Narcotics]),
    ];

    public float kInflationMin = 1;
    public float kInflationMax = 4;
    public float kStockMin = 1;
    public float kStockMax = 3;

    public int onWarArms = 5;
    public int onWarMedicine = 7;
    public int onWarFood = 3;
    public int onWarLuxury = 5;
    public int onWarAlcohol = 3;
    public int onWarNarcotics = 11;
    public int DayForDecayGoods = 30;
    public int DayForUpsurgeGoods = 30;

    public float kGoodsCntMini = 0.1f;
    public float kGoodsCntSmall = 0.5f;
    public float kGoodsCntAverage = 1;
    public float kGoodsCntBig = 1.5f;
    public float kGoodsCntHuge = 2;

    public GoodsInfo[] mGoodsConst => StartGoodsInfo;

    public bool GoodsPermit(GovermentType gov, RaceType race, ItemType goodsType) =>
        goodsPermit[(int)gov].list[(int)race].goods[(int)goodsType];

    /// <summary>A market's price and stock factors, both in the order of the goods.</summary>
    internal static GoodsLikeInfo[] Likes(float[] costs, float[] counts) =>
        [.. costs.Select((cost, goods) => new GoodsLikeInfo(((ItemType)goods).ToString(), cost, counts[goods]))];

    private static GoodsByRaceByGov Bans(GovermentType government, params ItemType[][] bannedByRace) =>
        new(government.ToString(), [.. bannedByRace.Select((banned, race) => AllBut((RaceType)race, banned))]);

    private static GoodsArrayByRace AllBut(RaceType race, ItemType[] banned) =>
        new(race.ToString(), [.. Enumerable.Range(0, GoodsCount).Select(goods => !banned.Contains((ItemType)goods))]);

    public sealed record GoodsByRaceByGov(string Name, GoodsArrayByRace[] list);

    public sealed record GoodsArrayByRace(string Name, bool[] goods);
}
