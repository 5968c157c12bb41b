namespace Vexils.World.Config.Kinds.Parties;

public enum EconomyType
{
    Agriculture,
    Mixed,
    Industrial,
}
