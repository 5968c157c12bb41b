/*
 * Chooses the plan for a kind of station, draws the wheel and the fortress, and holds the helpers
 * that the other stations use as well. Shipyard.Station calls Plan and keeps the finished model,
 * so each kind is drawn once. All plans share one set of bounds, while the livery here serves only
 * the wheel and the fortress. Each plan goes through AddCrossbar before it is returned, since that
 * sets the mast top and the crossbar flag along with the metal bar.
 */
using Vexils.Game.Art.Solids;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Hulls;

/// <summary>Stations: always with a mast whose crossbar carries the owner's banner.</summary>
public static partial class StationHulls
{
    private static readonly Livery livery = new(
        Plating: Rgb(0xB9B6AC), Trim: Rgb(0x6F7278), Accent: Rgb(0xE3A33C), Light: Rgb(0xFFD9A0));

    /// <summary>
    /// A station's parts have to fit into this box. The mast lamps come close to its top, ending
    /// near 1.54 in the wheel against the limit of 1.6, so check here before making anything
    /// taller.
    /// </summary>
    private static readonly Bounds bounds = new(At(-1.02, -.86, -1), At(1.02, 1.6, 1.02));

    /// <summary>
    /// Any kind without an arm of its own gets the wheel and raises no error.
    /// </summary>
    public static HullPlan Plan(StationKind kind) => kind switch
    {
        StationKind.Business => Bank(),
        StationKind.Medical => Hospital(),
        StationKind.War => Fortress(),
        StationKind.Science => Observatory(),
        StationKind.Pirate => Den(),
        StationKind.Dominion => Citadel(),
        _ => Wheel(),
    };

    /// <summary>A hub inside a spoked ring.</summary>
    private static HullPlan Wheel()
    {
        var station = Begin(livery);
        station.Add(Plating, StandingDrum(0, .17, .42, .03));
        station.Add(Trim, StandingDrum(.3, .25, .045, .02), StandingDrum(-.22, .21, .06, .02));
        station.Add(Plating, LyingRing(.02, .7, .07, .05, .02));
        station.Add(Accent, LyingRing(.02, .775, .012, .026, .006));
        station.Add(Lamp, LyingRing(.076, .7, .01, .006, .003));

        for (int i = 0; i < 6; i++)
        {
            double angle = i * 60 * Math.PI / 180;
            Vector3 outwards = At(Math.Cos(angle), 0, Math.Sin(angle)), hub = At(0, .02, 0);
            // The spoke starts inside the hub, .15 against a radius of .17, and ends inside the
            // ring, whose inner edge is at .63. The overlap at both ends hides the joints.
            station.Add(Metal, Rod(hub + outwards * .15f, hub + outwards * .68f, .02));
            station.Add(i % 2 == 0 ? Accent : Trim,
                Box(hub + outwards * .7f, Size(.075, .085, .12), .02).Turned(0, -i * 60, 0));
            // The window is cut after its house has been added. It starts at .72 from the centre
            // and the house ends at .775, so the recess is .055 deep and faces outwards.
            station.Cut(Lamp, Box(hub + outwards * .77f, Size(.05, .02, .06), .004).Turned(0, -i * 60, 0));
        }

        station.Add(Metal,
            Spike(At(0, .4, 0), At(0, 1.5, 0), .03, .013),
            Spike(At(0, -.4, 0), At(0, -.78, 0), .03, .008));
        station.Add(Plating, Egg(At(0, .56, 0), Size(.075, .05, .075)));
        station.Add(Lamp,
            Egg(At(0, 1.51, 0), Size(.028)),
            StandingDrum(.36, .176, .01, .002),
            StandingDrum(.13, .175, .007, .002),
            StandingDrum(-.09, .175, .007, .002));
        AddCrossbar(station, 1.4, .3, .015);
        // One lamp for each end of the bar, written out in full because Begin has switched
        // mirroring off.
        station.Add(Lamp, Egg(At(-.31, 1.4, 0), Size(.022)), Egg(At(.31, 1.4, 0), Size(.022)));
        return station;
    }

