namespace Vexils.World.Tutorial;

/// <summary>
/// All things that a hand can point at, and what each is about. Tables name them too, so a name stays once it is given.
/// </summary>
public enum SpotName
{
    /// <summary>A ship, station, planet or crate in space.</summary>
    InSpace,

    /// <summary>The orders beside a target in space; each is about the target.</summary>
    Approach,
    Attack,

    NextDay,

    AutoAttack,
    Distance,
    Talk,
    Scan,
    Loot,
    Land,
    Connect,

    /// <summary>Off from a port.</summary>
    TakeOff,

    /// <summary>Out of whatever lies over the place where the player is.</summary>
    Back,

    /// <summary>About the <see cref="ScreenType"/> that it opens.</summary>
    BarButton,

    /// <summary>A star on the galaxy map, and the two ways to it.</summary>
    Star,
    Route,
    JumpAtOnce,

    /// <summary>One of the market's groups, a thing that is sold there, and the button that buys it.</summary>
    MarketGroup,
    Ware,
    Buy,

    /// <summary>One of the groups on the screen of the ship.</summary>
    ShipGroup,

    /// <summary>Something to say, by the answer's key or by its subject.</summary>
    Answer,

    /// <summary>In space, the list of one <see cref="PlayerMsgType"/>.</summary>
    Messages,

    /// <summary>The way to a quest's goal, or to its reward.</summary>
    QuestRoute,

    /// <summary>The way back into the game for whoever has lost the ship.</summary>
    FreeTow,
}
