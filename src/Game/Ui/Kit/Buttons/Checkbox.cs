namespace Vexils.Game.Ui.Kit.Buttons;

/// <summary>A box to tick, with its words beside it.</summary>
public sealed class Checkbox : Toggle
{
    private const float Side = 24;

    public Checkbox(string text) => Add(new NoteLabel(text, TextSize.Row) { Margin = (Side + 12, 0, 0, 0) });

    protected override void Draw(Canvas canvas)
    {
        var box = new Rect(Bounds.X, Bounds.Centre.Y - Side / 2, Side, Side);
        canvas.Box(box, Cloths.Patch with { Border = IsOn || IsHovered ? Palette.Gold : Palette.Thread.Fade(.5f) });
        if (IsOn)
            canvas.DrawIcon(Icon.Check, box.Centre, 20, Palette.Gold, weight: .5f);
    }
}
