using Vexils.Game.Art.Meshing;

namespace Vexils.Game.Art.Hulls;

/// <summary>The colours that a builder gives to its hulls; flames and lamps share one.</summary>
public sealed record Livery(Colour Plating, Colour Trim, Colour Accent, Colour Light)
{
    // Materials that look the same whoever builds with them. Nothing is quite black: black hulls vanish in space.
    private static readonly Colour dark = Colour.Rgb(0x26262B);
    private static readonly Colour glass = Colour.Rgb(0x10202C);
    private static readonly Colour metal = Colour.Rgb(0x6A6C74);

    // Glow above 1 makes the bloom catch it.
    private const float FlameGlow = 3.2f;
    private const float LampGlow = 2.2f;

    public Coat CoatOf(int paint) => paint switch
    {
        HullPaint.Plating => new Coat(Plating),
        HullPaint.Trim => new Coat(Trim),
        HullPaint.Accent => new Coat(Accent),
        HullPaint.Dark => new Coat(dark),
        HullPaint.Glass => new Coat(glass),
        HullPaint.Metal => new Coat(metal),
        HullPaint.Flame => new Coat(Light, FlameGlow),
        HullPaint.Lamp => new Coat(Light, LampGlow),
        _ => throw new ArgumentOutOfRangeException(nameof(paint), paint, "No such hull paint."),
    };

    /// <summary>Pirates repaint what they take; the accent and the engines still tell whose it was.</summary>
    public Livery Stolen() => this with { Plating = Colour.Rgb(0x5C555C), Trim = Colour.Rgb(0x8E3A38) };

    /// <summary>Liners are white, with the race's colour wherever it fits.</summary>
    public Livery Festive() => this with { Plating = Colour.Rgb(0xF0EADC), Trim = Accent.Mix(Colour.White, .35f) };

    /// <summary>Flagships are trimmed with brass.</summary>
    public Livery Gilded() => this with { Trim = Trim.Mix(Colour.Rgb(0xC9A45A), .7f) };

    /// <summary>Envoys wear evening blue and ivory.</summary>
    public Livery Formal() => this with { Plating = Colour.Rgb(0x46547C), Trim = Colour.Rgb(0xE6DCC0) };
}
