/*
 * Builds the plans of trade goods, one method for each kind. New sets the colours and the surface,
 * then the method adds the package and its contents, and the caller gets the plan. Add mirrors a
 * shape across x = 0 and AddUnmirrored doesn't, so uneven contents use the latter. Cut works on
 * what has been added so far, which is why AddCrate and AddStone run before the rest is put in.
 * Packages stand on a floor near y = -.76.
 */
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Things.ThingPaint;
using static Vexils.Game.Art.Things.ThingPlan;

namespace Vexils.Game.Art.Things;

/// <summary>What traders carry. Every kind is its package and what sticks out of it.</summary>
public static class GoodsShapes
{
    public static ThingPlan Food()
    {
        var food = New(0xB08A5C, 0x7A5C3E, 0x9CC04C, soft: true);
        AddCrate(food, height: .34);
        for (int i = 0; i < 9; i++)
        {
            // Three columns by i % 3 and three rows by i / 3. Odd fruits sit .05 higher, which
            // makes a chequered pile. The crate's rim is at -.76 + 2 * .34 = -.08, so the fruits,
            // with centres at -.02 or .03, look out over it.
            var at = At(-.42 + .42 * (i % 3), -.02 + .05 * (i % 2), -.4 + .4 * (i / 3));
            // Picks i = 1 and i = 5, so two of the nine fruits are Light.
            food.AddUnmirrored(i % 4 == 1 ? Light : Accent, Egg(at, Size(.23, .22, .23)));
            food.AddUnmirrored(Second, Spike(at + At(0, .18, 0), at + At(.05, .32, .02), .025, .012));
        }
        return food;
    }

    public static ThingPlan Electronics()
    {
        var box = New(0x3C5468, 0x2A3644, 0x6CD0E4);
        box.Add(Body, Box(At(0, -.1, -.06), Size(.66, .56, .34), .06));
        box.Add(Dark, Box(At(0, .08, .27), Size(.52, .32, .03), .02));
        box.Add(Second, Box(At(0, -.48, .27), Size(.52, .1, .05), .02));
        // i * 2 % 5 runs 0, 2, 4, 1, 3, so the bars jump up and down rather than climb: their half
        // heights are .09, .18, .27, .135 and .225. A mirror image would lay a second set over
        // them.
        for (int i = 0; i < 5; i++)
            box.AddUnmirrored(Light,
                Box(At(-.36 + .18 * i, -.1 + .09 * (i * 2 % 5) - .02, .31), Size(.05, .09 + .045 * (i * 2 % 5), .012),
                .004));
        for (int i = 0; i < 3; i++)
            box.Add(Accent, Drum(At(.12 + .15 * i, -.48, .33), .045, .03));
        box.Add(Metal, Rod(At(.3, .46, -.06), At(.46, .86, -.12), .02));
        return box;
    }

    public static ThingPlan Luxuries()
    {
        // One stone on a cushion; the casket costs more than your ship.
        var casket = New(0x6A2C44, 0x8C6434, 0xF4B8E4, plates: .01f);
        // Has to come first: the blocks that grind the stone are far larger than it and would
        // slice through the casket.
        AddStone(casket, At(0, .02, .02), .4);
        casket.Add(Second, Box(At(0, -.52, 0), Size(.66, .2, .5), .05));
        casket.Add(Body, Box(At(0, -.32, 0), Size(.58, .08, .42), .07));
        casket.Add(Second, Box(At(0, .16, -.62), Size(.66, .5, .06), .05).Turned(-14, 0, 0));
        casket.Add(Body, Box(At(0, .16, -.55), Size(.56, .4, .04), .04).Turned(-14, 0, 0));
        casket.Add(Metal, Box(At(0, -.5, .51), Size(.09, .09, .03), .02), Drum(At(.6, -.34, .44), .05, .04));
        return casket;
    }

