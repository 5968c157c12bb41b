namespace Vexils.World.Items.Cards;

/// <summary>One figure of two items, the old value and the new one.</summary>
/// <param name="Old">"–" if there is nothing to compare with.</param>
/// <param name="OldShare">How much of one common scale it fills, from 0 to 1; both are 0 for mere words.</param>
/// <param name="IsBetter">None if the difference is none, or a matter of taste.</param>
public sealed record ComparedFact(
    string Key, string Old, string New, float OldShare = 0, float NewShare = 0, bool? IsBetter = null)
{
    public const string Nothing = "–";

    public string Name => Key.Translate();

    /// <summary>What the old item's micro-module and mark add on top of its value.</summary>
    public int OldBonus { get; init; }

    public int NewBonus { get; init; }
}
