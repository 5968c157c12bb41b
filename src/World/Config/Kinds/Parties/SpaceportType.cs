namespace Vexils.World.Config.Kinds.Parties;

public enum SpaceportType
{
    Planet,
    SpaceBase,
}
