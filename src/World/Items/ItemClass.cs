namespace Vexils.World.Items;

/// <summary>The second byte of an item's id: the class that a saved game rebuilds the item as.</summary>
public enum ItemClass
{
    Equipment = 1,
    CargoHook,
    Protoplasm,
    DefGenerator,
    Engine,
    FuelTank,
    Hull,
    MicroModule,
    Radar,
    RepairRobot,
    Scaner,
    UselessItem,
    Weapon,
    MissileWeapon,
    Artefact,
    ArtefactZavudidozozi,
    ArtefactTransmitter,
    Goods,
    Explorer,
    Cistern,
    ArtefactBomb,
    JammerProgram,
}
