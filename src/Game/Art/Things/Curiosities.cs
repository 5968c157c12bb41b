/*
 * Plans for the goods that errands carry, one method for each thing. They begin with New, which
 * sets three colours, the glow and the plates, then add parts and return the plan unbuilt. Add
 * repeats a part on the other side of x = 0, so lopsided things use AddUnmirrored.
 */
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Things.ThingPaint;
using static Vexils.Game.Art.Things.ThingPlan;

namespace Vexils.Game.Art.Things;

/// <summary>What errands carry about, and what is of use to nobody but the one who wants it.</summary>
public static class Curiosities
{
    /// <summary>Rolled papers under a seal.</summary>
    public static ThingPlan Papers()
    {
        var papers = New(0xE8DCC0, 0xCDBB96, 0xB8485A);
        foreach (var (x, y, z) in ((double, double, double)[])[(-.2, -.36, .06), (.24, -.36, -.04), (.02, .02, 0)])
        {
            papers.AddUnmirrored(Body, Drum(At(x, y, z), .22, .68, .02, wall: .05));
            // The inner roll is slightly longer, .7 against .68, so its edge shows at the ends.
            papers.AddUnmirrored(Second, Drum(At(x, y, z), .13, .7, .01, wall: .03));
        }
        // Turned belongs to the seal alone; the band around the rolls keeps its direction.
        papers.AddUnmirrored(Accent, Ring(At(.02, -.24, .1), .47, .03, .05), Drum(At(.02, .3, .1), .12, .05, .02)
            .Turned(-70, 0, 0));
        return papers;
    }

    /// <summary>Brown paper and string, and more stamps than needed.</summary>
    public static ThingPlan Parcel()
    {
        var parcel = New(0xB08C60, 0x8C6C48, 0xE8DCC0);
        parcel.AddUnmirrored(Body, Box(At(0, -.14, 0), Size(.68, .42, .5), .05));
        // The string is .02 larger than the box where it crosses it, or it would vanish inside the
        // paper. The two rings make the bow.
        parcel.AddUnmirrored(Accent, Box(At(-.1, -.14, 0), Size(.03, .44, .52), .01),
            Box(At(0, -.14, .04), Size(.7, .44, .03), .01), Ring(At(-.21, .36, .04), .11, .022, .02).Turned(0, 20, 70),
            Ring(At(.02, .36, .04), .11, .022, .02).Turned(0, -20, -70));
        parcel.AddUnmirrored(Light, Box(At(.42, .06, .5), Size(.11, .13, .012), .004));
        parcel.AddUnmirrored(Second, Box(At(.42, .06, .512), Size(.06, .08, .008), .002));
        return parcel;
    }

    /// <summary>A small chest that has kept its key to itself.</summary>
    public static ThingPlan Chest()
    {
        var chest = New(0x6C4838, 0xC89850, 0xFFD070);
        // The drum lies along x with its axis at .02, just the top of the box (-.28 + .3), so its
        // upper half makes a round lid.
        chest.Add(Body, Box(At(0, -.28, 0), Size(.62, .3, .42), .03),
            Drum(At(0, .02, 0), .4, .6, .02).Turned(0, 90, 0));
        chest.Add(Second, Box(At(.44, -.1, 0), Size(.06, .5, .44), .02), Box(At(0, .02, 0), Size(.64, .035, .44), .01));
        chest.Add(Second, Drum(At(0, -.08, .44), .14, .035, .01));
        // Cut after the lock plate is added, since the keyhole goes through it.
        chest.Cut(Dark, Box(At(0, -.1, .5), Size(.025, .07, .06)));
        return chest;
    }

    public static ThingPlan Beacon()
    {
        var beacon = New(0xC8CCD0, 0x4A5A70, 0xF08C3C);
        // Three legs from two spikes: the one at x = .44 is mirrored, and the one at x = 0 stands
        // behind.
        beacon.Add(Second, Spike(At(0, -.1, 0), At(.44, -.84, .3), .05, .04),
            Spike(At(0, -.1, 0), At(0, -.84, -.5), .05, .04));
        beacon.Add(Body, Pillar(At(0, 0, 0), .24, .3, .08));
        beacon.Add(Accent, Hoop(At(0, .08, 0), .245, .02, .05));
        beacon.Add(Metal, Rod(At(0, .3, 0), At(0, .74, 0), .03));
        beacon.Add(Light, Egg(At(0, .8, 0), Size(.11)), Ring(At(0, .8, 0), .26, .02, .02, 50).Turned(0, 0, 90));
        return beacon;
    }

    public static ThingPlan Crystal()
    {
        var crystal = New(0x9C8CD8, 0x5C5450, 0xC8A8FF, plates: 0);
        crystal.AddUnmirrored(Second, Egg(At(0, -.66, 0), Size(.5, .16, .4)));
        // Place, height of the tip and sideways lean. The test x == 0 below picks the glowing
        // crystal, so another one placed at zero would glow as well.
        foreach (var (x, z, height, lean) in ((double, double, double, double)[])[(0, 0, .84, .04),
            (-.26, .08, .34, -.22),
            (.27, .04, .46, .26), (.06, .24, .1, .1)])
            crystal.AddUnmirrored(x == 0 ? Light : Body, Spike(At(x, -.6, z), At(x + lean, height, z), .17, .012));
        return crystal;
    }

    /// <param name="third">From 0 to 2; the beads tell which.</param>
    public static ThingPlan Amulet(int third)
    {
        var amulet = New(0xC8A050, 0x6C5840, 0x8CE0C8);
        amulet.AddUnmirrored(Body, Ring(At(0, -.72, 0), .8, .22, .09, 54, .03));
        amulet.AddUnmirrored(Second, Ring(At(0, -.72, 0), .8, .13, .12, 48, .01));
        // Shows third + 1 beads, 30 degrees apart and centred: 0 gives one at 0, 1 gives -15 and
        // 15, 2 gives -30, 0 and 30. The -.72 and .8 are the centre and radius of the rings above
        // and must change with them.
        for (int bead = 0; bead <= third; bead++)
            amulet.AddUnmirrored(Light, Egg(Around(-.72, .8, 30 * (bead - third * .5), .12), Size(.1, .1, .07)));
        return amulet;
    }

    /// <summary>It never flew. It was a present.</summary>
    public static ThingPlan GoldenRocket()
    {
        var rocket = New(0xE8B848, 0xB88430, 0xFFF0B0);
        // Drawn lying down, tail at -.6 and nose at .86, then turned upright. The fins take the
        // same turn, but the stand and its rod are given upright already.
        rocket.Add(Body, Spindle(At(0, .06, 0), 2, (-.6, .16, .16, 0), (-.1, .26, .26, 0), (.3, .2, .2, 0),
            (.86, .01, .01, 0)).Turned(-90, 0, 0));
        rocket.Add(Second,
            Slab(At(0, -.5, 0), .03, .01, (.1, .3), (.46, -.16), (.46, -.36), (.1, -.1)).Turned(-90, 0, 0),
            Pillar(At(0, -.82, 0), .42, .05, .02), Rod(At(0, -.8, 0), At(0, -.4, 0), .06));
        rocket.Add(Light, Drum(At(0, .2, .21), .09, .04, .01));
        return rocket;
    }

    /// <summary>
    /// The third colour serves the Accent parts too; no separate Light is set, as Artefacts does.
    /// </summary>
    private static ThingPlan New(int body, int second, int light, float plates = .01f) =>
        new(new ThingColours(Rgb(body), Rgb(second), Rgb(light)) { Glow = 1.2f }) { Plates = plates };
}
