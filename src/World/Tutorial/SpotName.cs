namespace Vexils.World.Tutorial;

/// <summary>All things that a hand can point at. Tables name them too, so a name stays once it is given.</summary>
public enum SpotName
{
    /// <summary>A ship, station, planet or crate in space.</summary>
    InSpace,

    /// <summary>The buttons beside a target in space.</summary>
    Approach,
    Attack,

    NextDay,
}
