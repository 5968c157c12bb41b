/*
 * Sews a flag once from flat polygons, an icon and dashed seams, and hands out the same texture
 * from then on. The first read of Cloth runs Sew and keeps its result in the property's own field,
 * so later readers share one render target and must leave it alive.
 */
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Ui.Comics;

/// <summary>The captain's flag, so large that one sees how it was sewn.</summary>
public static class SewnFlag
{
    /// <summary>
    /// Shapes are placed on 384 by 192 units and drawn at four pixels to a unit, which makes the
    /// target 1536 by 768.
    /// </summary>
    private const int Width = 384, Height = 192, Scale = 4;

    private static readonly Dash stitches = new(7, .6f);

    /// <summary>Sewn at the first call, which must not stand inside a shader's or a blend's scope.</summary>
    public static RenderTarget Cloth => field ??= Sew();

    private static RenderTarget Sew()
    {
        var cloth = RenderTarget.ForColour(Width * Scale, Height * Scale);
        var canvas = new Canvas();
        using (cloth.Draw())
        {
            canvas.Begin(new Vector2(Width, Height) * Scale, Scale);
            canvas.Fill(new Rect(0, 0, Width, Height), Rgb(0xEDB24C));
            canvas.Polygon([new(0, 0), new(96, 0), new(192, 96), new(96, 192), new(0, 192)], new Paint(Rgb(0x20242E)));
            canvas.Polygon(
                [new(112, 0), new(138, 0), new(234, 96), new(138, 192), new(112, 192), new(208, 96)],
                new Paint(Rgb(0xF3ECDA)));
            canvas.DrawIcon(Icon.Sun, new Vector2(66, 96), 118, Palette.Gold, weight: .5f);
            // Each seam runs beside an edge: 92 lies 4 inside the dark piece that ends at 96,
            // while 117 and 133 lie 5 inside the pale band from 112 to 138.
            foreach (var x in (ReadOnlySpan<float>)[92, 117, 133])
                canvas.Line([new(x, 0), new(x + 96, 96), new(x, 192)], 2, Rgb(0x8C6A34), stitches);
            canvas.Line([new(4, 5), new(374, 5), new(331, 96), new(374, 187), new(4, 187)], 2, Rgb(0x9C6C24), stitches);
            canvas.Flush();
        }

        cloth.MakeMipmaps();
        return cloth;
    }
}
