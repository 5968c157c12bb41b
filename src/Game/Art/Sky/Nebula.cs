using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Sky;

/// <summary>What the background of a scene looks like.</summary>
public sealed record Nebula
{
    private static readonly Colour[][] inkSets =
    [
        [Rgb(0x070C15), Rgb(0x10283A), Rgb(0x2E3450), Rgb(0x8E5850)],
        [Rgb(0x060D12), Rgb(0x0E2A30), Rgb(0x1F4448), Rgb(0x6C7C5C)],
        [Rgb(0x0A0A16), Rgb(0x1C1C3C), Rgb(0x342E4C), Rgb(0x745474)],
        [Rgb(0x060B16), Rgb(0x102036), Rgb(0x223850), Rgb(0x4C7080)],
        [Rgb(0x0C0B12), Rgb(0x1A1E2C), Rgb(0x38303A), Rgb(0x7C6448)],
        [Rgb(0x0B0A13), Rgb(0x1A1A30), Rgb(0x382A40), Rgb(0x7C4C54)],
        [Rgb(0x060D14), Rgb(0x0C2832), Rgb(0x1A4452), Rgb(0x44887C)],
        [Rgb(0x080B16), Rgb(0x161E3A), Rgb(0x2C3858), Rgb(0x8C7454)],
        [Rgb(0x090C10), Rgb(0x142228), Rgb(0x2C3A38), Rgb(0x787050)],
        [Rgb(0x080A16), Rgb(0x141A34), Rgb(0x282E50), Rgb(0x605C88)],
        [Rgb(0x080C12), Rgb(0x16222E), Rgb(0x2C3A48), Rgb(0x6C7C8C)],
        [Rgb(0x070C14), Rgb(0x10262E), Rgb(0x343444), Rgb(0x94603C)],
        [Rgb(0x070B16), Rgb(0x102238), Rgb(0x34305C), Rgb(0x8C5C78)],
    ];

    /// <summary>Four inks, from empty space to the brightest gas.</summary>
    public required Colour[] Inks { get; init; }
    public required float Seed { get; init; }
    public float Detail { get; init; } = 1;
    public float Density { get; init; } = 1;
    public float StarDensity { get; init; } = 1;

    /// <summary>Radians by which the band of gas rises to the right.</summary>
    public float Slant { get; init; } = -.39f;

    /// <summary>Where a sun warms the gas, seen from the middle of the picture; its height counts as 1.</summary>
    public Vector2 GlowPlace { get; init; } = new(-.9f, .5f);

    /// <summary>Calm cloth-dark space for sheets and tables.</summary>
    public static Nebula Quiet(float seed, float density, float starDensity = 0) => new()
    {
        Inks = [Rgb(0x0A0F18), Rgb(0x111B29), Rgb(0x1B2233), Rgb(0x3A3442)],
        Seed = seed, Detail = .8f, Density = density, StarDensity = starDensity,
    };

    /// <summary>The sky of a star system. The same seed gives the same sky.</summary>
    public static Nebula OfSystem(int seed)
    {
        var chance = new Random(seed);
        float Between(float low, float high) => float.Lerp(low, high, chance.NextSingle());
        return new Nebula
        {
            Inks = inkSets[(uint)seed % inkSets.Length], Seed = Between(1, 40), Detail = Between(.9f, 1.25f),
            Density = Between(.6f, .82f), StarDensity = .8f, GlowPlace = new(Between(-.8f, .8f), Between(.2f, .5f)),
            Slant = Between(-.8f, .8f),
        };
    }
}
