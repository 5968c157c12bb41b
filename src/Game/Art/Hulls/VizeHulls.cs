/*
 * Models the Vize ships as a thin needle with folded sheets for wings. AddBody lays down the
 * fuselage and canopy, which are the same for every role, and the four role methods add wings,
 * engines, guns and cargo to the same plan. They all get their wings from AddWing, which differs
 * only by scale, root and lift. Paired parts are given at positive X and left to mirroring; what
 * belongs to one side goes through the unmirrored calls.
 */
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Hulls;

/// <summary>
/// Vize fold, crease and sweep: a needle with thin sheets, their tips swept forward like a paper bird's.
/// </summary>
public sealed class VizeHulls : HullFamily
{
    protected override Livery Livery { get; } = new(
        Plating: Rgb(0xE2E4DA), Trim: Rgb(0x8FA6A0), Accent: Rgb(0x2FA796), Light: Rgb(0x8CF0E0));

    protected override Emblem Emblem { get; } = new(Icon.VizeCharge, X: .24f, Z: -.17f, HalfSize: .15f);

    protected override void AddBody(HullPlan hull, HullRole role)
    {
        // The sections run from stern to prow, each starting with its Z. The tail ends at -.74,
        // which is why the central engines of other methods sit at -.76.
        hull.Add(Plating, Spindle(At(0, 0, 0), 1.25,
            (-.74, .035, .045, 0), (-.36, .085, .085, .01), (.08, .072, .075, .015), (.52, .036, .036, 0),
            (1.12, .006, .006, -.02)));
        hull.Add(Glass, Egg(At(0, .062, .22), Size(.03, .032, .15)).Turned(7, 0, 0));
    }

    protected override void AddVexil(HullPlan hull)
    {
        AddWing(hull, 1, At(.04, 0, -.12), 14);
        hull.Add(Accent,
            Slab(At(.03, .05, -.46), .009, .003, (0, .16), (.3, -.16), (.26, -.24), (0, -.1)).Turned(0, 0, 48));
        hull.AddEngine(At(0, 0, -.76), .055);
        hull.AddEngine(At(.1, 0, -.56), .038, .05);
        hull.AddMast(At(0, .07, -.4), .3);
        hull.AddGun(At(.075, -.05, .16), .34, .011);
    }

    protected override void AddTransport(HullPlan hull)
    {
        AddWing(hull, .92, At(.04, .04, -.22), 10);
        for (int i = 0; i < 3; i++)
        {
            var crate = At(.24, -.09, .34 - .29 * i);
            // Crates stand .29 apart and are .27 long, which leaves a gap of .02. The thin frame
            // below is .01 larger all round, so the frames just touch at .29 and show as bands.
            hull.Add(i % 2 == 0 ? Plating : Accent,
                Slab(crate, .095, .008, (-.125, 0), (0, .135), (.125, 0), (0, -.135)));
            hull.Add(Metal, Slab(crate, .014, .004, (-.135, 0), (0, .145), (.135, 0), (0, -.145)));
        }
        hull.Add(Metal, Rod(At(.24, -.05, .46), At(.24, -.05, -.4), .022));
        hull.AddEngine(At(.09, 0, -.7), .065);
        hull.Add(Plating, Rod(At(.09, 0, -.4), At(.09, 0, -.68), .06));
    }

    protected override void AddPirate(HullPlan hull)
    {
        AddWing(hull, .86, At(.04, -.01, -.16), -12);
        hull.Add(Metal, Spike(At(.03, 0, .45), At(.15, -.02, .98), .016, .003));
        // One sail on the negative side, against the gun and its box on the positive side. With X
        // negative, the turn must be negative too for the sail to rise.
        hull.AddUnmirrored(Accent,
            Slab(At(-.03, .05, -.38), .009, .003, (-.36, -.3), (0, .18), (0, -.14)).Turned(0, 0, -52));
        hull.AddUnmirrored(Dark, Box(At(.12, .07, -.2), Size(.045, .03, .17), .008).Turned(0, 6, -12));
        hull.AddUnmirroredGun(At(.13, .1, -.1), .42, .015);
        hull.AddEngine(At(.065, 0, -.74), .055);
    }

    protected override void AddWarrior(HullPlan hull)
    {
        AddWing(hull, 1.02, At(.04, .045, -.02), 20);
        AddWing(hull, .8, At(.04, -.03, -.34), -10);
        // A second, slimmer needle beside the body. The gun and the outer engine repeat its .155
        // and -.01, so they have to move with it.
        hull.Add(Plating,
            Spindle(At(.155, -.01, 0), 1.4, (-.7, .03, .035, 0), (-.2, .055, .06, 0), (.66, .008, .008, 0)));
        hull.AddGun(At(.155, -.01, .4), .38, .015);
        hull.AddEngine(At(0, 0, -.76), .06);
        hull.AddEngine(At(.155, -.01, -.7), .05);
        hull.Add(Accent,
            Slab(At(.02, .06, -.42), .009, .003, (0, .18), (.34, -.2), (.28, -.28), (0, -.12)).Turned(0, 0, 66));
    }

    /// <summary>An inner sheet, a crease along its outer edge, and a tip folded down and swept forward.</summary>
    private static void AddWing(HullPlan hull, double scale, Vector3 root, double lift)
    {
        (double, double)[] Scaled(params (double X, double Z)[] outline) =>
            [.. outline.Select(corner => (corner.X * scale, corner.Z * scale))];

        // Only the outline is scaled; the thickness stays, so small wings don't become too thin.
        hull.Add(Trim, Slab(root, .011, .004,
            Scaled((0, .34), (.46, .02), (.46, -.24), (.16, -.2), (0, -.34))).Turned(0, 0, lift));
        hull.Add(Plating, Slab(root + At(0, .016, 0), .01, .004,
            Scaled((0, .24), (.285, .02), (.23, -.1), (0, -.18))).Turned(0, 0, lift));

        double angle = lift * Math.PI / 180;
        // Finds where the sheet's outer edge, .46 from the root, lands after the lift. With scale
        // 1 and lift 14 it moves .446 out and .111 up; without this the tip would come off.
        var crease = root + At(.46 * scale * Math.Cos(angle), .46 * scale * Math.Sin(angle), 0);
        // The tip hangs 30 degrees lower than the sheet, so a lift of 14 gives -16. Its outline
        // begins at -.015 to overlap the edge and leave no slit.
        hull.Add(Accent, Slab(crease, .011, .004,
            Scaled((-.015, .02), (.2, .1), (.4, .56), (.34, .06), (.12, -.3), (-.015, -.24))).Turned(0, 0, lift - 30));
        // Slightly longer than the edge it covers, which runs from .02 to -.24 before scaling.
        hull.Add(Metal, Spike(crease + At(0, 0, .03 * scale), crease - At(0, 0, .26 * scale), .015, .01));
    }
}
