namespace Vexils.World.Fronts;

/// <summary>What is worth counting about the way the game is played. May be called from the day thread.</summary>
public interface ITelemetry
{
    /// <param name="name">A row of the <see cref="TrackedEventConfig"/>, or a step of one's own and its stage.</param>
    void LogEvent(string name, params (string Key, object Value)[] arguments) { }

    void LogBattleEvent(string result, TShipType opponent) { }

    void OnStarChangeOwner(Star star, StarOwners oldOwners, StarOwners newOwners) { }

    void GameEntered() { }

    void GameLeft() { }

    /// <summary>Any ship's, not only the player's.</summary>
    void Earned(Character actor, IncomeSource source, int money) { }
}
