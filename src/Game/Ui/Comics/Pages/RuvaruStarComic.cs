/*
 * Builds three comic pages around a star, each from a public method that returns the page. Tow
 * hangs its ships on the curve that OnLine computes, and uses the same curve to draw the thread,
 * so the two cannot drift apart. Step and View place their people directly. Handlers on page.Moves
 * set positions or the glow afresh from the time, so nothing adds up between calls. Hill and
 * Telescope are modelled around the origin for View, which scales them.
 */
using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Solids;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Ui.Comics.Pages;

/// <summary>Ruvaru brought the lost to a star from which one can see home.</summary>
public static class RuvaruStarComic
{
    private static readonly int[] inks = [0x0B1424, 0x243C5E, 0x7C7C94, 0xF0BE8C, 0xFFF4DE];

    private static readonly Owner[] races = [Owner.Dirud, Owner.Vize, Owner.People, Owner.Zur, Owner.Duvivu];

    /// <summary>Everybody on one line. Between the ships hang a chair and a house: he took what he found.</summary>
    public static ComicPage Tow()
    {
        // House and chair are numbers in the row of towed things. They must stay below 18, the
        // count that the loop produces, or they will not appear.
        const int house = 8, chair = 12, lineEnds = 121;
        var page = new ComicPage(ComicPage.Above, inks);
        page.Light(page.At(1413, 400, 60), 0xFFE0B8, 0x6A7EA4, 2);
        page.PaintSky(.2f, .5f, sun: new(.42f, .13f, .25f, .36f), glow: 2.2f);
        page.Draw(pen =>
        {
            Span<Vector2> line = stackalloc Vector2[lineEnds];
            // PlaceOf brings the points in space back to the page. Dividing by one less than the
            // count makes the last point exactly way 1.
            for (int i = 0; i < line.Length; i++)
                line[i] = pen.PlaceOf(OnLine(page, i / (lineEnds - 1f)));
            pen.Line(line, 1.7f, Palette.Thread, 18);
        });
        // The wave of OnLine is zero at way 0, so the steward needs no handler to stay at the end
        // of the line.
        page.Fly(ComicCast.Steward(Owner.Ruvaru), OnLine(page, 0), 4.2f, 1.3f);
        List<(ModelLook Look, float Way)> towed = [];
        int number = 0;
        // Gaps widen towards the viewer, where things look larger: about .03 at the start and .08
        // near the end.
        for (float way = .1f; way < 1; way += .026f + .056f * way, number++)
        {
            float heading = 1.5f + MathF.Sin(number * 2.4f) * .5f, roll = MathF.Sin(number * 1.7f) * .3f;
            towed.Add((number switch
            {
                house => page.Stand(ComicCast.Cottage(), Vector3.Zero, 1, -.4f, roll),
                chair => page.Stand(ComicCast.Chair(), Vector3.Zero, 1, .5f, .4f),
                _ => page.Fly(Shipyard.Ship(races[number % races.Length], (HullRole)(number % 4)), Vector3.Zero, .62f,
                    heading, roll),
            }, way));
        }

        // The seconds are ignored because OnLine reads page.Age itself. This also replaces the
        // Vector3.Zero that everything was created with.
        page.Moves += _ => towed.ForEach(each => each.Look.Transform.Position = OnLine(page, each.Way));
        return page;
    }

    /// <summary>The light has a first step. It is marked, and somebody finds it all the same.</summary>
    public static ComicPage Step()
    {
        var page = new ComicPage(ComicPage.Flat, inks);
        page.Light(page.At(1176, 330, 36), 0xFFE0B8, 0x46587A, 1.7f);
        page.Paint("comic-steps", ("star", [new(.2f, .2f, .25f, 0)]));
        page.Fly(ComicCast.Steward(Owner.Ruvaru), page.At(300, 330, 30), 2.5f, 1.2f, nose: .2f);
        // One more step than there are guests, as guest i walks from step i to step i + 1.
        Vector2[] steps = [new(521, 700), new(668, 640), new(812, 580), new(990, 520), new(1130, 470)];
        Owner[] guests = [Owner.Dirud, Owner.Zur, Owner.Vize, Owner.Duvivu];
        // ToArray matters: Select is lazy, and going through it again would add the people to the
        // page again.
        var people = guests.Select(race => page.AddPerson(race, Vector3.Zero, 1.15f, 1.3f, hasCase: true)).ToArray();
        page.AddPerson(Owner.People, page.At(330, 756, 30), 1.15f, .3f)
            .Transform.LocalRotation = ComicPage.Standing(.3f, -.5f);
        page.Stand(ComicCast.Suitcase(), page.At(436, 680, 30), 1.15f, .9f, -.7f);
        page.Moves += seconds =>
        {
            for (int i = 0; i < people.Length; i++)
            {
                // Guests start .3 seconds apart and each takes six seconds. The last sets off at
                // 1.9 and arrives at 7.9.
                var place = Vector2.Lerp(steps[i], steps[i + 1], Ease.InOut(Ease.Share(seconds, 1 + .3f * i, 6)));
                people[i].Transform.Position = page.At(place.X, place.Y, 30);
            }
        };
        return page;
    }

