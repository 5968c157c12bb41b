namespace Vexils.World.Config.Kinds.Gear;

/// <summary>Effects that last on a ship for some days.</summary>
public enum StatusEffectType
{
    Shock,
    Acid,
    Magnetic,
    WeaponBlock,
    DroidBlock,
    BWBuff,
    BWRepairDebuff,
}
