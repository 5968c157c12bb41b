/*
 * Plans for ship equipment, one public method for each sort. They start from New, which takes the
 * colours from the level, then add parts; the level raises the counts in loops and brings in
 * larger pieces at set steps. AddBarrel, AddNozzle and AddDish draw pieces used at more than one
 * size. Add mirrors across x = 0, so a part at positive x makes a pair, and AddUnmirrored is for
 * parts that are lopsided or already placed all round. The plans are returned unbuilt.
 */
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Things.ThingPaint;
using static Vexils.Game.Art.Things.ThingPlan;

namespace Vexils.Game.Art.Things;

/// <summary>
/// The parts that every ship has. Each grows with its level: from a tin on a strap to a cluster that hums. Hulls are
/// things too, and look like the ships they become.
/// </summary>
public static class EquipmentShapes
{
    public static ThingPlan Tank(int level)
    {
        var tank = New(level, Rgb(0xF0903C));
        // From level 3 the middle barrel shrinks to make room: the side ones reach in to .52 - .22
        // = .3, close to its new radius of .32.
        AddBarrel(tank, 0, level < 3 ? .42 : .32, .56);
        if (level >= 3)
            AddBarrel(tank, .52, .22, .42);
        tank.Add(Metal, Pillar(At(0, .62, 0), .1, .07), Rod(At(0, .68, 0), At(.22, .68, 0), .035));
        if (level >= 6)
            tank.Add(Second, Hoop(At(0, .36, 0), .62, .035, .045), Hoop(At(0, -.42, 0), .62, .035, .045));
        return tank;
    }

    public static ThingPlan Engine(int level)
    {
        var engine = New(level, Rgb(0x7CCBFF));
        engine.Add(Body, Drum(At(0, 0, -.45), .36, .3, .08));
        engine.Add(Accent, Drum(At(0, 0, -.5), .385, .05, .02));
        AddNozzle(engine, At(0, 0, 0), level < 5 ? 1 : .86);
        // Whole-number division: two pipes at levels 1 and 2, three from 3, four from 6.
        for (int i = 0; i < 2 + level / 3; i++)
        {
            // Starts near the top and steps down the side, so the fourth pipe lies at .09, almost
            // level. The radius is a little more than the casing's .36, which keeps the pipes on
            // its surface; the second rod then bends in to the nozzle.
            double angle = 1.35 - .42 * i, radius = .385;
            var side = At(Math.Cos(angle) * radius, Math.Sin(angle) * radius, 0);
            engine.Add(Metal, Rod(side + At(0, 0, -.7), side + At(0, 0, -.18), .03),
                Rod(side + At(0, 0, -.18), side * .55f + At(0, 0, .02), .03));
        }
        if (level >= 5)
        {
            // A smaller nozzle on either side, which is why the main one is drawn at .86 from this
            // level on.
            AddNozzle(engine, At(.56, -.1, -.16), .52);
            engine.Add(Second, Egg(At(.56, -.1, -.46), Size(.19, .19, .34)));
            engine.Add(Body, Ring(At(0, 0, -.16), .42, .05, .06, rounding: .03));
        }
        return engine;
    }

    public static ThingPlan Radar(int level)
    {
        var radar = New(level, Rgb(0x7FE0E8));
        double size = level < 5 ? .58 : .7;
        radar.Add(Second, Pillar(At(0, -.74, 0), .34, .08, .03), Pillar(At(0, -.52, -.06), .1, .22));
        AddDish(radar, At(0, .14, 0), size);
        if (level >= 5)
        {
            radar.Add(Accent, Box(At(.5, -.6, .02), Size(.16, .14, .16), .04));
            // The second dish is mirrored as well, so from level 5 there are three.
            AddDish(radar, At(.6, -.36, .24), .24);
        }
        else
            radar.Add(Metal, Rod(At(.05, -.66, .1), At(.3, -.1, -.06), .025));
        return radar;
    }

    public static ThingPlan Scanner(int level)
    {
        // A gate: what passes through it has no secrets.
        var scanner = New(level, Rgb(0xB4EC6A));
        scanner.Add(Second, Box(At(0, -.74, 0), Size(.62, .09, .3), .03));
        scanner.Add(Body, Box(At(0, .02, 0), Size(.62, .68, .13), .1));
        // Deeper than the frame, .4 against .13, so the opening goes right through.
        scanner.Cut(Dark, Box(At(0, .04, 0), Size(.43, .47, .4), .05));
        scanner.Add(Accent, Box(At(.62, .3, 0), Size(.04, .2, .16), .015),
            Box(At(.62, -.28, 0), Size(.04, .12, .16), .015));
        // One beam at levels 1 and 2, two from 3, three from 6, at heights .26, .02 and -.22. A
        // fourth would fall at -.46, below the opening, which ends at -.43.
        for (int i = 0; i < 1 + level / 3; i++)
            scanner.Add(Light, Box(At(0, .26 - .24 * i, 0), Size(.43, .016, .016), .004));
        // Low levels are finished here; what follows is added to the same gate, not put in its
        // place.
        if (level < 5)
            return scanner;
        scanner.Add(Body, Ring(At(0, .04, .16), .34, .045, .05, rounding: .02), Ring(At(0, .04, -.16), .34, .045, .05));
        scanner.Add(Glass, Egg(At(0, .04, 0), Size(.2, .2, .2)));
        scanner.Add(Light, Egg(At(0, .04, .13), Size(.1, .1, .1)));
        return scanner;
    }