    /// <summary>Stacked octagons with four gun turrets.</summary>
    private static HullPlan Fortress()
    {
        // Begin is not used, as it would switch mirroring off. Here only the positive x side is
        // drawn: the outlines start at -.05 so that the halves overlap in the middle, and two
        // turrets become four.
        var station = new HullPlan(livery) { Bounds = bounds };
        station.Add(Plating,
            Slab(At(0, 0, 0), .1, .02, (-.05, .78), (.26, .78), (.7, .34), (.7, -.34), (.26, -.78), (-.05, -.78)));
        // The storeys overlap by .01 so that no gap shows. The base ends at y .1 and this one
        // starts at .09; the one below it reaches up to -.09, past the base's underside at -.1.
        station.Add(Trim,
            Slab(At(0, .15, 0), .06, .016, (-.05, .56), (.18, .56), (.5, .24), (.5, -.24), (.18, -.56), (-.05, -.56)));
        station.Add(Plating,
            Slab(At(0, -.17, 0), .08, .016, (-.05, .5), (.2, .5), (.46, .2), (.46, -.2), (.2, -.5), (-.05, -.5)));

        station.Add(Accent, Box(At(0, .28, 0), Size(.2, .08, .2), .02).Turned(0, 45, 0));
        station.Add(Plating, Box(At(0, .4, 0), Size(.11, .07, .11), .015));
        station.Add(Metal, Spike(At(0, .44, 0), At(0, 1.22, 0), .024, .011));
        station.Add(Lamp, Egg(At(0, 1.23, 0), Size(.024)));
        AddCrossbar(station, 1.14, .23, .013);

        foreach (var side in (double[])[1, -1])
        {
            double z = .42 * side;
            station.Add(Accent, Drum(At(.46, .12, z), .1, .05, .015).Turned(90, 0, 0));
            station.Add(Metal, Box(At(.46, .2, z), Size(.07, .05, .08), .015));
            // Aim is scaled to a length of .3 and used for both barrels, so they stay parallel. It
            // points outwards, a little up, and towards the turret's own end through the sign of
            // side.
            var aim = Vector3.Normalize(At(.6, .16, .7 * side)) * .3f;
            foreach (var x in (double[])[.43, .49])
                station.Add(Metal, Spike(At(x, .21, z), At(x, .21, z) + aim, .018, .012));
        }

        // The dock's open gate, side bays, and rows of windows.
        station.Cut(Lamp, Box(At(0, 0, .82), Size(.12, .05, .2)));
        // The bay goes in from the wall at x .7 to .58. The first light strip below lies at x .6,
        // against the back of the bay, so it depends on this depth and is added after the cut.
        station.Cut(Dark, Box(At(.72, 0, 0), Size(.14, .045, .16)));
        station.Add(Lamp,
            Box(At(.6, 0, 0), Size(.012, .012, .13), .003),
            Box(At(.115, .4, 0), Size(.006, .014, .07), .002));
        for (int i = 0; i < 5; i++)
            station.Add(Lamp, Box(At(.505, .15, -.16 + .08 * i), Size(.006, .012, .022), .002));
        return station;
    }

    private static void AddCrossbar(HullPlan station, double height, double halfLength, double radius)
    {
        station.Add(Metal, Rod(At(-halfLength, height, 0), At(halfLength, height, 0), radius));
        // The mast top is the height of the bar, not the tip of the mast, which ends at 1.48 or
        // more where the bar is at 1.4. The bar runs from end to end in one piece, so it comes out
        // whole with or without mirroring.
        station.MastTop = At(0, height, 0);
        station.HasCrossbar = true;
    }

    private static Solid StandingDrum(double y, double radius, double halfHeight, double rounding) =>
        Upright(At(0, y, 0), radius, halfHeight, rounding);

    /// <summary>
    /// Rounding is passed by name because Ring takes another optional value before it, the one the
    /// den sets to 118 for its open ring. Left out, the ring is closed.
    /// </summary>
    private static Solid LyingRing(double y, double radius, double halfWidth, double halfHeight, double rounding) =>
        Ring(At(0, y, 0), radius, halfWidth, halfHeight, rounding: rounding).Turned(90, 0, 0);
}
