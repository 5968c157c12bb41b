namespace Vexils.Game.Ui.Kit;

/// <summary>A row of which one in a list is chosen.</summary>
public abstract class ChoiceRow : Button
{
    private readonly PennantFace cloth;

    protected ChoiceRow(PennantKind kind = PennantKind.Plain) =>
        cloth = AddChild(new PennantFace(this) { Kind = kind });

    /// <summary>Light cloth: the panel beside the list speaks of it.</summary>
    public bool IsChosen
    {
        get => cloth.IsSelected;
        set => cloth.IsSelected = value;
    }

    public Action? DoubleClicked { get; set; }

    protected override bool OnDoubleClick(Vector2 point)
    {
        DoubleClicked?.Invoke();
        return DoubleClicked is not null;
    }
}
