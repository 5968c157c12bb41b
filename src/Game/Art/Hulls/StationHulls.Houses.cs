/*
 * Draws six kinds of station, each from start to finish in its own method, for StationHulls.Plan
 * to choose from. Each calls Begin for an empty plan with mirroring off, adds its solids all the
 * way round, and ends in WithMast, which adds mast, lamp and crossbar and returns the same plan.
 * Around hands out evenly spaced directions for arms, wards and blades. The order of the steps
 * matters where a Cut has to open something added before it.
 */
using Vexils.Game.Art.Solids;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Hulls;

public static partial class StationHulls
{
    /// <summary>A stack of coins on a strongbox, with four vaults on short arms.</summary>
    private static HullPlan Bank()
    {
        var station = Begin(new Livery(Rgb(0xC4BFA8), Rgb(0x3F6454), Rgb(0xE0B060), Rgb(0x90F0B8)));
        station.Add(Trim, Box(At(0, -.16, 0), Size(.4, .14, .4), .04).Turned(0, 45, 0));
        station.Add(Lamp, StandingDrum(.1, .33, .1, .002));
        for (int i = 0; i < 5; i++)
        {
            // The coins rise by .105 but are only .08 thick, which leaves slits of .025 where the
            // glowing drum inside shows. Their centres wander on a circle of .035, so the stack
            // looks uneven while each coin still rests over the last; the radius falls from .46 to
            // .2.
            var coin = At(.035 * Math.Sin(i * 2.4), .04 + .105 * i, .035 * Math.Cos(i * 2.4));
            station.Add(i % 2 == 0 ? Accent : Plating, Upright(coin, .46 - .065 * i, .04, .012));
        }
        foreach (var (outwards, degrees) in Around(4))
        {
            var vault = outwards * .76f + At(0, -.14, 0);
            station.Add(Metal, Rod(At(0, -.16, 0), vault, .04));
            // The turn acts about the vault's own centre, as the vault is already in place. It is
            // negative because Around counts from x towards z, and a positive turn about y goes
            // the other way.
            station.Add(Plating, Box(vault, Size(.15, .13, .2), .035).Turned(0, -degrees, 0));
            station.Add(Trim, Upright(vault + At(0, .13, 0), .115, .025, .008));
            station.Add(Lamp, Upright(vault + At(0, .15, 0), .04, .02, .005));
        }
        station.Add(Metal, Spike(At(0, -.3, 0), At(0, -.7, 0), .09, .015));
        return WithMast(station, .45);
    }

    /// <summary>Six wards with glowing roofs around a dome, like a flower.</summary>
    private static HullPlan Hospital()
    {
        var station = Begin(new Livery(Rgb(0xDDE4E0), Rgb(0x7C9C98), Rgb(0x4CB8A0), Rgb(0xA0F4D8)));
        station.Add(Plating, Egg(At(0, .05, 0), Size(.33, .3, .33)));
        station.Add(Accent, LyingRing(.05, .33, .03, .05, .015));
        station.Add(Lamp, LyingRing(.22, .265, .014, .014, .005));
        station.Add(Trim, LyingRing(0, .62, .03, .03, .015));
        foreach (var (outwards, degrees) in Around(6))
        {
            var ward = outwards * .7f;
            station.Add(Metal, Rod(At(0, 0, 0), ward, .035));
            station.Add(Plating, Egg(ward, Size(.27, .11, .16)).Turned(0, -degrees, 0));
            // Ward, roof and light are nested, and each must top the last to be seen: they reach
            // .11, .13 and .14 above the ward's centre.
            station.Add(Accent, Egg(ward + At(0, .05, 0), Size(.19, .08, .105)).Turned(0, -degrees, 0));
            station.Add(Lamp, Egg(ward + At(0, .115, 0), Size(.1, .025, .035)).Turned(0, -degrees, 0));
        }
        station.Add(Trim, Spike(At(0, -.2, 0), At(0, -.62, 0), .14, .03));
        return WithMast(station, .3);
    }

    /// <summary>A laboratory in tilted rings, with a dish on one side and sun sails on the other.</summary>
    private static HullPlan Observatory()
    {
        var station = Begin(new Livery(Rgb(0xC4CAD4), Rgb(0x566480), Rgb(0x4C8CD8), Rgb(0xA0D8FF)));
        station.Add(Plating, Egg(At(0, .05, 0), Size(.24)), StandingDrum(-.25, .1, .22, .02));
        station.Add(Lamp, LyingRing(.12, .23, .014, .02, .005));
        station.Add(Trim, Ring(At(0, .05, 0), .38, .03, .025).Turned(68, 30, 0));
        station.Add(Plating, Ring(At(0, .05, 0), .48, .022, .025).Turned(112, -20, 0));
        station.Add(Metal, Rod(At(-.9, 0, 0), At(.66, 0, 0), .028));

        // Dish, hollow, feed and lamp all take their place and direction from these two vectors,
        // so the whole aerial can be moved or aimed here. Normalising makes the distances along
        // aim below true lengths.
        Vector3 dish = At(.68, .1, 0), aim = Vector3.Normalize(At(.5, .8, .3));
        station.Add(Plating, Egg(dish, Size(.31, .31, .1)).Facing(aim));
        // The hollow starts .08 further along aim and is .12 deep to each side, so it ends .04
        // behind the dish's centre. The dish goes back .1, which leaves a shell of .06.
        station.Cut(Trim, Egg(dish + aim * .08f, Size(.3, .3, .12)).Facing(aim));
        station.Add(Metal, Spike(dish - aim * .08f, dish + aim * .28f, .02, .012));
        station.Add(Lamp, Egg(dish + aim * .29f, Size(.035)));
        foreach (var x in (double[])[-.62, -.86])
            station.Add(Accent, Box(At(x, 0, .36), Size(.1, .018, .32)), Box(At(x, 0, -.36), Size(.1, .018, .32)));
        return WithMast(station, .25);
    }

