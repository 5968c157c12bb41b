namespace Vexils.Engine.Text;

/// <param name="Size">In units.</param>
public readonly record struct TextStyle(Typeface Face, float Size)
{
    /// <summary>As a share of the size.</summary>
    public float LineHeight { get; init; } = 1.5f;

    /// <summary>More room between letters, as a share of the size.</summary>
    public float Tracking { get; init; }

    /// <summary>Thickens letters that are drawn from strokes, in units of their grid.</summary>
    public float Weight { get; init; }

    public float Advance(char letter) => (Face.Advance(letter) + Tracking) * Size;

    public float WidthOf(ReadOnlySpan<char> text)
    {
        float width = 0;
        foreach (var letter in text)
            width += Advance(letter);
        return width;
    }

    /// <summary>The same, or as much larger as a window of this scale needs.</summary>
    public TextStyle ReadableAt(float scale) => this with { Size = MathF.Max(Size, Face.SmallestPixels / scale) };

    /// <summary>
    /// Draws one line without markup. The anchor tells which point of its capitals stands at the place.
    /// </summary>
    public void Draw(Canvas canvas, ReadOnlySpan<char> text, Vector2 place, Anchor anchor, Colour colour)
    {
        var style = ReadableAt(canvas.Scale);
        var pen = place + new Vector2(-style.WidthOf(text) * anchor.X, Face.CapHeight * style.Size * (1 - anchor.Y));
        foreach (var letter in text)
        {
            Face.Draw(canvas, letter, pen, style, colour);
            pen.X += style.Advance(letter);
        }
    }
}
