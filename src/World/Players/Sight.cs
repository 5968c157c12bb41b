namespace Vexils.World.Players;

/// <summary>
/// What the player can see. The rules depend on it (watched ships wander and keep apart), so the world answers this
/// itself, and answers the same with and without a screen.
/// </summary>
public static class Sight
{
    /// <summary>
    /// The player's star while the player is out in it or on the way out. A day keeps the star it began with, even
    /// when the player lands or jumps in the middle of it.
    /// </summary>
    public static Star? ShownStar
    {
        get
        {
            var game = GameController.Instance;
            if (game.IsSimulation() || !game.IsGameStarted() || game.player is not { } player)
                return null;

            var clock = GameTimeController.Instance;
            if (!clock.dayFinished)
                return clock.movieVisible ? clock.PlayedStar : null;

            return !player.IsLanded() || player.IsLeavingPort ? player.CurrentStar : null;
        }
    }

    public static bool IsVisible(ILogicObject logic) => ShownStar is { } shown && logic switch
    {
        Star star => star == shown,
        SpaceBase station => station.isAlive && station.CurrentStar == shown,
        Character actor => actor.isAlive && actor.CurrentStar == shown && !actor.IsLanded(),
        TechLevelStation => true,
        ITargetObject target => target.isAlive && target.CurrentStar == shown,
        _ => true,
    };
}
