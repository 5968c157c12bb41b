using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Solids;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Planets;

/// <summary>
/// What a well-developed people builds around its planet. It appears at technology level 4 and is complete at 6.
/// </summary>
public static class Belt
{
    public const int FirstLevel = 4;
    public const int LastLevel = 6;

    private static readonly Bounds bounds = new(At(-1.95, -.5, -1.95), At(1.95, .5, 1.95));

    /// <summary>The planet's radius is one, and the belt lies flat.</summary>
    public static Model Build(Owner race, int level)
    {
        var colour = Palette.Of(race);
        var livery = new Livery(Rgb(0xB8B2A8).Mix(colour, .12f), Rgb(0x5A5A64).Mix(colour, .2f), colour,
            colour.Mix(Colour.White, .45f));
        var belt = new Sculpture { IsMirrored = false };
        int share = level - FirstLevel + 1;
        switch (race)
        {
            case Owner.Dirud: AddWall(belt, share); break;
            case Owner.Duvivu: AddVine(belt, share); break;
            case Owner.People: AddDocks(belt, share); break;
            case Owner.Zur: AddHoops(belt, share); break;
            default: AddPleats(belt, share); break;
        }
        return Model.Of(new Casting(belt, bounds, livery.CoatOf) { Plates = 6.5f });
    }

    /// <summary>Blocks in a row; then a second row, then towers.</summary>
    private static void AddWall(Sculpture belt, int share)
    {
        for (int i = 0; i < 12 * share; i++)
        {
            double degrees = i * 10;
            belt.Add(i % 3 == 0 ? Accent : Plating,
                Box(OnCircle(degrees, 1.5), Size(.13, .07, .1), .01).Turned(0, -degrees, 0));
            if (share > 1 && i % 2 == 0)
                belt.Add(Trim, Box(OnCircle(degrees, 1.5, .11), Size(.09, .06, .1), .01).Turned(0, -degrees, 0));
            if (i % 6 == 3) belt.Add(Lamp,
                Box(OnCircle(degrees, 1.64), Size(.02, .03, .05), .005).Turned(0, -degrees, 0));
        }
    }

    /// <summary>A stem that carries pods, and more of them every season.</summary>
    private static void AddVine(Sculpture belt, int share)
    {
        belt.Add(Trim, Ring(At(0, 0, 0), 1.46, .025, .025, 60 * share, .02).Turned(90, 0, 0));
        for (int i = -3 * share; i <= 3 * share; i++)
        {
            double degrees = 90 + i * 19;
            belt.Add(i % 2 == 0 ? Accent : Plating,
                Egg(OnCircle(degrees, 1.5 + .09 * (i % 2), .03), Size(.1, .08, .17)).Turned(0, -degrees, 0));
            if (i % 3 == 0)
                belt.Add(Lamp, Egg(OnCircle(degrees + 9, 1.46, .05), Size(.035)));
        }
    }

    /// <summary>A truss with docks; solar wings follow.</summary>
    private static void AddDocks(Sculpture belt, int share)
    {
        belt.Add(Plating, Ring(At(0, 0, 0), 1.5, .03, .03, 60 * share, .008).Turned(90, 0, 0));
        belt.Add(Metal, Ring(At(0, 0, 0), 1.4, .012, .012, 60 * share, .004).Turned(90, 0, 0));
        for (int i = -2 * share; i <= 2 * share; i++)
        {
            double degrees = 90 + i * 28;
            belt.Add(Plating, Box(OnCircle(degrees, 1.48), Size(.09, .07, .12), .02).Turned(0, -degrees, 0));
            belt.Add(Accent, Box(OnCircle(degrees + 10, 1.72), Size(.16, .008, .09), .003).Turned(0, -degrees - 10, 0));
            belt.Add(Lamp, Egg(OnCircle(degrees, 1.59), Size(.03)));
        }
    }

    /// <summary>One ring, then another at a slant, then a third.</summary>
    private static void AddHoops(Sculpture belt, int share)
    {
        for (int i = 0; i < share; i++)
        {
            belt.Add(i == 1 ? Accent : Plating,
                Ring(At(0, 0, 0), 1.42 + .14 * i, .04 - .008 * i, .03, rounding: .012).Turned(90 + 9 * i, 0, 0));
            for (int bead = 0; bead < 3; bead++)
                belt.Add(Lamp, Egg(OnCircle(bead * 120 + i * 40, 1.42 + .14 * i), Size(.05)));
        }
    }

    /// <summary>A pleated ribbon that unfolds.</summary>
    private static void AddPleats(Sculpture belt, int share)
    {
        for (int i = 0; i < 11 * share; i++)
        {
            double degrees = 90 + (i - 5.5 * share) * 10.9;
            Vector3 from = OnCircle(degrees, i % 2 == 0 ? 1.4 : 1.66, i % 2 * .07),
                to = OnCircle(degrees + 10.9, i % 2 == 0 ? 1.66 : 1.4, (i + 1) % 2 * .07);
            belt.Add(i % 2 == 0 ? Accent : Plating,
                Box((from + to) / 2, Size(.055, .012, Vector3.Distance(from, to) * .52), .004)
                .Facing(Vector3.Normalize(to - from)));
            if (i % 4 == 0)
                belt.Add(Lamp, Egg(to, Size(.03)));
        }
    }

    private static Vector3 OnCircle(double degrees, double radius, double height = 0)
    {
        double angle = degrees * Math.PI / 180;
        return At(Math.Cos(angle) * radius, height, Math.Sin(angle) * radius);
    }
}
