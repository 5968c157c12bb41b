namespace Vexils.World.Config.Kinds.Gear;

/// <summary>The research topics of a planet's science.</summary>
public enum Invention
{
    HullAlloy,
    FuelTanksType,
    EngineSpeed,
    RadarRadius,
    ScanerType,
    RepairRobotType,
    CargoHookType,
    TechLevel,
    LaserManufactured_Radius,
    Shrapnel_Radius,
    Lezka_Radius,
    Rocket_Radius,
    Treton_Radius,
    WavePhaser_Radius,
    Blaster_Radius,
    ElectroRezak_Radius,
    Multiresonator_Radius,
    AtomVision_Radius,
    Desintegrator_Radius,
    Turbogravir_Radius,
}
