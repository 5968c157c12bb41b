namespace Vexils.World.Config.Kinds.Parties;

public enum RelationType
{
    War,
    Bad,
    Normal,
    Good,
    Best,
}
