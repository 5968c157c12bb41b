using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Planets;

/// <summary>A few planets painted by hand, and all the others as their kin.</summary>
public static partial class PlanetDesigns
{
    public static readonly PlanetDesign Blue = new()
    {
        Kind = SurfaceKind.SeaAndLand, Seed = 1.3f, Detail = 1.5f, Rotation = 2.2f,
        Inks = [Rgb(0x123A52), Rgb(0x2F7F8C), Rgb(0xD9C48A), Rgb(0x7E9A54), Rgb(0xB8A06A)],
        Air = Rgb(0x8CC8E8), CloudCover = 1, CityLight = Rgb(0xFFC87A),
    };

    public static readonly PlanetDesign Red = new()
    {
        Kind = SurfaceKind.Desert, Seed = 4.1f, Detail = 1.7f, Rotation = 1.2f,
        Inks = [Rgb(0x5A2F2A), Rgb(0x8C4A34), Rgb(0xC98A56), Rgb(0xB56A42), Rgb(0xE8C08A)],
        Air = Rgb(0xF0B088), CloudCover = .45f, CityLight = Rgb(0xFFA860),
    };

    public static readonly PlanetDesign Giant = new()
    {
        Kind = SurfaceKind.BandedGas, Seed = 2.2f, Detail = 1.4f, Rotation = .3f,
        Inks = [Rgb(0x6A4A5A), Rgb(0xA8706A), Rgb(0xD9A27A), Rgb(0xEAD0A8), Rgb(0xF6EBD6)],
        Air = Rgb(0xF0C8A0), Ring = new PlanetRing(1.35f, 2.25f, .85f, Rgb(0xB8A488), Rgb(0x7A6A60)),
    };

    public static readonly PlanetDesign Grey = new()
    {
        Kind = SurfaceKind.Craters, Seed = 7.7f, Detail = 1.6f, Rotation = .2f,
        Inks = [Rgb(0x3A3C48), Rgb(0x5C5C66), Rgb(0x8A8680), Rgb(0xB0A898), Rgb(0xD8D0BC)],
        Air = Rgb(0x30323C),
    };

    public static readonly PlanetDesign White = new()
    {
        Kind = SurfaceKind.CrackedIce, Seed = 3.4f, Detail = 1.7f, Rotation = 2.2f,
        Inks = [Rgb(0x6FA0B8), Rgb(0xA8CAD4), Rgb(0xDCEBEC), Rgb(0xEFF6F4), Rgb(0x3E6C90)],
        Air = Rgb(0xB8E0F0), CloudCover = .35f,
    };

    public static readonly PlanetDesign Violet = new()
    {
        Kind = SurfaceKind.SeaAndLand, Seed = 9.2f, Detail = 1.9f, Rotation = .1f,
        Inks = [Rgb(0x2A2348), Rgb(0x5A4A86), Rgb(0xC89AB0), Rgb(0x8C5A7C), Rgb(0xE0B8B0)],
        Air = Rgb(0xC8A0E8), CloudCover = 1, CityLight = Rgb(0x9CFFF0),
    };

    public static readonly PlanetDesign Green = new()
    {
        Kind = SurfaceKind.SeaAndLand, Seed = 6.3f, Detail = 1.8f, Rotation = .8f,
        Inks = [Rgb(0x2A4A3C), Rgb(0x5C8A5C), Rgb(0xD8D090), Rgb(0x86A848), Rgb(0x5E7C34)],
        Air = Rgb(0xC0E090), CloudCover = .8f, CityLight = Rgb(0xFFE08A),
    };

    public static readonly PlanetDesign Deep = Giant with
    {
        Inks = [Rgb(0x243C64), Rgb(0x38688C), Rgb(0x6CA0B0), Rgb(0xA8CCC8), Rgb(0xE0ECDC)],
        Air = Rgb(0x98C8E0), Ring = null,
    };

    /// <summary>A world such as a race likes, with its cities. The same seed gives the same world.</summary>
    public static PlanetDesign Inhabited(Owner race, int seed) => KinOf(seed, race switch
    {
        Owner.Dirud => Red,
        Owner.Duvivu => Green,
        Owner.Zur => Violet,
        Owner.Vize => White with { CityLight = Rgb(0x90FFE0) },
        _ => Blue,
    });

    public static PlanetDesign KinOf(int seed, PlanetDesign ancestor)
    {
        var chance = new Random(seed);
        float Between(float low, float high) => float.Lerp(low, high, chance.NextSingle());

        var tint = new Vector4(Between(.88f, 1.1f), Between(.9f, 1.08f), Between(.88f, 1.1f), 1);
        return ancestor with
        {
            Seed = Between(1, 20), Detail = ancestor.Detail * Between(.8f, 1.35f), Rotation = Between(0, MathF.Tau),
            Tilt = Between(-.45f, .45f), CloudCover = ancestor.CloudCover * Between(.6f, 1),
            Inks = [.. ancestor.Inks.Select(ink => FromVector(ink.ToVector() * tint))],
        };
    }
}
