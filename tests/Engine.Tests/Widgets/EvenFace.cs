namespace Vexils.Engine.Tests.Widgets;

/// <summary>Letters that are blocks half as wide as their size, so that widths can be counted.</summary>
public sealed class EvenFace : Typeface
{
    /// <summary>Ten units a letter, thirty a line.</summary>
    public static readonly TextStyle Style = new(new EvenFace(), 20);

    public override float CapHeight => .7f;
    public override float SmallestPixels => 11;

    public override float Advance(char letter) => .5f;

    public override void Draw(Canvas canvas, char letter, Vector2 pen, in TextStyle style, Colour colour) =>
        canvas.Fill(new Rect(pen.X, pen.Y - style.Size * CapHeight, style.Size / 2, style.Size * CapHeight), colour);
}
