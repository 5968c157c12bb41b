using Vexils.Game.Art.Meshing;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Solids;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Medals;

public enum MedalGrade { Gold, Silver, Bronze }

/// <summary>What it was given for. Each kind has a plate of its own shape.</summary>
public enum MedalKind { Effort, Quests, FreedSystems, Secrets, Steward, Failures, Warriors, Pirates, PeacefulShips }

/// <summary>A medal: a metal plate, enamel in the giver's colour, and the giver's charge.</summary>
public static class MedalModels
{
    private const int Metal = 1, Enamel = 2, DarkMetal = 3;

    /// <summary>So few plates a unit that no seam shows; none at all would look like stone.</summary>
    private const float OnePlate = .01f;

    public static Model Build(Owner giver, MedalKind kind, MedalGrade grade)
    {
        var medal = new Sculpture { IsMirrored = false };
        var plate = PlateOf(kind);
        medal.Add(Metal, Slab(At(0, 0, 0), .05, .02, plate).Turned(90, 0, 0));
        medal.Add(DarkMetal, Drum(At(0, 0, .03), .6, .04, .01));
        medal.Add(Enamel, Drum(At(0, 0, .045), .55, .04, .015));
        medal.Add(Metal,
            Ring(At(0, 0, .06), .585, .028, .045, rounding: .014),
            new IconRelief(At(0, 0, .09), Icons.ChargeOf(giver), .74f, .045f, .018f),
            Ring(At(0, 1.02, 0), .1, .022, .022, rounding: .02), Box(At(0, .84, 0), Size(.035, .09, .025)));

        var bounds = new Bounds(At(-1.02, -1.02, -.1), At(1.02, 1.18, .2));
        var metal = Rgb(grade switch
        {
            MedalGrade.Gold => 0xE2AC48, MedalGrade.Silver => 0xB9C2CE, _ => 0xB4703F,
        });
        var enamel = Palette.Of(giver).Mix(Palette.Ink, .35f);
        var casting = new Casting(medal, bounds, paint => new Coat(paint switch
        {
            Metal => metal, Enamel => enamel, _ => metal.Mix(Palette.Ink, .6f),
        }));
        return Model.Of(casting with { Plates = OnePlate });
    }

    private static (double X, double Z)[] PlateOf(MedalKind kind) => kind switch
    {
        MedalKind.FreedSystems => Star(14, .93, .78),
        MedalKind.Secrets => Star(3, .94, .94 * .98),
        MedalKind.Steward => Star(5, 1, .74),
        MedalKind.Warriors => [(-.72, -.76), (.72, -.76), (.72, .2), (0, .96), (-.72, .2)],
        MedalKind.Pirates => Star(2, .99, .99),
        MedalKind.PeacefulShips => Star(4, .92, .9),
        MedalKind.Effort => Star(8, .9, .82),
        MedalKind.Failures => Star(6, .92, .68),
        _ => Star(18, .84, .84),
    };

    /// <summary>Corners near and far in turn; with equal distances it is a regular shape.</summary>
    private static (double X, double Z)[] Star(int tips, double outer, double inner) =>
    [
        .. Enumerable.Range(0, 2 * tips).Select(i =>
        {
            double angle = i * Math.PI / tips, radius = i % 2 == 0 ? outer : inner;
            return (Math.Sin(angle) * radius, -Math.Cos(angle) * radius);
        }),
    ];
}
