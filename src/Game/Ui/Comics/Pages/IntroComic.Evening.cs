/*
 * Builds an evening page in layers from back to front: painted air, a frozen low sun, three
 * departing lights with a hill, frozen chairs and guests, and at last bunting with a second hill
 * in front. The frozen parts stay as they are, while the drawing callbacks read page.Age to move
 * the lights and the loose end of the bunting. The sun sinks by shifting its frozen layer as a
 * whole.
 */
using Vexils.Game.Art.Speakers;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Ui.Comics.Pages;

// The evening after.
public static partial class IntroComic
{
    /// <summary>The chairs of honour are empty: their guests went to work before the cake.</summary>
    public static ComicPage FirstEvening()
    {
        // The painted sky, the light and the low sun share this place, and the row of guests is
        // centred on the same x. Change it and the guests have to move too.
        const float sunX = 1130, sunY = 640;
        var page = ComicPage.Level(new BookPrint(Rgb(0x200C24), bloom: .24f), above: .12f);
        page.PaintAir([Rgb(0xFFB060), Rgb(0xE8704C), Rgb(0x8C3C5C), Rgb(0x2A1E48)], horizon: .3f, clouds: .8f, seed: 4,
            sun: new(sunX, sunY));
        var view = page.Camera.View;
        // The light is moved against view.Back, behind the guests, so that it falls on their
        // edges. The strong Rim goes with that.
        page.Daylight.SunPosition = page.At(sunX, sunY - 300, 30) - view.Back * 14;
        (page.Daylight.Sun, page.Daylight.Sky) = (new(2.2f, 1.3f, .7f), new(.42f, .26f, .34f));
        (page.Daylight.Ground, page.Daylight.Rim) = (new(.05f, .02f, .04f), new(1.1f, .5f, .25f));

        var sun = page.Freeze(() => page.AddLowSun(190).Position = page.At(sunX, sunY, 60));
        // The layer moves down by 1 each second and stops at 200. From 640, the sun's centre gets
        // to 760, the height of the hill, after two minutes.
        page.Moves += seconds => sun.Shift = new(0, MathF.Min(seconds, 200));
        page.Draw(pen =>
        {
            DrawDeparture(pen, page.Age, Owner.Ravuvu, new(360, 600), new(350, 420), new(270, 280), new(110, 200));
            DrawDeparture(pen, page.Age, Owner.Zodire, new(730, 600), new(730, 420), new(800, 240), new(740, 80));
            DrawDeparture(pen, page.Age, Owner.Ruvaru, new(1600, 610), new(1530, 420), new(1600, 260), new(1810, 180));
            pen.Hill(760, 34, 2.2f, Rgb(0x6A2C48).AsLight());
        });
        page.Freeze(() =>
        {
            AddChair(page, Owner.Ravuvu, new(360, 590), .5f);
            AddChair(page, Owner.Zodire, new(740, 590), .15f);
            // This chair has tipped over: it leans by 1.5 radians, about 86 degrees, and lies
            // lower than the other two.
            AddChair(page, Owner.Ruvaru, new(1600, 700), 1.25f, lean: 1.5f);
            // The five turn towards the middle like a fan: headings run from MathF.PI + .5 to
            // MathF.PI - .5, and the third looks straight ahead at x 1130.
            foreach (var (i, race) in ComicCast.Races.Index())
                AddGuest(page, race, new(938 + 96 * i, 788 - 8 * (i % 2)), MathF.PI + .5f - .25f * i);
        });
        page.Draw(pen =>
        {
            DrawBunting(pen, new(-30, 330), new(120, 424), new(256, 396));
            DrawBunting(pen, new(396, 392), new(520, 478), new(652, 394));
            // Two swings of unequal length keep the flutter from looking regular. The loose end
            // takes the full lift, the point before it .4 of it the other way.
            float lift = 14 * ComicPage.Swing(page.Age, 2.3f) + 9 * ComicPage.Swing(page.Age, .9f);
            DrawBunting(pen, new(810, 394), new(880, 440), new(960, 420 + lift * .4f), new(1030, 470 - lift));
            pen.Hill(826, 22, 7.1f, Rgb(0x24142C).AsLight());
        }, isInFront: true);
        return page;
    }

    private static void AddChair(ComicPage page, Owner steward, Vector2 place, float heading, float lean = 0) =>
        page.Stand(ComicCast.SeatOfHonour(steward), page.At(place.X, place.Y, 30), 2.1f).Transform.LocalRotation =
            ComicPage.Flying(heading, lean, nose: 0);

    /// <summary>One of the five, seen from behind, with the evening round the head.</summary>
    private static void AddGuest(ComicPage page, Owner race, Vector2 place, float heading) =>
        page.Put(new SpeakerLook(SpeakerModels.Councillor(race), Rgb(0xFF9070))
        {
            Brightness = .14f, WindowLight = new(22, 10.5f, 4.4f),
        }, page.At(place.X, place.Y, 30), race == Owner.Dirud ? .58f : .72f).Transform.LocalRotation =
            Quaternion.CreateFromAxisAngle(Vector3.UnitY, heading);

    /// <summary>A machine that is already far away, and its burning way there.</summary>
    private static void DrawDeparture(ComicPen pen, float age, Owner steward, params ReadOnlySpan<Vector2> points)
    {
        // The course comes from the last two points, so there must be at least two and they must
        // differ; equal ones have no direction to normalize.
        var ahead = Vector2.Normalize(points[^1] - points[^2]);
        // The last point is replaced by one that moves on by 6 each second, so the trail grows
        // with it. After 50 seconds it is 300 further, and the flash has shrunk from 80 to 40.
        var place = points[^1] + ahead * 6 * age;
        var light = Palette.Of(steward);
        pen.Trail(Curve.Through([.. points[..^1], place]), 9, light);
        pen.Flash(place, 80 / (1 + age * .02f), light);
    }

    /// <summary>A string of small flags, left over from the party.</summary>
    private static void DrawBunting(ComicPen pen, params ReadOnlySpan<Vector2> points)
    {
        const int apart = 5;
        var way = Curve.Through(points);
        pen.Line(way, 1.2f, Palette.Thread);
        // Starts at 1 and ends before the last point, since each flag needs a neighbour on both
        // sides for its slope. i / apart gives 0, 1, 2 and so on, which picks the next race each
        // time.
        for (int i = 1; i < way.Length - 1; i += apart)
        {
            var along = Vector2.Normalize(way[i + 1] - way[i - 1]) * 15;
            var tip = way[i] + new Vector2(-along.Y * .3f, 38);
            pen.Shape((way[i] + tip) / 2, Palette.Of(ComicCast.Races[i / apart % ComicCast.Races.Count]).AsLight(.9f),
                way[i] - along, way[i] + along, tip);
        }
    }
}
