namespace Vexils.World.Orders;

/// <summary>What a deed takes from the player's purse; what it brings in is negative.</summary>
public readonly record struct Price(int Credits = 0, int Cubits = 0)
{
    public static Price operator +(Price one, Price other) =>
        new(one.Credits + other.Credits, one.Cubits + other.Cubits);
}
