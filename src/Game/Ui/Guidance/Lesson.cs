namespace Vexils.Game.Ui.Guidance;

/// <summary>What the player is led to next, and how.</summary>
public sealed record Lesson(Spot Spot)
{
    /// <summary>
    /// A verb and at most four words for the needle's label, by what it points at: that may be the way to the spot.
    /// None where the window says it already.
    /// </summary>
    public Func<SpotName, string> LabelOf { get; init; } = static _ => "";

    /// <summary>For the line above the bar, which says nothing else meanwhile.</summary>
    public string Hint { get; init; } = "";

    /// <summary>Everything else lies under a veil, where nothing can be used.</summary>
    public bool IsVeiled { get; init; }

    /// <summary>For what was shown before: it is only pointed at after so many seconds without a click.</summary>
    public float After { get; init; }

    /// <summary>Said on the label after the third click on the veil.</summary>
    public string WayOut { get; init; } = "";

    /// <summary>What Escape does under the veil. Unless set, it goes on to whoever has it otherwise.</summary>
    public Action? Escape { get; init; }

    /// <summary>Where the thread comes from, when the needle has no label; and which way it leaves there.</summary>
    public (Vector2 Place, Vector2 Leaving)? Spool { get; init; }
}
