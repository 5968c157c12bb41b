/*
 * Shapes the weapons by adding solids to a ThingPlan that the caller supplies and keeps, so
 * nothing is returned. They point along z, with the muzzle at the high end. Add mirrors across x =
 * 0, so one barrel, horn or missile off the middle stands for two. Cut affects what is already in
 * the plan, so hollows are made before their contents go in. AddHorn and AddMissile hold the
 * shapes that several weapons share.
 */
using Vexils.Game.Art.Solids;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Things.ThingPaint;

namespace Vexils.Game.Art.Things;

/// <summary>Five weapons that throw splinters, and three that send missiles.</summary>
public static class OtherWeapons
{
    /// <summary>A bucket of bolts.</summary>
    public static void Bucket(ThingPlan gun)
    {
        gun.Add(Body, Spindle(At(0, .06, 0), 2, (-.62, .2, .2, 0), (-.3, .28, .28, 0), (.5, .46, .46, 0)));
        gun.Add(Accent, Ring(At(0, .06, .46), .45, .045, .04, rounding: .015), Ring(At(0, .06, .02), .37, .03, .03));
        // Hollows the bucket from z = .28 to its mouth at .5. The bolts start at .32 and must be
        // added afterwards.
        gun.Cut(Dark, Drum(At(0, .06, .5), .39, .22));
        var random = new Random(4);
        for (int i = 0; i < 11; i++)
        {
            // The spiral widens from .1 to .1 + .024 * 10 = .34, which keeps the bolts inside the
            // hollow's .39.
            double angle = i * 2.4, radius = .1 + .024 * i;
            var at = At(Math.Cos(angle) * radius, .06 + Math.Sin(angle) * radius, .32);
            gun.AddUnmirrored(Metal, Rod(at, at + At(random.NextDouble() * .1, random.NextDouble() * .1, .16), .032),
                Drum(at + At(0, 0, .16), .062, .022, .004));
        }
    }

    /// <summary>The workhorse.</summary>
    public static void Workhorse(ThingPlan gun)
    {
        gun.Add(Body, Box(At(0, .04, -.34), Size(.32, .24, .34), .07));
        gun.Add(Second, Drum(At(.17, .06, .3), .105, .46, .02));
        gun.Add(Accent, Drum(At(.17, .06, .16), .13, .06), Drum(At(.17, .06, .7), .14, .08, .02));
        // Bores .1 deep, from the muzzle's end at .78 back to .68. It follows the barrel and its
        // collar so that it opens both.
        gun.Cut(Dark, Drum(At(.17, .06, .8), .07, .12));
        gun.Add(Metal, Drum(At(0, .34, -.32), .16, .12, .02).Turned(0, 90, 0));
        gun.Add(Light, Box(At(.325, .06, -.34), Size(.012, .03, .16), .004));
    }

    /// <summary>Gossip: three horns that talk to everyone in turn.</summary>
    public static void Gossip(ThingPlan gun)
    {
        gun.Add(Body, Egg(At(0, 0, -.4), Size(.28, .26, .3)));
        AddHorn(gun, At(0, .06, -.16), At(0, .42, .58), .22);
        // Off the middle, so its mirror image is the third horn.
        AddHorn(gun, At(.12, 0, -.16), At(.46, -.04, .56), .2);
        gun.Add(Accent, Ring(At(0, 0, -.4), .285, .03, .05, rounding: .01));
    }

    /// <summary>A loud opinion, from a dead machine.</summary>
    public static void Megaphone(ThingPlan gun)
    {
        gun.Add(Body, Box(At(0, 0, -.5), Size(.24, .24, .24), .02), Box(At(.2, .18, -.4), Size(.12, .12, .14), .01));
        AddHorn(gun, At(0, .04, -.3), At(0, .06, .56), .56);
        for (int i = 0; i < 8; i++)
        {
            // The half step of 22.5 degrees leaves no spike straight up or sideways. The loop goes
            // all the way round, so the spikes are unmirrored.
            double angle = (i * 45 + 22.5) * Math.PI / 180;
            var rim = At(Math.Cos(angle) * .54, .06 + Math.Sin(angle) * .54, .52);
            gun.AddUnmirrored(Accent,
                Spike(rim, rim + At(Math.Cos(angle) * .14, Math.Sin(angle) * .14, .24), .04, .004));
        }
    }

    /// <summary>It bites armour first and engines next.</summary>
    public static void Jaws(ThingPlan gun)
    {
        gun.Add(Body, Egg(At(0, .06, -.46), Size(.32, .3, .34)));
        // 1 is the upper jaw and -1 the lower. The sign flips the offset, the tilt and the teeth
        // together about y = .06.
        foreach (var side in (double[])[1, -1])
        {
            gun.Add(Accent,
                Slab(At(0, .06 + .13 * side, 0), .055, .02, (-.05, -.4), (.32, -.34), (.34, .3), (.12, .66),
                (-.05, .7))
                .Turned(-13 * side, 0, 0));
            // Teeth follow the jaw's edge forwards and inwards. Their roots move from .17 to .26
            // off the middle line as the jaws open, while the tips stay .01 from it, so upper and
            // lower teeth almost meet.
            for (int i = 0; i < 4; i++)
                gun.Add(Metal,
                    Spike(At(.29 - .06 * i, .06 + (.17 + .03 * i) * side, .14 + .15 * i),
                    At(.27 - .06 * i, .06 + .01 * side, .18 + .15 * i), .045, .004));
        }
        gun.Add(Light, Egg(At(.2, .28, -.28), Size(.06)), Egg(At(0, .06, -.1), Size(.12, .05, .08)));
    }