    public static ThingPlan Minerals()
    {
        var heap = New(0x7C7068, 0x5A5250, 0x78C8D8, plates: 0);
        // The fixed seed keeps the heap the same on each call. Every lump draws its size and then
        // three turns, so the order of these calls is part of the shape.
        var random = new Random(11);
        for (int i = 0; i < 13; i++)
        {
            // The square root spreads the lumps evenly over the ground, from radius .05 to .5. The
            // height below falls with the radius, from about -.2 in the middle to -.52 at the
            // edge.
            double angle = i * 2.4, radius = .13 * Math.Sqrt(i) + .05;
            var at = At(Math.Cos(angle) * radius, -.56 + .5 * (1 - radius / .55) * .8, Math.Sin(angle) * radius);
            double size = .17 + .09 * random.NextDouble();
            heap.AddUnmirrored(i % 3 == 0 ? Second : Body, Box(at, Size(size, size * .8, size * .9), .05)
                .Turned(random.Next(90), random.Next(90), random.Next(90)));
        }
        // Crystals rooted at y = -.2, inside the heap. The two outer ones lean the way they stand,
        // x = .22 by .22 and x = -.24 by -.24, so the cluster opens outwards.
        foreach (var (x, z, height, lean) in ((double, double, double, double)[])[(0, .08, .86, .05),
            (.22, .2, .56, .22), (-.24, .04, .62, -.24), (.06, .34, .36, .08)])
            heap.AddUnmirrored(Pale,
                Spindle(At(x, -.2, z), 1.4, (0, .12, .12, 0), (height * .7, .11, .11, 0), (height, .01, .01, 0))
                .Facing(Vector3.Normalize(At(lean, 1, .08))));
        return heap;
    }

    public static ThingPlan Alcohol()
    {
        var bar = New(0x9A6638, 0x54382A, 0xF0B040, soft: true);
        bar.AddUnmirrored(Body,
            Spindle(At(-.3, -.2, -.14), 2, (-.56, .36, .36, 0), (0, .45, .45, 0), (.56, .36, .36, 0)).Turned(-90, 0,
            0));
        // Hoops follow the bulge of the barrel, whose middle is at y = -.2. The two nearest to it,
        // -.38 and -.02, need .432, and the outer two need .385. With new heights, check the radii
        // against the spindle.
        foreach (var y in (double[])[-.62, -.38, -.02, .22])
            bar.AddUnmirrored(Metal, Hoop(At(-.3, y, -.14), y is > -.5 and < .1 ? .432 : .385, .02, .035));
        bar.AddUnmirrored(Pale, Spindle(At(.42, -.74, .24), 2,
            (0, .21, .21, 0), (.62, .21, .21, 0), (.86, .075, .075, 0), (1.22, .07, .07, 0)).Turned(-90, 0, 0));
        bar.AddUnmirrored(Second, Pillar(At(.42, .52, .24), .085, .07, .02));
        // The label's .222 is just proud of the glass at .21. It fits only on the straight part,
        // which ends at y = -.74 + .62 = -.12.
        bar.AddUnmirrored(Accent, Pillar(At(.42, -.44, .24), .222, .13, .01));
        return bar;
    }

    public static ThingPlan Arms()
    {
        var crate = New(0x5C6648, 0x3C4234, 0xD86848);
        AddCrate(crate, height: .3);
        for (int i = 0; i < 4; i++)
        {
            double x = -.42 + .28 * i;
            // The butts are at y = -.3, a little under the crate's inner floor at -.26, so no
            // rifle floats. Odd ones are .07 shorter, to break up the row.
            Vector3 butt = At(x, -.3, -.05), muzzle = At(x + .1, .8 - .07 * (i % 2), -.2);
            crate.AddUnmirrored(Metal, Rod(butt, muzzle, .042), Drum(muzzle, .07, .06).Turned(90, 0, 0));
            crate.AddUnmirrored(Second, Rod(butt, Vector3.Lerp(butt, muzzle, .45f), .085));
            crate.AddUnmirrored(Accent,
                Box(Vector3.Lerp(butt, muzzle, .52f) + At(0, 0, .09), Size(.03, .05, .09), .01));
        }
        return crate;
    }

