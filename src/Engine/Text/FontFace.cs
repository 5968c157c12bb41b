namespace Vexils.Engine.Text;

/// <summary>
/// A TrueType font. Letters advance by their exact widths and are rasterised for every size, and for every quarter of a
/// pixel that they may stand at: scaled letters would blur, and snapped ones would stand unevenly.
/// </summary>
public sealed class FontFace(byte[] file) : Typeface
{
    internal byte[] File => file;
    internal FontMetrics Metrics { get; } = new(file);

    public override float CapHeight => Metrics.CapHeight;
    public override float SmallestPixels => 12;

    public override float Advance(char letter) => Metrics.WidthOf(letter);

    public override void Draw(Canvas canvas, char letter, Vector2 pen, in TextStyle style, Colour colour)
    {
        if (char.IsWhiteSpace(letter))
            return;
        var (x, phase) = Math.DivRem((int)MathF.Round(pen.X * canvas.Scale * LetterSheet.Fineness),
            LetterSheet.Fineness);
        if (phase < 0)
            (x, phase) = (x - 1, phase + LetterSheet.Fineness);
        var glyph = LetterSheet.Find(this, Metrics.Has(letter) ? letter
            : '?', style.Size * canvas.Scale, phase, canvas);
        var corner = new Vector2(x, MathF.Round(pen.Y * canvas.Scale)) + glyph.Offset;
        canvas.Letter(new Rect(corner, glyph.Place.Size), glyph.Place, colour);
    }
}
