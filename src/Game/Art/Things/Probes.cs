using Vexils.Game.Art.Meshing;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Solids;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Things;

/// <summary>Probes that explore empty planets. Each kind is built for one sort of ground.</summary>
public static class Probes
{
    private const int Case = 1, Trim = 2, Steel = 3, Dark = 4, Eye = 5, Panel = 6;

    private static readonly Bounds bounds = new(At(-1.05, -.75, -.8), At(1.05, .95, .85));

    /// <summary>Walks until it falls over: a ball on four legs.</summary>
    public static Model Stroller()
    {
        var probe = new Sculpture();
        probe.Add(Case, Egg(At(0, .1, 0), Size(.34)));
        probe.Add(Trim, Ring(At(0, .1, 0), .34, .03, .05, rounding: .01).Turned(90, 0, 0));
        foreach (var z in (double[])[.3, -.3])
        {
            probe.Add(Steel,
                Rod(At(.24, 0, z * .6), At(.5, .1, z), .035),
                Rod(At(.5, .1, z), At(.6, -.48, z * 1.3), .03));
            probe.Add(Dark, Egg(At(.6, -.5, z * 1.3), Size(.07, .04, .07)));
        }
        AddEye(probe, At(0, .16, .3), .13);
        AddWings(probe, At(0, .36, -.1));
        return Finish(probe, Rgb(0xD0C8B4), Rgb(0xE3A33C));
    }

    /// <summary>Loves water: a smooth spindle with fins.</summary>
    public static Model Diver()
    {
        var probe = new Sculpture();
        probe.Add(Case, Spindle(At(0, 0, 0), 2,
            (-.7, .05, .05, 0), (-.4, .2, .2, 0), (.1, .28, .28, 0), (.55, .2, .2, 0), (.72, .06, .06, 0)));
        probe.Add(Trim, Drum(At(0, 0, -.12), .285, .05, .02));
        probe.Add(Dark, Drum(At(0, 0, -.66), .13, .06, .02, wall: .03));
        probe.Add(Steel, Slab(At(.34, 0, -.35), .018, .008, (-.16, .2), (.14, -.02), (.14, -.18), (-.16, -.12)));
        AddEye(probe, At(0, .1, .52), .12);
        AddWings(probe, At(0, .22, -.1));
        return Finish(probe, Rgb(0xB8C8CC), Rgb(0x4F9FBE));
    }

    /// <summary>Chews through hills: a drum with a drill.</summary>
    public static Model Digger()
    {
        var probe = new Sculpture();
        probe.Add(Case, Box(At(0, 0, -.15), Size(.3, .26, .34), .08));
        probe.Add(Trim, Box(At(0, 0, .08), Size(.31, .27, .05), .07));
        probe.Add(Steel, Spike(At(0, -.02, .2), At(0, -.02, .74), .22, .02));
        for (int i = 0; i < 4; i++)
            probe.Add(Dark, Drum(At(0, -.02, .28 + .1 * i), .2 - .042 * i, .014, .004));
        probe.Add(Dark, Drum(At(.36, -.2, -.15), .15, .07, .02).Turned(0, 90, 0));
        AddEye(probe, At(0, .3, 0), .11);
        AddWings(probe, At(0, .3, -.3));
        return Finish(probe, Rgb(0xC2A888), Rgb(0xC0603C));
    }

    /// <summary>Does not complain: a round shell on six wheels.</summary>
    public static Model Mule()
    {
        var probe = new Sculpture();
        probe.Add(Case, Egg(At(0, -.04, 0), Size(.44, .36, .54)));
        probe.Cut(Steel, Box(At(0, -.5, 0), Size(.8, .3, .8)));
        probe.Add(Trim, Ring(At(0, .02, 0), .45, .03, .045, rounding: .01).Turned(90, 0, 0));
        foreach (var z in (double[])[-.34, 0, .34])
        {
            probe.Add(Dark, Drum(At(.4, -.3, z), .15, .08, .03).Turned(0, 90, 0));
            probe.Add(Steel, Drum(At(.49, -.3, z), .06, .02).Turned(0, 90, 0));
        }
        AddEye(probe, At(0, .04, .5), .12);
        AddWings(probe, At(0, .28, -.14));
        return Finish(probe, Rgb(0xB4BC94), Rgb(0x7C9C4C));
    }

