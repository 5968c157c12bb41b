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

    /// <summary>A talk's way back to its first page.</summary>
    TalkAnew,

    /// <summary>A screen's own tab, about what it opens.</summary>
    Tab,

    /// <summary>
    /// Something in the hold, and what can be done with it there or in a market. For goods, all are about their kind.
    /// </summary>
    InHold,
    Sell,
    Fit,
    Drop,
    Pack,

    RepairAll,

    /// <summary>A thing in one of the workshop's lists.</summary>
    OnBench,

    /// <summary>Who does it, what is raised, and the work itself: about a thing and one of its features.</summary>
    Specialist,
    Feature,
    Upgrade,

    /// <summary>About a module and the thing that it goes into.</summary>
    FitModule,

    /// <summary>Kling scrap, for a program.</summary>
    HandIn,

    RaiseSkill,

    /// <summary>A constellation that is for sale.</summary>
    Chart,

    /// <summary>The list of battle programs, one in it, and the kling on which it shall run.</summary>
    Programs,
    BattleProgram,
    RunProgram,

    /// <summary>What can be done with a jammer, and before that the program to be loaded.</summary>
    RepairJammer,
    JammerProgram,
    LoadProgram,

    /// <summary>On a planet of nobody: a probe in the hold, its order, and all that was found.</summary>
    Probe,
    SendProbe,
    TakeFinds,
}
