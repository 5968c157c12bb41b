/*
 * Builds the finished model of a medicine crate in one go: solids go into a mirrored Sculpture
 * under numbered paints, and Casting asks CoatOf for the coat of each number. Only the middle and
 * one side are written out.
 */
using Vexils.Game.Art.Meshing;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Solids;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Things;

/// <summary>Medicine: a cradle with three flasks.</summary>
public static class MedicineCrate
{
    /// <summary>
    /// Vent has no line in CoatOf and gets its dark fallback.
    /// </summary>
    private const int Case = 1, Cushion = 2, Cross = 3, Glass = 4, Label = 5, Steel = 6, Vent = 7;

    public static Model Build()
    {
        var crate = new Sculpture();
        crate.Add(Case, Box(At(0, -.34, 0), Size(.86, .13, .4), .05));
        crate.Add(Cushion, Box(At(0, -.21, 0), Size(.8, .03, .35), .02));
        crate.Add(Case, Box(At(.8, .02, 0), Size(.07, .46, .36), .04), Box(At(0, .44, 0), Size(.86, .06, .14), .03));
        crate.Add(Steel, Rod(At(0, .56, 0), At(.34, .56, 0), .035), Rod(At(.34, .56, 0), At(.4, .46, 0), .035));

        // The flask at 0 is its own mirror image and the one at .47 gets a twin, which makes
        // three.
        foreach (var x in (double[])[0, .47])
        {
            crate.Add(Glass, Drum(At(x, .06, 0), .175, .25, .07).Turned(90, 0, 0));
            crate.Add(Steel,
                Drum(At(x, .335, 0), .1, .045, .02).Turned(90, 0, 0),
                Drum(At(x, -.165, 0), .19, .03, .01).Turned(90, 0, 0));
            // At .181 the label is just proud of the glass at .175.
            crate.Add(Label, Drum(At(x, -.02, 0), .181, .085, .01).Turned(90, 0, 0));
        }
        crate.Add(Cross,
            Box(At(0, -.34, .4), Size(.17, .045, .02), .006),
            Box(At(0, -.34, .4), Size(.045, .105, .02), .006));
        // Three slots on each side of the cross, .01 deep, as the front is at z = .4 and the cut
        // begins at .39.
        for (int i = 0; i < 3; i++)
            crate.Cut(Vent, Box(At(.4 + .14 * i, -.34, .42), Size(.035, .08, .03)));

        // Must enclose the mirrored half too, so x runs evenly both ways.
        var bounds = new Bounds(At(-1.05, -.6, -.55), At(1.05, .75, .55));
        return Model.Of(new Casting(crate, bounds, CoatOf) { Plates = 2.2f });
    }

    private static Coat CoatOf(int paint) => paint switch
    {
        Case => new Coat(Rgb(0xC9C4B4)),
        Cushion => new Coat(Rgb(0x6F8050)),
        Cross => new Coat(Rgb(0x8BA24C)),
        Glass => new Coat(Rgb(0x3A5A58)),
        Label => new Coat(Rgb(0x7FD8B0), .85f),
        Steel => new Coat(Rgb(0x8A8C90)),
        _ => new Coat(Rgb(0x26262B)),
    };
}
