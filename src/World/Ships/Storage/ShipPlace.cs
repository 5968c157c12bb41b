namespace Vexils.World.Ships.Storage;

/// <summary>A place of a ship that takes one piece of equipment.</summary>
/// <param name="Number">From 0, among the places of its kind.</param>
/// <param name="Item">None where nothing is fitted.</param>
public readonly record struct ShipPlace(SlotType Kind, int Number, Equipment? Item);
