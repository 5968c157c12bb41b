namespace Vexils.Engine.Text;

/// <summary>An alphabet of capitals drawn from strokes. Its size is the height of the capitals.</summary>
/// <param name="gridHeight">From the middle of the upper stroke to the middle of the lower one.</param>
/// <param name="fallback">Lends the signs that the alphabet lacks.</param>
public sealed class StrokeFace(GlyphAtlas atlas, float gridHeight, float strokeWidth, Typeface fallback) : Typeface
{
    private const float SpaceWidth = .4f;

    private readonly Dictionary<char, GlyphAtlas.Glyph> letters =
        atlas.Glyphs.ToDictionary(pair => pair.Key[0], pair => pair.Value);

    private readonly float fullHeight = gridHeight + strokeWidth;

    public override float CapHeight => 1;
    public override float SmallestPixels => 9;

    public override float Advance(char letter)
    {
        if (char.IsWhiteSpace(letter))
            return SpaceWidth;
        letter = char.ToUpperInvariant(letter);
        return letters.TryGetValue(letter, out var glyph)
            ? (glyph.Width + strokeWidth) / fullHeight
            : fallback.Advance(letter) / fallback.CapHeight;
    }

    public override void Draw(Canvas canvas, char letter, Vector2 pen, in TextStyle style, Colour colour)
    {
        letter = char.ToUpperInvariant(letter);
        if (!letters.TryGetValue(letter, out var glyph))
        {
            fallback.Draw(canvas, letter, pen, style with { Size = style.Size / fallback.CapHeight }, colour);
            return;
        }
        float scale = style.Size / fullHeight;
        var corner = new Vector2(pen.X, canvas.Snap(pen).Y - style.Size) + new Vector2(strokeWidth / 2 * scale);
        atlas.Draw(canvas, glyph, corner, scale, colour, style.Weight);
    }
}
