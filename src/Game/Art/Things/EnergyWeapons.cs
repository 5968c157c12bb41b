/*
 * Shapes for weapons, which Armoury picks by icon. Each method adds its parts to the plan it is
 * given and returns nothing; Armoury chose the colours before the call, and adds the shoe and
 * builds after it. The weapons point along +z, with the grip end at negative z. Add repeats a part
 * across x = 0, so a pair is written once, with a positive x.
 */
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Things.ThingPaint;

namespace Vexils.Game.Art.Things;

/// <summary>Nine weapons that shoot light. Each looks like what it does to people.</summary>
public static class EnergyWeapons
{
    /// <summary>A knife for close company.</summary>
    public static void Knife(ThingPlan gun)
    {
        gun.Add(Body, Box(At(0, .02, -.34), Size(.17, .2, .3), .06));
        gun.Add(Metal,
            Slab(At(.07, .05, 0), .045, .01, (-.04, -.12), (.05, -.08), (.04, .58), (-.04, .92)).Turned(0, 0, 90));
        // A thin strip along the blade, narrower than the blade is long, so metal is left at the
        // tip.
        gun.Add(Light, Box(At(0, .05, .32), Size(.014, .045, .46), .006));
        gun.Add(Accent, Box(At(0, .05, -.06), Size(.1, .26, .05), .02));
    }

    /// <summary>Glue by the litre.</summary>
    public static void Glue(ThingPlan gun)
    {
        gun.Add(Pale, Egg(At(0, .26, -.28), Size(.3, .3, .34)));
        gun.Add(Metal, Ring(At(0, .26, -.28), .31, .025, .04, rounding: .01));
        gun.Add(Body, Box(At(0, -.12, -.12), Size(.2, .14, .46), .05));
        // Two spikes make three nozzles: the one at x = .11 is mirrored, the upper one lies in the
        // middle.
        gun.Add(Accent, Spike(At(.11, -.08, .3), At(.15, -.08, .74), .085, .045),
            Spike(At(0, .1, .28), At(0, .12, .78), .085, .045));
    }

    /// <summary>A bell that rings for everybody.</summary>
    public static void Bell(ThingPlan gun)
    {
        gun.Add(Body, Drum(At(0, .06, -.46), .16, .26, .06));
        gun.Add(Accent,
            Spindle(At(0, .06, 0), 2, (-.26, .12, .12, 0), (.06, .27, .27, 0), (.34, .38, .38, 0), (.58, .62, .62, 0)));
        // Hollows the bell. It starts well ahead of the closed back and reaches z = .64, past the
        // rim at .58, so the mouth is open and a wall is left. The clapper is added afterwards,
        // because it hangs in the space cut here.
        gun.Cut(Dark, Spindle(At(0, .06, .04), 2, (-.1, .1, .1, 0), (.32, .31, .31, 0), (.6, .56, .56, 0)));
        gun.Add(Light, Egg(At(0, .06, .36), Size(.11)));
        gun.Add(Metal, Rod(At(0, .06, 0), At(0, .06, .34), .03));
    }

    /// <summary>Rust in a hurry: two tongs and what jumps between them.</summary>
    public static void Tongs(ThingPlan gun)
    {
        gun.Add(Body, Box(At(0, .04, -.4), Size(.24, .2, .26), .06));
        // The two spikes share the elbow at (.3, .04, .34), which the ball below covers. The tips
        // stop at x = .07, which leaves a gap between the pair for the light.
        gun.Add(Metal, Spike(At(.14, .04, -.16), At(.3, .04, .34), .07, .055),
            Spike(At(.3, .04, .34), At(.07, .04, .82), .06, .012));
        gun.Add(Accent, Egg(At(.3, .04, .34), Size(.09)), Drum(At(.14, .04, -.12), .1, .05));
        gun.Add(Light, Egg(At(0, .04, .52), Size(.1, .07, .16)));
    }

    /// <summary>The long look.</summary>
    public static void Telescope(ThingPlan gun)
    {
        // The tubes overlap along z, each thinner than the one behind it, like a telescope pulled
        // out. The wider Accent rings at -.24 and .28 hide the joins.
        gun.Add(Body, Drum(At(0, .1, -.52), .17, .26, .05), Drum(At(0, .1, -.02), .12, .34, .02));
        gun.Add(Second, Drum(At(0, .1, .5), .085, .4, .02));
        gun.Add(Accent, Drum(At(0, .1, .88), .13, .06, .02), Drum(At(0, .1, .28), .145, .035),
            Drum(At(0, .1, -.24), .185, .035));
        gun.Add(Light, Egg(At(0, .1, .94), Size(.08, .08, .03)));
        gun.Add(Metal, Drum(At(0, .34, -.4), .055, .18, .01), Box(At(0, .24, -.4), Size(.02, .07, .04)));
    }

