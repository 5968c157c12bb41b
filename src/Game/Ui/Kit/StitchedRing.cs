namespace Vexils.Game.Ui.Kit;

/// <summary>Sparks of thread that run once round something that has just been made better.</summary>
public sealed class StitchedRing : Widget
{
    private const float Seconds = .7f;
    private const int Points = 96;

    private float gone = Seconds;

    public StitchedRing() => (Width, Height, IgnoresInput) = (660, 220, true);

    public void Run() => gone = 0;

    protected override void Update() => gone += Clock.UnscaledDelta;

    protected override void Draw(Canvas canvas)
    {
        float share = gone / Seconds;
        if (share >= 1)
            return;
        Span<Vector2> ring = stackalloc Vector2[Points / 3];
        for (int strand = 0; strand < 3; strand++)
        {
            float size = 1 - .12f * strand - .1f * share, start = (share * 1.6f + strand / 3f) * MathF.Tau;
            for (int i = 0; i < ring.Length; i++)
            {
                var (sin, cos) = MathF.SinCos(start + i * MathF.Tau / Points);
                ring[i] = Bounds.Centre + new Vector2(cos * Bounds.Width, sin * Bounds.Height) / 2 * size;
            }
            canvas.Line(ring, 3, Palette.Gold.Fade(1 - share * share), new Dash(12, .6f));
        }
    }
}
