namespace Vexils.World.Intro;

/// <summary>
/// The parts of the battle that are only watched, each a picture of its own. The table names them; what they show is
/// the screens' business.
/// </summary>
public enum ShotName
{
    /// <summary>A house as large as a town comes down on a planet where others still live.</summary>
    Landlord,

    /// <summary>Four flags leap in, then the player's.</summary>
    FiveFlags,

    /// <summary>A door leaps in across the road and opens its eye.</summary>
    Door,

    /// <summary>The same place, a day later: five shots meet at the bolt, and the transport slips past.</summary>
    Knock,

    /// <summary>The door counts, and answers.</summary>
    SecondVisit,

    /// <summary>A flag drifts alone, and somebody comes for it.</summary>
    Home,
}
