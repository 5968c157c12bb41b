/*
 * Turns a number into the plan of an artefact by splitting it into a holder and a core. Plan looks
 * both up in arrays of functions, mixes the light, and lets the holder and then the core add their
 * parts to one ThingPlan, which it returns unbuilt. The cores gather around the height .16, and
 * the holders are shaped to leave room there, so moving one side means moving the other.
 */
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Things.ThingPaint;
using static Vexils.Game.Art.Things.ThingPlan;

namespace Vexils.Game.Art.Things;

/// <summary>
/// Nobody knows who made them. All are a glowing core in a bronze holder: eight cores and four holders make
/// thirty-two.
/// </summary>
public static class Artefacts
{
    /// <summary>
    /// Eight cores times four holders; it has to follow the lengths of the two arrays below.
    /// </summary>
    public const int Count = 32;

    /// <summary>
    /// The position is the number modulo 8, so reordering changes what existing numbers look like.
    /// </summary>
    private static readonly Action<ThingPlan>[] cores = [Pearl, Dice, Seed, Loop, Stair, Star, Twins, Coin];
    private static readonly Action<ThingPlan>[] holders = [Claw, Cradle, Cage, Altar];

    /// <summary>The holder tells what it helps: the body, the flight, the senses, the fight.</summary>
    private static readonly Colour[] lights = [Rgb(0x8CE0A0), Rgb(0x74C8FF), Rgb(0xC89CFF), Rgb(0xFF8A5C)];

    /// <summary>
    /// Takes 0 to 31; outside that an array index throws. Number 13 gives holder 13 / 8 = 1, the
    /// Cradle, and core 13 % 8 = 5, the Star.
    /// </summary>
    public static ThingPlan Plan(int number)
    {
        int holder = number / cores.Length;
        // Shifts the holder's light by 0 to .21 towards a warm white. Cores four apart, such as 1
        // and 5, share a shade.
        var light = lights[holder].Mix(Rgb(0xFFF0C0), .07f * (number % cores.Length % 4));
        var artefact = new ThingPlan(new ThingColours(Rgb(0x86694A), Rgb(0x4E4650), Rgb(0xC8A060)) { Light = light,
            Glow = 2 })
        {
            Plates = .01f,
        };
        holders[holder](artefact);
        cores[number % cores.Length](artefact);
        return artefact;
    }

    private static void Pearl(ThingPlan thing) => thing.Add(Light, Egg(At(0, .16, 0), Size(.29)));

    private static void Dice(ThingPlan thing)
    {
        thing.AddUnmirrored(Second, Box(At(0, .16, 0), Size(.25), .03).Turned(35, 45, 0));
        // Three bars with the same turn as the cube, so they stay square to it; at .27 against .25
        // their ends show through its faces.
        thing.AddUnmirrored(Light, Box(At(0, .16, 0), Size(.27, .07, .07), .02).Turned(35, 45, 0),
            Box(At(0, .16, 0), Size(.07, .27, .07), .02).Turned(35, 45, 0),
                Box(At(0, .16, 0), Size(.07, .07, .27), .02).Turned(35, 45, 0));
    }

    private static void Seed(ThingPlan thing) => thing.Add(Light, Spindle(At(0, .16, 0), 1.2,
        (-.44, .01, .01, 0), (0, .25, .25, 0), (.44, .01, .01, 0)).Turned(-90, 0, 0));

    private static void Loop(ThingPlan thing)
    {
        thing.AddUnmirrored(Accent, Ring(At(0, .16, 0), .27, .075, .075, rounding: .07).Turned(0, 24, 0));
        thing.AddUnmirrored(Light, Egg(At(0, .16, 0), Size(.11)));
    }

    private static void Stair(ThingPlan thing)
    {
        for (int i = 0; i < 9; i++)
        {
            // Nine steps of .7 radians come to 5.6 at the last, a little short of a full turn,
            // while the height climbs from -.16 to .48.
            double angle = i * .7;
            thing.AddUnmirrored(i % 2 == 0 ? Light : Second,
                Egg(At(Math.Cos(angle) * .17, -.16 + .08 * i, Math.Sin(angle) * .17), Size(.105)));
        }
    }

