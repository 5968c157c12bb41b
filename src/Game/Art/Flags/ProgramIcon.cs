/*
 * Computes the icon pixel by pixel from distances to shapes. Draw turns each pixel's centre into a
 * place on a square of 192 units, with the rows running in parallel, and At turns that place into
 * a colour. The shapes are shared by all rows and only read; the sun is parsed once, when the
 * first row asks for it, and Lazy makes the other rows wait for it.
 */
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Flags;

/// <summary>The player's flag on a square: the program's own sign. It is drawn without a graphics card.</summary>
public static class ProgramIcon
{
    private const float Side = 192, Roundness = 34, SunSize = 112;

    private static readonly Colour gold = Rgb(0xEDB24C), night = Rgb(0x20242E), bone = Rgb(0xF3ECDA);
    private static readonly Vector2[] hoist = [new(0, 0), new(48, 0), new(144, 96), new(48, 192), new(0, 192)];
    /// <summary>
    /// Its left edge keeps 16 units to the right of the hoist's edge at every height, so a gold
    /// stripe stays open between them.
    /// </summary>
    private static readonly Vector2[] chevron =
        [new(64, 0), new(92, 0), new(188, 96), new(92, 192), new(64, 192), new(160, 96)];
    private static readonly Lazy<GlyphShape> sun =
        new(() => GlyphParser.Parse(EmbeddedFile.Text("icons.txt"))[nameof(Icon.Sun)]);

    /// <param name="margin">Left clear on each side, as a share of the size.</param>
    public static Picture Draw(int size, float margin = 0)
    {
        var picture = new Picture(size, size);
        // Units of the square in one pixel. A size of 256 with a margin of .125 leaves 192 pixels,
        // so this is 1 and the square starts at pixel 32. The margin must stay below .5, where the
        // divisor reaches zero.
        float unit = Side / (size * (1 - 2 * margin));
        Parallel.For(0, size, y =>
        {
            for (int x = 0; x < size; x++)
                picture[x, y] = At((new Vector2(x + .5f, y + .5f) - new Vector2(size * margin)) * unit, unit);
        });
        return picture;
    }

    /// <param name="pixel">How large a pixel is.</param>
    private static Colour At(Vector2 place, float pixel)
    {
        const float gridSize = 24, halfStroke = 1.2f;
        // The sun's centre at (62, 96) becomes (12, 12), the middle of a grid of 24. The distance
        // found there is scaled back by 112 / 24, because Cover compares it with a pixel in units
        // of the square.
        var inGrid = (place - new Vector2(62, Side / 2)) * gridSize / SunSize + new Vector2(gridSize / 2);
        float toSun = sun.Value.Distance(inGrid, halfStroke, endSlant: 0) * SunSize / gridSize;
        // Measures from an inner square that ends 34 units short of each side. At the corner (0,
        // 0) this is (34, 34), about 48 long and so 14 outside the rounding; in the middle of a
        // side it is exactly 34, on the edge.
        var beyondCorner = Vector2.Max(Vector2.Abs(place - new Vector2(Side / 2)) - new Vector2(Side / 2 - Roundness),
            Vector2.Zero);

        // Softens edges over one pixel: 1 from half a pixel inside, .5 on the edge, 0 from half a
        // pixel outside.
        float Cover(float distance) => Math.Clamp(.5f - distance / pixel, 0, 1);
        return gold.Mix(bone, Cover(Polygon.Distance(place, chevron)))
            .Mix(night, Cover(Polygon.Distance(place, hoist)))
            .Mix(gold, Cover(toSun))
            .Fade(Cover(beyondCorner.Length() - Roundness));
    }
}
