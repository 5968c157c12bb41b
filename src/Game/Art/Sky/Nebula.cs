using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Sky;

/// <summary>What the background of a scene looks like.</summary>
public sealed record Nebula
{
    private static readonly Colour[][] inkSets =
    [
        [Rgb(0x070C15), Rgb(0x10283A), Rgb(0x2E3450), Rgb(0x8E5850)],
        [Rgb(0x060D12), Rgb(0x0E2A30), Rgb(0x1F4448), Rgb(0x6C7C5C)],
        [Rgb(0x0A0A16), Rgb(0x1C1C3C), Rgb(0x382C54), Rgb(0x80507C)],
        [Rgb(0x060B16), Rgb(0x0E2240), Rgb(0x203C60), Rgb(0x4C7890)],
        [Rgb(0x0C0B12), Rgb(0x241E2C), Rgb(0x42303A), Rgb(0x8C6844)],
        [Rgb(0x0B0A13), Rgb(0x20182E), Rgb(0x402640), Rgb(0x8C4450)],
    ];

    /// <summary>Four inks, from empty space to the brightest gas.</summary>
    public required Colour[] Inks { get; init; }
    public required float Seed { get; init; }
    public float Detail { get; init; } = 1;
    public float Density { get; init; } = 1;
    public float StarDensity { get; init; } = 1;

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
            Density = Between(.72f, .95f), StarDensity = .8f, GlowPlace = new(Between(-.8f, .8f), Between(.2f, .5f)),
        };
    }
}
