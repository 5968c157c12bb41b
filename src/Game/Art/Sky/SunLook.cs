namespace Vexils.Game.Art.Sky;

/// <summary>A boiling sun: one square, one shader.</summary>
public sealed class SunLook : Renderer
{
    /// <summary>The glow reaches this many radii.</summary>
    private const float GlowSize = 5.2f;

    /// <summary>How fast the noise changes. Moving it sideways instead would make the surface slide.</summary>
    private const float Boiling = .1f;

    private readonly StarKind kind;
    private float age;

    public SunLook(StarKind kind, float radius) => (this.kind, Radius, Order) = (kind, radius, DrawOrder.Suns);

    public float Radius { get; set; }

    protected override void Update() => age += Clock.Delta;

    protected override void Draw(View view)
    {
        var place = Transform.Position;
        float reach = Radius * Transform.Size * GlowSize;
        if (!view.Sees(place, reach))
            return;

        // Time swings to and fro over minutes, because noise far from its origin turns coarse.
        float time = MathF.Abs(age % 1200 - 600);
        var shader = ShaderProgram.Flat("sun");
        shader.Set("halfSize", GlowSize);
        shader.Set("seed", 3 + time * Boiling);
        shader.Set("time", 2f);
        shader.SetLight("inks", kind.Inks);
        using var _ = Scope.Premultiplied();
        Quad.DrawAround(shader, view.ToScreen(place), reach * view.PixelsPerUnit(place));
    }
}
