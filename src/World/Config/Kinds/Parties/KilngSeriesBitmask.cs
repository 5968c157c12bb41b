namespace Vexils.World.Config.Kinds.Parties;

[Flags]
public enum KilngSeriesBitmask
{
    Ravuvu = 1 << 0,
    Zodire = 1 << 1,
    Ruvaru = 1 << 2,
}
