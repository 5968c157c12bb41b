/*
 * Draws hulls that belong to no race, and chooses among all the odd ones. Plan matches a kind to a
 * drawing method and four colours; its local Build makes the HullPlan, lets the method fill it and
 * returns that same plan. Shipyard.Odd keeps the finished model for each pair of kind and accent,
 * so a plan is drawn again only for a new pair. The methods share no state, and each works only on
 * the plan passed to it. They draw the middle and the positive x side, and the plan supplies the
 * other side unless a part is added unmirrored.
 */
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Hulls;

public enum OddHull
{
    Drone, Frog, Corsair, Shield, Lightning, BigEars, Renegade,
    SleepingCar, BackDoor, Callus, PublicMeeting, Doorstop, FullSet,
}

/// <summary>Hulls of no race's school: each was built around one idea, and shows it.</summary>
public static partial class OddHulls
{
    public static HullPlan Plan(OddHull kind, Colour? accent)
    {
        // The livery has to be complete before the shape runs, as it goes into the plan's
        // constructor. A given accent replaces only the third colour; with null the hull's own
        // accent is used. Plating, trim and light stay the same either way.
        HullPlan Build(Action<HullPlan> shape, int plating, int trim, int ownAccent, int light)
        {
            var hull = new HullPlan(new Livery(Rgb(plating), Rgb(trim), accent ?? Rgb(ownAccent), Rgb(light)));
            shape(hull);
            return hull;
        }

        // Renegade has no arm of its own and is reached through the last one. Any value without an
        // arm therefore becomes a Renegade too, with no error, so a new kind needs its line here
        // as well as in the enum.
        return kind switch
        {
            OddHull.Drone => Build(Drone, 0xC9A05C, 0x6C6058, 0xE6E0D2, 0x8CF0D0),
            OddHull.Frog => Build(Frog, 0x78A860, 0x487050, 0xE8C858, 0xC8F088),
            OddHull.Corsair => Build(Corsair, 0x6C5450, 0xD8CCB0, 0xB8485A, 0xFF9060),
            OddHull.Shield => Build(Shield, 0xB0B8C4, 0x505C78, 0xC9984A, 0x90D8FF),
            OddHull.Lightning => Build(Lightning, 0xE8E4D8, 0x484C5C, 0xF0C838, 0xFFE890),
            OddHull.BigEars => Build(BigEars, 0xC8BCB0, 0x847488, 0xE09898, 0xFFC8E0),
            OddHull.SleepingCar => Build(SleepingCar, 0x3C5C84, 0xE4DCC8, 0xC86450, 0xFFD48C),
            OddHull.BackDoor => Build(BackDoor, 0xDCDCD8, 0x3C4450, 0x48B0C8, 0x88E8FF),
            OddHull.Callus => Build(Callus, 0xB48C78, 0x8C6458, 0xE0C0A0, 0xFF9C78),
            OddHull.PublicMeeting => Build(PublicMeeting, 0x8C8494, 0x584C60, 0xD0A048, 0xFFC878),
            OddHull.Doorstop => Build(Doorstop, 0x98544C, 0x44444C, 0xE0B860, 0xFFA868),
            OddHull.FullSet => Build(FullSet, 0xF0EADC, 0x44506C, 0xE8B040, 0xA8E0FF),
            _ => Build(Renegade, 0x686C74, 0x9C6C48, 0x48A090, 0xFF7860),
        };
    }

    /// <summary>An eye with two claws, for fetching.</summary>
    private static void Drone(HullPlan hull)
    {
        hull.Add(Plating, Egg(At(0, 0, -.1), Size(.42, .32, .48)));
        hull.Add(Trim, Ring(At(0, 0, -.1), .46, .05, .06).Turned(90, 0, 0));
        // The pupil must break through the dark ball around it. Their centres are about .12 apart,
        // and with its own size of .13 the lamp reaches .25 from the ball's centre, .03 beyond the
        // surface at .22.
        hull.Add(Dark, Egg(At(0, .16, .16), Size(.22)));
        hull.Add(Lamp, Egg(At(0, .24, .25), Size(.13)));
        // Arm, joint and claw all meet at (.66, 0, .4); move the three together. The claw then
        // bends back inwards to x .26, so that it and its twin close in front of the eye.
        hull.Add(Metal, Rod(At(.4, 0, 0), At(.66, 0, .4), .06));
        hull.Add(Accent, Egg(At(.66, 0, .4), Size(.1)), Spike(At(.66, 0, .4), At(.26, 0, .95), .09, .02));
        hull.AddEngine(At(.22, 0, -.58), .11);
    }

