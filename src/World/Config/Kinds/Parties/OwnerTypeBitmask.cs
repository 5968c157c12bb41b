namespace Vexils.World.Config.Kinds.Parties;

[Flags]
public enum OwnerTypeBitmask
{
    Dirud = 1 << 0,
    Duvivu = 1 << 1,
    People = 1 << 2,
    Zur = 1 << 3,
    Vize = 1 << 4,
    Rurer = 1 << 5,
    None = 1 << 6,
    PirateClan = 1 << 7,
}
