/*
 * Makes the meshes of a jammer: the mast as a whole, and its inner rings one at a time. Both ways
 * fill a Sculpture with numbered paints and end in Cast, which turns the numbers into coats. To
 * show turning rings, build the mast without inner rings, then place the models from InnerRing at
 * Core and turn them there.
 */
using Vexils.Game.Art.Meshing;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Solids;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Things;

/// <summary>A jammer: a core in three turning rings, on a mast with three arms. Asleep until a program runs.</summary>
public static class JammerMast
{
    /// <summary>
    /// Keys between the sculpture and Cast. Dark has no line of its own there and takes the
    /// fallback coat, as would a new number that Cast isn't told about.
    /// </summary>
    private const int Case = 1, Ribs = 2, Steel = 3, Dark = 4, Heart = 5, Lamp = 6, Gold = 7;

    /// <summary>The middle of the core and of all rings.</summary>
    public static readonly Vector3 Core = At(0, .5, 0);

    /// <param name="hasInnerRings">Without them, <see cref="InnerRing"/> makes some that can turn.</param>
    public static Model Build(Colour light, bool isAwake, bool hasInnerRings = true)
    {
        // Unmirrored, because the tilted inner rings would otherwise each appear twice. The loop
        // places all three arms itself.
        var mast = new Sculpture { IsMirrored = false };
        mast.Add(Case, Slab(At(0, -1.06, 0), .07, .03, Corners(8, .58)));
        mast.Add(Ribs, Slab(At(0, -.95, 0), .05, .02, Corners(8, .44)));
        mast.Add(Case, Standing(-.78, .2, .14, .05), Standing(-.38, .12, .3, .03));
        for (int i = 0; i < 5; i++)
            mast.Add(Steel, Standing(-.6 + .1 * i, .16 - .006 * i, .02, .01));
        mast.Add(Gold, Standing(-.14, .17, .03, .01));
        mast.Add(Dark, Standing(-.06, .1, .07, .02));

        // Three arms hold the outer ring; each ends in an antenna.
        for (int i = 0; i < 3; i++)
        {
            // Arms stand at 90, 210 and 330 degrees, so the first points along z. Each starts at
            // .12, on the surface of the pole, and its strut rises to .72 at the height of Core,
            // where it meets the outer ring.
            double angle = (i * 120 + 90) * Math.PI / 180, x = Math.Cos(angle), z = Math.Sin(angle);
            mast.Add(Case, Rod(At(x * .12, -.3, z * .12), At(x * .62, .02, z * .62), .045));
            mast.Add(Steel, Rod(At(x * .62, .02, z * .62), At(x * .72, .5, z * .72), .035));
            mast.Add(Gold, Egg(At(x * .62, .02, z * .62), Size(.075)));
            mast.Add(Steel, Spike(At(x * .72, .5, z * .72), At(x * .76, 1.12, z * .76), .028, .008));
            mast.Add(Lamp, Egg(At(x * .76, 1.13, z * .76), Size(.028)));
            mast.Add(Ribs, Box(At(x * .5, -1.02, z * .5), Size(.06, .09, .1), .02).Turned(0, -i * 120, 0));
        }

        mast.Add(Case, Ring(At(0, .5, 0), .7, .045, .05, rounding: .02).Turned(90, 0, 0));
        if (hasInnerRings)
        {
            // The rings nest with room to turn: the narrow one ends at .44, the wide one covers
            // .518 to .562, and the outer one begins at .655. Keep these gaps when changing a
            // radius.
            mast.Add(Gold, Ring(Core, .54, .022, .045, rounding: .01).Turned(28, 20, 0));
            mast.Add(Steel, Ring(Core, .42, .02, .04, rounding: .01).Turned(-38, 64, 0));
        }
        mast.Add(Heart, Egg(At(0, .5, 0), Size(.24)));
        mast.Add(Dark, Ring(At(0, .5, 0), .245, .014, .03).Turned(90, 0, 0), Ring(At(0, .5, 0), .245, .014, .03));

        // The box has to hold the whole mast. The lamps reach y = 1.158 under its 1.2, so taller
        // antennas need a taller box.
        return Cast(mast, new Bounds(At(-.86, -1.16, -.86), At(.86, 1.2, .86)), light, isAwake);
    }

    /// <summary>A ring around its own middle, standing upright: the wide golden one, or the narrow one.</summary>
    public static Model InnerRing(bool isWide)
    {
        var ring = new Sculpture { IsMirrored = false };
        ring.Add(isWide ? Gold : Steel, Ring(Vector3.Zero, isWide ? .54 : .42, .022, .045, rounding: .01));
        // The white light and the sleeping state have no effect here, since neither Gold nor Steel
        // uses them.
        return Cast(ring, new Bounds(At(-.6, -.6, -.08), At(.6, .6, .08)), Colour.White, isAwake: false);
    }

    /// <summary>
    /// Being awake changes only the heart, from .55 to 3. The lamps stay at 2 in both states.
    /// </summary>
    private static Model Cast(Sculpture shape, Bounds bounds, Colour light, bool isAwake) =>
        Model.Of(new Casting(shape, bounds, paint => paint switch
        {
            Case => new Coat(Rgb(0xB9B6AC)),
            Ribs => new Coat(Rgb(0x6F7278)),
            Steel => new Coat(Rgb(0x8A8C90)),
            Gold => new Coat(Rgb(0xC9984A)),
            Heart => new Coat(light, isAwake ? 3 : .55f),
            Lamp => new Coat(light, 2),
            _ => new Coat(Rgb(0x2C2C33)),
        }) { Plates = 3.2f });

    /// <summary>
    /// A drum lies along z, and the quarter turn about x stands it up around the mast's axis.
    /// </summary>
    private static Solid Standing(double y, double radius, double halfHeight, double rounding) =>
        Drum(At(0, y, 0), radius, halfHeight, rounding).Turned(90, 0, 0);

    /// <summary>
    /// The half step puts flat sides, not corners, towards x and z: eight corners begin at 22.5
    /// degrees.
    /// </summary>
    private static (double X, double Z)[] Corners(int count, double radius) =>
        [.. Enumerable.Range(0, count).Select(i => (i + .5) * 2 * Math.PI / count)
            .Select(a => (radius * Math.Cos(a), radius * Math.Sin(a)))];
}