    /// <summary>One telescope, one queue, and far away a house with its lamp on.</summary>
    public static ComicPage View()
    {
        const int homeX = 1560, homeY = 190;
        var page = new ComicPage(new(new(0, 1.9f, 18), new(0, 2.05f, 0), 24), inks);
        page.Light(new(-12, 3, -5), 0xFFE0B8, 0x46587A, 1.6f);
        page.PaintSky(.25f, 1, sun: new(-.5f, -.06f, .2f, .34f), glow: 1.9f);
        // The line ends close to the front of the telescope, so this point must follow if the
        // telescope is moved.
        page.Draw(pen => pen.RunningLine(new(homeX, homeY), pen.PlaceOf(new(1.75f, 1.42f, 0)), 1.6f, Palette.Thread, 20,
            run: page.Age * 2, strength: .7f));
        var home = page.At(homeX, homeY, 60);
        float shine = page.SizeAt(home, 120);
        var light = page.Put(
            new GlowLook(Rgb(0xFFC070), shine) { HasRays = true, Order = DrawOrder.Paths }, home);
        page.Stand(ComicCast.Cottage(), page.At(homeX, homeY + 10, 60), 1.1f, -.4f);
        // The hill has a radius of 11 and its centre is at -11.05, so its top is at -.05, just
        // under the feet of the queue.
        page.Stand(Hill(), new(0, -11.05f, -1), 11).FixedGrade = Grade.Flight;
        page.Stand(Telescope(), new(1.4f, -.12f, 0), 1.1f);
        (Owner Race, float X)[] queue =
            [(Owner.Dirud, .72f), (Owner.Zur, -.2f), (Owner.Vize, -1), (Owner.Duvivu, -1.9f), (Owner.People, -2.8f)];
        foreach (var (race, x) in queue)
            page.AddPerson(race, new(x, -.06f - x * x * .045f, 0), 1.1f, 1.35f);
        // The product of the two sines stays between -1 and 1, so the radius flickers by at most
        // 12 percent, without an obvious beat.
        page.Moves += seconds => light.Radius = shine * (1 + .12f * MathF.Sin(seconds * 7) * MathF.Sin(seconds * 1.7f));
        return page;
    }

    /// <summary>The line runs in one long bend from the star past the viewer, and waves.</summary>
    private static Vector3 OnLine(ComicPage page, float way)
    {
        float left = 1 - way;
        // A cubic Bézier curve with the four vectors as control points. It starts at (1240, 395)
        // and leaves the page on the left at (-160, 640); way .5 gives about (694, 373).
        var bend = left * left * left * new Vector2(1240, 395) + 3 * left * left * way * new Vector2(930, 1050)
            + 3 * left * way * way * new Vector2(560, -400) + way * way * way * new Vector2(-160, 640);
        // The factor way ties the line down at the star and lets it wave most near the viewer. The
        // shift by way makes the wave travel along it.
        float wave = 8 * way * ComicPage.Swing(page.Age, 8, -way * 1.5f);
        return page.At(bend.X, bend.Y + wave, 90 - 67 * way);
    }

    private static Model Hill()
    {
        var hill = new Sculpture { IsMirrored = false };
        // A radius of one, so the size given to Stand is the radius of the hill.
        hill.Add(Plating, Egg(At(0, 0, 0), Size(1)));
        return ComicCast.Cast(hill, new Livery(Rgb(0x6C7088), default, default, default), size: 1.05f, lowest: -1.05f);
    }

    private static Model Telescope()
    {
        var telescope = new Sculpture { IsMirrored = false };
        // A post and two legs that lean in to meet it at height .6.
        telescope.Add(Plating, Rod(At(0, 0, 0), At(0, 1.1, 0), .03), Rod(At(-.2, 0, .1), At(0, .6, 0), .02),
            Rod(At(.2, 0, .1), At(0, .6, 0), .02));
        telescope.Add(Accent, Spike(At(-.34, 1.04, 0), At(.36, 1.34, 0), .05, .1));
        telescope.Add(Trim, Spike(At(-.36, 1.03, 0), At(-.42, 1.01, 0), .035, .03),
            Box(At(0, .82, .04), Size(.07, .09, .05)));
        return ComicCast.Cast(telescope, new Livery(Rgb(0x8C90A4), Rgb(0x5A5E74), Rgb(0xE0B060), default));
    }
}
