namespace Vexils.World.Tutorial;

/// <summary>How far the first hour has come. Saves keep the numbers.</summary>
public enum TutorialScenarioStates
{
    /// <summary>Not begun, declined or over.</summary>
    None = -1,

    /// <summary>The vexil centre talks of a pirate.</summary>
    StateStartDialog,

    /// <summary>On the way to him, through torpedoes that look like asteroids.</summary>
    StateLayRouteFirst,

    /// <summary>Shot down, and put together again in a medical centre.</summary>
    StateResurrection,
    StateLayRouteSecond,

    /// <summary>Beside the pirate, who fights from now on.</summary>
    StateAttack,
    Battle,

    /// <summary>Home to whoever pays for it.</summary>
    StateLayRouteReward,
}
