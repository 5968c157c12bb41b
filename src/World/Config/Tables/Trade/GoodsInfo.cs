namespace Vexils.World.Config.Tables.Trade;

/// <summary>A row of the galaxy's table of goods.</summary>
public struct GoodsInfo() : ISerializable
{
    public string SysName = "";
    public string Name = "";
    public string NameBuy = "";
    public ItemType type;
    public int MaxCnt;
    public int MinCost;
    public int AverageCost;
    public int MaxCost;
    public float TradeKoef;
    public float[] mEconomyTypeKof = [];
    public float PirateModifier;

    public GoodsInfo(
        ItemType type, string sysName, int maxCnt, int minCost, int averageCost, int maxCost,
        float tradeKoef, float[] economyFactors, float pirateModifier)
        : this()
    {
        (this.type, SysName, MaxCnt) = (type, sysName, maxCnt);
        (MinCost, AverageCost, MaxCost) = (minCost, averageCost, maxCost);
        (TradeKoef, mEconomyTypeKof, PirateModifier) = (tradeKoef, economyFactors, pirateModifier);
    }

    /// <summary>What that many units are worth at the average price.</summary>
    public readonly int WorthOf(int count) =>
        (int)Math.Clamp((long)count * AverageCost, 0, EconomyConfig.Instance.MaxAllowedMoney);

    public void Serialize(SaveArchive archive)
    {
        if (archive.Version >= SerializationSettings.Version_ExactResume)
        {
            archive.String(ref SysName);
            archive.String(ref Name);
            archive.String(ref NameBuy);
        }
        else
        {
            SysName = archive.PlainText(SysName);
            Name = archive.PlainText(Name);
            NameBuy = archive.PlainText(NameBuy);
        }

        archive.Value(ref type);
        archive.Value(ref MaxCnt);
        archive.Value(ref MinCost);
        archive.Value(ref AverageCost);
        archive.Value(ref MaxCost);
        archive.Value(ref TradeKoef);
        archive.Value(ref PirateModifier);
        archive.Values(ref mEconomyTypeKof);
    }
}
