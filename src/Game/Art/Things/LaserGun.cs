using Vexils.Game.Art.Meshing;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Solids;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Things;

/// <summary>A ship's laser off its mount: an honest lamp with a long barrel, pointing along z.</summary>
public static class LaserGun
{
    private const int Case = 1, Stripe = 2, Steel = 3, Dark = 4, Light = 5, Brass = 6;

    /// <summary>Cases and stripes wear the colours of whoever built it.</summary>
    public static Model Build(Colour casing, Colour stripe, Colour light)
    {
        var gun = new Sculpture();
        gun.Add(Case, Box(At(0, .02, -.62), Size(.235, .225, .42), .07));
        gun.Add(Stripe, Box(At(0, .02, -.36), Size(.242, .232, .05), .06));
        gun.Add(Dark, Box(At(0, .03, -1.04), Size(.16, .15, .05), .03));
        gun.Cut(Dark, Box(At(.235, .06, -.72), Size(.02, .05, .16), .01));
        gun.Add(Light, Box(At(.222, .06, -.72), Size(.012, .03, .14), .008));

        // The barrel: a dark tube in cooling rings, with a hood around the lens.
        gun.Add(Dark, Drum(At(0, .02, .3), .105, .62, .02));
        for (int i = 0; i < 6; i++)
            gun.Add(Steel, Drum(At(0, .02, -.1 + .105 * i), .162 - .006 * i, .026, .012));
        gun.Add(Case, Drum(At(0, .02, .72), .15, .14, .03));
        gun.Add(Brass, Drum(At(0, .02, .885), .168, .035, .012));
        gun.Add(Case, Drum(At(0, .02, .98), .15, .08, .012, wall: .022));
        gun.Add(Light, Egg(At(0, .02, .93), Size(.115, .115, .07)));

        // Coolant pipes along the upper sides, and the foot that fits every mount.
        gun.Add(Brass,
            Rod(At(.13, .2, -.42), At(.13, .2, .2), .03),
            Rod(At(.13, .2, .2), At(.07, .12, .42), .03));
        gun.Add(Steel,
            Box(At(0, -.28, -.46), Size(.09, .12, .2), .03),
            Box(At(0, -.41, -.46), Size(.21, .035, .3), .02));
        gun.Add(Dark,
            Drum(At(.15, -.41, -.26), .035, .05, .01).Turned(90, 0, 0),
            Drum(At(.15, -.41, -.66), .035, .05, .01).Turned(90, 0, 0));

        var bounds = new Bounds(At(-.3, -.5, -1.15), At(.3, .32, 1.12));
        var casting = new Casting(gun, bounds, paint => paint switch
        {
            Case => new Coat(casing),
            Stripe => new Coat(stripe),
            Steel => new Coat(Rgb(0x8A8C90)),
            Light => new Coat(light, 1.7f),
            Brass => new Coat(Rgb(0xB08A4A)),
            _ => new Coat(Rgb(0x2C2C33)),
        });
        return Model.Of(casting with { Plates = 2.4f });
    }
}
