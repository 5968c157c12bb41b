namespace Vexils.Game.Ui.Items;

/// <summary>A small square at the head of a row, ticked while the row is marked.</summary>
public sealed class MarkBox : Widget
{
    public MarkBox() => (Width, Height, Anchor, Margin) = (20, 20, Anchor.Left, (9, 0, 0, 0));

    public bool IsTicked { get; set; }

    protected override void Draw(Canvas canvas)
    {
        canvas.Box(canvas.Snap(Bounds), IsTicked
            ? new Paint(Palette.OnLight)
            : Cloths.Patch with { Border = Palette.Thread.Fade(.5f) });
        if (IsTicked)
            canvas.DrawIcon(Icon.Check, canvas.Snap(Bounds.Centre), 17, Palette.Gold, weight: .5f);
    }
}
