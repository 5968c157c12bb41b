namespace Vexils.World.Config.Kinds.Gear;

public enum PrimaryDamageType
{
    Energy,
    Splinter,
    Missile,
}
