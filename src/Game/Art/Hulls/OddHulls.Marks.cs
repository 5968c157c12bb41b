/*
 * Draws six of the odd hulls, one method each, by putting simple solids into the HullPlan it is
 * given. OddHulls.Plan picks the method, makes the plan with its four colours and passes it in, so
 * nothing here returns a value or keeps state. x runs sideways, y up and z forwards, with the
 * engines at the negative z end. Parts set off to positive x through Add get a twin on the other
 * side, while AddUnmirrored is for parts that must stay single.
 */
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Hulls;

// What the stations' own designers made of it. Each is named after what it does.
public static partial class OddHulls
{
    /// <summary>A carriage with lit windows, curtains and a bumper. It heals in its sleep.</summary>
    private static void SleepingCar(HullPlan hull)
    {
        hull.Add(Plating, Box(At(0, 0, 0), Size(.3, .2, .82), .05));
        hull.Add(Trim, Spindle(At(0, .2, 0), 2.4, (-.86, .27, .06, 0), (-.8, .31, .12, 0), (.8, .31, .12, 0),
            (.86, .27, .06, 0)), Box(At(0, -.12, 0), Size(.325, .04, .84), .01));
        for (int berth = 0; berth < 5; berth++)
        {
            // z runs .6, .3, 0, -.3, -.6, so all five berths stay clear of the carriage ends at
            // .82 and -.82. Window and curtain are centred on x .3, the half width of the box, so
            // that they stand out of the wall instead of vanishing in it.
            double z = .6 - .3 * berth;
            hull.Add(Lamp, Box(At(.3, .05, z), Size(.012, .065, .09), .01));
            hull.Add(Accent, Box(At(.3, .13, z), Size(.025, .022, .11), .01),
                Egg(At(.12, .3, z), Size(.06, .045, .06)));
        }
        hull.Add(Metal, Rod(At(.2, -.04, .8), At(.2, -.04, .94), .035), Drum(At(.2, -.04, .96), .085, .02));
        hull.Add(Metal, Drum(At(.24, -.2, .5), .12, .05).Turned(0, 90, 0),
            Drum(At(.24, -.2, -.5), .12, .05).Turned(0, 90, 0));
        hull.AddEngine(At(.15, .02, -.88), .1);
        hull.AddMast(At(0, .3, -.6), .28);
    }

    /// <summary>Four engines and a door that already stands open.</summary>
    private static void BackDoor(HullPlan hull)
    {
        hull.Add(Plating, Spindle(At(0, 0, 0), 2, (-.7, .1, .1, 0), (.1, .13, .12, 0), (.7, .05, .05, 0),
            (1.2, .006, .006, 0)));
        hull.Add(Trim, Spindle(At(.25, .13, 0), 2, (-.82, .1, .1, 0), (-.3, .11, .11, 0), (.5, .012, .012, 0)),
            Spindle(At(.25, -.13, 0), 2, (-.82, .1, .1, 0), (-.3, .11, .11, 0), (.5, .012, .012, 0)));
        hull.Add(Accent, Slab(At(0, 0, 0), .018, .006, (.3, -.1), (.66, -.62), (.66, -.84), (.3, -.56)));
        // The door and the light behind it are unmirrored, because a twin would give the ship a
        // second door. The turn of 30 degrees about the upright axis is what makes it stand ajar.
        hull.AddUnmirrored(Accent, Box(At(.05, .24, -.42), Size(.015, .16, .2), .01).Turned(0, 30, 0));
        hull.AddUnmirrored(Lamp, Box(At(0, .115, -.4), Size(.05, .02, .17), .005), Egg(At(.03, .24, -.3), Size(.028)));
        hull.Add(Glass, Egg(At(0, .09, .3), Size(.055, .05, .2)));
        // Two calls give four engines: each at x .25 has its twin at -.25, one pair at y .13 and
        // one at y -.13. They must follow the two trim spindles, whose tails end at z -.82.
        hull.AddEngine(At(.25, .13, -.84), .09);
        hull.AddEngine(At(.25, -.13, -.84), .09);
        hull.AddMast(At(0, .1, -.05), .24);
    }

    /// <summary>Grown, not built: thickest wherever it was hit.</summary>
    private static void Callus(HullPlan hull)
    {
        hull.Add(Plating, Egg(At(0, 0, 0), Size(.36, .2, .72)));
        for (int i = 0; i < 9; i++)
        {
            // Successive lumps swing 2.4 radians on, so neighbours don't line up, while they move
            // aft, spread out and shrink. Abs keeps x on the positive side, and the twin covers
            // the other. For i = 4 the reach is .22 and the cosine of 9.6 about -.98, so the lump
            // lies at x .22, y .06, z .02 with size .21, in Trim because 4 % 3 is 1.
            double angle = i * 2.4, reach = .1 + .03 * i, size = .25 - .01 * i;
            hull.Grow(i % 3 == 1 ? Trim : Plating, .05,
                Egg(At(Math.Abs(Math.Cos(angle)) * reach, .06 + .03 * (i % 2), .62 - .15 * i),
                    Size(size, size * .62, size)));
        }
        hull.Grow(Trim, .08, Spike(At(.3, 0, .1), At(.78, -.06, -.42), .15, .06));
        hull.Add(Accent, Egg(At(.16, .2, .3), Size(.09, .05, .12)), Egg(At(.3, .15, -.1), Size(.08, .05, .1)),
            Egg(At(0, .24, -.02), Size(.1, .05, .13)));
        hull.Add(Lamp, Egg(At(.14, .05, .78), Size(.05)));
        hull.AddEngine(At(.2, 0, -.72), .13);
        hull.AddMast(At(0, .16, -.5), .3);
    }

