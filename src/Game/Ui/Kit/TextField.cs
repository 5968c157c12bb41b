namespace Vexils.Game.Ui.Kit;

/// <summary>A line to write on; its stitch turns gold while the player writes.</summary>
public class TextField : TextInput
{
    public TextField(TextStyle? style = null) : base(style ?? Fonts.Title(TitleSize.Panel), Palette.Bone) =>
        (CaretColour, Width, Height, Padding) = (Palette.Gold, Length.Fill, 58, (18, 0, 18, 6));

    protected override void Draw(Canvas canvas)
    {
        canvas.Box(Bounds, IsHovered ? Cloths.Pressed with { Border = Cloths.Hover.Border } : Cloths.Pressed);
        var line = canvas.Snap(new Rect(Bounds.X + 14, Bounds.Bottom - 10, Bounds.Width - 28, 2));
        canvas.Line(line.At(Anchor.Left), line.At(Anchor.Right), 1.6f,
            HasFocus ? Palette.Gold : Palette.Thread.Fade(.4f), new Dash(9, .62f));
        base.Draw(canvas);
    }
}
