namespace Vexils.World.Config.Kinds.Gear;

/// <summary>Flags of the equipment and weapon kinds, counted from the hull.</summary>
[Flags]
public enum ItemTypeBitmask
{
    Hull = 1 << 0,
    FuelTank = 1 << 1,
    Engine = 1 << 2,
    Radar = 1 << 3,
    Scaner = 1 << 4,
    RepairRobot = 1 << 5,
    CargoHook = 1 << 6,
    DefGenerator = 1 << 7,
    LaserManufactured = 1 << 8,
    Shrapnel = 1 << 9,
    Lezka = 1 << 10,
    Rocket = 1 << 11,
    Treton = 1 << 12,
    WavePhaser = 1 << 13,
    Blaster = 1 << 14,
    ElectroRezak = 1 << 15,
    Multiresonator = 1 << 16,
    AtomVision = 1 << 17,
    Desintegrator = 1 << 18,
    Turbogravir = 1 << 19,
    IMHO9000 = 1 << 20,
    Vertix = 1 << 21,
    Torpedo = 1 << 22,
    Esodafer = 1 << 23,
    Kafacitor = 1 << 24,
    Lirecron = 1 << 25,
    CustomWeapon = 1 << 26,
}
