/*
 * Models the Dirud ships as solids that are added to a HullPlan or cut out of it. AddBody builds
 * the stack of slabs that the roles share and widens it by role; the other methods each add one
 * role's engines, guns and cargo around it. The prow points along positive z and y is up. Parts
 * are given for one side and mirrored to the other, except those added as unmirrored.
 */
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Hulls;

/// <summary>Dirud stack, step and notch: nothing but slabs, on a blunt chisel prow.</summary>
public sealed class DirudHulls : HullFamily
{
    protected override Livery Livery { get; } = new(
        Plating: Rgb(0x8E8478), Trim: Rgb(0x5E5650), Accent: Rgb(0xD0713A), Light: Rgb(0xFFB070));

    protected override Emblem Emblem { get; } = new(Icon.DirudCharge, X: 0, Z: -.16f, HalfSize: .15f);

    protected override void AddBody(HullPlan hull, HullRole role)
    {
        // Stretches only x, never length or height: the widest point, .35, becomes .4375 on a
        // Transport and .385 on a Warrior. The role methods place their parts at fixed x, so a new
        // girth can bury them or leave them floating.
        double girth = role switch { HullRole.Transport => 1.25, HullRole.Warrior => 1.1, _ => 1 };
        // The outline's pairs are x and z. It starts at -.05, a little past the middle line, so
        // that the mirrored halves overlap and leave no seam.
        hull.Add(Plating, Slab(At(0, 0, 0), .1, .018,
            (-.05, .92), (.15 * girth, .92), (.27 * girth, .66), (.27 * girth, .12), (.35 * girth, 0),
            (.35 * girth, -.62), (.25 * girth, -.78), (-.05, -.78)));
        // With .05 as half its thickness, this slab spans .08 to .18 in height and sinks .02 into
        // the body, whose top is at .1. The accent slab starts at .175 and sinks into this one in
        // turn.
        hull.Add(Trim, Slab(At(0, .13, 0), .05, .015,
            (-.05, .62), (.11 * girth, .62), (.19 * girth, .4), (.19 * girth, -.02), (.26 * girth, -.12),
            (.26 * girth, -.55), (-.05, -.62)));
        hull.Add(Plating, Slab(At(0, -.13, -.05), .05, .015,
            (-.05, .55), (.14 * girth, .45), (.22 * girth, -.1), (.2 * girth, -.6), (-.05, -.6)));
        hull.Add(Accent, Slab(At(0, .225, 0), .05, .014,
            (-.05, .22), (.07, .22), (.13 * girth, .06), (.13 * girth, -.42), (-.05, -.5)));
        hull.Add(Glass, Box(At(0, .232, .215), Size(.055, .018, .02), .004));

        // A notch in the prow, a groove along each side, three vents behind the shoulder.
        hull.Cut(Dark,
            Box(At(0, 0, .97), Size(.055, .2, .16)),
            Box(At(.3 * girth, 0, -.3), Size(.14, .028, .22), .008));
        // The vents lie at z -.14, -.27 and -.4, and their x follows the girth to stay in the
        // flank.
        for (int i = 0; i < 3; i++)
            hull.Cut(Dark, Box(At(.27 * girth, .11, -.14 - .13 * i), Size(.05, .1, .016), .003));
    }

    protected override void AddVexil(HullPlan hull)
    {
        hull.Add(Accent,
            Slab(At(.42, 0, -.12), .075, .015, (-.07, .42), (.02, .42), (.08, .3), (.08, -.42), (-.07, -.5)));
        // Reaches from .3, inside the body's flank at .35, to .42, inside the outrigger, and so
        // ties the two together.
        hull.Add(Metal, Box(At(.36, 0, -.1), Size(.06, .03, .05)));
        hull.AddGun(At(.42, 0, .28), .18);
        hull.AddSquareEngine(At(.12, 0, -.8), .085);
        hull.AddSquareEngine(At(.42, 0, -.62), .05, .05);
        hull.AddMast(At(0, .27, -.42), .26);
    }

    protected override void AddTransport(HullPlan hull)
    {
        for (int i = 0; i < 3; i++)
        {
            // Places the containers at .28, -.05 and -.38. Each is .29 long, which leaves gaps of
            // .04.
            double z = .28 - .33 * i;
            hull.Add(i == 1 ? Accent : Trim, Box(At(.5, -.02, z), Size(.13, .15, .145), .02));
            hull.Cut(Dark,
                Box(At(.5, .12, z), Size(.2, .05, .008), .002),
                Box(At(.5, .13, z), Size(.012, .03, .2), .002));
            hull.Add(Metal, Box(At(.5, .128, z), Size(.045, .012, .05), .004));
        }
        // One spar along all three containers, overlapping their inner faces at x .37.
        hull.Add(Metal, Box(At(.4, 0, -.05), Size(.03, .05, .55)));
        hull.AddSquareEngine(At(.15, 0, -.82), .1);
    }

    protected override void AddPirate(HullPlan hull)
    {
        hull.Add(Metal, Slab(At(.2, 0, .8), .04, .006, (0, -.2), (.12, -.15), (.1, .1), (-.02, .34), (.02, .05)));
        hull.Add(Dark, Box(At(.4, .05, -.35), Size(.08, .13, .24)).Turned(0, 12, 0));
        // This box and its gun stand on one side only and the spike on the other, which makes the
        // ship lopsided.
        hull.AddUnmirrored(Trim, Box(At(-.36, .12, .05), Size(.1, .06, .22), .012).Turned(0, -8, 10));
        hull.AddUnmirroredGun(At(-.36, .17, .1), .34, .02);
        hull.AddUnmirrored(Metal, Spike(At(.2, .2, -.3), At(.3, .5, -.45), .012, .006));
        hull.AddSquareEngine(At(.13, 0, -.8), .09);
    }

    protected override void AddWarrior(HullPlan hull)
    {
        hull.Add(Accent, Slab(At(.3, .02, .42), .13, .018,
            (-.1, .46), (.04, .4), (.13, .1), (.13, -.34), (-.1, -.34)).Turned(0, 0, -10));
        // Carries the outer guns at its front end, z 0, and the outer engine just behind its back
        // end at -.64.
        hull.Add(Plating, Box(At(.5, 0, -.32), Size(.12, .14, .32), .025));
        hull.AddGun(At(.52, .06, 0), .36, .022);
        hull.AddGun(At(.45, -.06, 0), .3, .022);

        // A turret on the roof.
        hull.Add(Metal, Drum(At(0, .3, .02), .075, .04).Turned(90, 0, 0));
        // Mirrored, this becomes a pair of barrels .07 apart.
        hull.AddGun(At(.035, .32, .05), .34, .016);

        hull.AddSquareEngine(At(.13, 0, -.82), .1);
        hull.AddSquareEngine(At(.5, 0, -.66), .085);
    }
}
