/*
 * Describes the ships of one race as a shared fuselage plus the parts that suit each role. It
 * supplies colours, an emblem and drawing steps to HullFamily, through whose Plan the Shipyard
 * gets a hull. AddBody gives the fuselage for any role, and the other four methods put wings,
 * engines and guns around it. Shipyard keeps a single instance for all ships of the race, so the
 * steps must leave nothing behind in it; they write only to the plan they are given.
 */
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Hulls;

/// <summary>People build aeroplanes, even where there is no air: fuselage, wing, fin.</summary>
public sealed class PeopleHulls : HullFamily
{
    protected override Livery Livery { get; } = new(
        Plating: Rgb(0xD8DCE0), Trim: Rgb(0x8797A8), Accent: Rgb(0x3F7FD0), Light: Rgb(0x9ED0FF));

    protected override Emblem Emblem { get; } = new(Icon.PeopleCharge, X: .37f, Z: -.42f, HalfSize: .14f);

    protected override void AddBody(HullPlan hull, HullRole role)
    {
        // Only the transport is fattened. Girth scales the width and height of the sections and
        // the height of the cockpit, not their places along z, so engines and wings still fit
        // lengthwise. The widest section, .135, becomes .2025, and the cockpit rises from .088 to
        // .132 to stay on the skin.
        double girth = role == HullRole.Transport ? 1.5 : 1;
        hull.Add(Plating, Spindle(At(0, 0, 0), 3.2,
            (-.78, .1 * girth, .085 * girth, .01), (-.45, .135 * girth, .115 * girth, .01),
            (.12, .125 * girth, .115 * girth, 0), (.6, .075 * girth, .07 * girth, -.02), (1.02, .016, .014, -.045)));
        hull.Add(Glass, Egg(At(0, .088 * girth, .4), Size(.052, .055, .18)).Turned(7, 0, 0));
    }

    protected override void AddVexil(HullPlan hull)
    {
        // A delta wing with blue tips, and two tilted fins.
        hull.Add(Trim, Slab(At(0, -.01, 0), .02, .008,
            (.05, .34), (.16, .22), (.62, -.38), (.64, -.58), (.3, -.6), (.05, -.7)));
        // The tips use the wing's height but a half thickness of .028 against .02, so the blue
        // covers the wing from above and below instead of sharing its surface.
        hull.Add(Accent,
            Slab(At(0, -.01, 0), .028, .008, (.5, -.22), (.64, -.39), (.66, -.6), (.5, -.6)),
            Slab(At(.2, .13, -.58), .014, .005, (-.11, .2), (.13, -.08), (.13, -.17), (-.11, -.17)).Turned(0, 0, 72));

        // Engine houses with open intakes.
        hull.Add(Trim, Box(At(.17, .02, -.25), Size(.055, .06, .3), .02));
        // The house ends at z .05 and the cut spans 0 to .12, which opens the front and goes .05
        // deep. It is narrower than the house, .038 by .04 against .055 by .06, so walls remain
        // around the intake.
        hull.Cut(Dark, Box(At(.17, .02, .06), Size(.038, .04, .06), .008));
        hull.AddEngine(At(.165, .02, -.6), .065);
        hull.AddEngine(At(0, .02, -.8), .07);
        hull.AddGun(At(.34, -.03, -.16), .34, .014);
        hull.AddMast(At(0, .12, -.5), .3);
    }

    protected override void AddTransport(HullPlan hull)
    {
        hull.Add(Accent, Slab(At(0, 0, -.3), .022, .008, (.05, .16), (.52, .04), (.52, -.12), (.05, -.16)));
        for (int i = 0; i < 2; i++)
        {
            // The tanks are centred on z .1 and -.34. With a half length of .19 this leaves a gap
            // of .06 between them.
            var drum = At(.36, -.04, .1 - .44 * i);
            hull.Add(i == 0 ? Trim : Plating, Drum(drum, .135, .19, .03));
            // The cutting drum is a thin shell just wider than the tank, .139 against .135, so it
            // scores a shallow band round the middle and doesn't slice the tank in two.
            hull.Cut(Dark, Drum(drum, .139, .012, .002, wall: .008));
        }
        hull.Add(Metal, Box(At(.22, .02, -.1), Size(.06, .02, .45)));
        hull.Add(Accent,
            Slab(At(0, .2, -.62), .016, .005, (-.1, .24), (.16, -.08), (.16, -.18), (-.1, -.18)).Turned(0, 0, 90));
        hull.AddEngine(At(.11, .02, -.8), .09);
    }

    protected override void AddPirate(HullPlan hull)
    {
        // The wing droops by 8 degrees, which lowers its tip by about .08 at x .57. The spike
        // below starts at y -.08 for that reason; another angle needs another height there.
        hull.Add(Trim, Slab(At(0, 0, 0), .022, .008,
            (.05, -.02), (.2, 0), (.58, .34), (.6, .18), (.42, -.42), (.05, -.62)).Turned(0, 0, -8));
        hull.Add(Metal, Spike(At(.57, -.08, .24), At(.56, -.09, .66), .018, .004));
        // The single fin leans on the right, and the crate with its gun sits on the left. Both are
        // unmirrored to keep the ship uneven.
        hull.AddUnmirrored(Accent,
            Slab(At(.12, .17, -.55), .014, .005, (-.1, .26), (.2, -.05), (.2, -.2), (-.1, -.2)).Turned(0, 0, 62));
        hull.AddUnmirrored(Dark, Box(At(-.2, .1, -.22), Size(.06, .05, .2)).Turned(0, 0, 14));
        hull.AddUnmirroredGun(At(-.2, .13, -.1), .4, .018);
        hull.AddEngine(At(.14, .01, -.74), .075);
        hull.Add(Plating, Rod(At(.14, .01, -.35), At(.14, .01, -.7), .08));
    }

    protected override void AddWarrior(HullPlan hull)
    {
        hull.Add(Trim, Slab(At(0, 0, 0), .034, .01,
            (.05, .5), (.3, .12), (.52, -.02), (.6, -.3), (.54, -.66), (.05, -.72)));
        hull.Add(Accent,
            Slab(At(.56, .05, -.34), .02, .006, (-.14, .44), (.08, .1), (.1, -.36), (-.14, -.36)).Turned(0, 0, 78));
        hull.Add(Plating, Box(At(.24, .03, -.32), Size(.09, .085, .36), .03));
        hull.Cut(Dark, Box(At(.24, .03, .06), Size(.06, .05, .06)));
        hull.AddEngine(At(.24, .03, -.72), .085);
        hull.AddEngine(At(0, .01, -.8), .06);
        // Each of these two guns has a twin, which makes four in the wings. The turret's gun below
        // lies at x .03, so it becomes a close pair of barrels.
        hull.AddGun(At(.43, -.04, -.06), .46, .018);
        hull.AddGun(At(.49, -.04, -.14), .4, .014);

        // A turret on the back.
        hull.Add(Metal, Drum(At(0, .14, -.12), .07, .03).Turned(90, 0, 0));
        hull.AddGun(At(.03, .165, -.1), .28, .012);
    }
}
