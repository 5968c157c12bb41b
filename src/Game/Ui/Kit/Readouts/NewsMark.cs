namespace Vexils.Game.Ui.Kit.Readouts;

/// <summary>A diamond with a count on its parent's upper right corner. At 0 there is none.</summary>
public sealed class NewsMark : Widget
{
    private const int MostShown = 99;

    public NewsMark() => (Floats, Anchor, Pivot, Width, Height, IsSolid) =
        (true, Anchor.TopRight, Anchor.Centre, 20, 20, true);

    public int Count { get; set; }
    public Colour Colour { get; set; } = Palette.Gold;

    /// <summary>It belongs to what it marks, and so does a click on it.</summary>
    protected override bool Covers(Vector2 point) => Count > 0 && base.Covers(point);

    protected override void Draw(Canvas canvas)
    {
        if (Count <= 0)
            return;
        Span<char> digits = stackalloc char[2];
        Math.Min(Count, MostShown).TryFormat(digits, out int length);
        var style = Fonts.Strong(TextSize.Badge).ReadableAt(canvas.Scale);
        var centre = canvas.Snap(Bounds.Centre);
        canvas.Diamond(centre, style.Size * (length == 1 ? .85f : 1.08f), Colour);
        style.Draw(canvas, digits[..length], centre, Anchor.Centre, Palette.OnLight);
    }
}
