/*
 * Builds the plans of things adrift after a fight: whole containers, a bomb, and wreckage of
 * machines. Each method starts a ThingPlan with its colours, adds solids under a paint such as
 * Body or Light, and returns the plan for the caller to build. Add also puts a mirror image on the
 * other side of x = 0, while AddUnmirrored places just the shape it is given. Cut takes material
 * from what is there already, so shapes that must stay whole are added after it.
 */
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Things.ThingPaint;
using static Vexils.Game.Art.Things.ThingPlan;

namespace Vexils.Game.Art.Things;

/// <summary>What floats about after a fight: containers with somebody's belongings, and pieces of machines.</summary>
public static class Flotsam
{
    public static ThingPlan GoodsCrate()
    {
        var crate = New(0xB89468, 0x6C5040, 0xF2D49A);
        crate.Add(Body, Box(At(0, 0, 0), Size(.62, .52, .62), .05));
        // One x is enough, as the mirror image gives the second strap at -.34. Sizes are half
        // extents: the strap's .55 against the crate's .52 lets it stand out by .03.
        foreach (var x in (double[])[.34])
            crate.Add(Second, Box(At(x, 0, 0), Size(.07, .55, .65), .02));
        crate.Add(Second, Box(At(0, 0, 0), Size(.65, .06, .65), .02));
        crate.Add(Light, Box(At(0, .3, .63), Size(.1, .05, .015), .01));
        return crate;
    }

    public static ThingPlan MineralNet()
    {
        var net = New(0x80746C, 0x5C5450, 0x9CC8D0, plates: 0);
        // The fixed seed gives the same net each time. Each chunk draws its size first and then
        // two turns, so an added or moved call reshapes the chunks that follow.
        var random = new Random(3);
        for (int i = 0; i < 12; i++)
        {
            // Spreads twelve chunks evenly over a ball: y falls in equal steps and the angle grows
            // by 2.4 radians, close to the golden angle. The half step keeps y off the poles: i =
            // 0 gives y = .917 and ring = .4, i = 11 gives y = -.917.
            double y = 1 - 2 * (i + .5) / 12, ring = Math.Sqrt(1 - y * y), angle = i * 2.4;
            net.AddUnmirrored(i % 3 == 0 ? Second : Body,
                Box(At(Math.Cos(angle) * ring, y, Math.Sin(angle) * ring) * .36f,
                Size(.24 + .08 * random.NextDouble()), .06).Turned(random.Next(90), random.Next(90), 0));
        }
        // A ring looks the same after half a turn, so 0, 60 and 120 degrees space three upright
        // rings evenly. The hoop below adds the level one.
        for (int i = 0; i < 3; i++)
            net.AddUnmirrored(Accent, Ring(At(0, 0, 0), .71, .022, .022).Turned(0, i * 60, 0));
        net.AddUnmirrored(Accent, Hoop(At(0, 0, 0), .71, .022, .022));
        net.Add(Light, Egg(At(0, .74, 0), Size(.07)));
        return net;
    }

    public static ThingPlan EquipmentPod()
    {
        var pod = New(0xC8CCD0, 0x4A5A70, 0x6CC0F0);
        pod.Add(Body, Pillar(At(0, 0, 0), .42, .72, .36));
        pod.Add(Second, Pillar(At(0, 0, 0), .45, .2, .03), Hoop(At(0, .46, 0), .4, .03, .03),
            Hoop(At(0, -.46, 0), .4, .03, .03));
        // The recess starts at z = .36 and the lamp ends at .41, behind the belt's .45. Cutting
        // after the lamp would take the lamp away too.
        pod.Cut(Dark, Box(At(0, 0, .44), Size(.2, .12, .08), .03));
        pod.Add(Light, Box(At(0, 0, .39), Size(.15, .07, .02), .02));
        pod.Add(Accent,
            Slab(At(.42, -.5, 0), .03, .01, (0, .14), (.24, -.06), (.24, -.16), (0, -.1)).Turned(90, 0, 0));
        return pod;
    }

