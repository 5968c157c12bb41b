namespace Vexils.World.Config.Kinds.Parties;

/// <summary>The side that holds a star system.</summary>
public enum StarOwners
{
    Normals,
    Klings,
    Pirates,
}
