namespace Vexils.World.Config.Tables.Outfit;

/// <summary>What a hull of one technology level withstands.</summary>
public sealed class THullParam
{
    public int Alloy;
    public float[] FragilityDT = new float[3];
}
