namespace Vexils.World.Fronts.Film;

public enum MovieObjectType
{
    None,
    Character,
    Player,
    Ruin,
    Planet,
    Star,
    Asteroid,
    BlackHole,
    Missile,
    SpaceContainer,
    TechLevelStation,
}
