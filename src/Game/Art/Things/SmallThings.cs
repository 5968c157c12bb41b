using Vexils.Game.Art.Solids;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Things.ThingPaint;
using static Vexils.Game.Art.Things.ThingPlan;

namespace Vexils.Game.Art.Things;

/// <summary>Things for pockets: micro-modules, programs on disks, and what dead machines leave.</summary>
public static class SmallThings
{
    /// <summary>A nut for a very large bolt. Each grade adds a storey.</summary>
    /// <param name="grade">1, 2 or 3.</param>
    public static ThingPlan MicroModule(int grade)
    {
        var module = new ThingPlan(ThingColours.OfLevel(2 + grade * 2, Rgb(0xFFC060)));
        for (int i = 0; i < grade; i++)
            module.Add(i % 2 == 0 ? Body : Second, Hexagon(-.46 + .24 * i, .74 - .13 * i, .105));
        double top = -.46 + .24 * (grade - 1) + .11;
        module.Cut(Dark, Pillar(At(0, top, 0), .27, .12));
        module.Add(Light, Pillar(At(0, top - .08, 0), .16, .05, .02), Hoop(At(0, top - .04, 0), .25, .02, .03));
        for (int i = 0; i < 6; i++)
        {
            double angle = (30 + 60 * i) * Math.PI / 180;
            module.AddUnmirrored(Accent, Pillar(At(Math.Cos(angle) * .6, -.5, Math.Sin(angle) * .6), .055, .2));
        }
        return module;
    }

    /// <summary>A disk whose tracks are cut into a pattern of its own.</summary>
    /// <param name="program">From 0 to 11.</param>
    public static ThingPlan Program(int program)
    {
        Colour[] inks = [Rgb(0xFF7A5C), Rgb(0x74D4F0), Rgb(0xB4E070), Rgb(0xD098F4)];
        var disk = new ThingPlan(new ThingColours(Rgb(0x3C4252), Rgb(0xD8CDB4), inks[program % inks.Length]))
        {
            IsMirrored = false,
        };
        disk.Add(Second, Box(At(0, -.1, -.05), Size(.66, .66, .05), .05));
        disk.Add(Body, Drum(At(.1, .12, .05), .62, .035, .02));
        disk.Add(Accent, Drum(At(.1, .12, .08), .17, .03, .01), Box(At(-.3, -.62, .01), Size(.26, .05, .02), .01));
        disk.Cut(Dark, Drum(At(.1, .12, .12), .06, .1));
        for (int track = 0; track < 3; track++)
        {
            double halfAngle = 30 + (program * 37 + track * 53) % 110, turn = (program * 71 + track * 140) % 360;
            disk.Add(Light, Ring(At(.1, .12, .08), .28 + .12 * track, .028, .022, halfAngle, .006).Turned(0, 0, turn));
        }
        return disk;
    }

    /// <summary>What is left of a machine's will to build: cubes, thorns or loops, still warm, in a tin.</summary>
    public static ThingPlan Leaven(Owner machine)
    {
        var colour = Palette.Of(machine);
        var leaven = new ThingPlan(new ThingColours(Rgb(0x7A7C84), Rgb(0x464850),
            colour.Mix(Rgb(0x30303A), .45f)) { Light = colour, Glow = 1.7f })
        {
            IsMirrored = false, Plates = .01f,
        };
        leaven.Add(Body, Pillar(At(0, -.58, 0), .56, .2, .03));
        leaven.Add(Second, Hoop(At(0, -.4, 0), .56, .045, .04, .02), Hoop(At(0, -.66, 0), .57, .02, .03));
        leaven.Cut(Dark, Pillar(At(0, -.34, 0), .5, .12));
        var random = new Random(6);
        for (int i = 0; i < 15; i++)
        {
            double angle = i * 2.4, radius = .11 * Math.Sqrt(i);
            var at = At(Math.Cos(angle) * radius, .26 - radius * 1.25, Math.Sin(angle) * radius);
            int paint = i % 3 == 0 ? Light : Accent;
            leaven.Add(paint, machine switch
            {
                Owner.Ravuvu => Box(at, Size(.1 + .07 * random.NextDouble()), .01),
                Owner.Zodire => Spike(at * .5f, at * 1.2f + Vector3.Normalize(at + At(0, .5, 0)) * .34f, .1, .006),
                _ => Ring(at, .13, .045, .045, rounding: .04).Turned(random.Next(180), random.Next(180), 0),
            });
        }
        return leaven;
    }

    private static Solid Hexagon(double y, double radius, double halfHeight) => Slab(At(0, y, 0), halfHeight, .025,
        [.. Enumerable.Range(0,
            6).Select(i => (radius * Math.Cos(i * Math.PI / 3), radius * Math.Sin(i * Math.PI / 3)))]);
}
