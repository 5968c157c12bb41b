namespace Vexils.Bench.Story;

/// <summary>Prints once a year what a raider did with his days, and what that brought.</summary>
internal sealed class RaidDiary : ITelemetry
{
    private readonly SortedDictionary<string, int> days = [], deeds = [];
    private int points;

    /// <summary>Where he was shot down last, until he has taken note of it.</summary>
    public Star? Grave { get; set; }

    private static Player Player => GameController.Instance.player!;

    public void LogBattleEvent(string result, TShipType opponent)
    {
        if (result == "Player won.")
            Count(deeds, $"{opponent} shot down");
        else if (result == "Player died.")
        {
            Grave = Player.CurrentStar;
            Count(deeds, $"shot down by {opponent}");
        }
    }

    public void Earned(Character actor, IncomeSource source, int money)
    {
        if (actor.isPlayer && source == IncomeSource.Robbery)
            Count(deeds, "robbed");
    }

    /// <summary>To be told at the end of each day of raiding.</summary>
    public void Note(string pastime)
    {
        Count(days, pastime);
        if (days.Values.Sum() < HeadlessWorld.DaysInYear)
            return;

        int earned = Player.pirateRankPoints - points;
        Console.WriteLine($"  a year of raids: {earned} points; {Join(deeds)}; days {Join(days)}; "
            + $"{Player.propMoney} cr and a ship for {Player.CalcCapital() - Player.propMoney}");
        points = Player.pirateRankPoints;
        days.Clear();
        deeds.Clear();
    }

    private static void Count(SortedDictionary<string, int> sums, string what) =>
        sums[what] = sums.GetValueOrDefault(what) + 1;

    private static string Join(SortedDictionary<string, int> sums) =>
        string.Join(", ", sums.Select(each => $"{each.Key} {each.Value}"));
}
