namespace Vexils.World.Config.Kinds.Scales;

/// <summary>What a ship's order must aim at for a greeting to fit.</summary>
public enum FlyType
{
    Any,
    ToPlanet,
    ToStar,
    ToItem,
    ToShip,
}
