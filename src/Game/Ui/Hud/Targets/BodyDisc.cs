using Vexils.Game.Art.Planets;

namespace Vexils.Game.Ui.Hud.Targets;

/// <summary>A sun or a planet as a small disc in its own inks, which needs no map to be baked for it.</summary>
public sealed class BodyDisc : Widget
{
    private readonly Paint face;
    private readonly Colour glow;
    private readonly PlanetDesign? design;
    private readonly Vector3[] inks = [];

    public BodyDisc(Star star)
    {
        var fire = Pictures.KindOf(star).Inks;
        (face, glow) = (new Paint(fire[^1]) { Bottom = fire[1] }, fire[1]);
        (Width, Height, Anchor) = (56, 56, Anchor.Left);
    }

    public BodyDisc(Planet planet)
    {
        design = Pictures.DesignOf(planet);
        (glow, inks) = (design.Air, [.. design.Inks.Select(ink => ink.ToVector().AsVector3())]);
    }

    protected override void Draw(Canvas canvas)
    {
        if (design is null)
            DrawSun(canvas, Bounds.Height * .37f);
        else
            DrawPlanet(canvas, design, Bounds.Height * (design.Ring is null ? .45f : .37f));
    }

    private void DrawSun(Canvas canvas, float radius)
    {
        canvas.Disc(Bounds.Centre, radius * 1.3f, glow.Fade(.1f));
        canvas.Disc(Bounds.Centre, radius * 1.13f, glow.Fade(.22f));
        canvas.Disc(Bounds.Centre, radius, face);
    }

    private void DrawPlanet(Canvas canvas, PlanetDesign planet, float radius)
    {
        using (canvas.Directly())
        {
            var shader = ShaderProgram.Flat("planet-disc");
            shader.Set("inks", inks);
            shader.Set("seed", planet.Seed);
            shader.Set("isBanded", planet.Kind == SurfaceKind.BandedGas ? 1 : 0);
            Quad.DrawAround(shader, Bounds.Centre, radius, glow.Fade(canvas.Opacity));
        }

        var tip = new Vector2(1.45f, -.45f) * radius;
        if (planet.Ring is not null)
            canvas.Line(Bounds.Centre - tip, Bounds.Centre + tip, 2, Palette.Straw);
    }
}
