namespace Vexils.World.Config.Kinds.Actors;

[Flags]
public enum TShipTypeBitmask
{
    Rurer = 1 << 0,
    Vexil = 1 << 1,
    Transport = 1 << 2,
    Pirate = 1 << 3,
    Warrior = 1 << 4,
    Zavudidozozi = 1 << 5,
    VexilCenter = 1 << 6,
    PirateBase = 1 << 7,
    WarBase = 1 << 8,
    ScienceBase = 1 << 9,
    BusinessCenter = 1 << 10,
    MedicalCenter = 1 << 11,
    Dominion = 1 << 12,
}
