namespace Vexils.World.Config.Kinds.Gear;

public enum SlotType
{
    FuelTanks,
    Engine,
    Radar,
    Scaner,
    RepairRobot,
    CargoHook,
    DefGenerator,
    Weapon,
    Artefact,
    Forsage,
    None,
}
