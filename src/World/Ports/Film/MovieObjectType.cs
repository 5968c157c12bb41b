namespace Vexils.World.Ports.Film;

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
