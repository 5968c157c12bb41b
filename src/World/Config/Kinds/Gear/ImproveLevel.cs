namespace Vexils.World.Config.Kinds.Gear;

public enum ImproveLevel
{
    Min,
    Average,
    Max,
    Any,
}
