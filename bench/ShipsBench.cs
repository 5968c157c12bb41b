namespace Vexils.Bench;

/// <summary>
/// Whether ships behave believably: sums up how each kind spends its days, and with "--diary Pirate" (or another kind,
/// or a ship's number) prints one ship's days in full.
/// </summary>
internal static class ShipsBench
{
    private const int TooLong = 14;
    private const int CommonestEnds = 8;

    public static void Run(string[] args)
    {
        using var world = new HeadlessWorld();
        world.NewGame(args.Option("--seed", 1));
        GameController.Instance.player!.isGod = true;
        GameController.Instance.player!.CheatTakeOff();
        for (int day = args.Option("--from", 0); day > 0; day--)
            world.PlayDay();

        List<ShipDiary> diaries = [.. Galaxy.Instance.allActors
            .Where(actor => !actor.isPlayer && !actor.IsSpaceBase()).Select(actor => new ShipDiary(actor))];
        for (int day = args.Option("--days", 100); day > 0; day--)
        {
            world.PlayDay();
            diaries.Where(diary => diary.Actor.isAlive).ForEach(diary => diary.Observe());
        }

        diaries.GroupBy(diary => diary.Kind).ForEach(kind => Summarize(kind.Key, [.. kind]));
        foreach (var wanted in args.SkipWhile(arg => arg != "--diary").Skip(1))
        {
            diaries.Find(diary =>
                diary.Kind == wanted || $"{diary.Actor.idCounter}" == wanted)?.Lines.ForEach(Console.WriteLine);
        }
    }

    private static void Summarize(string kind, List<ShipDiary> ships)
    {
        List<string> days = [.. ships.SelectMany(ship => ship.Doings)];
        Console.WriteLine($"{kind}: {ships.Count} ships, {ships.Count(ship => !ship.Actor.isAlive)} destroyed");
        Console.WriteLine("  days: " + string.Join(", ", days.CountBy(doing => doing)
            .OrderByDescending(share => share.Value)
                .Select(share => $"{share.Key} {100.0 * share.Value / days.Count:F1}%")));
        Console.WriteLine("  destroyed (goal/star/enemy): " + string.Join(", ", ships.Where(ship => !ship.Actor.isAlive)
            .CountBy(ship => ship.LastSeen).OrderByDescending(end => end.Value).Take(CommonestEnds)
            .Select(end => $"{end.Key} {end.Value}")));
        ReportWorst("stood still in space", ships, ship => ship.LongestStill);
        ReportWorst("stayed under half hull", ships, ship => ship.LongestDamaged);
        ReportShare("fights picked with the odds on their side", [.. ships.SelectMany(ship => ship.Odds)]);
        ReportShare("the same, counting all attackers", [.. ships.SelectMany(ship => ship.JointOdds)]);
        ReportShare("cargoes bound for a profit", [.. ships.SelectMany(ship => ship.Margins)]);
    }

    private static void ReportWorst(string what, List<ShipDiary> ships, Func<ShipDiary, int> days)
    {
        List<ShipDiary> worst = [.. ships.Where(ship => days(ship) > TooLong).OrderByDescending(days)];
        Console.WriteLine($"  {what} over {TooLong} days: {worst.Count} "
            + string.Join(", ", worst.Take(3).Select(ship => $"#{ship.Actor.idCounter} ({days(ship)})")));
    }

    private static void ReportShare(string what, List<float> ratios)
    {
        if (ratios.Count > 0)
        {
            Console.WriteLine($"  {what}: {ratios.Count(ratio => ratio > 1)} of {ratios.Count},"
                + $" median ratio {ratios.Order().ElementAt(ratios.Count / 2):F2}");
        }
    }
}
