using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.Items;

/// <summary>A thing alone in the lamp's light, slowly turning. The player can turn it too.</summary>
public sealed class ItemStand : Widget
{
    private const int Rings = 4;

    private readonly StandView view = new() { Width = Length.Fill, Height = Length.Fill };
    private Item? item;

    public ItemStand() => Add(view);

    public void Show(Item shown)
    {
        if (item == shown)
            return;
        item = shown;
        if (shown is Hull hull)
            view.Show(new HullLook(Pictures.HullOf(hull)), radius: .95f, lean: .5f);
        else
            view.Show(new ModelLook(Pictures.ModelOf(shown)) { HasDeepLamps = true },
                // Weapons stand on thin legs and leave much of their room empty.
                radius: shown is Weapon ? .82f : 1.05f);
    }

    /// <summary>Stitched rings lie under it, as on a hoop.</summary>
    protected override void Draw(Canvas canvas)
    {
        Span<Vector2> ring = stackalloc Vector2[65];
        var centre = Bounds.Centre + new Vector2(0, Bounds.Height * .3f);
        for (int number = 1; number <= Rings; number++)
        {
            var radius = new Vector2(Bounds.Width * .5f, Bounds.Width * .17f) * (.4f + .6f * number / Rings);
            for (int i = 0; i < ring.Length; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / (ring.Length - 1));
                ring[i] = centre + new Vector2(cos, sin) * radius;
            }
            canvas.Line(ring, 1, Palette.Thread.Fade(.3f), new Dash(9, .62f));
        }
    }
}
