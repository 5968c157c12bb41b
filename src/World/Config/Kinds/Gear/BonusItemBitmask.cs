namespace Vexils.World.Config.Kinds.Gear;

/// <summary>Flags of the four weapon bonuses.</summary>
[Flags]
public enum BonusItemBitmask
{
    WEnergy = 1 << 0,
    WSplinter = 1 << 1,
    WMissile = 1 << 2,
    WRadius = 1 << 3,
}
