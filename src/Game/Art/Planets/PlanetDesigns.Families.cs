using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Planets.SurfaceKind;

namespace Vexils.Game.Art.Planets;

// The six kinds of world that the galaxy is strewn with, each in a handful of inks.
public static partial class PlanetDesigns
{
    /// <summary>The colours that an atmosphere may lean to, and how much of its sky a kind of cloud takes.</summary>
    private static readonly int[] airs =
        [0x8CC8E8, 0xA0E0D0, 0xC0E090, 0xF0B088, 0xC8A0E8, 0x78A0F0, 0xF0A0B0, 0xE8D088, 0xE0E8F0, 0xF0C8A0];

    private static readonly float[] cloudiness = [.25f, .4f, .5f, .6f, .7f, .8f, .9f, 1];

    public static readonly PlanetDesign[] Temperate =
    [
        Paint(SeaAndLand, 0x8CC8E8, 1, 0x123A52, 0x2F7F8C, 0xD9C48A, 0x7E9A54, 0xB8A06A),
        Paint(SeaAndLand, 0xC0E090, 1, 0x1C4444, 0x48847C, 0xD8D090, 0x86A848, 0x4E7034),
        Paint(SeaAndLand, 0xC8A0E8, 1, 0x2A2348, 0x5A4A86, 0xC89AB0, 0x8C5A7C, 0xE0B8B0),
        Paint(SeaAndLand, 0xA8C8E8, 1, 0x18304C, 0x38688C, 0xE0C090, 0xC07C40, 0x8C4434),
        Paint(Desert, 0xA8D0E0, .8f, 0x1C4058, 0x3C8890, 0x88A458, 0xC8B070, 0xE8D8B0),
        Paint(SeaAndLand, 0x98D8D0, 1, 0x143048, 0x2C6880, 0xA8C0A0, 0x3C7860, 0xD8E0DC),
    ];

    public static readonly PlanetDesign[] Frozen =
    [
        Paint(CrackedIce, 0xB8E0F0, .4f, 0x6FA0B8, 0xA8CAD4, 0xDCEBEC, 0xEFF6F4, 0x3E6C90),
        Paint(CrackedIce, 0xD8D0C8, .2f, 0xA89C90, 0xD0C8BC, 0xECE8E0, 0xF6F4EE, 0x9C5C44),
        Paint(Craters, 0x788CA8, 0, 0x48607C, 0x7490A8, 0xA8C0D0, 0xD4E2E8, 0xF4F8F8),
        Paint(CrackedIce, 0xC8B8F0, .4f, 0x8884B8, 0xB4B0D8, 0xE0DCF0, 0xF4F0F8, 0x50488C),
        Paint(Desert, 0xB0E8E0, .6f, 0x1C4C5C, 0x48949C, 0xB0D4D8, 0xDCECEC, 0xF6FAF8),
    ];

    public static readonly PlanetDesign[] Molten =
    [
        Paint(Lava, 0xE87848, .15f, 0x2C2428, 0x463638, 0x68504A, 0x8A6A58, 0xFF7434),
        Paint(Lava, 0xD85848, .15f, 0x382024, 0x5C302C, 0x844834, 0xA86C48, 0xFF5C30),
        Paint(Lava, 0xE8A858, .25f, 0x2C2C34, 0x44444C, 0x64626A, 0x908C8C, 0xFF9838),
        Paint(Lava, 0xD870A0, .1f, 0x282034, 0x40304C, 0x5C4460, 0x846478, 0xFF5450),
    ];

    public static readonly PlanetDesign[] Flooded =
    [
        Paint(Ocean, 0x8CC0F0, 1, 0x102C5C, 0x2C74A8, 0xE0D4A0, 0x78A058, 0x507840),
        Paint(Ocean, 0x90E8DC, 1, 0x0E4050, 0x2C9C9C, 0xF0E4C0, 0x88B068, 0xC8B078),
        Paint(Ocean, 0xB0B0F0, 1, 0x201C54, 0x4C58A8, 0xE8B8B0, 0xC87880, 0xF0D8C8),
        Paint(Ocean, 0xB0D0D8, 1, 0x183440, 0x44747C, 0x989C94, 0x606C64, 0xE0E4E0),
    ];

