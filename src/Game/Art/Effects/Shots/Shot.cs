namespace Vexils.Game.Art.Effects.Shots;

/// <summary>
/// One shot between two objects. It keeps to both while they move, and to where they were when they are gone.
/// </summary>
public sealed partial class Shot(ShotStyle style, SceneObject shooter, SceneObject target)
    : Effect(style.Flight + style.Lingers)
{
    private Vector3 from = shooter.Transform.Position, to = target.Transform.Position;

    // In the picture that is being drawn: the muzzle, the point of impact, and one usual pixel along and across.
    private Vector2 muzzle, impact, ahead, aside;
    private float pixel;

    /// <summary>How far from the shooter's middle it starts, in units of the scene.</summary>
    public float StartsAt { get; init; } = .6f;

    /// <summary>How far before the target's middle it ends: on the plating, or on the shield.</summary>
    public float EndsAt { get; init; } = .3f;

    /// <summary>By how much it misses the target's middle.</summary>
    public Vector3 Aim { get; init; }

    /// <summary>From 0 at its arrival to 1 at its end.</summary>
    private float After => Ease.Share(Age, style.Flight, style.Lingers);

    protected override float Reach => base.Reach + Vector3.Distance(from, to) / 2;

    protected override void OnCreated() => Advance();

    protected override void Advance()
    {
        if (shooter.Exists())
            from = shooter.Transform.Position;
        if (target.Exists())
            to = target.Transform.Position;
        Transform.Position = (from + to) / 2;
    }

    protected override void Draw(View view, Vector2 centre, float scale)
    {
        Vector2 start = view.ToScreen(from), way = view.ToScreen(to + Aim) - start;
        float length = way.Length(), unit = scale * UsualPixelsPerUnit;
        if (length < 1)
            return;

        // Ships that nearly touch still need some room for a shot between them.
        float squeeze = MathF.Min(1, .6f * length / ((StartsAt + EndsAt) * unit));
        (pixel, ahead) = (scale, way / length * scale);
        aside = new Vector2(-ahead.Y, ahead.X);
        muzzle = start + way / length * (StartsAt * unit * squeeze);
        impact = start + way - way / length * (EndsAt * unit * squeeze);

        switch (style.Pattern)
        {
            case ShotPattern.Beam: DrawBeam(); break;
            case ShotPattern.Volley: DrawVolley(); break;
            case ShotPattern.Lash: DrawLash(); break;
            default: DrawWaves(); break;
        }

        if (style.Sweeps)
            Flare.Hoop(start, 260 * pixel * Ease.Out(Share), 2 * pixel, style.Colour, 1 - Share, 22);
        Flare.Flash(muzzle, 34 * pixel * Ease.Flash(Ease.Share(Age, 0, .35f)), style.Colour);
        if (After > 0)
            DrawMark();
    }

    private Vector2 At(float way, float stray = 0) => Vector2.Lerp(muzzle, impact, way) + aside * stray;

    /// <summary>A wide soft line with a thin white one in it.</summary>
    private void Glow(ReadOnlySpan<Vector2> points, float width, float strength, ReadOnlySpan<float> widths = default)
    {
        if (strength <= 0)
            return;
        using var _ = ThreadLine.Together();
        ThreadLine.DrawGlow(points, 2.8f * width * pixel, [style.Colour.AsLight(1, strength)], widths);
        ThreadLine.DrawGlow(points, width * pixel, [style.Colour.Mix(Colour.White, .6f).AsLight(1, strength)], widths);
    }
}
