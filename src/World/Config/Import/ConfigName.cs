namespace Vexils.World.Config.Import;

public enum ConfigName
{
    Main,
    Player,
    Data,
    ShipEquipment,
    GameResources,
    Relation,
    Rurer,
    SpaceBase,
    MicroModuls,
    ShipBonuses,
    GovGreetings,
    Artefacts,
    Illness,
    ShipGreetings,
    Rewards,
    UselessItems,
    QuestData,
}
