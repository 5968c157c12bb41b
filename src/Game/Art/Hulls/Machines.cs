/*
 * Grows the hulls of the three machines by rule from a Growth. Ravuvu spreads cubes from parent to
 * child with a seeded random generator, on one side of a mirrored plan. Zodire and Ruvaru repeat
 * one thorn or hook around the Z axis, and so switch mirroring off. Each builder makes its own
 * plan and livery, adds the body and ends with the engines; the caller may still add parts to the
 * result.
 */
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Hulls;

/// <summary>How far a machine has grown.</summary>
/// <param name="Count">Cubes, thorns or hooks.</param>
/// <param name="Stretch">Longer machines are faster.</param>
public sealed record Growth(int Count, float Stretch = 1, int Seed = 5);

/// <summary>The three machines. Nobody steers them, so they grow by rule; each has one burning colour.</summary>
public static class Machines
{
    /// <summary>
    /// The same Growth as a Backbone, as is Ruvaru's below.
    /// </summary>
    public static HullPlan Zodire() => Zodire(new Growth(5));

    public static HullPlan Ruvaru() => Ruvaru(new Growth(3));

    /// <summary>Cubes that grow on cubes, split by glowing slits.</summary>
    public static HullPlan Ravuvu(Growth growth)
    {
        var hull = new HullPlan(new Livery(
            Plating: Rgb(0x3E3E46), Trim: Rgb(0x5A4A4C), Accent: Rgb(0xFF5A34), Light: Rgb(0xFF5A34)));
        hull.Add(Plating, Box(At(0, 0, 0), Size(.2, .2, .34 * growth.Stretch), .012));

        const int mostGenerations = 3;
        // There is no -X here: growth keeps to the positive side, and the mirror supplies the
        // other.
        Vector3[] directions = [Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ];
        // The seed makes a Growth give the same hull each time. The order of the draws below is
        // part of the shape, so one more or one fewer changes every cube after it. Only this
        // builder reads Seed.
        var random = new Random(growth.Seed);
        // A queue finishes one generation before the next begins, so a low Count leaves large
        // cubes near the core and no fine ones.
        var parents = new Queue<(Vector3 Centre, float Size, int Generation)>([(At(.12, 0, 0), .26f, 0)]);
        int cubes = 0;
        // Count is checked once per parent, so the last one can overshoot by two: with Count 7 and
        // no child refused, the total goes 3, 6, 9. Growth also ends when the parents run out.
        while (cubes < growth.Count && parents.TryDequeue(out var parent))
        {
            for (int child = 0; child < 3; child++)
            {
                var direction = directions[random.Next(directions.Length)];
                // A child is half to three quarters of its parent: from .26 comes .13 to .195.
                float size = parent.Size * (.5f + .25f * random.NextSingle());
                float y = (random.NextSingle() - .5f) * parent.Size * .5f,
                    z = (random.NextSingle() - .5f) * parent.Size * .7f;
                var centre = parent.Centre + direction * (parent.Size * .55f + size * .42f) + new Vector3(0, y, z);
                centre.X = MathF.Abs(centre.X);
                // The stretched centre is what the children start from, so the stretch builds up
                // over generations. The cubes themselves keep their proportions and only move
                // apart.
                centre.Z *= growth.Stretch;
                // A refused child is neither counted nor queued, but it has already used its four
                // draws.
                if (size < .035f || centre.Length() > .85f)
                    continue;

                hull.Add(random.NextSingle() < .25f ? Trim : Plating, Box(centre, Size(size * .5), .006));
                cubes++;
                if (parent.Generation < mostGenerations)
                    parents.Enqueue((centre, size, parent.Generation + 1));
            }
        }

        hull.Cut(Lamp,
            Box(At(0, .03, .1), Size(1, .016, .9), .002),
            Box(At(0, .2, 0), Size(.014, .08, .9), .002),
            Box(At(.22, .26, 0), Size(.01, .1, .9), .002));
        // Each call also lists a nozzle at -X, so the two give four flames.
        hull.AddSquareEngine(At(.1, .08, -.36), .06);
        hull.AddSquareEngine(At(.1, -.08, -.36), .06);
        return hull;
    }

