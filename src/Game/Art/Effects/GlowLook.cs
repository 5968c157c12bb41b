namespace Vexils.Game.Art.Effects;

/// <summary>A lasting ball of light around its object, to lift something from a dark ground.</summary>
public sealed class GlowLook(Colour colour, float radius) : Renderer
{
    public Colour Colour { get; set; } = colour;
    public float Radius { get; set; } = radius;

    /// <summary>A bright point with a cross of rays instead of a soft ball.</summary>
    public bool HasRays { get; init; }

    protected override void Draw(View view)
    {
        var place = Transform.Position;
        float pixels = Radius * Transform.Size * view.PixelsPerUnit(place);
        if (HasRays)
            Flare.Flash(view.ToScreen(place), pixels, Colour);
        else
            Flare.Glow(view.ToScreen(place), pixels, Colour);
    }
}
