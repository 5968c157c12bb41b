namespace Vexils.World.Config.Tables.Specials;

/// <summary>By research level: the share of the item's cost that the next upgrade takes, and its gain.</summary>
public sealed class ResearchInfo
{
    public UpgradeItemFeature prop;
    public int baseCost;
    public float[] costCoeff = [];
    public float[] upgradeCoeff = [];
}
