namespace Vexils.Game.Ui.Kit.Readouts;

/// <summary>A name at the left and its value at the right.</summary>
public sealed class Fact : Row
{
    public Fact(string name, string value = "", float size = TextSize.Row)
    {
        (Width, Gap) = (Length.Fill, Sizes.SmallGap);
        Add(new NoteLabel(name, size) { Width = Length.Fill }, Value = new StrongLabel(value, size));
    }

    public Label Value { get; }
}
