namespace Vexils.World.Config.Kinds.Gear;

/// <summary>Where a weapon is sold.</summary>
[Flags]
public enum WeaponAvailability
{
    Free = 1 << 0,
    CoalitionOnly = 1 << 1,
    PirateOnly = 1 << 2,
    NotSold = 1 << 3,
    NotSoldAndNodeRepair = 1 << 4,
}
