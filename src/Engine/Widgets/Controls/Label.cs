namespace Vexils.Engine.Widgets.Controls;

/// <summary>
/// Text with markup. A line without room gets smaller and then loses its end, unless the label wraps.
/// </summary>
public class Label(string text, TextStyle style, Colour colour) : Widget
{
    private static readonly Vector2[] outlineSteps =
        [new(1, 0), new(-1, 0), new(0, 1), new(0, -1), new(1, 1), new(-1, 1)];

    private readonly TextLayout layout = new();

    public string Text { get; set; } = text;
    public TextStyle Style { get; set; } = style;
    public Colour Colour { get; set; } = colour;
    public bool Wraps { get; set; }

    /// <summary>Where the lines stand inside of the label.</summary>
    public Anchor Align { get; set; } = Anchor.Left;

    /// <summary>One pixel around the letters, so that they can be read over anything.</summary>
    public Colour? Outline { get; set; }

    public bool IsCut => layout.IsCut;

    /// <summary>Where the letters stand, as of the last layout; the label itself may be larger.</summary>
    public Rect TextBounds
    {
        get
        {
            var box = Bounds.Inside(Padding);
            return new Rect(box.At(Align) - layout.Size * Align.Share, layout.Size);
        }
    }

    /// <summary>The room that the present text needs within a width.</summary>
    public Vector2 MeasureText(float width = float.PositiveInfinity)
    {
        layout.Set(Text, Style, width, Wraps, Screen.PixelsPerUnit);
        return layout.Size;
    }

    protected override Vector2 MeasureContent(Vector2 room) =>
        Vector2.Max(MeasureText(room.X), base.MeasureContent(room));

    protected override void Draw(Canvas canvas)
    {
        var box = Bounds.Inside(Padding);
        if (Outline is { } outline)
            foreach (var step in outlineSteps)
                layout.Draw(canvas, box.Moved(step / canvas.Scale), Align, outline, isOneColour: true);
        layout.Draw(canvas, box, Align, Colour);
    }
}