    public static ThingPlan MachineCasket()
    {
        var casket = New(0x4A4650, 0x5C4A4C, 0xFF5A34);
        casket.Add(Body, Box(At(0, 0, 0), Size(.48), .02));
        foreach (var (x, y, z, size) in ((double, double, double, double)[])[(.36, .36, .3, .22),
            (.44, -.3, .34, .17), (.34, .3, -.36, .2), (.3, -.46, -.2, .19)])
            casket.Add(Second, Box(At(x, y, z), Size(size), .01));
        // Two thin sheets with half extents of 1 pass right through the body and leave glowing
        // seams .044 wide. The cubes stay whole: the nearest begins .11 from x = 0, and none comes
        // into the level seam between y = .028 and .072.
        casket.Cut(Light, Box(At(0, .05, 0), Size(1, .022, 1)), Box(At(0, 0, 0), Size(.022, 1, 1)));
        return casket;
    }

    public static ThingPlan Bomb()
    {
        var bomb = New(0x545862, 0x3A3C44, 0xF08040);
        bomb.Add(Body, Egg(At(0, -.06, 0), Size(.56)));
        bomb.Add(Accent, Hoop(At(0, -.06, 0), .555, .03, .07, .01));
        for (int i = 0; i < 12; i++)
        {
            double y = 1 - 2 * (i + .5) / 12, ring = Math.Sqrt(1 - y * y), angle = i * 2.4;
            // Has length 1, because ring is worked out from y, so it serves both as direction and
            // as a measure. At .6 from the body's middle, with a half length of .09, a stud runs
            // from .51 to .69 and is rooted in the body's .56.
            var outwards = At(Math.Cos(angle) * ring, y, Math.Sin(angle) * ring);
            bomb.AddUnmirrored(Metal, Drum(outwards * .6f + At(0, -.06, 0), .06, .09).Facing(outwards));
        }
        bomb.Add(Light, Egg(At(0, -.02, .54), Size(.12, .12, .07)));
        return bomb;
    }

