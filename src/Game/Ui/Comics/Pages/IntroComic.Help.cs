/*
 * Builds a night page with three machines over a town. Machines and pilots are models placed at
 * depth 30, while beams, roads, houses, ropes and smoke are drawn with the pen, some behind them
 * and some in front. Nothing links the two but matching picture coordinates, so a machine that is
 * moved needs its beam, rope or ray moved as well. The hanging house and the rescued pilot are
 * worked out from the elapsed time.
 */
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Sky;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Ui.Comics.Pages;

// What became of the three orders.
public static partial class IntroComic
{
    /// <summary>Help that nobody asked for: three machines at work over one small town.</summary>
    public static ComicPage Help()
    {
        var page = ComicPage.Level(new BookPrint(Rgb(0x04122A)), above: .5f);
        Moonlight(page);
        page.PaintAir([Rgb(0x3C7478), Rgb(0x245468), Rgb(0x163450), Rgb(0x0C1834)], horizon: .3f, clouds: .5f,
            seed: 11, sun: new(960, 1000));
        page.Put(new BlackHoleLook(HemKind.Guarded, .62f) { Order = DrawOrder.Orbits },
            page.At(960, 150, 60));

        void AddMachine(Owner steward, KlingSize size, float x, float y, float heading, float scale) =>
            page.Fly(Shipyard.Kling(steward, size), page.At(x, y, 30), scale, heading).Thrust = .33f;
        AddMachine(Owner.Ravuvu, KlingSize.GreatOne, 400, 210, 1.2f, 1.9f);
        AddMachine(Owner.Zodire, KlingSize.Captain, 1180, 250, -2.2f, 1.15f);
        AddMachine(Owner.Ruvaru, KlingSize.GreatOne, 1590, 240, .75f, 1.9f);
        // Both pilots start at the same place. The first stays there, in the ray and the smoke;
        // the second is returned so that the handler below can move it.
        HullLook AddPilot(Owner race, float heading, float bank)
        {
            var pilot = page.Fly(Shipyard.Ship(race, HullRole.Vexil), page.At(880, 440, 30), .52f, 0);
            (pilot.Flag, pilot.Transform.LocalRotation) = (race, ComicPage.Standing(heading, bank));
            return pilot;
        }

        AddPilot(Owner.Vize, .9f, .9f);
        var neighbour = AddPilot(Owner.People, 1.2f, -.5f);
        page.Moves += seconds =>
        {
            // The rope drawn in front asks the same function for its lower end, so pilot and rope
            // can't drift apart.
            var place = Rescued(seconds);
            neighbour.Transform.Position = page.At(place.X, place.Y, 30);
        };
        page.Draw(pen =>
        {
            pen.Beam(new(400, 250), 60, 250, 560, Palette.Of(Owner.Ravuvu), new(.42f, .084f));
            pen.Beam(new(1590, 280), 60, 240, 540, Palette.Of(Owner.Ruvaru), new(.42f, .084f));
            DrawRoad(pen, new(1010, 800), new(1060, 640), new(880, 440), new(905, 290), new(950, 220));
            DrawRoad(pen, new(1960, 380), new(1830, 420), new(1740, 520), new(1700, 640), new(1640, 690));
            // Drawn after the beams and roads to cover their lower ends, and before the town,
            // which stands on it.
            pen.Hill(770, 18, 5.2f, Rgb(0x12303C).AsLight());
            DrawTown(pen);
            // This is the chimney of the house at x 1600 in DrawTown: its middle is near x 1631
            // and its top at y 676. Move one and the other must follow.
            pen.Smoke(new(1630, 672), 110, 5, page.Age); // dinner is ready
        });
        page.Draw(pen =>
        {
            pen.Ray(new(1110, 276), new(896, 430), Rgb(0xFF8A4A), Rgb(0xFFE2C0), 1.1f);
            pen.Smoke(new(872, 430), 120, 3, page.Age);
            // The house rises by 4 each second for 30 seconds, from 560 to 440, and sways a
            // little.
            var house = new Vector2(400 + 5 * ComicPage.Swing(page.Age, 7), 560 - MathF.Min(4 * page.Age, 120));
            // The two ropes end just above the walls, which are 76 high. The house is drawn after
            // them and hides the ends behind its roof.
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                pen.Line([new(400, 262), house + new Vector2(72 * side, -78)], 1.6f, Palette.Thread, strength: .8f);
            DrawHouse(pen, house.X, house.Y, 130, 76, Rgb(0xE8B880), hasChimney: true);
            pen.Line([new(1590, 300), Rescued(page.Age) - new Vector2(0, 6)], 2, Palette.Of(Owner.Ruvaru));
        }, isInFront: true);
        return page;

        // Rises by 3 each second and stops after 40 seconds at y 400. It depends on the time
        // alone, so both callers get the same place for the same moment.
        static Vector2 Rescued(float seconds) =>
            new(1590 + 6 * ComicPage.Swing(seconds, 6, .4f), 520 - MathF.Min(3 * seconds, 120));
    }