    public static ThingPlan Mender(int level)
    {
        // A round back, one curious eye, and as many hands as the level allows.
        var mender = New(level, Rgb(0x7CDCA4));
        mender.Grow(Body, .02, Egg(At(0, .06, 0), Size(.44, .4, .42)), Box(At(0, -.18, 0), Size(.36, .2, .32), .1));
        mender.Add(Second, Drum(At(0, .14, .34), .25, .1, .03));
        mender.Add(Dark, Drum(At(0, .14, .42), .18, .05, .02));
        mender.Add(Light, Egg(At(0, .14, .45), Size(.095, .095, .05)));
        mender.Add(Metal, Spike(At(.12, .42, -.05), At(.2, .8, -.12), .022, .012));
        mender.Add(Light, Egg(At(.2, .81, -.12), Size(.04)));
        // One pair of arms up to level 3, two from 4, three from 8. Each pass draws one arm, and
        // Add mirrors it.
        for (int i = 0; i < 1 + level / 4; i++)
        {
            // The first pair works, the second carries, the third waves.
            double height = i switch { 0 => .1, 1 => -.24, _ => .46 };
            // The hand hangs .24 below the given height, except in the third pair, where the sign
            // turns and it is raised to .46 + .26 = .72.
            Vector3 shoulder = At(.36, height * .5, .05), elbow = At(.7, height + .06, .06),
                hand = At(.78, height - (i == 2 ? -.26 : .24), .36);
            mender.Add(Metal, Rod(shoulder, elbow, .045), Rod(elbow, hand, .038));
            mender.Add(Accent, Egg(elbow, Size(.075)), Ring(hand + At(0, -.05, .05), .085, .028, .03, 140, .01));
        }
        mender.Add(Second, Box(At(.26, -.56, 0), Size(.12, .1, .36), .09));
        mender.Cut(Dark, Box(At(.26, -.56, .2), Size(.2, .03, .02)), Box(At(.26, -.56, -.1), Size(.2, .03, .02)));
        return mender;
    }

    public static ThingPlan Hook(int level)
    {
        var hook = New(level, Rgb(0xF4D468));
        if (level < 5)
        {
            // Iron on a pulley, as in any harbour.
            hook.Add(Second, Box(At(0, .52, 0), Size(.15, .24, .14), .04));
            hook.Add(Metal, Drum(At(0, .56, 0), .19, .05, .02), Rod(At(0, .76, 0), At(0, .95, 0), .03));
            // The hook is open to one side, so a mirrored copy would close it.
            hook.AddUnmirrored(Accent, Ring(At(0, -.36, 0), .33, .085, .085, 128, .07).Turned(0, 0, 150));
            hook.AddUnmirrored(Accent, Rod(At(0, .34, 0), At(0, .02, 0), .1),
                Spike(At(0, .06, 0), At(.16, -.04, 0), .1, .09));
            hook.AddUnmirrored(Body, Drum(At(0, .24, 0), .13, .16, .03).Turned(90, 0, 0));
            return hook;
        }
        hook.Add(Body, Pillar(At(0, .56, 0), .3, .18, .05));
        hook.Add(Second, Hoop(At(0, .56, 0), .3, .035, .06), Pillar(At(0, .3, 0), .2, .12, .02));
        hook.Add(Light, Egg(At(0, .08, 0), Size(.15, .12, .15)));
        for (int i = 0; i < 4; i++)
        {
            // At 45, 135, 225 and 315 degrees the four arms already mirror one another, hence
            // AddUnmirrored.
            double angle = (45 + 90 * i) * Math.PI / 180;
            var outwards = At(Math.Cos(angle), 0, Math.Sin(angle));
            // The arm goes out and down from the root to the elbow, and the claw then closes
            // inwards to .2 at the bottom. Both spikes and the ball use the same elbow, so they
            // stay joined.
            Vector3 root = outwards * .22f + At(0, .34, 0), elbow = outwards * .68f + At(0, -.06, 0);
            hook.AddUnmirrored(Body, Spike(root, elbow, .085, .075));
            hook.AddUnmirrored(Accent, Spike(elbow, outwards * .2f + At(0, -.74, 0), .085, .012),
                Egg(elbow, Size(.1)));
        }
        return hook;
    }