    /// <summary>Cold slits, torn edges, and one ember that hasn't heard yet.</summary>
    /// <param name="kind">In the order in which klings come apart: plate, strut, eye, claw, valve, tooth.</param>
    public static ThingPlan Wreck(int kind, Owner machine)
    {
        // The machine's own colour goes undimmed into the ember and, blended with a dark tone,
        // into Accent, which most torn edges below are cut with.
        var ember = Palette.Of(machine);
        var wreck = new ThingPlan(new ThingColours(Rgb(0x66626C), Rgb(0x4C4A54), ember.Mix(Rgb(0x4C4044), .55f))
        {
            Light = ember, Glow = 1.6f,
        });

        // A strut of each machine is built as the machine is.
        switch (kind == 1 ? machine switch { Owner.Ravuvu => 1, Owner.Zodire => 5, _ => 3 } : kind)
        {
            // Reached only by a strut (kind 1) of Ravuvu. Cubes above .23 take Body, here .36 and
            // .24, and the smaller three take Second.
            case 1: // cubes
                foreach (var (x, y, z, size) in ((double, double, double, double)[])[(0, 0, 0, .36),
                    (.34, .2, .1, .22), (-.3, -.22, .2, .24), (.16, -.38, -.1, .2), (-.2, .38, -.08, .17)])
                    wreck.AddUnmirrored(size > .23 ? Body : Second,
                        Box(At(x, y, z), Size(size), .012).Turned(8, 20, 12));
                // The tilted box tears away the upper left. It comes after the cubes so that one
                // straight tear runs through whichever of them it meets.
                wreck.Cut(Accent, Box(At(-.7, .55, .2), Size(.42, .7, 1)).Turned(0, 0, 34));
                break;
            // Either a tooth (kind 5) or a strut of Zodire.
            case 5: // a thorn
                wreck.AddUnmirrored(Body, Spike(At(-.66, -.4, 0), At(.1, .08, 0), .2, .12),
                    Spike(At(.1, .08, 0), At(.3, .78, .1), .12, .01));
                wreck.AddUnmirrored(Second, Spike(At(-.3, -.16, 0), At(-.34, .4, .16), .08, .006),
                    Spike(At(0, .02, 0), At(.52, -.28, .12), .08, .006));
                wreck.Cut(Accent, Box(At(-.92, -.56, 0), Size(.3, .5, .5)).Turned(0, 0, -24));
                break;
            // Either a claw (kind 3) or a strut of a machine other than Ravuvu and Zodire. Both
            // rings share centre and turn, so the narrow one stays seated on the rim of the wide
            // one: .75 - .03 just meets .62 + .11.
            case 3: // part of a wheel
                wreck.AddUnmirrored(Body, Ring(At(0, -.24, 0), .62, .11, .15, 66, .02).Turned(0, 14, 16));
                wreck.AddUnmirrored(Second, Ring(At(0, -.24, 0), .75, .03, .07, 48).Turned(0, 14, 16));
                wreck.AddUnmirrored(Metal, Rod(At(.04, .34, 0), At(.16, -.46, .06), .05),
                    Spike(At(-.44, .12, 0), At(-.62, -.6, .1), .08, .01));
                break;
            case 2: // an eye
                wreck.AddUnmirrored(Body, Egg(At(0, 0, 0), Size(.54, .5, .54)));
                // The socket reaches from z = 0 forwards, which makes room for the larger ember
                // added at the end.
                wreck.Cut(Dark, Egg(At(.04, .06, .34), Size(.34)),
                    Box(At(-.5, .44, 0), Size(.34, .16, 1)).Turned(0, 0, 40));
                wreck.AddUnmirrored(Metal, Rod(At(.1, -.3, -.3), At(.5, -.7, -.1), .05),
                    Rod(At(-.1, -.3, -.2), At(-.3, -.74, .1), .04));
                break;
            case 4: // a pipe with its wheel
                wreck.AddUnmirrored(Body, Rod(At(-.72, -.3, 0), At(.62, .02, 0), .17),
                    Pillar(At(0, .06, 0), .2, .3, .04));
                wreck.AddUnmirrored(Second, Hoop(At(0, .46, 0), .36, .05, .045, .03),
                    Rod(At(-.34, .46, 0), At(.34, .46, 0), .03),
                    Rod(At(0, .46, -.34), At(0, .46, .34), .03), Drum(At(.5, -.01, 0), .24, .05).Turned(0, 90, 14));
                // Both bores begin beyond the ends of the pipe, so they open it. Their radius of
                // .12 inside .17 leaves a wall of .05. The right one also goes through the flange,
                // which is why it is cut last.
                wreck.Cut(Accent, Rod(At(-.9, -.34, 0), At(-.5, -.24, 0), .12), Rod(At(.5, 0, 0), At(.9, .08, 0), .12));
                break;
            // Kind 0, and also any number outside 1 to 5, so an unknown kind still gives a wreck.
            default: // a sheet of plating
                wreck.AddUnmirrored(Body,
                    Slab(At(0, 0, 0), .06, .015, (-.7, -.3), (-.2, -.62), (.3, -.4), (.74, -.5), (.56, .2),
                    (.2, .3), (.1, .66), (-.4, .42)).Turned(62, 0, 14));
                wreck.AddUnmirrored(Second, Rod(At(-.44, -.36, .12), At(.5, .3, .02), .05),
                    Rod(At(-.44, .22, .02), At(.3, -.4, .14), .05));
                // Drums lie along z, and a half length of .5 is ample to pierce the tilted sheet.
                wreck.Cut(Accent, Drum(At(.2, .08, 0), .15, .5), Drum(At(-.26, -.1, 0), .08, .5));
                break;
        }
        // Added after the cuts of each case, so no tear can take the ember. The eye gets one of
        // .16, set back in its socket; the others get .07.
        wreck.AddUnmirrored(Light,
            Egg(kind == 2 ? At(.06, .04, .1) : At(.06, .02, .12), Size(kind == 2 ? .16 : .07)));
        return wreck;
    }

    /// <summary>
    /// Sets up the intact things with a shared glow. Wreck makes its own colours instead, since it
    /// also sets Light, and leaves Plates as ThingPlan has it.
    /// </summary>
    private static ThingPlan New(int body, int second, int accent, float plates = 2.2f) =>
        new(new ThingColours(Rgb(body), Rgb(second), Rgb(accent)) { Glow = 1.6f }) { Plates = plates };
}
