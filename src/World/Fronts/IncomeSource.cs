namespace Vexils.World.Fronts;

/// <summary>Where the money of a ship comes from.</summary>
public enum IncomeSource
{
    /// <summary>Goods sold, less what was paid for them.</summary>
    Trade,

    /// <summary>Finds and used equipment.</summary>
    Things,
    Robbery,

    /// <summary>Given, so that pilots keep up with the player.</summary>
    Aid,
}
