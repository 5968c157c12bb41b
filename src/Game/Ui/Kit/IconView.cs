namespace Vexils.Game.Ui.Kit;

public class IconView : Widget
{
    public IconView(Icon icon, float size = 22, Colour? colour = null) =>
        (Icon, Width, Height, Colour, Anchor) = (icon, size, size, colour ?? Palette.Straw, Anchor.Left);

    public Icon Icon { get; set; }
    public Colour Colour { get; set; }

    protected override void Draw(Canvas canvas) =>
        canvas.DrawIcon(Icon, canvas.Snap(Bounds.Centre), Bounds.Inside(Padding).Height, Colour);
}

/// <summary>An icon on a dark diamond, at the head of a window or a row.</summary>
public sealed class IconPatch : IconView
{
    public IconPatch(Icon icon, float size = 60, Colour? colour = null) : base(icon, size, colour) =>
        Padding = size * .265f;

    protected override void Draw(Canvas canvas)
    {
        canvas.Diamond(canvas.Snap(Bounds.Centre), Bounds.Height / 2, Cloths.Patch with { Border = Colour.Fade(.45f) });
        base.Draw(canvas);
    }
}