    public static ThingPlan Narcotics()
    {
        // No label, no questions: a tin that fell over.
        var tin = New(0x6C6480, 0x423C54, 0xD070E0, soft: true);
        tin.AddUnmirrored(Body, Drum(At(-.16, -.36, -.16), .4, .42, .04).Turned(0, 38, 0));
        tin.AddUnmirrored(Second, Drum(At(-.16, -.36, -.16), .415, .05, .02).Turned(0, 38, 0));
        // Lies on the tin's own axis, .456 from its middle where the tin ends at .42, so the open
        // end looks dark.
        tin.AddUnmirrored(Dark, Drum(At(.12, -.36, .2), .34, .03, .01).Turned(0, 38, 0));
        var random = new Random(8);
        for (int i = 0; i < 9; i++)
        {
            // Three rows of three, each shifted by .05. The middle pill, i = 4, is lifted by .16
            // to lie on top of the others.
            var at = At(.18 + .17 * (i % 3) + .05 * (i / 3), -.66 + (i == 4 ? .16 : 0), .26 + .19 * (i / 3));
            double turn = random.NextDouble() * 3;
            // Half a pill in a random level direction. The two colours run from the same middle,
            // one forwards and one backwards.
            var half = At(Math.Cos(turn) * .075, 0, Math.Sin(turn) * .075);
            tin.AddUnmirrored(Light, Rod(at, at + half, .068));
            tin.AddUnmirrored(Accent, Rod(at, at - half, .072));
        }
        return tin;
    }

    /// <summary>
    /// With soft set, the plates argument is ignored and .01 is used.
    /// </summary>
    private static ThingPlan New(int body, int second, int accent, bool soft = false, float plates = 2.2f) =>
        new(new ThingColours(Rgb(body), Rgb(second), Rgb(accent)) { Glow = 1.1f })
        {
            Plates = soft ? .01f : plates, IsSoft = soft,
        };

    /// <summary>A ball with seventeen faces ground into it. Cut it before anything else is there to be cut.</summary>
    private static void AddStone(ThingPlan thing, Vector3 centre, double radius)
    {
        // The block has a half depth of 1 and its middle is 1 further out than the face, so its
        // near side lies exactly radius * reach from the centre. For a radius of .4 the top face
        // is at .208. Needs a direction of length 1.
        void Grind(Vector3 outwards, double reach) => thing.Cut(Pale, Box(
            centre + outwards * (float)(radius * reach + 1), Size(1.2, 1.2, 1), .002).Facing(outwards));
        thing.AddUnmirrored(Pale, Egg(centre, Size(radius)));
        Grind(Vector3.UnitY, .52);
        for (int i = 0; i < 8; i++)
        {
            // The half step turns the faces to 22.5, 67.5 degrees and so on. Eight above, eight
            // below and the top make seventeen.
            double angle = (i + .5) * Math.PI / 4;
            Grind(Vector3.Normalize(At(Math.Sin(angle), .75, Math.Cos(angle))), .72);
            Grind(Vector3.Normalize(At(Math.Sin(angle), -.95, Math.Cos(angle))), .6);
        }
    }

    private static void AddCrate(ThingPlan thing, double height)
    {
        // The bottom stays at y = -.76 whatever the height, and the rim is at -.76 + 2 * height.
        thing.Add(Body, Box(At(0, -.76 + height, 0), Size(.7, height, .58), .03));
        // Both rim and hollow move with twice the height, so the hollow is .1 deep in any crate.
        // Contents added earlier would be cut as well.
        thing.Cut(Dark, Box(At(0, -.7 + height * 2, 0), Size(.6, .16, .48)));
        // Grooves at .65 and 1.35 of the height lie evenly about the middle. They bite .03 into
        // the front, and the corner posts come later and stay whole.
        for (int i = 0; i < 2; i++)
            thing.Cut(Dark, Box(At(0, -.76 + height * (.65 + .7 * i), .6), Size(.72, .012, .05)));
        thing.Add(Second, Box(At(.62, -.76 + height, .56), Size(.09, height + .02, .05), .015));
    }
}
