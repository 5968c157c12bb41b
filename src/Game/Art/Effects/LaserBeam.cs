namespace Vexils.Game.Art.Effects;

/// <summary>
/// A wide soft line with a thin white one in it, and a flash at both ends: from its object to a target.
/// </summary>
public sealed class LaserBeam(SceneObject target) : Effect(Pace.Laser)
{
    private Vector3 end = target.Transform.Position;

    public Colour Colour { get; init; } = Colour.Rgb(0xFF8A4A);

    /// <summary>Times the usual width.</summary>
    public float Width { get; init; } = 1;

    protected override void Draw(View view, Vector2 centre, float scale)
    {
        if (target.Exists()) end = target.Transform.Position;
        var hit = view.ToScreen(end);
        scale *= Ease.Flash(Share) * Width;
        using (Scope.Additive())
        {
            ThreadLine.DrawGlow([centre, hit], 13 * scale, [Colour.AsLight(.75f)]);
            ThreadLine.DrawGlow([centre, hit], 5 * scale, [Colour.Mix(Colour.White, .7f).AsLight()]);
        }
        Flare.Flash(centre, 26 * scale, Colour.Mix(Colour.White, .25f));
        Flare.Flash(hit, 50 * scale, Colour.Mix(Colour.White, .25f));
    }
}
