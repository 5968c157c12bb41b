using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Planets;
using Vexils.Game.Art.Sky;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Intro.Shots;

/// <summary>What is seen in more than one shot.</summary>
public static class FilmSet
{
    /// <summary>The only planet of its star.</summary>
    public static readonly PlanetDesign Doorstep = new()
    {
        Kind = SurfaceKind.SeaAndLand, Seed = 5.2f, Detail = 3.4f, Tilt = 1.5f, Lean = .15f,
        Inks = [Rgb(0x0E3048), Rgb(0x2A6E7C), Rgb(0xC8B480), Rgb(0x6E8450), Rgb(0xA89868)],
        Air = Rgb(0x8CC4E8), CloudCover = .4f, CityLight = Rgb(0xFFB868), CityDetail = 4,
    };

    /// <summary>Where Zodire stands.</summary>
    public static readonly Nebula GuardedSky = new()
    {
        Inks = [Rgb(0x05080C), Rgb(0x0C1E26), Rgb(0x22342E), Rgb(0x7C7444)],
        Seed = 21.4f, Density = .95f, StarDensity = .7f, GlowPlace = new(.1f, .1f),
    };

    /// <summary>The five who cover the transport, by their names in the cast, and the flag of each.</summary>
    public static readonly (string Name, Owner Flag)[] Five =
    [
        ("tordag", Owner.Dirud), ("sonira", Owner.Duvivu), ("neren", Owner.Zur), ("tikket", Owner.Vize),
        ("you", Owner.You),
    ];

    public static HullModel Vexil(Owner flag) =>
        Shipyard.Ship(flag == Owner.You ? Owner.People : flag, HullRole.Vexil);
}
