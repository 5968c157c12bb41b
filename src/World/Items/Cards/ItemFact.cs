namespace Vexils.World.Items.Cards;

/// <summary>One figure of an item, as every screen writes it.</summary>
/// <param name="Key">The text key of its name.</param>
/// <param name="Worth">What comparisons go by, with the bonus; none where a difference is a matter of taste.</param>
public sealed record ItemFact(string Key, string Value, float? Worth = null)
{
    public string Name => Key.Translate();

    /// <summary>What its micro-module and its mark add on top of the value.</summary>
    public int Bonus { get; init; }

    /// <summary>Where the value is a range, the worth of its lower end.</summary>
    public float? LeastWorth { get; init; }

    /// <summary>More is worse, as with size.</summary>
    public bool IsCost { get; init; }

    /// <summary>The end of the scale, where there is one.</summary>
    public float? Most { get; init; }
}