    /// <summary>A round table with a gun at every seat, and none of them agree.</summary>
    private static void PublicMeeting(HullPlan hull)
    {
        hull.Add(Trim, Drum(At(0, 0, -.05), .58, .07, .03).Turned(90, 0, 0));
        hull.Add(Plating, Drum(At(0, .07, -.05), .4, .04, .02).Turned(90, 0, 0),
            Box(At(0, -.02, -.62), Size(.26, .11, .26), .04));
        hull.Add(Accent, Ring(At(0, .09, -.05), .5, .025, .03).Turned(90, 0, 0));
        hull.Add(Lamp, Egg(At(0, .12, -.05), Size(.13, .07, .13)));
        double[] opinions = [34, -12, 8, -30];
        for (int seat = 0; seat < opinions.Length; seat++)
        {
            // The seats stand at -66, -22, 22 and 66 degrees from straight ahead, on a circle of
            // .52 around the table's centre at z -.05. They fill both sides by themselves, hence
            // the unmirrored calls below.
            double angle = double.DegreesToRadians(-66 + 44 * seat), turn = double.DegreesToRadians(opinions[seat]);
            var place = At(Math.Sin(angle) * .52, .1, -.05 + Math.Cos(angle) * .52);
            // A gun points along .6 of its seat's angle plus .4 of its opinion: seat 0 gives -39.6
            // + 13.6 = -26 degrees, seat 3 gives 39.6 - 12 = 27.6. Only the offset is multiplied
            // by .5, not the place, so each barrel is .5 long on the level and rises .025 more per
            // seat.
            var muzzle = place + At(Math.Sin(angle * .6 + turn * .4), .05 * seat,
                Math.Cos(angle * .6 + turn * .4)) * .5f;
            hull.AddUnmirrored(seat % 2 == 0 ? Plating : Accent, Egg(place, Size(.13, .1 + .02 * seat, .13)));
            hull.AddUnmirrored(Metal, Spike(place, muzzle, .05, .03 + .006 * seat));
        }
        hull.AddSquareEngine(At(.15, -.02, -.88), .1);
        hull.AddMast(At(0, .1, -.66), .34);
    }

    /// <summary>A wedge. It was made to stay where it is put.</summary>
    private static void Doorstop(HullPlan hull)
    {
        // The outline is drawn flat and then turned upright, so the first number of each pair
        // becomes height and the .5 becomes half the width. The slope falls from height .34 at z
        // -.4 to -.2 at the nose, z 1.05.
        hull.Add(Plating,
            Slab(At(0, 0, 0), .5, .05, (-.2, 1.05), (-.2, -.72), (.42, -.72), (.34, -.4)).Turned(0, 0, 90));
        // The grooves follow the slope, which drops .54 over 1.45, or about .082 for each step of
        // .22. Change the outline above and both steps have to change with it, or the grooves
        // leave the surface.
        for (int rib = 0; rib < 5; rib++)
            hull.Cut(Dark, Box(At(0, .25 - .082 * rib, -.14 + .22 * rib), Size(.4, .05, .03), .01));
        hull.Add(Trim, Box(At(0, -.2, .12), Size(.54, .05, .9), .02));
        hull.Add(Accent, Box(At(.47, 0, -.5), Size(.06, .2, .16), .03));
        hull.Add(Glass, Box(At(0, .42, -.56), Size(.16, .06, .1), .03));
        hull.Add(Lamp, Egg(At(.36, .36, -.6), Size(.045)));
        hull.AddSquareEngine(At(.22, .06, -.78), .12);
        hull.AddMast(At(0, .42, -.66), .22);
    }

    /// <summary>A prize: everything a ship can have, still in its ribbon.</summary>
    private static void FullSet(HullPlan hull)
    {
        hull.Add(Plating, Spindle(At(0, 0, 0), 2.2, (-.78, .16, .12, 0), (-.2, .24, .17, 0), (.4, .17, .12, 0),
            (1.1, .02, .02, -.03)), Slab(At(0, 0, 0), .03, .01, (.16, .34), (.86, -.34), (.82, -.6), (.16, -.56)));
        hull.Add(Trim, Slab(At(0, .02, 0), .034, .01, (.5, .02), (.66, -.15), (.64, -.6), (.48, -.58)),
            Slab(At(.14, .22, -.6), .014, .004, (0, .2), (.22, -.12), (.22, -.26), (0, -.16)).Turned(0, 0, 62));
        // The ribbon's band is slightly larger than the body at its widest, .25 by .182 against
        // .24 by .17, so it shows all round. The tilted ring and the spike are one loop and one
        // tail of the bow, and their twins complete it.
        hull.Add(Accent, Box(At(0, .02, -.02), Size(.25, .182, .045), .04),
            Ring(At(.1, .27, -.02), .1, .028, .045).Turned(0, 0, -62), Egg(At(0, .22, -.02), Size(.05)),
            Spike(At(.03, .2, -.02), At(.2, .17, -.3), .03, .045));
        hull.Add(Glass, Egg(At(0, .12, .34), Size(.075, .06, .2)));
        hull.AddGun(At(.36, -.02, .06), .5, .022);
        hull.AddGun(At(.62, -.02, -.2), .42, .018);
        hull.Add(Lamp, Egg(At(.86, .02, -.46), Size(.04)));
        hull.AddEngine(At(0, .03, -.82), .12);
        hull.AddEngine(At(.22, 0, -.74), .08);
        hull.AddMast(At(0, .14, -.5), .34);
    }
}
