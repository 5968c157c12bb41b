/*
 * Holds the hospital room that both recovery pages share, and the props that go with it. Ward
 * comes first: it creates the page with the sky, the wall with its window, the pulse line and the
 * light. The page then adds what is outside, the doctor and the bed, and the bed calls back for
 * the chart. Layers are kept apart by their Order and not by the order of the calls. What stands
 * still is drawn inside page.Freeze, while the pulse reads page.Age and has to stay outside it.
 */
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Speakers;
using Vexils.Game.Art.Things;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Ui.Comics.Pages;

// The room, from its window to the foot of the bed.
public static partial class RecoveryComic
{
    /// <summary>
    /// Heartbeat is the number of seconds for one trip of the pulse, Breath is the time given to
    /// the swing of the bed, and Deep is how far the bed sinks, in units of the page.
    /// </summary>
    private const float WindowRadius = 206, Heartbeat = 2, Breath = 4, Deep = 5;

    /// <summary>
    /// The wall shader gets this centre with WindowRadius. The ships outside are placed by plain
    /// numbers around (250, 296), so they must be moved along with it.
    /// </summary>
    private static readonly Vector2 window = new(250, 296);

    private static ComicPage Ward(Colour wall, Colour frame, Colour light)
    {
        var page = ComicPage.Level(new BookPrint(Rgb(0x06202A), quiet: .2f), above: .3f);
        page.Spawn(new NebulaLook(new Nebula
        {
            Inks = [Rgb(0x0C1638), Rgb(0x1C3460), Rgb(0x345C88), Rgb(0x6CA0B0)],
            Seed = 7.4f, Detail = 2.4f, Density = 1, StarDensity = 1.4f, GlowPlace = new(-.7f, .2f),
        }) { Order = DrawOrder.Background });
        page.Freeze(() => page.Draw(pen =>
        {
            var paint = ShaderProgram.Flat("ward-wall");
            paint.SetLight("wall", wall);
            paint.SetLight("frame", frame);
            paint.SetLight("light", light);
            paint.Set("window", new Vector3(window, WindowRadius));
            pen.Sheet(paint);
            // The centre lies above the upper edge of the page, so only the lower part of the lamp
            // shows.
            DrawLamp(pen, new(960, -24));
        })).Order = DrawOrder.Planets;
        page.Draw(pen => DrawPulse(pen, page.Age)).Order = DrawOrder.Belts;

        var view = page.Camera.View;
        // Built from the camera's own axes, so the light keeps its direction relative to the
        // viewer if the camera changes.
        page.Daylight.SunPosition = view.Up * 30 + view.Right * 14 + view.Back * 12;
        (page.Daylight.Sun, page.Daylight.Sky) = (new(1.5f, 1.4f, 1.3f), new(.2f, .26f, .36f));
        (page.Daylight.Ground, page.Daylight.Rim) = (new(.06f, .08f, .14f), new(.4f, .5f, .6f));
        return page;
    }

    /// <param name="turn">How far the doctor looks to the right.</param>
    private static void AddDoctor(ComicPage page, float turn, Colour light) => page.Freeze(
        () => page.Put(new SpeakerLook(StationSpeakers.Build(StationKind.Medical), light)
        {
            Brightness = 1.5f, WindowLight = new(.4f, .73f, 1),
        }, page.At(590, 700, 30), 3).Transform.LocalRotation = ComicPage.Flying(turn, -.07f, nose: 0),
        part: new(370, 100, 420, 850)).Order = DrawOrder.Trails;

    /// <summary>The blanket and what lies on it, which rises and falls with the captain's breath.</summary>
    private static void AddBed(ComicPage page, Action<ComicPen> drawChart, params ThingPlan[] spares)
    {
        var bed = page.Freeze(() =>
        {
            page.Draw(pen =>
            {
                var quilt = ShaderProgram.Flat("ward-quilt");
                quilt.SetLight("inks", Rgb(0xE0CFA8), Rgb(0xC8604C), Rgb(0x3C7C84), Rgb(0xE0A44C), Rgb(0x44507C));
                pen.Sheet(quilt);
                drawChart(pen);
            });
            // Replaces the sun position that Ward set, before the spare parts are put on the
            // blanket.
            page.Daylight.SunPosition = new(-6, 7, 8);
            // Parts lie 136 apart with every second one 14 lower, and each is turned .4 less than
            // the one before. Without spares the loop does nothing.
            for (int i = 0; i < spares.Length; i++)
            {
                page.Stand(spares[i].Build(), page.At(866 + 136 * i, 962 + 14 * (i % 2), 30), .86f)
                    .Transform.LocalRotation = ComicPage.Flying(.5f - .4f * i, 0, .34f);
            }
        }, part: new(0, 690, 1920, 390));
        bed.Order = DrawOrder.Shots;
        // A swing from -1 to 1 becomes a shift from 0 to Deep, so the bed only sinks from where it
        // was drawn and comes back.
        page.Moves += seconds => bed.Shift = new(0, Deep * (.5f + .5f * ComicPage.Swing(seconds, Breath)));
    }

