namespace Vexils.World.Config.Kinds.Gear;

/// <summary>What research can improve in an item.</summary>
public enum UpgradeItemFeature
{
    WeaponDamage,
    WeaponRange,
    EngineSpeed,
    EngineJump,
    CargoPower,
    CargoRadius,
    FuelCapacity,
    ScanerPower,
    RadarRange,
    DefGeneratorPower,
    DroidPower,
    HullArmor,
}
