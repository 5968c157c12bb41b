namespace Vexils.World.Config.Tables.Specials;

/// <summary>What it costs to improve an item, and by how much it improves.</summary>
public sealed class ResearchConfig : Config<ResearchConfig>
{
    public int maxUpgradeLevel = 3;
    public float[] specialistCoof = [];
    public ResearchInfo[] researchInfo = [];

    public ResearchInfo GetInfo(UpgradeItemFeature prop) =>
        Array.Find(researchInfo, row => row.prop == prop) ?? new ResearchInfo();

    public float GetSpecialistCoof(SpecialistLevel type) => specialistCoof[(int)type];
}