    /// <summary>The line on the wall that leads home. Where the bed stands, it has a heart.</summary>
    private static void DrawPulse(ComicPen pen, float age)
    {
        const float line = 742, end = 1930, tail = 240;
        const int pieces = 60;
        // The x values must rise strictly, because the search below walks along them and the
        // interpolation divides by their differences. The last must not be less than end, or the
        // search would run off the list.
        ReadOnlySpan<Vector2> way =
        [
            new(-10, line), new(1500, line), new(1516, 712), new(1538, 786), new(1562, 668), new(1584, 764),
            new(1598, line), new(end, line),
        ];
        pen.Line(way, 3.4f, Rgb(0x70E0A8));

        // The head travels one tail length beyond the end, so the tail has left the line when the
        // next beat starts. At age 1 the head is at 1085 and the tail begins at 845.
        float head = age % Heartbeat / Heartbeat * (end + tail);
        Span<Vector2> beat = stackalloc Vector2[pieces + 1];
        // The x values never fall from one piece to the next, so from is kept between pieces and
        // the search need not start again.
        for (int i = 0, from = 0; i <= pieces; i++)
        {
            float x = Math.Clamp(head - tail * (1 - i / (float)pieces), 0, end);
            while (way[from + 1].X < x)
                from++;
            // For x 1508 the segment runs from 1500 to 1516, the share is .5 and y is 727, halfway
            // between 742 and 712.
            beat[i] = Vector2.Lerp(way[from], way[from + 1], (x - way[from].X) / (way[from + 1].X - way[from].X));
        }

        pen.Line(beat, 4, [Rgb(0x70E0A8).AsLight(opacity: 0), Rgb(0xE4FFF0).AsLight(1.4f)]);
    }

    private static void DrawLamp(ComicPen pen, Vector2 centre)
    {
        pen.Disc(centre, 250, Rgb(0xE4ECE8).AsLight(), flatness: .384f);
        for (int i = 0; i < 6; i++)
        {
            // Six lamps, 60 degrees apart, sit on an ellipse of 160 by 60, which has nearly the
            // flatness of the big disc.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 3 + .2f);
            pen.Disc(centre + new Vector2(160 * cos, 60 * sin), 58, Colour.White, flatness: .43f);
        }

        pen.Glow(centre, 520, Rgb(0xF0E8CC));
    }

    /// <summary>An embroidery hoop with the patient's face, as far as it is known.</summary>
    private static void DrawChart(ComicPen pen, int visits)
    {
        const float radius = 104;
        Vector2 centre = new(1660, 926);
        var thread = Rgb(0x4C5A70);
        pen.Disc(centre, radius, Palette.Bone.AsLight(.95f));
        pen.Circle(centre, radius, 8, Rgb(0xB07C48), stitch: 0, strength: 1);
        pen.Line(Curves.Circle(stackalloc Vector2[49], centre - new Vector2(0, 26), 34, 1.15f), 1.8f, thread,
            stitch: 11);
        pen.Line(Curve.Through(centre + new Vector2(-58, 62), centre + new Vector2(-34, 32),
            centre + new Vector2(34, 32), centre + new Vector2(58, 62)), 1.8f, thread, stitch: 11);
        // Before any visit one pale stroke runs from the head out over the hoop, and the return
        // leaves out the plaster and the tally.
        if (visits == 0)
        {
            Vector2 eye = centre + new Vector2(46, -20);
            pen.Line([eye, eye + new Vector2(70, -96)], 2.6f, Rgb(0xF0F4FA));
            return;
        }

        DrawPlaster(pen, centre + new Vector2(8, -36), 20, .5f);
        for (int i = 0; i < visits; i++)
        {
            // One mark for each visit. The row is centred for four, at -18, -6, 6 and 18, and more
            // visits would extend it to the right only.
            pen.Line([centre + new Vector2(-18 + 12 * i, 70), centre + new Vector2(-20 + 12 * i, 90)], 2.2f,
                Rgb(0xB03A28));
        }
    }

    private static void DrawPlaster(ComicPen pen, Vector2 centre, float length, float turn)
    {
        foreach (float angle in (ReadOnlySpan<float>)[turn, turn + 1.5f])
        {
            var (sin, cos) = MathF.SinCos(angle);
            // Length counts from the centre, so a strip for 20 is 40 long and 11.2 wide.
            Vector2 along = new Vector2(cos, sin) * length, across = new Vector2(-sin, cos) * length * .28f;
            pen.Shape(centre, Rgb(0xF0CFA8).AsLight(), centre - along - across, centre + along - across,
                centre + along + across, centre - along + across);
        }
    }

    /// <summary>One half of what used to be a ship.</summary>
    private static HullModel Torn(bool isNose)
    {
        var plan = new PeopleHulls().Plan(HullRole.Vexil);
        double side = isNose ? -1 : 1;
        // The first box removes everything beyond z .12 on the unwanted side, before its turn. The
        // narrow second one reaches .14 further into the half that is kept, which makes the break
        // jagged. Both halves use the same z, so they still match.
        plan.Cut(Dark, Box(At(0, 0, .12 + 1.2 * side), Size(1.2, 1, 1.2), .01).Turned(0, 14, 0),
            Box(At(.2, 0, .12 + 1.16 * side), Size(.14, 1, 1.3), .01).Turned(0, -20, 0));
        return new HullModel(plan);
    }
}
