namespace Vexils.World.Fronts;

/// <summary>What is worth counting about the way the game is played. May be called from the day thread.</summary>
public interface ITelemetry
{
    void LogEvent(string name) { }

    void LogBattleEvent(string result, TShipType opponent) { }

    void BattleWon(TShipType victim) { }

    void BattleEnded() { }

    void IncRank() { }

    void GetMedal() { }

    void MateNumberChanged() { }

    void OnStarChangeOwner(Star star, StarOwners oldOwners, StarOwners newOwners) { }

    void TimeInGameUpdate() { }

    /// <summary>Any ship's, not only the player's.</summary>
    void Earned(Character actor, IncomeSource source, int money) { }
}
