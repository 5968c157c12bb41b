/*
 * Builds the page on which five flagged ships fly off between two crowds. Between first freezes
 * the standing picture (air, low sun, the two cloths of DrawBorders, then the crowds of AddCrowds)
 * and after that adds five ships whose places are worked out anew from the time. The point (960,
 * 262) ties it together: the sun stands near it, the ships head for it, and the cloth edges run to
 * either side of it. One Daylight is shared and overwritten along the way, so the order of light
 * and ships counts.
 */
using Vexils.Game.Art.Hulls;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Ui.Comics.Pages;

// Who flies where.
public static partial class IntroComic
{
    private const int Columns = 7;

    /// <summary>A wall of fleets, a heap of pirates, and a gap that is just wide enough for flags.</summary>
    public static ComicPage Between()
    {
        var page = new ComicPage(new(Vector3.Normalize(new(0, .5f, 1)) * 24, Vector3.Zero, 26),
            new BookPrint(Rgb(0x140C24), quiet: .97f));
        page.Freeze(() =>
        {
            page.PaintAir([Rgb(0xFFD890), Rgb(0xF0A060), Rgb(0xB05C58), Rgb(0x5C3050)], horizon: .74f, clouds: .7f,
                seed: 23, sun: new(960, 250));
            page.AddLowSun(60).Position = page.At(960, 262, 60);
            page.Draw(DrawBorders);
            AddCrowds(page);
        });

        var view = page.Camera.View;
        // Set after the Freeze block because AddCrowds leaves its own blue light in the same
        // Daylight. Further up, these values would be overwritten before the five ships are added.
        page.Daylight.SunPosition = view.Up * 30 + view.Back * 20;
        (page.Daylight.Sun, page.Daylight.Sky) = (new(1.7f, 1.5f, 1.2f), new(.4f, .3f, .3f));
        (page.Daylight.Ground, page.Daylight.Rim) = (new(.3f, .2f, .14f), new(.7f, .5f, .35f));

        (Owner Race, Vector2 Place, float Size)[] vexils =
        [
            (Owner.Zur, new(985, 345), .32f), (Owner.Vize, new(915, 410), .42f), (Owner.Duvivu, new(1010, 490), .52f),
            (Owner.Dirud, new(890, 600), .7f), (Owner.People, new(1050, 740), .95f),
        ];
        foreach (var (i, (race, place, size)) in vexils.Index())
        {
            // Neighbours in the list turn to opposite sides: even ones by +.45 from MathF.PI, odd
            // ones by -.45.
            int side = i % 2 == 0 ? 1 : -1;
            var ship = page.Fly(Shipyard.Ship(race, HullRole.Vexil), Vector3.Zero, size, 0);
            ship.Transform.LocalRotation = ComicPage.Standing(MathF.PI + .45f * side, .3f * side);
            (ship.Flag, ship.FlagSize, ship.Thrust) = (race, 1.1f, .625f);
            page.Moves += seconds =>
            {
                // Size also sets the pace, so near ships are quicker: seconds * 5 * size comes to
                // 480 after about 101 seconds at size .95, but after 300 seconds at .32.
                var ahead = Vector2.Lerp(place, new Vector2(960, 262), Ease.Share(seconds * 5 * size, 0, 480));
                ship.Transform.Position = page.At(ahead.X, ahead.Y, 24);
            };
        }

        return page;
    }

    /// <summary>Two crowds, each in the light of one ink.</summary>
    private static void AddCrowds(ComicPage page)
    {
        var view = page.Camera.View;
        page.Daylight.SunPosition = view.Up * 40 + view.Back * 14;
        Shine(new(1.9f, .42f, .3f), new(.34f, .07f, .1f));
        // Light first, crowd second: the pirates are frozen before the next Shine replaces their
        // red light.
        page.Freeze(() => AddPirates(page));
        Shine(new(.48f, .8f, 1.4f), new(.08f, .16f, .32f));
        page.Freeze(() => AddFleets(page));

        void Shine(Vector3 light, Vector3 shade)
        {
            (page.Daylight.Sun, page.Daylight.Rim) = (light, light * .3f);
            (page.Daylight.Sky, page.Daylight.Ground) = (shade, shade * .4f);
        }
    }