    public static readonly PlanetDesign[] Giants =
    [
        Paint(BandedGas, 0xF0C8A0, 0, 0x6A4A5A, 0xA8706A, 0xD9A27A, 0xEAD0A8, 0xF6EBD6),
        Paint(BandedGas, 0x98C8E0, 0, 0x243C64, 0x38688C, 0x6CA0B0, 0xA8CCC8, 0xE0ECDC),
        Paint(BandedGas, 0xD8B0E8, 0, 0x3C2C58, 0x684884, 0xA074A8, 0xD0A8C4, 0xF0DCE0),
        Paint(BandedGas, 0xC0E0B0, 0, 0x2C4844, 0x4C7860, 0x8CAC7C, 0xC8D4A0, 0xF0ECCC),
        Paint(BandedGas, 0xF0A880, 0, 0x4C2428, 0x8C3C30, 0xC8683C, 0xE8A460, 0xF6DCA8),
    ];

    public static readonly PlanetDesign[] Poisoned =
    [
        Paint(Marbled, 0xC8E070, .2f, 0x28381C, 0x4C6424, 0x88A034, 0xC0C850, 0xE8E8A0),
        Paint(Desert, 0xD8CC88, .35f, 0x386030, 0x88B038, 0xC0A850, 0x8C7440, 0xE8DC9C),
        Paint(Marbled, 0xC890E0, .2f, 0x30204C, 0x5C3870, 0x905890, 0x88A860, 0xD0E090),
        Paint(Marbled, 0xE8B868, .2f, 0x4C2C1C, 0x8C5424, 0xC08C34, 0xD8BC58, 0xF0E4A8),
        Paint(Desert, 0x88E0B0, .35f, 0x145848, 0x38B888, 0x70607C, 0x504460, 0xA898A8),
        Paint(Marbled, 0x80D8C0, .2f, 0x183438, 0x28605C, 0x4C9878, 0x98C484, 0xDCE8B0),
    ];

    public static readonly PlanetDesign Veiled =
        Paint(Marbled, 0xF0D8A0, .35f, 0xA87C48, 0xC09858, 0xD8B878, 0xE8D4A0, 0xF6ECD0) with { Detail = 1.1f };

    public static readonly PlanetDesign Ringed =
        Paint(BandedGas, 0xF0DCB0, 0, 0x8C7454, 0xB49868, 0xD4BC88, 0xE8D8AC, 0xF6EED8) with
        {
            Ring = new PlanetRing(1.35f, 2.25f, .85f, Rgb(0xC8B490), Rgb(0x84745C)),
        };

    /// <summary>One model of a family. When its inks come round again, the features are finer.</summary>
    public static PlanetDesign Variant(PlanetDesign[] family, int number, int seed)
    {
        var design = KinOf(seed * 31 + number, family[number % family.Length]);
        bool hasRing = design.Kind == BandedGas ? number % 2 == 0 : design.Kind != Ocean && number % 7 == 6;
        var dust = design.Inks[2].Mix(Palette.Thread, .55f);
        return design with
        {
            Detail = design.Detail * (.85f + .2f * (number / family.Length)),
            Ring = hasRing
                ? new PlanetRing(1.4f, design.Kind == BandedGas ? 2.1f : 1.7f, .6f, dust, dust.Mix(Palette.Ink, .4f))
                : null,
        };
    }

    /// <summary>The same world in one of ten atmospheres and one of eight kinds of weather.</summary>
    public static PlanetDesign Under(this PlanetDesign world, int air, int weather) => world with
    {
        Air = world.Air.Mix(Rgb(airs[Math.Clamp(air, 0, airs.Length - 1)]), .25f),
        CloudCover = world.CloudCover * cloudiness[Math.Clamp(weather, 0, cloudiness.Length - 1)],
    };

    private static PlanetDesign Paint(SurfaceKind kind, int air, float clouds, params int[] inks) => new()
    {
        Kind = kind, Seed = 5.1f, Detail = 1.6f, Air = Rgb(air), CloudCover = clouds, Inks = [.. inks.Select(Rgb)],
    };
}
