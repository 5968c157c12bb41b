namespace Vexils.World.Time;

/// <summary>Hears of the turn passing between the player and the galaxy.</summary>
public interface IRoflPriority
{
    /// <summary>A day is over and the player may plan the next.</summary>
    void OnPlayerTurnStart(int turn);

    /// <summary>The player has decided, and a day is about to be played.</summary>
    void OnPlayerTurnEnd();
}
