namespace Vexils.World.Config.Kinds.Gear;

public enum SpecialistLevel
{
    Low,
    Mid,
    Hight,
}
