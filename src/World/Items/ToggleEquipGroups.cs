namespace Vexils.World.Items;

/// <summary>The tabs by which the market and the fitting screen sort items.</summary>
public enum ToggleEquipGroups
{
    Hull,
    Weapons,
    Engine,
    Artefacts,
    MiscEquip,
    Radar,
    Goods,
}
