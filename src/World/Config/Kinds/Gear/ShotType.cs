namespace Vexils.World.Config.Kinds.Gear;

public enum ShotType
{
    Normal,
    Chain,
    Splash,
    Exploder,
    AreaDamage,
    Torpedo,
    Missile,
    Rocket,
}