    /// <summary>Thorns: five spikes, and every spike carries smaller ones.</summary>
    public static HullPlan Zodire(Growth growth)
    {
        var hull = new HullPlan(new Livery(
            Plating: Rgb(0x474B44), Trim: Rgb(0x6E6C48), Accent: Rgb(0xE8E04A), Light: Rgb(0xF2F05A)))
        {
            IsMirrored = false,
        };
        hull.Add(Plating, Egg(At(0, 0, -.05), Size(.17, .15, .24)));
        hull.Add(Lamp, Egg(At(0, 0, .14), Size(.075, .075, .09)));
        for (int i = 0; i < growth.Count; i++)
        {
            // Multiplying before the whole-number division keeps the rounding below one degree.
            // The added 90 points the first thorn straight up; five thorns stand 72 degrees apart.
            double angle = (i * 360 / growth.Count + 90) * Math.PI / 180;
            var outwards = At(Math.Cos(angle), Math.Sin(angle) * .75, 0);
            var elbow = outwards * .5f + At(0, 0, -.38);
            // Even thorns reach .86 and odd ones .74, times the stretch. The elbow stays where it
            // is, so a faster machine only gets longer points.
            var tip = outwards * .3f + At(0, 0, (.86 - .12 * (i % 2)) * growth.Stretch);
            hull.Grow(Plating, .03, Spike(outwards * .1f + At(0, 0, -.05), elbow, .07, .04));
            hull.Add(Trim, Spike(elbow, tip, .045, .003));
            for (int j = 0; j < 3; j++)
            {
                // Side thorns stand at .18, .38 and .58 of the way to the tip, and shrink from .17
                // to .10 as the spike thins.
                var foot = Vector3.Lerp(elbow, tip, .18f + .2f * j);
                hull.Add(Plating, Spike(foot, foot + outwards * (.17f - .035f * j) + At(0, 0, .14), .022, .002));
            }
            hull.Add(Lamp, Egg(elbow, Size(.03)));
        }
        // Keep this on X 0: AddFlame lists a second nozzle for any X above 0, whether or not the
        // plan is mirrored.
        hull.AddEngine(At(0, 0, -.3), .09);
        return hull;
    }

    /// <summary>Three hooks on a broken wheel.</summary>
    public static HullPlan Ruvaru(Growth growth)
    {
        var hull = new HullPlan(new Livery(
            Plating: Rgb(0x434955), Trim: Rgb(0x5C6C7E), Accent: Rgb(0x9AD8FF), Light: Rgb(0x8FD4FF)))
        {
            IsMirrored = false,
        };
        // Count must divide 360, as 2, 3, 4 and 5 do. With 7 the step would be 51, and an eighth
        // hook would appear at 357 degrees.
        for (int degrees = 0; degrees < 360; degrees += 360 / growth.Count)
        {
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * MathF.PI / 180);
            // Every part is written as if for the hook at the top, and this turns it into place.
            Vector3 Out(double y, double z) => Vector3.Transform(At(0, y, z), turn);

            // The arc shrinks as hooks are added, 44 for three and 26 for five, which leaves the
            // gaps that break the wheel.
            hull.Add(Plating, Ring(At(0, 0, -.1), .34, .055, .1, 132 / growth.Count, .012).Turned(0, 0, degrees));
            hull.Add(Trim, Ring(At(0, 0, -.1), .415, .014, .05, 114 / growth.Count, .004).Turned(0, 0, degrees));
            // The two spikes meet at the same point to form the bend. Only the second one
            // stretches: at 1.35 its tip reaches Z 1.11, still inside the plan's Bounds.
            hull.Add(Plating,
                Spike(Out(.34, -.05), Out(.44, .36), .06, .04),
                Spike(Out(.44, .36), Out(.2, .82 * growth.Stretch), .045, .004));
            hull.Add(Lamp, Spike(Out(.4, .02), Out(.47, .32), .022, .014));
            hull.Add(Metal, Rod(At(0, 0, -.1), Out(.34, -.1), .028));
            hull.Add(Dark, Spike(Out(.3, -.15), Out(.22, -.56), .05, .006));
        }
        hull.Add(Plating, Egg(At(0, 0, -.08), Size(.13, .13, .26)));
        hull.Add(Lamp, Egg(At(0, 0, .16), Size(.05, .05, .06)));
        hull.AddEngine(At(0, 0, -.36), .085);
        return hull;
    }
}
