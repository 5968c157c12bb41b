namespace Vexils.Game.Ui.Kit;

/// <summary>Darkens the scene towards one edge of the window, so that text there needs no panel.</summary>
public sealed class Shade : Widget
{
    private const int Bands = 12;

    private readonly float strength;
    private readonly bool isSideways;

    /// <param name="edge">Left, Top, Right or Bottom.</param>
    public Shade(Anchor edge, float depth, float strength = .69f)
    {
        (this.strength, isSideways, Anchor, Floats) = (strength, edge.Y == .5f, edge, true);
        (Width, Height) = isSideways ? ((Length)depth, Length.Fill) : (Length.Fill, (Length)depth);
    }

    protected override void Draw(Canvas canvas)
    {
        // Bands of whole pixels neither overlap nor gape.
        var step = canvas.Snap(Bounds.Size / Bands) * (isSideways ? Vector2.UnitX : Vector2.UnitY);
        var size = isSideways ? step with { Y = Bounds.Height } : step with { X = Bounds.Width };
        var slack = (Bounds.Size - size - step * (Bands - 1)) * new Vector2(Anchor.X, Anchor.Y);
        var band = new Rect(canvas.Snap(Bounds.Corner + slack), size);
        for (int i = 0; i < Bands; i++)
            canvas.Gradient(band.Moved(step * i), At(i), At(i + 1), isSideways);
    }

    private Colour At(int band)
    {
        float fromEdge = MathF.Abs((isSideways ? Anchor.X : Anchor.Y) - band / (float)Bands);
        return Palette.Dusk.Fade(strength * MathF.Pow(1 - fromEdge, 1.4f));
    }
}
