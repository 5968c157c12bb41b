namespace Vexils.World.Config.Kinds.Actors;

/// <summary>The kind of a hull, which fixes its slot counts.</summary>
public enum HullType
{
    Vexil,
    Warrior,
    Pirate,
    Transport,
    Liner,
    Diplomat,
    Rurer,
    Zavudidozozi,
    SpaceBase,
    AST,
    Flagman,
}
