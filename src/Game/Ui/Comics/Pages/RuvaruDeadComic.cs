/*
 * Builds two comic pages about the voices, and each public method returns a page that is ready to
 * show. Lift draws a stream of speech clouds through DrawVoice, while Radios lays a table under
 * ships that send out rings. The clouds and rings are worked out from page.Age at each drawing and
 * keep no state, so they repeat without a visible jump. The private model methods build the door
 * and the table around the origin, and the pages place them.
 */
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Solids;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Ui.Comics.Pages;

/// <summary>Ruvaru was shot down. The voices that he had kept went home.</summary>
public static class RuvaruDeadComic
{
    private static readonly int[] inks = [0x070B14, 0x15273E, 0x3A5E82, 0x94BCD6, 0xF0F6F6];
    private static readonly int[] dawn = [0x0B1022, 0x23304E, 0x5C6488, 0xD8A898, 0xFCEBD0];

    /// <summary>
    /// Clouds and ships take their race from this list by remainder, so its order decides the
    /// sequence on both pages.
    /// </summary>
    private static readonly Owner[] races = [Owner.People, Owner.Zur, Owner.Duvivu, Owner.Vize, Owner.Dirud];

    /// <summary>Empty speech, one cloud after the other, out of a lift. One holds the door.</summary>
    public static ComicPage Lift()
    {
        const int voices = 12;
        const float first = 62, shrink = .84f, spacing = 2.25f;
        var page = new ComicPage(ComicPage.Flat, new Press(inks) { Colourfulness = .08f });
        page.Light(new(3, 3, 7), 0xC8E4F8, 0x24344C);
        page.PaintSky(.3f, .7f, sun: new(-.1f, .02f, 0, .5f), glow: 1.5f);
        page.Stand(ComicCast.Extinguished(Owner.Ruvaru), page.At(440, 430, 30), 3.3f)
            .Transform.LocalRotation = ComicPage.Flying(1.2f, 0, .1f);
        page.Stand(LiftDoor(), page.At(838, 610, 28), 2.1f, .3f);
        page.Draw(pen =>
        {
            // The voice that holds the door has a fixed place. It is drawn before the stream and
            // so lies beneath it.
            DrawVoice(pen, new(1030, 350), 60, Owner.Dirud, .22f);

            // In three seconds each has the place of the one ahead.
            float drift = page.Age / 3;
            // Runs from the far end to the near one, so that the larger clouds in front are drawn
            // over the smaller ones.
            for (int i = voices - 1; i >= 0; i--)
            {
                // Places run from -1 up to almost 11, and each step shrinks a cloud by .84. The
                // last one has a size of about 9 when it drops out.
                float place = i + drift % 1 - 1, size = first * MathF.Pow(shrink, place);
                // The closed sum of a geometric series, so gaps shrink along with the clouds:
                // places 0, 1 and 2 lie at x 1110, 1249.5 and about 1367.
                float x = 1110 + first * spacing * (1 - MathF.Pow(shrink, place)) / (1 - shrink);
                float ahead = (x - 1110) / 720;
                // The newest cloud is still left of 1110, so ahead is negative. A negative number
                // to the power 1.5 is NaN, hence the power of the absolute value with the sign put
                // back.
                float y = 560 - 410 * MathF.CopySign(MathF.Pow(MathF.Abs(ahead), 1.5f), ahead);
                // When drift passes a whole number, each place falls back by one and the race
                // index moves with it, so a cloud keeps its race. The second remainder is for
                // negative values: with i 0 and drift 1, -1 becomes 4.
                int race = ((i - (int)drift) % races.Length + races.Length) % races.Length;
                // From place -1 to 0 the factor grows from 0 to 1, so a new cloud swells out of
                // the door and does not pop up.
                DrawVoice(pen, new(x, y), size * MathF.Min(1, place + 1), races[race], -.05f);
            }
        }, isInFront: true);
        return page;
    }

    /// <summary>A long table is laid outside, with a chair for every voice.</summary>
    public static ComicPage Radios()
    {
        const int rings = 5;
        var page = new ComicPage(new(new(0, 2.3f, 19), new(0, 2.75f, 0), 27), dawn);
        page.Light(new(14, 5, -6), 0xFFD0A0, 0x46506E, 1.4f);
        page.PaintLand(sun: new(.62f, .01f, .05f, 1.9f), tones: new(.3f, 1.2f, .9f, .5f), hills: .2f, stars: .15f);
        (float X, float Y, float Size)[] ships =
        [
            (300, 330, 1), (640, 130, .8f), (960, 330, .6f), (1270, 170, .9f), (1640, 300, .7f), (90, 110, .6f),
            (1790, 90, .6f),
        ];
        page.Draw(pen =>
        {
            foreach (var (x, y, size) in ships)
            {
                for (int i = 0; i < rings; i++)
                {
                    // As the fraction wraps, each ring takes over the radius of the next, and the
                    // outermost has faded to nothing at way 5. That ties the .15 below to the
                    // number of rings. The x term keeps the ships out of step.
                    float way = i + (page.Age + x * .01f) % 1;
                    pen.Circle(new(x, y), (34 + 38 * way) * size, 1.7f, Rgb(0xD8B8A8), stitch: 15,
                        strength: MathF.Max(0, .75f - .15f * way));
                }
            }
        });
        for (int i = 0; i < ships.Length; i++)
        {
            // Ships left of x 800 and those right of it get opposite headings. With seven ships
            // and five races, the last two repeat the first two.
            page.Fly(Shipyard.Ship(races[i % races.Length], HullRole.Transport), page.At(ships[i].X, ships[i].Y, 40),
                .62f * ships[i].Size, ships[i].X < 800 ? 1.1f : -1.1f, nose: .5f);
        }

        page.Stand(ComicCast.Cottage(), new(-3.4f, 0, -1), 2, .3f);
        page.Stand(Table(), new(1.6f, 0, .4f), 1.1f);
        // Seven chairs stand from x -.62 to 3.82, centred on the table at 1.6. The eighth, below,
        // is at its end.
        for (int i = 0; i < 7; i++)
            page.Stand(ComicCast.Chair(), new(-.62f + i * .74f, 0, -.25f), 1.1f);
        page.Stand(ComicCast.Chair(), new(4.75f, 0, .5f), 1.1f, -MathF.PI / 2 - .3f);
        page.AddPerson(Owner.Duvivu, new(-1.7f, 0, .5f), 1.15f, .9f);
        page.Moves += seconds => page.Glow = 1 + .12f * Ease.Share(seconds, 0, 12);
        return page;
    }