    private static void Star(ThingPlan thing)
    {
        thing.Add(Light, Egg(At(0, .16, 0), Size(.15)));
        for (int i = 0; i < 8; i++)
        {
            // The bits of i choose the signs of x, y and z, one ray for each corner of a cube: 5
            // gives (1, -1, 1). Normalising first makes the rays .4 long.
            var ray = Vector3.Normalize(At(i % 2 * 2 - 1, i / 2 % 2 * 2 - 1, i / 4 * 2 - 1)) * .4f;
            thing.AddUnmirrored(Accent, Spike(At(0, .16, 0), At(0, .16, 0) + ray, .075, .008));
        }
    }

    private static void Twins(ThingPlan thing)
    {
        thing.AddUnmirrored(Light, Egg(At(-.12, .26, .04), Size(.19)));
        thing.AddUnmirrored(Second, Egg(At(.14, .04, -.02), Size(.21)));
    }

    private static void Coin(ThingPlan thing)
    {
        thing.AddUnmirrored(Accent, Drum(At(0, .16, 0), .33, .05, .02).Turned(0, 16, 0));
        // Deeper than the disc, .065 against .05, so the light stands out from both faces.
        thing.AddUnmirrored(Light, Ring(At(0, .16, 0), .2, .035, .065, 130).Turned(0, 16, 40));
        thing.AddUnmirrored(Light, Drum(At(0, .16, 0), .06, .065).Turned(0, 16, 0));
    }

    private static void Claw(ThingPlan thing)
    {
        thing.Add(Second, Pillar(At(0, -.74, 0), .34, .07, .02));
        for (int i = 0; i < 3; i++)
        {
            // At 90, 210 and 330 degrees the claws already mirror one another across x, hence
            // AddUnmirrored.
            double angle = (90 + 120 * i) * Math.PI / 180;
            var outwards = At(Math.Cos(angle), 0, Math.Sin(angle));
            var elbow = outwards * .5f + At(0, -.1, 0);
            thing.AddUnmirrored(Body, Spike(outwards * .1f + At(0, -.7, 0), elbow, .085, .07),
                Spike(elbow, outwards * .3f + At(0, .58, 0), .07, .012));
        }
    }

    private static void Cradle(ThingPlan thing)
    {
        thing.AddUnmirrored(Body, Ring(At(0, .16, 0), .56, .055, .075, 150, .03).Turned(0, 0, 180));
        // The ball sits on the end of the ring: .29 across and .48 up from its centre is about
        // .56, the ring's radius.
        thing.Add(Accent, Egg(At(.29, .64, 0), Size(.08)));
        thing.Add(Body, Spike(At(0, -.42, 0), At(0, -.74, 0), .08, .14));
        thing.Add(Second, Pillar(At(0, -.78, 0), .3, .045, .02));
    }

    private static void Cage(ThingPlan thing)
    {
        thing.Add(Second, Pillar(At(0, -.62, 0), .42, .1, .03), Pillar(At(0, .74, 0), .3, .07, .03));
        for (int i = 0; i < 5; i++)
        {
            double angle = (18 + 72 * i) * Math.PI / 180;
            var outwards = At(Math.Cos(angle), 0, Math.Sin(angle));
            // Both rods meet at the same point, where the cage is widest, and their outer ends are
            // sunk in the plates.
            thing.AddUnmirrored(Body, Rod(outwards * .36f + At(0, -.56, 0), outwards * .48f + At(0, .1, 0), .035),
                Rod(outwards * .48f + At(0, .1, 0), outwards * .24f + At(0, .72, 0), .035));
        }
    }

    private static void Altar(ThingPlan thing)
    {
        // The rise of .13 is twice the height given to Size, so the steps meet without a gap.
        for (int i = 0; i < 3; i++)
            thing.Add(i == 1 ? Second : Body,
                Box(At(0, -.74 + .13 * i, 0), Size(.56 - .13 * i, .065, .56 - .13 * i), .012));
        thing.Add(Accent, Spike(At(.46, -.66, .46), At(.3, .14, .3), .06, .012),
            Spike(At(.46, -.66, -.46), At(.3, .14, -.3), .06, .012));
    }
}