    /// <summary>Two eyes, and legs folded for the jump.</summary>
    private static void Frog(HullPlan hull)
    {
        hull.Add(Plating, Egg(At(0, 0, 0), Size(.34, .2, .56)));
        hull.Grow(Plating, .08, Egg(At(0, .03, .44), Size(.3, .15, .3)), Egg(At(.18, .16, .46), Size(.12)));
        hull.Add(Lamp, Egg(At(.2, .21, .52), Size(.07)));
        // Thigh and shin meet at the knee (.72, .04, .02) with the same thickness of .09, and the
        // accent egg further down covers the joint. The shin ends at x .56, z -.62, just ahead of
        // the engine, so the foot carries the jet.
        hull.Add(Trim, Spike(At(.24, 0, -.36), At(.72, .04, .02), .15, .09),
            Spike(At(.72, .04, .02), At(.56, 0, -.62), .09, .08),
                Spike(At(.26, -.06, .3), At(.48, -.1, .66), .06, .03));
        hull.Add(Accent, Egg(At(.13, .15, -.02), Size(.08, .05, .13)), Egg(At(0, .13, -.28), Size(.08, .06, .1)),
            Egg(At(.72, .05, .02), Size(.11)));
        hull.AddEngine(At(.56, 0, -.7), .1);
        hull.AddMast(At(0, .1, -.42), .3);
    }

    /// <summary>Five guns, and sails where others have walls.</summary>
    private static void Corsair(HullPlan hull)
    {
        hull.Add(Plating, Spindle(At(0, 0, 0), 2.6, (-.8, .13, .12, .05), (-.3, .17, .12, 0), (.4, .11, .08, 0),
            (.7, .04, .04, .03)));
        hull.Add(Metal, Rod(At(0, 0, .1), At(.7, 0, -.06), .03));
        for (int sail = 0; sail < 3; sail++)
        {
            // The sails shorten as they go aft, with spans of .8, .63 and .46, while each lies .24
            // further back and .03 higher than the one before. This way they overlap like steps
            // and don't share a surface.
            double span = .8 - .17 * sail;
            hull.Add(sail == 1 ? Accent : Trim, Slab(At(0, .02 + .03 * sail, -.06 - .24 * sail), .014, .005,
                (.1, .1), (span, -.02), (span + .06, -.3), (.1, -.1)).Turned(0, 0, 10));
        }
        // Three calls make five guns: the one at x 0 lies on the middle line, and those at .32 and
        // .62 each have a twin.
        hull.AddGun(At(0, .05, .6), .52, .028);
        hull.AddGun(At(.32, 0, .02), .62, .024);
        hull.AddGun(At(.62, 0, -.05), .48, .024);
        hull.Add(Glass, Egg(At(0, .1, .16), Size(.07, .06, .17)));
        hull.AddEngine(At(0, .04, -.84), .11);
        hull.AddMast(At(0, .12, -.3), .42);
    }

    /// <summary>A small ship behind a large mirror.</summary>
    private static void Shield(HullPlan hull)
    {
        // The strut ends about .77 from the centre of the mirror's rings. That is inside the
        // middle layer, which covers .675 to .825, so the ship and its mirror are joined.
        hull.Add(Trim, Box(At(0, 0, -.2), Size(.24, .13, .5), .06), Rod(At(.2, 0, -.2), At(.58, 0, .44), .045));
        for (int layer = 0; layer < 3; layer++)
        {
            // Each layer is smaller and higher than the last: radius .88, .75, .62 at y 0, .05,
            // .1. Half the width of .075 on either side exceeds half the step of .13, so
            // neighbouring layers overlap and leave no slit.
            hull.Add(layer == 1 ? Accent : Plating, Ring(At(0, .05 * layer, -.06), .88 - .13 * layer, .075,
                .14 + .02 * layer, 68 - 6 * layer, .03).Turned(90, 0, 0));
        }
        hull.Add(Plating, Egg(At(0, .12, -.16), Size(.19, .13, .3)));
        hull.Add(Lamp, Egg(At(0, .2, .76), Size(.07)));
        hull.AddSquareEngine(At(.14, 0, -.74), .1);
        hull.AddMast(At(0, .14, -.5), .3);
    }

