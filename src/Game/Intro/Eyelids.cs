namespace Vexils.Game.Intro;

/// <summary>
/// Two bands of dark cloth that frame whatever is only watched, and meet it in a running stitch. They are eyelids too.
/// </summary>
public sealed class Eyelids : Widget
{
    public const float BandHeight = 118;

    private const int Pieces = 48, Hazes = 14;

    /// <summary>How much sooner the corners are closed than the middle.</summary>
    private const float Roundness = .8f;

    /// <summary>An open eye is wider than the window.</summary>
    private const float Widest = 15;

    private float speed;

    public Eyelids() => (Width, Height, Floats) = (Length.Fill, Length.Fill, true);

    /// <summary>1 is asleep.</summary>
    public float Closed { get; set; } = 1;

    /// <summary>Nothing behind them will be seen in this frame.</summary>
    public bool StayClosed => Closed == 1 && speed >= 0;

    /// <summary>How far the bands have come in: 0 while the player may act.</summary>
    public float Bands { get; set; } = 1;

    public void Move(bool opens, float seconds)
    {
        if (seconds > 0)
            speed = (opens ? -1 : 1) / seconds;
        else
            (Closed, speed) = (opens ? 0 : 1, 0);
    }

    protected override void Update() => Closed = Math.Clamp(Closed + speed * Clock.UnscaledDelta, 0, 1);

    protected override void Draw(Canvas canvas)
    {
        if (Closed == 0 && Bands == 0)
            return;
        DrawBand(canvas, isTop: true);
        DrawBand(canvas, isTop: false);
    }

    private void DrawBand(Canvas canvas, bool isTop)
    {
        float inwards = isTop ? 1 : -1, outside = isTop ? Bounds.Y - 20 : Bounds.Bottom + 20;
        float band = (BandHeight + 10) * Ease.InOut(Bands) - 10, closed = Ease.InOut(Closed);
        Span<Vector2> cloth = stackalloc Vector2[Pieces + 3], stitches = stackalloc Vector2[Pieces + 1];
        var edge = cloth[1..^1];
        (cloth[0], cloth[^1]) = (new(Bounds.X, outside), new(Bounds.Right, outside));
        for (int haze = closed > 0 ? Hazes : 0; haze >= 0; haze--)
        {
            for (int i = 0; i <= Pieces; i++)
            {
                float side = 2f * i / Pieces - 1;
                float open = Widest * (1 - closed) * (1 - closed) * (1 - side * side * Roundness);
                float depth = float.Lerp(Bounds.Height / 2 + 2, band, open / MathF.Pow(1 + MathF.Pow(open, 4), .25f))
                    + haze * 5 * MathF.Min(1, 4 * closed);
                edge[i] = new(Bounds.X + Bounds.Width * i / Pieces, isTop ? Bounds.Y + depth : Bounds.Bottom - depth);
                stitches[i] = edge[i] - new Vector2(0, inwards * 9);
            }

            canvas.Polygon(cloth, Palette.Dusk.Fade(haze == 0 ? 1 : .13f));
        }

        if (closed < 1)
            canvas.Line(stitches, 1.4f, Palette.Thread.Fade(.38f), new Dash(22, .62f));
    }
}
