namespace Vexils.World.Config.Tables.Politics;

/// <summary>An owner's factors on prices, fragility, overdrive wear and fear.</summary>
public sealed record TOwnerInfo(
    string SysName,
    float kMargin,
    float kDurability,
    int kForsagePercentDecMin,
    int kForsagePercentDecMax,
    float kFear)
{
    public string Name = "";
}
