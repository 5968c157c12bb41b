namespace Vexils.World.Characters.Targets;

public enum TargetType
{
    None,
    Character,
    Asteroid,
    Loot,
    SpaceBase,
    Missile,
    TechLevelStation,
}
