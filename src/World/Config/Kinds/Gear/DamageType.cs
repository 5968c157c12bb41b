namespace Vexils.World.Config.Kinds.Gear;

/// <summary>The kinds and side effects of one hit. The lowest bit is not used.</summary>
[Flags]
public enum DamageType
{
    Energy = 1 << 1,
    Splinter = 1 << 2,
    Missile = 1 << 3,
    DecelerateW = 1 << 4,
    Destruct = 1 << 5,
    Drain = 1 << 6,
    Shock = 1 << 7,
    Acid = 1 << 8,
    Magnetic = 1 << 9,
    DecelerateA = 1 << 10,
    DecelerateAEx = 1 << 11,
    Undefendable = 1 << 12,
    NonLethal = 1 << 13,
    TargetingScan = 1 << 14,
    TargetingDamaged = 1 << 15,
    TargetingMoreDrop = 1 << 16,
    TargetingDropCargo = 1 << 17,
    TargetingReduceEngine = 1 << 18,
    TargetingBlockWeapon = 1 << 19,
    TargetingBlockDroid = 1 << 20,
    NoDelta = 1 << 21,
}