    private static void DrawRoad(ComicPen pen, params ReadOnlySpan<Vector2> points) =>
        pen.Line(Curve.Through(points), 2.6f, Palette.Thread, stitch: 24, strength: .9f);

    /// <summary>On the left all rooms are the same, all are lit, and nobody lives there.</summary>
    private static void DrawTown(ComicPen pen)
    {
        const float room = 62;
        // The numbers are storeys per column, falling from 7 to 1 towards the small houses.
        // Storeys are stacked up from y 790, so the tallest column begins at 790 - 7 * 62 = 356.
        foreach (var (column, storeys) in ((int[])[7, 6, 6, 4, 3, 1]).Index())
        {
            for (int storey = 0; storey < storeys; storey++)
            {
                float x = -20 + column * room, y = 790 - (storey + 1) * room;
                // Three less than the room leaves a dark joint between neighbouring rooms.
                pen.Box(x, y, room - 3, room - 3, Rgb(0x4A2C34).AsLight());
                pen.Box(x + 17, y + 15, 26, 28, Palette.Of(Owner.Ravuvu).AsLight(1.2f));
            }
        }

        foreach (var (x, width, height) in (ReadOnlySpan<(float, float, float)>)
        [
            (390, 60, 54), (466, 72, 84), (540, 54, 44), (606, 66, 70), (690, 50, 40), (1600, 120, 70), (1740, 56, 44),
        ])
            DrawHouse(pen, x, 800, width, height, Rgb(0x8C7464), hasChimney: width > 70);
    }

    /// <summary>
    /// x is the middle of the house and ground its lower edge. Roof, window, door and chimney are
    /// shares of the half width or the height, so one drawing serves houses from 50 to 130 wide.
    /// </summary>
    private static void DrawHouse(
        ComicPen pen, float x, float ground, float width, float height, Colour wall, bool hasChimney)
    {
        float top = ground - height, half = width / 2;
        // The chimney comes before the roof, which then hides its foot.
        if (hasChimney)
            pen.Box(x + half * .4f, top - half * .9f, half * .24f, half * .8f, Rgb(0x5C3C3C).AsLight());
        pen.Box(x - half, top, width, height, wall.AsLight(.8f));
        pen.Shape(new(x, top - half * .3f), Rgb(0x8C4438).AsLight(),
            new(x - half * 1.2f, top + 2), new(x, top - half * .95f), new(x + half * 1.2f, top + 2));
        pen.Box(x - half * .62f, top + height * .24f, half * .42f, height * .34f, Rgb(0xFFD080).AsLight(1.3f));
        pen.Box(x + half * .16f, top + height * .3f, half * .42f, height * .7f, Rgb(0x4C342C).AsLight());
    }
}
