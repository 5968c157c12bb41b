using Vexils.Game.Art.Meshing;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Things;

/// <summary>Two paints, one colour to be known by, and the light that this colour becomes.</summary>
public sealed record ThingColours(Colour Body, Colour Second, Colour Accent)
{
    private static readonly Colour dark = Rgb(0x26262B);
    private static readonly Colour metal = Rgb(0x7C7E86);
    private static readonly Colour glass = Rgb(0x2A4450);

    public Colour Light { get; init; } = Accent;

    /// <summary>Above 1 a lamp blooms.</summary>
    public float Glow { get; init; } = 1.8f;

    /// <summary>
    /// Better technology shows in the paint first: from tin and rust to ivory on dark enamel, with brighter lamps.
    /// </summary>
    /// <param name="level">From 1 to 8.</param>
    public static ThingColours OfLevel(int level, Colour accent)
    {
        float share = (level - 1) / 7f;
        return new ThingColours(
            Body: Rgb(0x9C8A70).Mix(Rgb(0xE6E0D2), share),
            Second: Rgb(0x625448).Mix(Rgb(0x36425A), share),
            Accent: Rgb(0xA0623E).Mix(accent, .35f + .65f * share))
        {
            Light = accent, Glow = .9f + 1.5f * share,
        };
    }

    public Coat CoatOf(int paint) => paint switch
    {
        ThingPaint.Body => new Coat(Body),
        ThingPaint.Second => new Coat(Second),
        ThingPaint.Accent => new Coat(Accent),
        ThingPaint.Metal => new Coat(metal),
        ThingPaint.Glass => new Coat(glass),
        ThingPaint.Light => new Coat(Light, Glow),
        ThingPaint.Pale => new Coat(Light),
        _ => new Coat(dark),
    };
}
