using Vexils.Game.Art.Sky;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Ui.Comics.Pages;

/// <summary>Zodire was shot down on duty. He had counted visits; somebody else goes on.</summary>
public static class ZodireDeadComic
{
    private static readonly int[] inks = [0x08090B, 0x1E231B, 0x545A34, 0xB8B04C, 0xF6F0A8];

    /// <summary>He counted visits. The last stroke is half a stroke.</summary>
    public static ComicPage Post()
    {
        var page = new ComicPage(ComicPage.Flat, inks);
        page.Light(new(6, 5, -5), 0xF0E878, 0x3A3E30, 2.2f);
        page.PaintSky(.2f, .5f);
        AddHole(page, 1230, 400, 250);
        page.Draw(static pen =>
        {
            pen.Tally(150, 150, 43, 46, Rgb(0x8A8648));
            pen.Line([new(391, 288), new(391, 306)], 2.3f, Rgb(0xF6F0A8));
        });
        var zodire = page.Stand(ComicCast.Extinguished(Owner.Zodire), Vector3.Zero, 2.5f);
        zodire.Transform.LocalRotation = ComicPage.Flying(1.1f, -1.2f, .3f);
        page.Moves += seconds => zodire.Transform.Position = page.At(700 + seconds, 640 + .3f * seconds, 30);
        return page;
    }

    /// <summary>Another visit. Inside of the hole, hardly to be seen, there are strokes in groups of five.</summary>
    public static ComicPage Silence()
    {
        var page = new ComicPage(ComicPage.Above, inks);
        page.Light(new(-6, 8, 6), 0xFFF0D0, 0x3A3C48);
        page.PaintSky(.2f, .5f);
        AddHole(page, 960, 410, 320);
        page.Draw(pen => pen.Tally(836, 372, page.Age < 6 ? 14 : 15, 44, Rgb(0x44492E)));
        var visitor = page.AddVisitor(.5f, heading: 1.75f);
        page.Moves += seconds => visitor.Transform.Position = page.At(345 + 6 * MathF.Min(seconds, 60), 700, 30);
        return page;
    }

    private static void AddHole(ComicPage page, float x, float y, float radius)
    {
        var place = page.At(x, y, 30);
        page.Put(new BlackHoleLook(HemKind.Guarded, page.SizeAt(place, radius)), place);
    }
}
