namespace Vexils.World.Config.Tables.Klings;

public sealed class RurerTypeInfo
{
    /// <summary>The key of the type's name in each series.</summary>
    public string[] Name = [];
    public int minSize;
    public int maxSize;
    public float vexilCost;
    public short protoplasm;
    public short points;
    public short rankPoints;
    public short pirateRankPoints;
    public int displayRank;
    public float strengthEval;
}
