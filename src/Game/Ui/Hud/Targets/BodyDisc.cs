using Vexils.Game.Space;

namespace Vexils.Game.Ui.Hud.Targets;

/// <summary>A sun or a planet as a small disc in its own inks, which needs no map to be baked for it.</summary>
public sealed class BodyDisc : Widget
{
    private readonly Paint face;
    private readonly Colour glow;
    private readonly bool hasRing;

    public BodyDisc(Star star)
    {
        var inks = EquipPrefabHelper.KindOf(star).Inks;
        (face, glow) = (new Paint(inks[^1]) { Bottom = inks[1] }, inks[1]);
        (Width, Height, Anchor) = (56, 56, Anchor.Left);
    }

    public BodyDisc(Planet planet)
    {
        var design = EquipPrefabHelper.DesignOf(planet);
        face = new Paint(design.Inks[^2]) { Bottom = design.Inks[0].Mix(Palette.Ink, .45f) };
        (glow, hasRing) = (design.Air, design.Ring != null);
    }

    protected override void Draw(Canvas canvas)
    {
        float radius = Bounds.Height * .37f;
        canvas.Disc(Bounds.Centre, radius * 1.3f, glow.Fade(.1f));
        canvas.Disc(Bounds.Centre, radius * 1.13f, glow.Fade(.22f));
        canvas.Disc(Bounds.Centre, radius, face);
        var tip = new Vector2(1.45f, -.45f) * radius;
        if (hasRing)
            canvas.Line(Bounds.Centre - tip, Bounds.Centre + tip, 2, Palette.Straw);
    }
}
