namespace Vexils.Game.Art.Effects.Shots;

/// <summary>How a shot gets to its target.</summary>
public enum ShotPattern { Beam, Volley, Lash, Waves }

/// <summary>What it leaves there.</summary>
public enum ImpactMark { Sparks, Slash, Drips, Ripples, Eye, Stamp, Burst, Needle }

/// <summary>The numbers by which one pattern becomes the shot of one weapon. Sizes are in usual pixels.</summary>
public sealed record ShotStyle(ShotPattern Pattern, ImpactMark Mark, Colour Colour)
{
    /// <summary>Seconds until it arrives.</summary>
    public float Flight { get; init; } = .04f;

    /// <summary>Seconds for which it is seen after that.</summary>
    public float Lingers { get; init; } = .36f;

    /// <summary>Strands, bolts or waves.</summary>
    public int Count { get; init; } = 1;

    public float Width { get; init; } = 5;

    /// <summary>How far its parts stray from the straight line.</summary>
    public float Swing { get; init; }

    /// <summary>Half turns of that swing on the way: 1 is a bow, more is a braid, 0 a fan.</summary>
    public float Twists { get; init; }

    /// <summary>Of a bolt, of a beam's stitch, or of a wave from its ends to its front.</summary>
    public float Length { get; init; }

    /// <summary>Corners in place of curves.</summary>
    public bool IsJagged { get; init; }

    /// <summary>It also sends a ring out around whoever fires it.</summary>
    public bool Sweeps { get; init; }
}
