using Vexils.Game.Art.Effects;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Ui.Comics.Pages;

/// <summary>Zodire was told to open the door himself. He guards it still.</summary>
public static class ZodireWarpComic
{
    /// <summary>What is seen of a door.</summary>
    private const float Open = 1, Keyhole = 2, Eye = 3;

    private const int MostDoors = 7;

    private static readonly int[] inks = [0x090A10, 0x232633, 0x62604A, 0xDDBE5C, 0xFFF4CE];

    /// <summary>His chair stands beside the door. It is as good as new.</summary>
    public static ComicPage Opened()
    {
        var page = new ComicPage(ComicPage.Flat, inks);
        page.Light(new(0, 1, -6), 0xFFE8A0, 0x2A2C34, 1.7f);
        PaintDoors(page, default, new Vector4(.02f, .10f, .29f, Open));
        AddChair(page);
        var zodire = page.Fly(ComicCast.Steward(Owner.Zodire), page.At(900, 490, 30), 1.7f, 2.9f);
        page.Moves += seconds =>
            zodire.Transform.LocalScale = new Vector3(1.7f * MathF.Pow(.99f, MathF.Min(seconds, 60)));
        return page;
    }

    /// <summary>Only the keyhole is left, and the chair.</summary>
    public static ComicPage Closed()
    {
        var page = new ComicPage(ComicPage.Flat, inks);
        page.Light(new(-2, 2, 4), 0xFFE8A0, 0x2A2C34, 1.3f);
        PaintDoors(page, default, new Vector4(.02f, .10f, .29f, Keyhole));
        AddChair(page);
        page.Draw(pen =>
        {
            // The key turns twice.
            float sound = MathF.Max(
                Ease.Flash(Ease.Share(page.Age, 1, .8f)), Ease.Flash(Ease.Share(page.Age, 1.4f, 1.6f)));
            for (int i = 0; i < 3; i++)
            {
                pen.Arc(new(982, 430), 78 + 26 * i, 0, .8f, 2, Rgb(0xDDBE5C), 15, sound);
                pen.Arc(new(982, 430), 78 + 26 * i, MathF.PI, .8f, 2, Rgb(0xDDBE5C), 15, sound);
            }
        }, isInFront: true);
        var place = page.At(982, 438, 30);
        var light = page.Put(new GlowLook(Rgb(0xDDBE5C), page.SizeAt(place, 120)) { Order = DrawOrder.Shots }, place);
        page.Moves += seconds =>
        {
            float flicker = seconds < 3 ? 0 : .14f + .05f * MathF.Sin(seconds * 9) * MathF.Sin(seconds * 2.3f);
            light.Colour = Rgb(0xDDBE5C).AsLight(flicker);
        };
        return page;
    }

    /// <summary>Every black hole has a keyhole, and every keyhole looks at the visitor.</summary>
    public static ComicPage Eyes()
    {
        Vector4[] doors =
        [
            new(-.46f, .12f, .2f, Eye), new(.52f, .22f, .125f, Eye), new(.02f, .3f, .075f, Eye),
            new(.7f, -.12f, .06f, Eye), new(-.1f, -.02f, .04f, Eye), new(.3f, .06f, .03f, Eye),
            new(-.76f, -.16f, .05f, Eye),
        ];
        var page = new ComicPage(ComicPage.Above, inks);
        page.Light(new(-6, 8, 6), 0xFFF0D0, 0x3A3C48);
        var backdrop = PaintDoors(page, new(.18f, -.16f, 0, 0), doors);
        var visitor = page.AddVisitor(.62f, heading: 1.2f);
        page.Moves += seconds =>
        {
            float x = (1154 + seconds * 64) % (Screen.DesignWidth + 300) - 100, y = 712;
            visitor.Transform.Position = page.At(x, y, 30);
            backdrop.Set("visitor", new Vector4(x - Screen.DesignWidth / 2, Screen.DesignHeight / 2 - y, 0, 0)
                / Screen.DesignHeight);

            // One of them blinks.
            int blinking = (int)(seconds / 5) * 3 % MostDoors;
            var now = doors.ToArray();
            if (seconds > 5 && seconds % 5 < .18f)
                now[blinking].W = 0;
            backdrop.Set("doors", now);
        };
        return page;
    }

    /// <param name="visitor">Where eyes look.</param>
    /// <param name="doors">Each with its place, its radius and what is seen of it.</param>
    private static ComicBackdrop PaintDoors(ComicPage page, Vector4 visitor, params Vector4[] doors)
    {
        Array.Resize(ref doors, MostDoors);
        return page.Paint("comic-door", isAlive: visitor != default, ("visitor", [visitor]), ("doors", doors));
    }

    private static void AddChair(ComicPage page) => page.Stand(ComicCast.Chair(), page.At(370, 650, 30), 1.5f, .7f);
}
