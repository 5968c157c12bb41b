namespace Vexils.World.Config.Tables.Outfit;

/// <summary>A hull series: how it differs from the plain hull of its builder.</summary>
public sealed class THullTypeInfo
{
    public string Name = "";
    public string Text = "";
    public OwnerType[] Race = [];
    public HullType[] ShipType = [];
    public int[] mSlotTypeCnt = [];

    /// <summary>In percent, as is <see cref="Cost"/>.</summary>
    public int Size;

    public int Cost;
    public float Fragility;
    public float[] fragilityDT = new float[3];
    public int Year;
    public int Probability;
    public int NumInCfg;
}
