namespace Vexils.World.Config.Kinds.Scales;

public enum DifLevel
{
    Easy,
    Normal,
    Hard,
    Expert,
}
