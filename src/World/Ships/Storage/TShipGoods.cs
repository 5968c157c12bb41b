namespace Vexils.World.Ships.Storage;

/// <summary>The goods of one kind in a hold.</summary>
public struct TShipGoods
{
    public int count;

    /// <summary>What they were worth at average prices when they came aboard.</summary>
    public int cost;

    public int buyCount;
    public int buyCost;

    /// <summary>The average price of one; 0 for what cost nothing.</summary>
    public readonly int PaidEach => buyCount > 0 ? Maths.Round((float)buyCost / buyCount) : 0;

    /// <summary>The share of what was paid that goes with so many of them.</summary>
    public readonly int PaidFor(int units) => units >= buyCount ? buyCost : Math.Min(buyCost, units * PaidEach);
}
