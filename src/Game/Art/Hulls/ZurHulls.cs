/*
 * Models the Zur ships as a flat ring around an egg-shaped core. AddBody chooses the ring's radius
 * and opening and the core's size by role, and the role methods then add engines, guns and cargo
 * to the same plan. Those methods repeat the ring's measures as plain numbers, so a change in
 * AddBody has to be carried over to them. OnRing turns an angle from the stern into a place on the
 * ring.
 */
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Hulls;

/// <summary>Zur bend, ring and float: an open ring round a free core.</summary>
public sealed class ZurHulls : HullFamily
{
    private const double RingCentre = -.1;

    protected override Livery Livery { get; } = new(
        Plating: Rgb(0xE8DFC6), Trim: Rgb(0x8A7CA4), Accent: Rgb(0xB070C4), Light: Rgb(0xF4C8FF));

    protected override Emblem Emblem { get; } = new(Icon.ZurCharge, X: 0, Z: -.03f, HalfSize: .11f);

    protected override void AddBody(HullPlan hull, HullRole role)
    {
        bool isTransport = role == HullRole.Transport;
        double radius = isTransport ? .5 : .46;
        // Counted both ways from the stern: 142 leaves 76 degrees open at the prow, 128 leaves
        // 104, and 180 closes the ring.
        double halfAngle = role switch { HullRole.Transport => 180, HullRole.Pirate => 128, _ => 142 };

        // The ring lies flat and opens towards the prow; its accent is inlaid.
        hull.Add(Plating, Ring(At(0, 0, RingCentre), radius, .085, .055, halfAngle, .035).Turned(-90, 0, 0));
        hull.Add(Accent, Ring(At(0, .045, RingCentre), radius, .032, .022, halfAngle - 8, .008).Turned(-90, 0, 0));
        // Joints at 0, 32, 64 and 96 degrees. Even the pirate's limit of 128 - 12 = 116 lies
        // beyond 96, so each role gets all four. The turn by -angle keeps them square to the ring.
        for (int angle = 0; angle < halfAngle - 12 && angle <= 96; angle += 32)
            hull.Press(Dark, .002, Box(OnRing(angle, radius, 0), Size(.006, .1, .1), .002).Turned(0, -angle, 0));

        double core = isTransport ? .24 : .155;
        hull.Add(Trim, Egg(At(0, 0, -.02), Size(core, core * .8, core * 1.25)));
        hull.Add(Dark, Ring(At(0, 0, -.02), core * .99, .014, .014, rounding: .004).Turned(90, 0, 0));
        hull.Add(Glass, Egg(At(0, core * .42, .1), Size(core * .45, core * .45, core * .6)));
        // Both struts begin inside the core, at its centre line and at .6 of its width, so their
        // ends stay hidden whatever its size.
        hull.Add(Metal,
            Rod(At(0, 0, RingCentre), At(0, 0, RingCentre - radius), .03),
            Spike(At(core * .6, 0, -.08), At(radius, 0, -.16), .014, .02));
    }

    protected override void AddVexil(HullPlan hull)
    {
        // Covers the ring's end: 142 degrees at radius .46 is x .283, z .262. The turn points it
        // inwards along the curve.
        hull.Add(Trim, Egg(At(.295, 0, .34), Size(.045, .05, .2)).Turned(0, -22, 0));
        hull.AddGun(At(.22, 0, .42), .24, .014);
        // A half angle of 64 leaves just an arch over the stern, and the mast stands on its top at
        // .29.
        hull.Add(Plating, Ring(At(0, 0, -.32), .3, .03, .05, 64, .012));
        hull.AddEngine(At(0, 0, -.66), .075);
        hull.AddEngine(At(.26, 0, -.52), .05, .05);
        hull.AddMast(At(0, .29, -.34), .2);
    }

    protected override void AddTransport(HullPlan hull)
    {
        // The spheres go all the way round unmirrored, since their colours alternate: the one at
        // 22.5 degrees is Trim, its counterpart at 337.5 is Accent.
        for (int i = 0; i < 8; i++)
            hull.AddUnmirrored(i % 2 == 0 ? Trim : Accent,
                Egg(OnRing(i * 45 + 22.5, .5, -.085), Size(.105, .095, .105)));
        hull.AddEngine(At(.12, 0, -.66), .085);
        hull.Add(Metal, Spike(At(0, 0, .3), At(0, 0, .62), .02, .008));
    }

    protected override void AddPirate(HullPlan hull)
    {
        // Carries on from the ring's end, which at 128 degrees lies at x .362, z .183.
        hull.Add(Metal, Spike(At(.36, 0, .18), At(.19, 0, .72), .045, .006));
        hull.AddUnmirrored(Accent, Ring(At(0, 0, -.3), .25, .024, .06, 70).Turned(0, 0, 38));
        hull.AddUnmirrored(Dark, Egg(At(-.46, .06, -.2), Size(.07, .06, .16)));
        hull.AddUnmirroredGun(At(-.46, .1, -.15), .36, .017);
        hull.AddEngine(At(.14, 0, -.58), .07);
    }

    protected override void AddWarrior(HullPlan hull)
    {
        // Two more rings stand upright, one around the stern and one around the core.
        hull.Add(Plating, Ring(At(0, 0, -.24), .34, .045, .075, rounding: .02));
        // Radius .385 is the outer edge of the plating ring, .34 + .045, so the accent runs along
        // its rim.
        hull.Add(Accent,
            Ring(At(0, 0, -.24), .385, .012, .045, rounding: .006),
            Ring(At(0, 0, .1), .24, .028, .045, rounding: .012));
        hull.Add(Trim, Spike(At(.3, 0, .3), At(.27, 0, .62), .06, .03));
        hull.AddGun(At(.27, 0, .6), .26, .02);
        hull.AddGun(At(0, 0, .12), .62, .026);
        hull.AddEngine(At(0, 0, -.66), .08);
        hull.AddEngine(At(.24, 0, -.58), .07);
    }

    /// <summary>A place on the big ring, counted in degrees from the stern.</summary>
    private static Vector3 OnRing(double degrees, double radius, double height)
    {
        // 0 degrees gives the sternmost point, 90 the side at positive X: with radius .46, z -.56
        // and then x .46, z -.1.
        double angle = degrees * Math.PI / 180;
        return At(Math.Sin(angle) * radius, height, RingCentre - Math.Cos(angle) * radius);
    }
}