    /// <summary>An invoice: a press that stamps the same sum on everyone.</summary>
    public static void Stamp(ThingPlan gun)
    {
        gun.Add(Body, Box(At(0, .06, -.24), Size(.3, .28, .4), .05));
        gun.Add(Second, Box(At(0, .06, .34), Size(.37, .35, .22), .03));
        // The head ends at z = .56 and the cut begins at .42, a recess .14 deep. The three lines
        // at .47 lie inside it, behind the front edge.
        gun.Cut(Dark, Box(At(0, .06, .54), Size(.28, .26, .12)));
        gun.Add(Accent, Box(At(.34, .06, -.24), Size(.05, .1, .34), .02),
            Box(At(0, .4, -.1), Size(.1, .06, .3), .02));
        for (int i = 0; i < 3; i++)
            gun.Add(Light, Box(At(0, .2 - .14 * i, .47), Size(.22, .035, .02), .006));
    }

    /// <summary>A lottery drum with a blast for first prize.</summary>
    public static void Lottery(ThingPlan gun)
    {
        gun.Add(Second, Drum(At(0, .1, .02), .5, .17, .05).Turned(0, 90, 0));
        gun.Add(Body, Drum(At(.2, .1, .02), .4, .05, .02).Turned(0, 90, 0));
        for (int i = 0; i < 6; i++)
        {
            // Six lights, 60 degrees apart, on a circle of .26 about the drum's own centre (y .1,
            // z .02). They sit on the face of the smaller disc, at x = .2 + .05, and are mirrored
            // to the other side.
            double angle = i * Math.PI / 3;
            gun.Add(Light,
                Egg(At(.25, .1 + .26 * Math.Sin(angle), .02 + .26 * Math.Cos(angle)), Size(.03, .075, .075)));
        }
        gun.Add(Accent, Spike(At(0, .1, .4), At(0, .1, .86), .18, .12));
        // Runs from z = .78 to beyond the muzzle at .86, so the bore is open but shallow.
        gun.Cut(Dark, Drum(At(0, .1, .92), .08, .14));
    }

    /// <summary>A whip of black vertebrae, from a dead machine.</summary>
    public static void Whip(ThingPlan gun)
    {
        gun.Add(Body, Egg(At(0, -.06, -.58), Size(.24, .24, .26)));
        var joint = At(0, .04, -.4);
        for (int i = 0; i < 9; i++)
        {
            // The angle falls from .95 to -1.21 radians, so the whip climbs for four joints and
            // then droops. The size shrinks from .135 to .047.
            double angle = .95 - .27 * i, size = .135 - .011 * i;
            gun.Add(i % 2 == 0 ? Second : Accent, Egg(joint, Size(size, size * 1.15, size)));
            gun.Add(Metal, Spike(joint, joint + At(0, .2 - .012 * i, -.05), .035, .003));
            // Moved after drawing, so when the loop ends joint is one step past the last vertebra,
            // where the light goes.
            joint += At(0, Math.Sin(angle) * .17, Math.Cos(angle) * .17);
        }
        gun.Add(Light, Egg(joint, Size(.07)));
    }

    /// <summary>Clean and far: a white needle with three fins.</summary>
    public static void Needle(ThingPlan gun)
    {
        gun.Add(Body,
            Spindle(At(0, .08, 0), 2, (-.78, .06, .06, 0), (-.46, .19, .19, 0), (-.05, .13, .13, 0), (.55, .05, .05, 0),
            (.96, .015, .015, 0)));
        // Mirrored, this makes the two side fins; the third, turned by 90 degrees, stands on top.
        // All start .12 from the axis.
        gun.Add(Accent, Slab(At(.12, .08, -.38), .016, .005, (0, .3), (.3, -.2), (.3, -.34), (0, -.2)));
        gun.Add(Accent,
            Slab(At(0, .2, -.38), .016, .005, (0, .3), (.3, -.2), (.3, -.34), (0, -.2)).Turned(0, 0, 90));
        // The second ring is smaller because the needle narrows towards the front.
        gun.Add(Light, Ring(At(0, .08, .1), .135, .014, .03), Ring(At(0, .08, .28), .105, .012, .024));
    }
}