    /// <summary>Small, quiet, pricey: a pearl on three needles.</summary>
    public static Model Mouse()
    {
        var probe = new Sculpture();
        probe.Add(Case, Egg(At(0, .04, 0), Size(.29)));
        probe.Cut(Dark, Ring(At(0, .04, 0), .29, .022, .022).Turned(90, 0, 0));
        probe.Add(Trim, Egg(At(.17, .27, -.04), Size(.1, .1, .035)));
        for (int i = 0; i < 3; i++)
        {
            double angle = (90 + 120 * i) * Math.PI / 180;
            var outwards = At(Math.Cos(angle), 0, Math.Sin(angle));
            probe.AddUnmirrored(Steel,
                Spike(outwards * .16f + At(0, -.16, 0), outwards * .34f + At(0, -.5, 0), .025, .01));
        }
        AddEye(probe, At(0, .08, .26), .1);
        return Finish(probe, Rgb(0xDCD4E4), Rgb(0x9C7CC0));
    }

    /// <summary>Sees everything, leaves last: a great eye on a tripod.</summary>
    public static Model Owl()
    {
        var probe = new Sculpture();
        probe.Add(Case, Egg(At(0, .34, 0), Size(.38, .36, .36)));
        probe.Add(Trim, Drum(At(0, .36, .28), .25, .07, .03));
        probe.Add(Steel, Drum(At(0, -.1, 0), .07, .22).Turned(90, 0, 0));
        for (int i = 0; i < 3; i++)
        {
            double angle = (90 + 120 * i) * Math.PI / 180;
            var outwards = At(Math.Cos(angle), 0, Math.Sin(angle));
            probe.AddUnmirrored(Steel,
                Spike(outwards * .06f + At(0, -.14, 0), outwards * .5f + At(0, -.62, 0), .05, .028));
            probe.AddUnmirrored(Dark, Drum(outwards * .5f + At(0, -.64, 0), .09, .025, .01).Turned(90, 0, 0));
        }
        AddEye(probe, At(0, .36, .27), .19);
        AddWings(probe, At(0, .6, -.12));
        return Finish(probe, Rgb(0xE4DED0), Rgb(0x3E7C80));
    }

    private static void AddEye(Sculpture probe, Vector3 at, double radius)
    {
        probe.Add(Dark, Egg(at, Size(radius)));
        probe.Add(Eye, Egg(at + At(0, radius * .1, radius * .55), Size(radius * .62)));
    }

    /// <summary>Two sun panels on a short mast.</summary>
    private static void AddWings(Sculpture probe, Vector3 foot)
    {
        var top = foot + At(0, .24, 0);
        probe.Add(Steel, Rod(foot, top, .025), Rod(top, top + At(.4, 0, 0), .018));
        probe.Add(Panel, Box(top + At(.66, 0, 0), Size(.3, .012, .17), .006));
        probe.Add(Steel, Box(top + At(.66, -.008, 0), Size(.32, .01, .19), .006));
    }

    private static Model Finish(Sculpture probe, Colour casing, Colour trim) =>
        Model.Of(new Casting(probe, bounds, paint => paint switch
        {
            Case => new Coat(casing),
            Trim => new Coat(trim),
            Steel => new Coat(Rgb(0x8A8C90)),
            Eye => new Coat(Rgb(0x7FE8C0), 2.2f),
            Panel => new Coat(Rgb(0x35558A)),
            _ => new Coat(Rgb(0x2C2C33)),
        }) { Plates = 3 });
}