    /// <summary>An afterburner with a seat.</summary>
    private static void Lightning(HullPlan hull)
    {
        hull.Add(Plating, Spindle(At(0, 0, 0), 2, (-.3, .17, .17, 0), (.2, .1, .09, 0), (1.18, .01, .01, 0)));
        hull.Add(Trim, Drum(At(0, 0, -.48), .21, .26, .05));
        // The ribs sit at z -.34, -.47 and -.6, within the drum's length of -.74 to -.22. At
        // radius .215 plus .02 they stand .025 proud of its surface.
        for (int rib = 0; rib < 3; rib++)
            hull.Add(Metal, Ring(At(0, 0, -.34 - .13 * rib), .215, .02, .02));
        hull.Add(Accent, Slab(At(0, 0, 0), .024, .008,
            (.06, .62), (.46, .02), (.34, 0), (.76, -.78), (.12, -.14), (.24, -.08), (.06, .1)));
        hull.Add(Glass, Egg(At(0, .08, .3), Size(.055, .06, .16)));
        hull.AddEngine(At(0, 0, -.8), .18);
        hull.AddMast(At(0, .2, -.4), .24);
    }

    /// <summary>Two dishes, each larger than the cabin between them.</summary>
    private static void BigEars(HullPlan hull)
    {
        hull.Add(Plating, Spindle(At(0, 0, 0), 2, (-.7, .1, .1, 0), (-.2, .2, .17, 0), (.35, .17, .14, 0),
            (.85, .03, .03, -.03)));
        hull.Add(Trim, Egg(At(.53, .08, .06), Size(.39, .12, .44)));
        // The dish is hollowed by a slightly smaller egg set higher. The cut reaches down to y .06
        // and the dish to -.04, which leaves a floor .1 thick in the middle. Raise or lower both
        // together, or the floor changes and may open.
        hull.Cut(Accent, Egg(At(.54, .2, .08), Size(.35, .14, .4)));
        hull.Add(Metal, Spike(At(.54, .04, .08), At(.56, .36, .16), .025, .01),
            Spike(At(.04, 0, .7), At(.36, 0, .92), .014, .008));
        hull.Add(Lamp, Egg(At(.56, .37, .16), Size(.035)));
        hull.Add(Glass, Egg(At(0, .11, .36), Size(.08, .07, .16)));
        hull.AddEngine(At(0, 0, -.74), .11);
        hull.AddMast(At(0, .14, -.4), .3);
    }

    /// <summary>A piece of every race's ship, and none of them asked for.</summary>
    private static void Renegade(HullPlan hull)
    {
        // The nose outline covers only x 0 to .17, and its twin makes the other half of the point.
        // Body, nose, cabin and engines are the even part of this hull; all that follows through
        // the unmirrored calls is lopsided by intent of the summary above.
        hull.Add(Plating, Box(At(0, 0, -.15), Size(.2, .12, .58), .03),
            Slab(At(0, 0, 0), .07, .02, (0, 1), (.17, .42), (0, .42)));
        hull.AddUnmirrored(
            Trim, Box(At(.36, 0, -.3), Size(.16, .1, .36), .02), Box(At(.58, 0, -.4), Size(.08, .07, .22)));
        // This wing reaches to x -.82 on one side only, against the two trim pods and the gun on
        // the other. Add instead of AddUnmirrored would put wing and pods on both sides, through
        // each other.
        hull.AddUnmirrored(Accent, Slab(At(0, 0, 0), .022, .008, (-.15, .1), (-.62, -.08), (-.82, .5), (-.8, -.3),
            (-.15, -.56)));
        hull.AddUnmirrored(Metal, Ring(At(.05, .16, -.2), .2, .03, .03, 140).Turned(90, 0, 0));
        hull.AddUnmirrored(Lamp, Egg(At(.05, .17, -.2), Size(.07)));
        hull.AddUnmirroredGun(At(.36, .04, .04), .5, .026);
        hull.Add(Glass, Box(At(0, .11, .26), Size(.09, .04, .1), .03));
        hull.AddSquareEngine(At(.12, 0, -.76), .09);
        hull.AddMast(At(0, .12, -.56), .32);
    }
}
