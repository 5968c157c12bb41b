namespace Vexils.World.Ships.Storage;

/// <summary>Bonus points granted to a ship from outside its fitting.</summary>
public record struct SpecialBonuses(BonusItem BonusType, int BonusValue);
