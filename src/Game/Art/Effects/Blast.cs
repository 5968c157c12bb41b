namespace Vexils.Game.Art.Effects;

/// <summary>How something blows up: the colour it burns in, and what it breaks into.</summary>
public sealed record Blast(Colour Fire, ShardShape Shape, params Colour[] Paints)
{
    public static readonly Colour UsualFire = Colour.Rgb(0xFF9A4A);

    public int Pieces { get; init; } = 14;

    /// <summary>Small fires that run over something large before the great one tears it apart.</summary>
    public int Forerunners { get; init; }

    /// <summary>Times the usual size; stone and ice only raise a little dust.</summary>
    public float FireSize { get; init; } = 1;

    public int Rings { get; init; } = 1;

    /// <summary>Seconds from the great fire to the last ember.</summary>
    public float Lasts { get; init; } = Pace.Explosion;
}
