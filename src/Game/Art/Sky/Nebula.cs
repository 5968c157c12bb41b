using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Sky;

/// <summary>What the background of a scene looks like.</summary>
public sealed record Nebula
{
    private static readonly Colour[][] inkSets =
    [
        [Rgb(0x070C15), Rgb(0x10283A), Rgb(0x2E3450), Rgb(0x8E5850)],
        [Rgb(0x060C16), Rgb(0x0C2438), Rgb(0x1C4050), Rgb(0x887468)],
        [Rgb(0x080A16), Rgb(0x141E3C), Rgb(0x382C54), Rgb(0x985868)],
        [Rgb(0x060B16), Rgb(0x0E2238), Rgb(0x1C3C58), Rgb(0x548088)],
        [Rgb(0x070B14), Rgb(0x10243A), Rgb(0x342C48), Rgb(0x8C5C50)],
        [Rgb(0x090A16), Rgb(0x121C36), Rgb(0x342C50), Rgb(0x4C8490)],
        [Rgb(0x060D14), Rgb(0x0A2630), Rgb(0x1C404C), Rgb(0x985C60)],
        [Rgb(0x070B16), Rgb(0x101E3C), Rgb(0x283860), Rgb(0x8C7060)],
        [Rgb(0x060C12), Rgb(0x0C242C), Rgb(0x1C3C40), Rgb(0x5C8478)],
        [Rgb(0x080A16), Rgb(0x101C38), Rgb(0x2C2C58), Rgb(0x806080)],
        [Rgb(0x070C14), Rgb(0x10243A), Rgb(0x284058), Rgb(0x7C8CA0)],
        [Rgb(0x060C14), Rgb(0x0C2832), Rgb(0x303848), Rgb(0x98604C)],
        [Rgb(0x070B16), Rgb(0x0E2438), Rgb(0x38305C), Rgb(0x985C78)],
    ];

    /// <summary>Four inks, from empty space to the brightest gas.</summary>
    public required Colour[] Inks { get; init; }
    public required float Seed { get; init; }
    public float Detail { get; init; } = 1;
    public float Density { get; init; } = 1;
    public float StarDensity { get; init; } = 1;

    /// <summary>At 1 the gas stands in banks that catch the light on their sunward side; at 0 it is flat.</summary>
    public float Relief { get; init; }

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
            Inks = inkSets[(uint)seed % inkSets.Length], Seed = Between(1, 40), Detail = Between(1.2f, 1.5f),
            Density = Between(.8f, .9f), StarDensity = .8f, Relief = 1, Slant = Between(-.8f, .8f),
            GlowPlace = new(Between(.5f, .95f) * (seed % 2 == 0 ? -1 : 1), Between(.52f, .62f)),
        };
    }
}
