namespace Vexils.World.Config.Kinds.Gear;

/// <summary>The kinds of loot that a drone may be told to collect.</summary>
public enum ItemSeekPermit
{
    None,
    Artefact,
    Micromodule,
    Equipment,
    Useless,
    Goods,
    Node,
}
