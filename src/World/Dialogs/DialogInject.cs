namespace Vexils.World.Dialogs;

/// <summary>A story puts a line and an answer of its own on the first page of a talk.</summary>
public sealed class DialogInject
{
    public required GameScenario Script { get; init; }

    /// <summary>The story's dialog to which the answer leads.</summary>
    public string Dialog { get; init; } = "";

    public string Text { get; init; } = "";

    /// <summary>The key of the answer; without one there is only the text.</summary>
    public string Answer { get; init; } = "";

    public int Priority { get; init; }

    /// <summary>The text takes the place of what the page says, and no answer is added.</summary>
    public bool Replace { get; init; }
}
