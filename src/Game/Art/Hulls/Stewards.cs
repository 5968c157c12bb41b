/*
 * Builds the hulls of three stewards from simple solids. Plan picks a builder by owner, and any
 * owner but Ravuvu and Zodire gets the salvager. Each builder starts a new HullPlan with its own
 * four colours, adds solids to it and returns it; no changing state is shared between calls.
 * Landlord models its cranes and engines at positive X alone, while Sentry and Salvager switch
 * mirroring off and so have to place both sides themselves.
 */
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Hulls;

/// <summary>The three stewards, each shaped by the order that nobody could stop.</summary>
public static class Stewards
{
    /// <summary>Where the round door looks: at whoever comes from above. It turns about the same axis.</summary>
    public static readonly Vector3 DoorFaces = At(0, .766, .643);

    /// <summary>
    /// One box serves all three, so it has to suit the farthest reach of each, such as thorn tips
    /// .96 from the door's axis and a crane arm ending at z 1.
    /// </summary>
    private static readonly Bounds bounds = new(At(-1, -.9, -1.1), At(1, 1, 1.3));

    public static HullPlan Plan(Owner machine) => machine switch
    {
        Owner.Ravuvu => Landlord(),
        Owner.Zodire => Sentry(),
        _ => Salvager(),
    };

    /// <summary>Ravuvu builds homes: nine storeys, every room lit, nobody in.</summary>
    private static HullPlan Landlord()
    {
        var hull = new HullPlan(new Livery(
            Plating: Rgb(0x4A464E), Trim: Rgb(0x66504E), Accent: Rgb(0xFF5A34), Light: Rgb(0xFF6A3C)))
        {
            Bounds = bounds,
        };
        (double Width, double Height, double Length, double Y)[] storeys =
            [(.5, .1, .86, -.3), (.62, .12, .74, -.06), (.46, .12, .56, .2), (.3, .12, .38, .44), (.14, .14, .2, .68)];
        for (int i = 0; i < storeys.Length; i++)
        {
            var (width, height, length, y) = storeys[i];
            // Sizes are halves, so Y and height must agree between neighbours: the lowest storey
            // tops out at -.3 + .1 = -.2, and the next begins at -.06 - .12 = -.18.
            hull.Add(i % 2 == 0 ? Plating : Trim, Box(At(0, y, -.05), Size(width, height, length), .012));
            // A length of .86 gives (int)8.6 = 8 windows, .2 apart from z -.81 to .59, which stay
            // clear of the storey's ends at -.91 and .81.
            for (int room = 0; room < (int)(length / .1); room++)
                hull.Cut(Lamp, Box(At(width, y, -.05 - length + .1 + .2 * room), Size(.02, height * .42, .055), .004));
            for (int room = 0; room < (int)(width / .1); room++)
                hull.Cut(Lamp, Box(At(.08 + .17 * room, y, length - .05), Size(.05, height * .42, .02), .004));
        }

        // Scaffolds and cranes: it is never finished.
        hull.Add(Metal,
            Rod(At(.5, .1, .4), At(.5, .8, .4), .022), Rod(At(.5, .78, .4), At(.5, .7, 1), .018),
            Rod(At(.5, .7, .98), At(.5, .44, .98), .01), Rod(At(.36, .3, -.5), At(.36, .92, -.5), .02),
            Rod(At(.36, .9, -.5), At(.86, .82, -.5), .016));
        // The first load reaches up to .38 + .08 = .46 and so swallows the end of its cable at
        // .44.
        hull.Add(Plating, Box(At(.5, .38, .98), Size(.08), .006), Box(At(.84, .68, -.5), Size(.06), .006));
        hull.AddSquareEngine(At(.16, -.06, -.86), .13);
        hull.AddSquareEngine(At(.44, -.06, -.84), .1);
        return hull;
    }

