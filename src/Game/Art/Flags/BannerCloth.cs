/*
 * Paints a tall picture of each race's arms and hands it out as a texture for HallBanner and
 * Vexillum. Of asks the loom, which calls Weave only for an owner it holds no cloth for, with the
 * new target already being drawn on. Weave lays the ground, then the pattern, the charge and the
 * gold threads, and each step covers what lies below it.
 */
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Flags;

/// <summary>
/// The races' arms again as tall banners, for halls and stations: the same ideas in dark cloth, between two gold
/// threads.
/// </summary>
public static class BannerCloth
{
    /// <summary>
    /// The patterns and threads below are written out in pixels of this size, so a new width or
    /// height needs new coordinates too.
    /// </summary>
    private const int Width = 256;
    private const int Height = 640;

    private static readonly Colour night = Rgb(0x10131C);
    private static readonly Colour chalk = Rgb(0xF3ECDA);

    private static readonly Loom loom = new(Width, Height, Weave);

    /// <summary>Woven at the first call, which therefore must not stand inside a shader's or a blend's scope.</summary>
    public static RenderTarget Of(Owner race) => loom.ClothOf(race);

    private static void Sew(Colour colour, params ReadOnlySpan<int> coordinates) =>
        Patch.Sew(new Vector2(Width, Height), colour, coordinates);

    private static void Weave(Owner race)
    {
        // The ground is about three quarters night. The pattern then leans 35% of the way to that
        // ground, which leaves it about three quarters of the race's own colour.
        var dark = Palette.Of(race).Mix(night, .74f);
        var colour = Palette.Of(race).Mix(dark, .35f);
        Sew(dark, 0, 0, Width, 0, Width, Height, 0, Height);
        switch (race)
        {
            case Owner.Dirud:
                Sew(colour, 0, 0, 256, 0, 256, 120, 190, 120, 190, 190, 66, 190, 66, 120, 0, 120);
                Sew(colour, 0, 640, 0, 470, 66, 470, 66, 540, 190, 540, 190, 470, 256, 470, 256, 640);
                break;
            case Owner.Duvivu:
                Sew(colour, 0, 0, 256, 0, 256, 250, 128, 90, 0, 250);
                Sew(colour, 0, 640, 0, 420, 128, 570, 256, 420, 256, 640);
                break;
            case Owner.People:
                Sew(colour, 0, 0, 76, 0, 76, 640, 0, 640);
                Sew(colour, 180, 0, 256, 0, 256, 640, 180, 640);
                break;
            case Owner.Zur:
                Sew(colour, 0, 0, 256, 0, 256, 110, 0, 110);
                Sew(colour, 0, 480, 256, 480, 256, 520, 0, 520);
                break;
            // Vize has no case of its own and lands here. The upper field's lower edge climbs from
            // 260 to 60, and the band's upper edge from 560 to 360, so the two run parallel.
            default:
                Sew(colour, 0, 0, 256, 0, 256, 60, 0, 260);
                Sew(colour, 0, 640, 0, 560, 256, 360, 256, 460);
                break;
        }
        Icons.Draw(Icons.ChargeOf(race), Width / 2, 330, 150, chalk);
        // Each thread is 4 pixels wide and lies 10 from its edge: 10 to 14 on the left, 242 to 246
        // on the right.
        Sew(Palette.DeepGold, 10, 0, 14, 0, 14, 640, 10, 640);
        Sew(Palette.DeepGold, 242, 0, 246, 0, 246, 640, 242, 640);
    }
}
