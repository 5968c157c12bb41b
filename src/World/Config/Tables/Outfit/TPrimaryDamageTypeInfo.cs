namespace Vexils.World.Config.Tables.Outfit;

/// <summary>A primary kind of damage with its flag and the ship bonus that strengthens it.</summary>
public sealed record TPrimaryDamageTypeInfo(string Name, DamageType damageType, BonusItem BonusType);