    /// <summary>Zodire guards the black holes: a round door, barred with thorns, and an eye in the keyhole.</summary>
    private static HullPlan Sentry()
    {
        var hull = new HullPlan(new Livery(
            Plating: Rgb(0x50544A), Trim: Rgb(0x8A8650), Accent: Rgb(0xE8E04A), Light: Rgb(0xF2F05A)))
        {
            Bounds = bounds, IsMirrored = false,
        };
        // The door's tilt about X in degrees. OnDoor and DoorFaces hold its cosine .643 and sine
        // .766 as plain numbers, so all of them must change together or the thorns leave the ring.
        const double lean = -50;
        // Turns an angle and radius in the door's plane into a place in space, then moves it by
        // height along the door's axis. 90 degrees at radius .56 gives (0, .36, -.429): the upper
        // rim leans back.
        Vector3 OnDoor(double degrees, double radius, double height = 0)
        {
            double angle = degrees * Math.PI / 180;
            return At(Math.Cos(angle) * radius, Math.Sin(angle) * radius * .643, -Math.Sin(angle) * radius * .766)
                + DoorFaces * (float)height;
        }

        hull.Add(Plating, Ring(At(0, 0, 0), .58, .09, .12, rounding: .03).Turned(lean, 0, 0));
        hull.Add(Trim, Ring(At(0, 0, 0), .58, .035, .15, rounding: .01).Turned(lean, 0, 0));
        for (int i = 0; i < 9; i++)
        {
            double degrees = i * 40;
            // A bar starts in the ring and ends 76 degrees farther round at radius .12, within the
            // hub's .17, so the bars cross the opening aslant instead of meeting like spokes.
            hull.Add(i % 2 == 0 ? Plating : Trim,
                Spike(OnDoor(degrees, .56), OnDoor(degrees + 76, .12, .03), .085, .03));
            // The long thorns rise .16 in front of the door's plane and the short ones below sink
            // .12 behind it, so the wreath has depth from the side too.
            hull.Add(Plating, Spike(OnDoor(degrees + 12, .62), OnDoor(degrees + 26, .96, .16), .07, .004));
            hull.Add(Trim, Spike(OnDoor(degrees + 32, .62), OnDoor(degrees + 38, .82, -.12), .045, .004));
            hull.Add(Lamp, Egg(OnDoor(degrees + 20, .66, .12), Size(.022)));
        }
        hull.Add(Dark, Drum(At(0, 0, 0), .17, .1, .03).Turned(lean, 0, 0));
        hull.Add(Lamp, Egg(DoorFaces * .09f, Size(.11, .08, .08)));
        hull.Grow(Plating, .05, Spike(At(0, -.1, -.2), At(0, -.3, -.74), .2, .12));
        hull.AddEngine(At(0, -.3, -.8), .13);
        return hull;
    }

    /// <summary>Ruvaru tows in the lost: five hooks, and somebody's freighter in them.</summary>
    private static HullPlan Salvager()
    {
        var hull = new HullPlan(new Livery(
            Plating: Rgb(0x4A5260), Trim: Rgb(0x6C7E92), Accent: Rgb(0xC8BCA8), Light: Rgb(0x8FD4FF)))
        {
            Bounds = bounds, IsMirrored = false,
        };
        hull.Add(Plating, Ring(At(0, 0, -.42), .5, .08, .13, 154, .02), Ring(At(0, 0, -.66), .36, .05, .08, 140, .02));
        hull.Add(Trim, Ring(At(0, 0, -.42), .6, .02, .07, 146, .006));
        for (int i = 0; i < 5; i++)
        {
            // Angles 90, 162, 234, 306 and 378. The big ring's half angle of 154 leaves it open
            // from 244 to 296 at the bottom, so the two lowest hooks still stand on metal.
            double angle = (90 + 72 * i) * Math.PI / 180;
            var outwards = At(Math.Cos(angle), Math.Sin(angle), 0);
            Vector3 root = outwards * .5f + At(0, 0, -.36), elbow = outwards * .66f + At(0, 0, .28),
                tip = outwards * .2f + At(0, 0, .72 + .1 * (i % 2));
            hull.Add(Plating, Spike(root, elbow, .08, .055), Egg(elbow, Size(.08)));
            hull.Add(Trim, Spike(elbow, tip, .06, .006));
            // The strip covers the middle 60 percent of the arm. The factor 1.08 lifts it out of
            // the plating, but it scales from the origin and therefore stretches Z as well.
            hull.Add(Lamp,
                Spike(Vector3.Lerp(root, elbow, .2f) * 1.08f, Vector3.Lerp(root, elbow, .8f) * 1.08f, .02, .014));
            hull.Add(Metal, Rod(At(0, 0, -.5), outwards * .48f + At(0, 0, -.42), .03));
        }
        hull.Add(Plating, Egg(At(0, 0, -.52), Size(.2, .2, .3)));
        hull.Add(Lamp, Egg(At(0, 0, -.2), Size(.08)));

        // The lost one, with a broken wing.
        hull.Add(Accent,
            Spindle(At(0, 0, .38), 2, (-.4, .1, .1, 0), (0, .13, .13, 0), (.34, .08, .08, 0), (.62, .01, .01, 0)));
        // The outline has no negative X, so the wing exists on one side only; the turned box on
        // the other side is the stump.
        hull.Add(Accent, Slab(At(0, 0, .3), .018, .005, (0, .2), (.36, -.16), (.34, -.3), (0, -.24)));
        hull.Add(Dark, Box(At(-.12, 0, .16), Size(.06, .05, .09)).Turned(0, 24, 0));
        hull.AddEngine(At(0, .24, -.84), .1);
        // Without mirroring, the left and right engines are both written out.
        hull.AddEngine(At(.22, -.14, -.84), .1);
        hull.AddEngine(At(-.22, -.14, -.84), .1);
        return hull;
    }
}
