namespace Vexils.World.Config.Tables.Trade;

/// <summary>The scales and limits of money, and the rings of map sectors.</summary>
[CompleteByDefault]
public sealed class EconomyConfig : Config<EconomyConfig>
{
    public float maxEconomyK = 1.4f;
    public float minEconomyK = 0.7f;
    public EconomyInfo[] Economy = [new("Agriculture", 0.7f), new("Mixed", 1), new("Industrial", 1.4f)];
    public float kPeopleMoney = 0.001f;
    public int FuelCost = 1;
    public int CisternCost = 100;
    public float TradeDist = 4;

    // Shares of the average vexil's capital.
    public float MoneyMini = 0.01f;
    public float MoneySmall = 0.015384615f;
    public float MoneyAverage = 0.025f;
    public float MoneyBig = 0.04f;
    public float MoneyHuge = 0.06666667f;

    // Above these, a sum of that size grows more slowly than capital does.
    public int MiniItemCost = 250;
    public int SmallItemCost = 1000;
    public int AverageItemCost = 5000;
    public int BigItemCost = 10000;
    public int HugeItemCost = 25000;

    public int MaxAllowedMoney = 100_000_000;
    public int MaxAllowedGoodsInCargo = 100_000;
    public int BasicGoodsCost = 1;
    public int SumForNewGame = 3000;
    public int MoneyForStart = 500;
    public float kMinImprovementCost = 0.3f;
    public float kAverageImprovementCost = 0.6f;
    public float kMaxImprovementCost = 1.2f;
    public float[] ExtortionStandartCount = [0, 0.01f, 0.0125f, 0.016666668f, 0.02f, 0.025f];
    public float kMoneyForExtortion = 0.033333335f;
    public float kMoneyForTruce = 0.033333335f;
    public int PercentToCallAttack = 90;
    public float convictedQuestSummCoefficent = 0.2f;

    public ConstellationCircle[] constellationSectors =
    [
        new(3, 10_000, 50),
        new(4, 55_000, 70),
        new(5, 550_000, 110),
        new(4, 7_500_000, 130),
        new(2, 25_000_000, 150),
        new(1, 150_000_000, 200),
    ];

    public float TradeDist2 => TradeDist * TradeDist;

    /// <summary>One ring of constellations around the player's home.</summary>
    public sealed record ConstellationCircle(int constellationCount, int ingameMoney, int premiumMoney);
}
