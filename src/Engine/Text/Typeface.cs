namespace Vexils.Engine.Text;

/// <summary>A set of letters that can be measured without a window and drawn at any size.</summary>
public abstract class Typeface
{
    /// <summary>The height of capitals, as a share of the size.</summary>
    public abstract float CapHeight { get; }

    /// <summary>Small windows get larger text rather than fewer pixels than this.</summary>
    public abstract float SmallestPixels { get; }

    /// <summary>How far a letter moves the pen, as a share of the size.</summary>
    public abstract float Advance(char letter);

    /// <param name="pen">On the baseline, at the letter's left.</param>
    public abstract void Draw(Canvas canvas, char letter, Vector2 pen, in TextStyle style, Colour colour);
}