    /// <summary>A hollowed rock with stolen containers bolted on, and hooks for whoever moors.</summary>
    private static HullPlan Den()
    {
        var station = Begin(new Livery(Rgb(0x6C6268), Rgb(0x8E3A38), Rgb(0xB08858), Rgb(0xFFB060)));
        station.Add(Plating, Box(At(-.06, -.08, 0), Size(.42, .26, .36), .16).Turned(12, 24, -8));
        station.Grow(Plating, .1, Box(At(.24, -.24, .16), Size(.26), .1).Turned(30, 10, 40));
        station.Cut(Lamp, Box(At(.02, -.04, .5), Size(.16, .05, .16)).Turned(0, 14, -6));
        station.Add(Trim, Ring(At(0, -.02, 0), .72, .06, .04, 118).Turned(84, 200, 0));
        foreach (var (outwards, degrees) in Around(5))
        {
            // The containers lie further out as the angle grows, from .5 at 0 degrees to .692 at
            // 288, and the sine keeps their height between 0 and .16.
            var box = outwards * (float)(.5 + degrees / 1500) + At(0, .08 + .08 * Math.Sin(degrees), 0);
            // The angles are 0, 72, 144, 216 and 288, so the first, third and fifth are accented.
            // The test for zero works because 360 divides evenly by 5; a count that leaves
            // fractions could miss it.
            station.Add(degrees % 144 == 0 ? Accent : Trim,
                Box(box, Size(.17, .085, .1), .012).Turned(degrees / 30, 20 - degrees, 9));
            station.Add(Lamp, Egg(box + At(0, .1, 0), Size(.028)));
            var elbow = outwards * .95f + At(0, -.08, 0);
            station.Add(Metal, Rod(At(0, -.2, 0), elbow, .026),
                Spike(elbow, outwards * .9f + At(0, .22, 0), .03, .008));
        }
        station.Add(Trim, Box(At(-.02, .26, -.02), Size(.15, .1, .13), .015).Turned(0, 32, 5));
        return WithMast(station, .3);
    }

    /// <summary>A stepped keep inside a crown of blades: the clan's seat.</summary>
    private static HullPlan Citadel()
    {
        var station = Begin(new Livery(Rgb(0x62585E), Rgb(0x96343E), Rgb(0xB88A54), Rgb(0xFF8C50)));
        for (int i = 0; i < 4; i++)
        {
            // The tiers shrink from .42 to .15 and rise by .17, but each is only .14 high. The lit
            // drum reaches from .065 to .105 above the tier's centre and so fills the gap of .03
            // to the next.
            double half = .42 - .09 * i, y = -.1 + .17 * i;
            station.Add(i % 2 == 0 ? Plating : Trim,
                Box(At(0, y, 0), Size(half, .07, half), .015).Turned(0, 45 * i, 0));
            station.Add(Lamp, StandingDrum(y + .085, half - .08, .02, .002));
        }
        station.Add(Plating, LyingRing(-.1, .76, .075, .06, .012));
        station.Add(Accent, LyingRing(-.035, .76, .025, .015, .005));
        foreach (var (outwards, degrees) in Around(8))
        {
            var foot = outwards * .78f + At(0, -.1, 0);
            // Every second blade, at 0, 90, 180 and 270 degrees, is tall and also gets a beam to
            // the keep. The four between them are low and stand on the ring alone.
            station.Add(Trim, Spike(foot, outwards * .95f + At(0, degrees % 90 == 0 ? .42 : .2, 0), .085, .01));
            if (degrees % 90 == 0)
                station.Add(Metal, Rod(At(0, -.1, 0), foot, .045));
        }
        station.Add(Plating, Spike(At(0, -.2, 0), At(0, -.8, 0), .26, .02));
        return WithMast(station, .45);
    }

    /// <summary>
    /// Mirroring is off because these stations place parts on both sides themselves. The shared
    /// bounds are set here once for each of them.
    /// </summary>
    private static HullPlan Begin(Livery colours) => new(colours) { Bounds = bounds, IsMirrored = false };

    private static HullPlan WithMast(HullPlan station, double foot)
    {
        // The foot has to lie inside the building, or the mast floats above it. The hospital's
        // dome ends at y .35, for example, and its mast starts at .3.
        station.Add(Metal, Spike(At(0, foot, 0), At(0, 1.48, 0), .03, .014));
        station.Add(Lamp, Egg(At(0, 1.49, 0), Size(.028)));
        AddCrossbar(station, 1.4, .3, .016);
        return station;
    }

    /// <summary>
    /// The same angle comes as a level vector of length 1 and in degrees, for placing and for
    /// turning. With a count of 6 the second item is about (.5, 0, .87) and 60.
    /// </summary>
    private static IEnumerable<(Vector3 Outwards, double Degrees)> Around(int count) =>
        from i in Enumerable.Range(0, count)
        let angle = i * Math.Tau / count
        select (At(Math.Cos(angle), 0, Math.Sin(angle)), i * 360.0 / count);

    /// <summary>
    /// A drum's axis lies along z, as in an engine, so a quarter turn about x stands it up like a
    /// coin on a table.
    /// </summary>
    private static Solid Upright(Vector3 centre, double radius, double halfHeight, double rounding) =>
        Drum(centre, radius, halfHeight, rounding).Turned(90, 0, 0);
}