    /// <summary>Three slow messengers in an open rack.</summary>
    public static void Rockets(ThingPlan gun)
    {
        gun.Add(Second, Box(At(0, .3, -.06), Size(.46, .035, .42), .01),
            Box(At(0, -.2, -.06), Size(.46, .035, .42), .01));
        gun.Add(Body, Box(At(0, .05, -.5), Size(.46, .28, .06), .02),
            Box(At(.46, .05, -.06), Size(.03, .25, .4), .01));
        AddMissile(gun, At(0, .05, -.1), .125, .62);
        // Mirrored, this gives the second and third missile.
        AddMissile(gun, At(.29, .05, -.1), .125, .62);
    }

    /// <summary>One patient argument on a cradle.</summary>
    public static void Torpedo(ThingPlan gun)
    {
        AddMissile(gun, At(0, .14, -.3), .27, 1.02);
        gun.Add(Second, Box(At(0, -.2, .2), Size(.24, .1, .07), .02),
            Box(At(0, -.2, -.34), Size(.24, .1, .07), .02));
        gun.Add(Body, Slab(At(.22, .14, -.56), .025, .008, (0, .24), (.3, -.1), (.3, -.26), (0, -.16)));
        // The same kind of fin as the mirrored pair above, turned upright. It is rooted at y =
        // .36, inside the hull, whose top is at .14 + .27 = .41.
        gun.Add(Body,
            Slab(At(0, .36, -.56), .025, .008, (0, .24), (.28, -.1), (.28, -.26), (0, -.16)).Turned(0, 0, 90));
    }

    /// <summary>A flock in a honeycomb.</summary>
    public static void Flock(ThingPlan gun)
    {
        gun.Add(Body, Box(At(0, .06, -.16), Size(.48, .42, .4), .08));
        gun.Add(Accent, Box(At(0, .06, .1), Size(.5, .44, .05), .08));
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 2; i++)
            {
                // With the mirror images, the middle row has cells at 0 and .3 either way, and the
                // outer rows at .15 and .43. That is 4 + 3 + 4 = 11 cells, staggered like a comb.
                var at = At(row == 1 ? .3 * i : .15 + .3 * i - (i == 1 ? .02 : 0), .32 - .26 * row, .1);
                // Each cell is cut before its own missile goes in. Neighbours are far enough apart
                // for later cuts to miss the missiles already there.
                gun.Cut(Dark, Drum(at + At(0, 0, .14), .115, .2));
                AddMissile(gun, at - At(0, 0, .12), .075, .42);
            }
    }

    /// <summary>
    /// The root and the mouth must differ, because a direction can't be made from a length of zero.
    /// </summary>
    private static void AddHorn(ThingPlan gun, Vector3 root, Vector3 mouth, double radius)
    {
        var along = mouth - root;
        double length = along.Length();
        var direction = Vector3.Normalize(along);
        // One profile for both the outside and the hollow. A thickness shrinks the radii and
        // lengthens the bell, so the cut breaks through the mouth. The throat is .3 of the radius:
        // for .2 it is .06, and the hollow's .035 leaves .025. A radius under about .117 would
        // make that negative.
        Solid Bell(double thickness) => Spindle(root, 2,
            (0, radius * .3 - thickness, radius * .3 - thickness, 0),
            (length * .6, radius * .48 - thickness, radius * .48 - thickness, 0),
            (length + thickness, radius - thickness, radius - thickness, 0)).Facing(direction);
        gun.Add(Second, Bell(0));
        gun.Cut(Dark, Bell(.035));
        // Added after the cut, or the hollow would remove it.
        gun.Add(Light, Egg(root + direction * (float)(length * .45), Size(radius * .26)));
    }

    /// <summary>
    /// Measures run from the tail as shares of the length. The hull ends at .35 + .36 = .71 and the
    /// nose begins at .68, so they overlap without a gap.
    /// </summary>
    private static void AddMissile(ThingPlan gun, Vector3 tail, double radius, double length)
    {
        gun.Add(Body, Drum(tail + At(0, 0, length * .35), radius, length * .36, .02));
        gun.Add(Accent,
            Spindle(tail, 2, (length * .68, radius, radius, 0), (length * .86, radius * .72, radius * .72, 0),
            (length, radius * .1, radius * .1, 0)));
        gun.Add(Light, Ring(tail + At(0, 0, length * .62), radius, .008, .018));
    }
}
