using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Sky;

/// <summary>A passage that anybody may use; one of Zodire's, sewn with thorns; the last, which leads one way.</summary>
public enum HemKind { Open, Guarded, Final }

/// <summary>
/// A hole in the cloth of the sky: its edge is hemmed with buttonhole stitch, and threads are pulled in.
/// </summary>
public sealed class BlackHoleLook : Renderer
{
    /// <summary>The pull reaches this many radii.</summary>
    private const float Reach = 3.4f;

    private readonly HemKind hem;
    private float age;

    public BlackHoleLook(HemKind hem, float radius) => (this.hem, Radius, Order) = (hem, radius, DrawOrder.Suns);

    public float Radius { get; set; }

    /// <summary>From 0, a closed seam, to 1.</summary>
    public float Opening { get; set; } = 1;

    protected override void Update() => age += Clock.Delta;

    protected override void Draw(View view)
    {
        var place = Transform.Position;
        float reach = Radius * Transform.Size * Reach;
        if (!view.Sees(place, reach))
            return;
        var (stitches, gas, thorns) = hem switch
        {
            HemKind.Open => (Rgb(0xE8C890), Rgb(0x6C8CD0), 0),
            HemKind.Guarded => (Rgb(0xF0E860), Rgb(0x6C7A3C), 1),
            _ => (Rgb(0xFF8468), Rgb(0x8C3048), .5f),
        };

        var shader = ShaderProgram.Flat("black-hole");
        shader.Set("halfSize", Reach);
        shader.Set("time", age);
        shader.Set("opening", Opening);
        shader.Set("thorns", thorns);
        shader.SetLight("inks", stitches, gas);
        using var _ = Scope.Premultiplied();
        Quad.DrawAround(shader, view.ToScreen(place), reach * view.PixelsPerUnit(place));
    }
}
