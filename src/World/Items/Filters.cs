namespace Vexils.World.Items;

/// <summary>The groups by which a list of mixed items can be narrowed.</summary>
public enum Filters
{
    none,
    Weapons,
    Engine,
    Artefacts,
    Equipments,
    Radar,
    Storage,
    Hull,
    Goods,
    All,
}
