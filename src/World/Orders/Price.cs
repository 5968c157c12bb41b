namespace Vexils.World.Orders;

/// <summary>What a deed takes from the player's purse; what it brings in is negative.</summary>
/// <param name="Nodes">
/// Leaven. Houses differ in whether they take it from the hold too, so the deed itself does.
/// </param>
public readonly record struct Price(int Credits = 0, int Cubits = 0, int Nodes = 0)
{
    public static Price operator +(Price one, Price other) =>
        new(one.Credits + other.Credits, one.Cubits + other.Cubits, one.Nodes + other.Nodes);
}
