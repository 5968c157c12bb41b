namespace Vexils.World.Config.Tables.Politics;

public sealed class TRaceInfo
{
    public float kInvention;
    public int StartBonusInvention;
    public TLikeGoodsInfo[] Goods = [];

    /// <summary>By government: the thresholds of a roll from 0 to 100.</summary>
    public byte[] PossibleGoverment = [];
    public float ProbabilityRevolution;
    public float[] kRelationsToStatus = [];
    public int RelationsToPitate;
}
