/*
 * Builds a morning page with a still background and a waving flag in front. The ship, the pole and
 * the hills are frozen under the light of Moonlight, which therefore has to be called first. For
 * each drawing the flag's folds are worked out again from page.Age, then the flag, the pole's
 * golden top and the needle are painted in that order.
 */
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Ui.Comics.Pages;

// And who is going to fly now.
public static partial class IntroComic
{
    /// <summary>The flag is as large as the morning, and the needle still hangs from it.</summary>
    public static ComicPage Flag()
    {
        const int pieces = 90;
        const float wave = 6;
        var page = ComicPage.Level(new BookPrint(Rgb(0x0C1028)), above: .35f);
        Moonlight(page);
        page.Freeze(() =>
        {
            page.AddLowSun(120).Position = page.At(1500, 830, 60);
            page.Draw(static pen =>
            {
                pen.Hill(812, 20, 1.4f, Rgb(0x4C5470).AsLight());
                pen.Line([new(462, 40), new(462, 850)], 7, Rgb(0x5A4438));
            });
            page.Fly(ComicCast.FirstShip(), page.At(1010, 798, 30), .8f, 1.2f);
            page.Draw(static pen => pen.Hill(846, 16, 4.4f, Rgb(0x20263C).AsLight()), isInFront: true);
        });
        page.PaintAir([Rgb(0xFFE0B0), Rgb(0xF4B890), Rgb(0x8CA4B8), Rgb(0x3C6490)], horizon: .26f, clouds: .9f,
            seed: 31, sun: new(1500, 800), drift: 2);

        // One fold more than there are pieces, so that way runs from exactly 0 to exactly 1. The
        // array is filled again for each drawing.
        var flag = new Fold[pieces + 1];
        page.Draw(pen =>
        {
            for (int i = 0; i < flag.Length; i++)
            {
                // Subtracting the time makes the waves run from the pole to the free end. The
                // cloth holds 8.4 / MathF.Tau, about 1.3 waves.
                float way = i / (float)pieces, phase = way * 8.4f - page.Age / wave * MathF.Tau;
                // The wave fades in over the first quarter, so the edge at the pole stays put; the
                // free end swings by up to 66.
                float height = (16 + 50 * way) * Ease.InOut(Ease.Share(way, 0, .25f));
                flag[i] = new Fold(
                    new(470 + 1010 * way, 310 + height * MathF.Sin(phase) + 10 * way),
                    new(-26 * MathF.Cos(phase) * way, -244 - 12 * way * MathF.Cos(phase)));
            }

            pen.Flag(flag, SewnFlag.Cloth);
            pen.Shape(new(462, 40), Palette.Gold.AsLight(), new(462, 22), new(480, 40), new(462, 58), new(444, 40));
            // Up points to smaller y, so Place - Up is the lower corner. It is read after the loop
            // has refilled the folds, which keeps the thread on the cloth; the needle follows .8
            // seconds late.
            DrawNeedle(pen, flag[^1].Place - flag[^1].Up, swing: .1f * ComicPage.Swing(page.Age - .8f, wave));
        }, isInFront: true);
        return page;
    }

    /// <param name="swing">Radians by which it hangs aside.</param>
    private static void DrawNeedle(ComicPen pen, Vector2 corner, float swing)
    {
        // At rest the needle already leans by .2 radians. ahead points down along it and side
        // across it.
        var (sin, cos) = MathF.SinCos(.2f + swing);
        Vector2 eye = corner + new Vector2(48 + 90 * swing, 44), ahead = new(sin, cos), side = new(cos, -sin);
        pen.Line(Curve.Through(corner, corner + new Vector2(40, 6), corner + new Vector2(30, 34), eye), 1.8f,
            Rgb(0xB87C20));
        pen.Shape(eye + ahead * 30, Rgb(0x4C5C78).AsLight(), eye - ahead * 12, eye + side * 5,
            eye + ahead * 30 + side * 4, eye + ahead * 104, eye + ahead * 30 - side * 4, eye - side * 5);
        pen.Line([eye - ahead * 4, eye + ahead * 10], 1.6f, Rgb(0xF4E0BC));
    }
}
