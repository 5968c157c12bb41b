namespace Vexils.World.Ai.Strategy;

/// <summary>What the klings and the pirate clan do alike when they send ships to war.</summary>
internal static class Campaign
{
    /// <summary>
    /// The chance in a thousand that a star sends ships today. A side that is doing well grows lazy.
    /// </summary>
    public static int DailyChance(StarOwners side, int eagerness, int percentOfSatiety, int winsOfSatiety)
    {
        var galaxy = Galaxy.Instance;
        int hunger = GameUtils.RoundPortionInDiapason(
            galaxy.PercentOwnersSystem(side), 1, percentOfSatiety, eagerness, 0);
        return Maths.Round(
            hunger * GameUtils.PortionInDiapason(galaxy.warDeltaWin[(int)side], 0, winsOfSatiety, 1, 0.3f));
    }

    /// <summary>A star that was lately fought over is left alone for a while.</summary>
    public static bool OvercomesInertia(Star target, ref int seed) =>
        MyRnd.RndOut(1, GameTimeConfig.Instance.ActInvadeInertiaDay, ref seed) > target.dayInvadeInertia;

    public static int DayOfNext() => Galaxy.Instance.turn
        + MyRnd.OrdinaryRnd(RurerConfig.Instance.MinTurnToSendShipsToWar, RurerConfig.Instance.MaxTurnToSendShipsToWar);

    /// <summary>Orders those that may go to jump: a leader and as many as the quota. Returns them.</summary>
    public static List<Character> Send(Star source, Star target, int quota, Func<Character, bool> mayGo)
    {
        List<Character> detachment = quota < 1 ? [] : [.. source.allActorsList.Where(mayGo).Take(quota + 1)];
        foreach (var ship in detachment)
            ship.SetOrderJump(target, true);
        return detachment;
    }
}
