/*
 * Builds one race's hulls by adding eggs, rings and spikes to a HullPlan. The base class calls
 * AddBody first and then the one method that suits the role. Liner, Envoy and Flagship arrive here
 * as Transport, Vexil and Warrior, so AddBody only ever meets those roles and Pirate. Parts are
 * placed on the positive X side and mirrored, unless they are added through the unmirrored calls.
 */
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Hulls;

/// <summary>Duvivu swell, split and overlap: a seed with petals around it.</summary>
public sealed class DuvivuHulls : HullFamily
{
    protected override Livery Livery { get; } = new(
        Plating: Rgb(0xD6D0B4), Trim: Rgb(0x6F8050), Accent: Rgb(0x8BA24C), Light: Rgb(0xDDF590));

    protected override Emblem Emblem { get; } = new(Icon.DuvivuCharge, X: 0, Z: -.17f, HalfSize: .13f);

    protected override void AddBody(HullPlan hull, HullRole role)
    {
        // Petals, seams and canopy scale or shift with this, so a fatter seed keeps its fittings
        // on its skin. A liner gets 1.45 too.
        double girth = role switch { HullRole.Transport => 1.45, HullRole.Warrior => 1.12, _ => 1 };
        hull.Add(Plating, Spindle(At(0, 0, 0), 2,
            (-.8, .04, .04, 0), (-.55, .17 * girth, .13 * girth, 0), (-.05, .24 * girth, .19 * girth, .01),
            (.45, .14 * girth, .12 * girth, 0), (.95, .015, .015, -.03)));

        // Four seams run round the seed where its shells meet; the middle two sit on the thick part.
        for (int i = 0; i < 4; i++)
        {
            // The rings lie at Z -.42, -.22, -.02 and .18. The seed is .24 wide at its thickest,
            // so the middle pair needs .245 to reach the skin.
            double radius = (i is 1 or 2 ? .245 : .203) * girth;
            hull.Press(Dark, .012, Ring(At(0, 0, -.42 + .2 * i), radius, .022, .01, rounding: .005));
        }

        // Each further petal sits lower, further out and further back, and is shorter and more
        // tilted. A warrior's third is at X .27 * 1.12 + .22 = .52, with length .4.
        int petals = role == HullRole.Warrior ? 3 : 2;
        double length = role == HullRole.Pirate ? .62 : .5;
        for (int i = 0; i < petals; i++)
            hull.Grow(i % 2 == 0 ? Accent : Trim, .02, Egg(
                At(.27 * girth + .11 * i, .015 - .055 * i, -.24 - .1 * i),
                Size(.15, .03 + .01 * i, length - .05 * i)).Turned(3, -16 - 9 * i, -14 - 6 * i));

        hull.Add(Trim, Egg(At(0, .13 * girth, -.18), Size(.1 * girth, .075, .42)).Turned(-4, 0, 0));
        hull.Add(Glass, Egg(At(0, .125 * girth, .3), Size(.055, .05, .13)).Turned(14, 0, 0));
    }

    protected override void AddVexil(HullPlan hull)
    {
        hull.Add(Accent, Egg(At(0, .2, -.55), Size(.016, .16, .22)).Turned(-34, 0, 0));
        hull.AddEngine(At(0, 0, -.74), .085);
        hull.AddEngine(At(.31, 0, -.7), .045, .04);
        // This also moves MastTop, where the flag is drawn; roles without a mast keep the plan's
        // default at the stern.
        hull.AddMast(At(0, .2, -.56), .24);
        hull.AddGun(At(.17, -.03, .34), .16, .012);
    }

    protected override void AddTransport(HullPlan hull)
    {
        for (int i = 0; i < 3; i++)
        {
            // Pods stand .3 apart and reach .165 each way, so neighbours overlap by .03. Their
            // inner edge, .44 - .155 = .285, lies inside the widened seed.
            var pod = At(.44, -.03, .22 - .3 * i);
            hull.Add(i == 1 ? Accent : Trim, Egg(pod, Size(.155, .15, .165)));
            hull.Cut(Dark, Ring(pod, .152, .014, .008));
        }
        hull.Add(Dark, Rod(At(.3, -.02, .34), At(.3, -.02, -.52), .035));
        hull.AddEngine(At(.12, 0, -.68), .085);
    }

    protected override void AddPirate(HullPlan hull)
    {
        // Both spikes share the point at Z .98 and the radius .016, so the hook bends without a
        // step. Its tip at 1.12 must stay within the plan's Bounds, which end at 1.25.
        hull.Add(Metal,
            Spike(At(.13, -.02, .52), At(.26, -.05, .98), .035, .016),
            Spike(At(.26, -.05, .98), At(.15, -.05, 1.12), .016, .008));
        hull.AddUnmirrored(Dark, Egg(At(.34, .07, -.46), Size(.1, .05, .3)).Turned(0, 20, -20));
        hull.AddUnmirroredGun(At(-.22, .12, 0), .34, .018);
        hull.AddEngine(At(.09, 0, -.74), .075);
    }

    protected override void AddWarrior(HullPlan hull)
    {
        hull.Add(Accent, Egg(At(.12, .06, .52), Size(.1, .06, .34)).Turned(0, 8, -16));
        hull.AddGun(At(.44, -.06, .06), .4, .02);
        hull.Add(Trim, Egg(At(.44, -.06, -.02), Size(.06, .06, .22)));
        // On X 0 this gives one flame; the next call, off the axis, gives two.
        hull.AddEngine(At(0, 0, -.76), .1);
        hull.AddEngine(At(.2, 0, -.72), .075);
        hull.Add(Accent, Egg(At(0, .24, -.48), Size(.02, .16, .24)).Turned(-30, 0, 0));
    }
}