    /// <summary>A cloud for speech in the shape that a race would build. Its stitches are words.</summary>
    private static void DrawVoice(ComicPen pen, Vector2 place, float size, Owner race, float lean)
    {
        // The translation has to come last, or the scale would also move the place. Outlines are
        // thus written for a cloud about two units wide, with y pointing down.
        var turn = Matrix3x2.CreateRotation(lean) * Matrix3x2.CreateScale(size) * Matrix3x2.CreateTranslation(place);
        Vector2 On(float x, float y) => Vector2.Transform(new Vector2(x, y), turn);

        Vector2[] outline = race switch
        {
            Owner.Dirud =>
            [
                On(-1, -.4f), On(-.7f, -.4f), On(-.7f, -.7f), On(.7f, -.7f), On(.7f, -.4f), On(1, -.4f), On(1, .5f),
                On(-.4f, .5f), On(-.7f, .95f), On(-.7f, .5f), On(-1, .5f),
            ],
            Owner.Duvivu =>
            [
                On(-1, 0), On(-.75f, -.5f), On(-.3f, -.62f), On(0, -.8f), On(.3f, -.62f), On(.75f, -.5f), On(1, 0),
                On(.7f, .45f), On(-.3f, .55f), On(-.7f, .95f), On(-.7f, .45f),
            ],
            Owner.Zur =>
            [
                On(-.9f, 0), On(-.78f, -.45f), On(-.45f, -.78f), On(0, -.9f), On(.45f, -.78f), On(.78f, -.45f),
                On(.9f, 0), On(.7f, .45f), On(.3f, .62f), On(-.3f, .62f), On(-.7f, 1), On(-.7f, .45f),
            ],
            Owner.Vize =>
            [
                On(-1.05f, -.3f), On(-.5f, -.7f), On(.1f, -.5f), On(1.1f, -.75f), On(.9f, .45f), On(.2f, .6f),
                On(-.4f, .45f), On(-.75f, 1), On(-.85f, .5f),
            ],
            _ =>
            [
                On(-1, -.55f), On(-.85f, -.7f), On(.85f, -.7f), On(1, -.55f), On(1, .4f), On(.85f, .55f),
                On(-.35f, .55f), On(-.7f, 1), On(-.7f, .55f), On(-.85f, .55f), On(-1, .4f),
            ],
        };
        pen.Shape(On(-.5f, 0), Palette.Of(race).Mix(Colour.White, .42f).AsLight(), outline);
        // Width and stitch grow with the cloud, so a small one shows the same number of words.
        pen.Line([On(-.6f, -.28f), On(.6f, -.28f)], size * .045f, Rgb(0x15273E), size * .3f);
        pen.Line([On(-.6f, .06f), On(.2f, .06f)], size * .045f, Rgb(0x15273E), size * .3f);
    }

    private static Model LiftDoor()
    {
        var lift = new Sculpture();
        lift.AddUnmirrored(Plating, Box(At(0, .62, -.04), Size(.5, .64, .06)));
        lift.AddUnmirrored(Lamp, Box(At(0, .5, .02), Size(.3, .5, .012), 0));
        // Add mirrors this leaf to the other side. Each covers the lit opening from .23 outwards,
        // so the door stands open in the middle.
        lift.Add(Trim, Box(At(.33, .5, .045), Size(.1, .5, .012), .002));
        for (int i = -2; i <= 2; i++)
            lift.AddUnmirrored(i == 2 ? Lamp : Dark, Box(At(i * .11, 1.14, .03), Size(.03), .004));
        return ComicCast.Cast(lift, new Livery(Rgb(0x5A6C84), Rgb(0x9CB0C4), default, Rgb(0xFFF0C8)));
    }

    private static Model Table()
    {
        var table = new Sculpture();
        // The two legs at x 2.2 are mirrored, which makes four. The lamps are added unmirrored
        // because their loop already covers both sides.
        table.Add(Plating, Box(At(0, .66, 0), Size(2.45, .03, .42)), Rod(At(2.2, 0, .3), At(2.2, .64, .3), .04),
            Rod(At(2.2, 0, -.3), At(2.2, .64, -.3), .04));
        for (int i = -3; i <= 3; i++)
            table.AddUnmirrored(Lamp, Egg(At(i * .66, .74, 0), Size(.045, .07, .045)));
        return ComicCast.Cast(table, new Livery(Rgb(0xE8DCC8), default, default, Rgb(0xFFD890)), size: 2.6f);
    }
}
