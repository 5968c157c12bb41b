using System.Globalization;

namespace Vexils.Bench;

/// <summary>
/// From files of events: how far players come in the first hour of a game, and which step is the last that they take.
/// </summary>
internal static class FunnelBench
{
    private static readonly TimeSpan hour = TimeSpan.FromHours(1);

    public static void Run(string[] args)
    {
        if (args.Length == 0)
        {
            Console.Error.WriteLine("Name files of events, such as events/events.tsv in a player's folder.");
            Environment.ExitCode = 2;
            return;
        }

        List<Step[]> games = [.. args.SelectMany(GamesIn).Where(steps => steps.Length > 0)];
        var rows = from step in games.SelectMany(steps => steps)
                   group step.After by step.Name into taken
                   let times = taken.Order().ToArray()
                   orderby times[times.Length / 2]
                   select (Name: taken.Key, times.Length, Usual: times[times.Length / 2]);
        var last = games.CountBy(steps => steps[^1].Name).ToDictionary();
        Console.WriteLine($"{games.Count} games\n");
        Console.WriteLine("minute  reached  stopped  step");
        foreach (var (name, reached, usual) in rows)
        {
            Console.WriteLine($"{usual.TotalMinutes,6:0.0}  {100 * reached / games.Count,5} %  "
                + $"{last.GetValueOrDefault(name),7}  {name}");
        }
    }

    private static IEnumerable<Step[]> GamesIn(string file)
    {
        // Whoever has never had a game counts as being at the first attempt: that is where it begins.
        var games = File.ReadLines(file).Select(line => line.Split('\t')).Where(line => line.Length == 5)
            .GroupBy(line => Math.Max(1, int.Parse(line[1])));
        foreach (var game in games)
        {
            var began = TimeOf(game.First());
            yield return
            [
                .. game.Select(line => new Step(line[3], TimeOf(line) - began))
                    .Where(step => step.After <= hour && IsStep(step.Name)).DistinctBy(step => step.Name),
            ];
        }
    }

    private static DateTime TimeOf(string[] line) => DateTime.Parse(line[0], CultureInfo.InvariantCulture);

    /// <summary>
    /// The way into the game, and what leads through it. All else happens to everybody again and again.
    /// </summary>
    private static bool IsStep(string name) =>
        name is "NEW_GAME" or "START_TUTORIAL" or "COMPLETE_TUTORIAL" or "StartScreen_PressedPlayButton"
        || name.StartsWith("Funnel") || name.StartsWith("ContextTask");

    private sealed record Step(string Name, TimeSpan After);
}
