namespace Vexils.World.Dialogs;

/// <summary>A story takes the first page of a talk over. The highest priority wins.</summary>
public sealed class DialogOverride
{
    public string Dialog { get; init; } = "";

    public int Priority { get; init; }

    public required GameScenario Script { get; init; }
}