    public static ThingPlan Shield(int level)
    {
        var shield = New(level, Rgb(0xC49AF4));
        shield.Add(Second, Pillar(At(0, -.74, 0), .46, .09, .03), Pillar(At(0, -.58, 0), .3, .09, .02));
        if (level < 5)
        {
            shield.Add(Metal, Pillar(At(0, -.1, 0), .1, .52));
            // Three hoops that narrow as they rise: radius .3, .27 and .24 at heights -.28, -.03
            // and .22.
            for (int i = 0; i < 3; i++) shield.Add(Accent,
                Hoop(At(0, -.28 + .25 * i, 0), .3 - .03 * i, .07, .055, .04));
            shield.Add(Light, Egg(At(0, .5, 0), Size(.14)));
            return shield;
        }
        shield.Add(Light, Egg(At(0, .12, 0), Size(.2)));
        // Three rings about the lamp, with radii .64, .5 and .37. The steps between them are wider
        // than the rings themselves, so they can be turned freely without touching.
        shield.Add(Body, Ring(At(0, .12, 0), .64, .055, .07, rounding: .02).Turned(0, 18, 0));
        shield.AddUnmirrored(Accent, Ring(At(0, .12, 0), .5, .04, .055, rounding: .015).Turned(62, 0, 24));
        shield.AddUnmirrored(Second, Ring(At(0, .12, 0), .37, .035, .045, rounding: .012).Turned(78, 0, -48));
        shield.Add(Metal, Rod(At(0, .12, 0), At(0, -.55, 0), .045));
        return shield;
    }

    private static ThingPlan New(int level, Colour accent) => new(ThingColours.OfLevel(level, accent));

    /// <summary>
    /// Draws one barrel at x; with x above zero the mirror gives the second. Bands and gauge are
    /// placed by radius and halfHeight, so they fit either size.
    /// </summary>
    private static void AddBarrel(ThingPlan tank, double x, double radius, double halfHeight)
    {
        tank.Add(Body, Pillar(At(x, -.08, 0), radius, halfHeight, radius * .5));
        foreach (var side in (double[])[-1, 1])
            tank.Add(Accent, Pillar(At(x, -.08 + side * halfHeight * .5, 0), radius * 1.05, .045, .015));
        // The slot reaches .36 of halfHeight up and down from the middle. The lamp in it runs from
        // -.32 to .12, so the gauge looks partly full.
        tank.Cut(Dark, Box(At(x, -.08, radius), Size(.055, halfHeight * .36, .06), .03));
        tank.Add(Light, Box(At(x, -.08 - halfHeight * .1, radius * .93), Size(.03, halfHeight * .22, .04), .015));
    }

    /// <summary>
    /// Sizes and offsets are multiples of scale and start from at, so the nozzle keeps its
    /// proportions.
    /// </summary>
    private static void AddNozzle(ThingPlan engine, Vector3 at, double scale)
    {
        double s = scale;
        engine.Add(Second, Spindle(at, 2,
            (-.18 * s, .24 * s, .24 * s, 0), (.1 * s, .27 * s, .27 * s, 0), (.42 * s, .42 * s, .42 * s, 0),
                (.66 * s, .52 * s, .52 * s, 0)));
        // Begins at .1, ahead of the back at -.18, and ends at .7, past the rim at .66: closed
        // behind and open in front. The glow is added after it, inside the hollow.
        engine.Cut(Dark, Spindle(at, 2,
            (.1 * s, .14 * s, .14 * s, 0), (.44 * s, .35 * s, .35 * s, 0), (.7 * s, .47 * s, .47 * s, 0)));
        engine.Add(Accent, Ring(at + At(0, 0, .62 * s), .515 * s, .025 * s, .035 * s, rounding: .01));
        engine.Add(Light, Egg(at + At(0, 0, .2 * s), Size(.2 * s, .2 * s, .14 * s)));
    }

    /// <summary>A bowl that looks up and ahead, with a lamp where its rays meet.</summary>
    private static void AddDish(ThingPlan radar, Vector3 at, double size)
    {
        const double tilt = -24;
        // The direction the bowl faces after the tilt: .407 and .914 are the sine and cosine of 24
        // degrees. Change both together, or the parts placed along it leave the axis.
        var ahead = Vector3.Normalize(At(0, .407, .914));
        float s = (float)size;
        radar.Add(Body, Egg(at, Size(size, size, size * .46)).Turned(tilt, 0, 0));
        // The egg hollows the bowl and the box slices off its front. The box is centred .6 ahead
        // and reaches .56 back, so what lies beyond .04 of the size is removed, just where the rim
        // at .03 covers the edge.
        radar.Cut(Second, Egg(at + ahead * (.1f * s), Size(size * .94, size * .94, size * .42)).Turned(tilt, 0, 0),
            Box(at + ahead * (.6f * s), Size(size * 1.4, size * 1.4, size * .56)).Turned(tilt, 0, 0));
        radar.Add(Accent,
            Ring(at + ahead * (.03f * s), size * .97, .02 + .02 * size, .025, rounding: .01).Turned(tilt, 0, 0));
        var focus = at + ahead * (.42f * s);
        // Three struts meet at the lamp: this one is mirrored, and the other comes down from the
        // top.
        radar.Add(Metal, Rod(at + At(size * .6, -size * .3, -.05), focus, .018 + .01 * size),
            Rod(at + At(0, size * .62, .14), focus, .02));
        radar.Add(Light, Egg(focus, Size(size * .13)));
    }
}
