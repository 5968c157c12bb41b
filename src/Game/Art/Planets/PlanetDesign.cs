namespace Vexils.Game.Art.Planets;

public enum SurfaceKind { SeaAndLand, Desert, BandedGas, Craters, CrackedIce, Ocean, Lava, Marbled }

/// <summary>Radii of a ring in planet radii, its two inks, and how much it covers.</summary>
public sealed record PlanetRing(float Inner, float Outer, float Opacity, Colour First, Colour Second);

/// <summary>What a planet looks like.</summary>
public sealed record PlanetDesign
{
    public required SurfaceKind Kind { get; init; }
    public required float Seed { get; init; }

    /// <summary>How many features fit on a radius.</summary>
    public required float Detail { get; init; }

    /// <summary>Five inks from low to high. Ice and lava use the fifth for their cracks.</summary>
    public required Colour[] Inks { get; init; }

    public required Colour Air { get; init; }
    public float CloudCover { get; init; }

    /// <summary>The colour of its cities at night; without one nobody lives there.</summary>
    public Colour? CityLight { get; init; }

    /// <summary>Larger planets on the screen need smaller cities.</summary>
    public float CityDetail { get; init; } = 1;

    public PlanetRing? Ring { get; init; }

    /// <summary>How far the planet has turned about its own axis when it is first seen.</summary>
    public float Rotation { get; init; }

    /// <summary>The axis leans to the side, then towards the viewer.</summary>
    public float Tilt { get; init; } = .3f;
    public float Lean { get; init; } = .35f;
}