    private static void AddPirates(ComicPage page)
    {
        // The fixed seed gives the same crowd each time. The numbers are drawn in sequence and the
        // gap draws none, so moving the gap or adding a draw changes the ships that follow.
        var random = new Random(5);
        for (int column = Columns - 1; column >= 0; column--)
        {
            float far = Far(column);
            for (int row = 0; row < 6; row++)
            {
                if ((column, row) == (2, 3))
                    continue; // room for the guest
                var hull = Shipyard.Ship(ComicCast.Races[random.Next(5)], HullRole.Pirate);
                // Far shrinks the scatter with the distance: column 0 lands between x 1745 and
                // 1855, column 6 between about 1208 and 1243.
                float x = 960 + (840 + 110 * Aside()) * far, y = 300 + (row - 2 + .9f * Aside()) * 180 * far;
                page.Fly(hull, page.At(x, y, 24), 1.35f * far, 0).Transform.LocalRotation =
                    ComicPage.Standing(-1.2f + 2.6f * Aside(), Aside());
            }
        }

        float Aside() => random.NextSingle() - .5f;
    }

    private static void AddFleets(ComicPage page)
    {
        for (int column = Columns - 1; column >= 0; column--)
        {
            float far = Far(column);
            foreach (var (row, race) in ComicCast.Races.Index())
            {
                // One is missing: it has gone to see what the others are laughing about.
                bool isAway = (column, row) == (1, 2);
                // The fleets stand in a strict grid left of x 960. The one that is away gets a
                // fixed place on the pirates' side but keeps the size of column 1, about .96.
                var place = isAway ? new Vector2(1430, 560) : new(960 - 840 * far, 300 + (row - 1.6f) * 210 * far);
                page.Fly(Shipyard.Ship(race, HullRole.Warrior), page.At(place.X, place.Y, 24), 1.3f * far,
                    isAway ? 1.3f : .95f);
            }
        }
    }

    /// <summary>How large a column still looks.</summary>
    private static float Far(int column) => 1 / (1 + .36f * column);

    /// <summary>Two pieces of cloth: one is hemmed, the other torn.</summary>
    private static void DrawBorders(ComicPen pen)
    {
        Vector2 far = new(900, 262), near = new(560, 1090);
        pen.Shape(new(300, 400), Rgb(0x1E3A60).AsLight(), new(-10, -10), new(640, -10), far, near, new(-10, 1090));
        pen.Line([new(622, -10), new(889, 262), new(524, 1090)], 2, Palette.Thread, stitch: 26);

        const int teeth = 30;
        Vector2 top = new(1020, 262), bottom = new(1360, 1090);
        var torn = Rgb(0x6A2234).AsLight();
        for (int i = 0; i < teeth; i++)
        {
            // The power crowds the teeth towards the far end: of 828 in height, the first tooth
            // takes about 2 and the last about 49.
            float from = MathF.Pow(i / (float)teeth, 1.8f), to = MathF.Pow((i + 1) / (float)teeth, 1.8f);
            Vector2 a = Vector2.Lerp(top, bottom, from), b = Vector2.Lerp(top, bottom, to), inwards = new(60, 0);
            // The tip sticks out by .35 to .85 of the tooth's height. The remainder scatters this
            // without a random source: tooth 1 gives .659, tooth 2 gives .468.
            var tip = (a + b) / 2 - new Vector2((b.Y - a.Y) * (.35f + .5f * (i * .618f % 1)), 0);
            // Each tooth reaches 60 inwards and so overlaps the large piece drawn next, whose edge
            // lies 4 to 10 further right. Without that, a slit would show between them.
            pen.Shape((a + b + inwards) / 2, torn, a, tip, b, b + inwards, a + inwards);
        }

        pen.Shape(new(1600, 400), torn, new(1024, 262), new(1930, 262), new(1930, 1090), new(1370, 1090));
        pen.Shape(new(1600, 180), torn, new(1280, -10), new(1930, -10), new(1930, 264), new(1020, 264), new(1090, 200),
            new(1076, 170), new(1170, 110), new(1160, 70));
    }
}
