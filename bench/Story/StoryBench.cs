namespace Vexils.Bench.Story;

/// <summary>
/// Plays the main story from the first landing to each of its endings, with a save and a load after every step:
/// <c>story [--seed 1] [--seeds 1]</c>. The captain can't die, and has a good ship, all charts and the programs that
/// the talks need. In the first galaxy one run earns them instead, which takes years.
/// </summary>
internal static class StoryBench
{
    private static readonly Ending[] endings =
    [
        new("Ravuvu shot", GameContext.COMICS_WIN_RAVUVU_DEAD, RurerSeries.Ravuvu),
        new("Ravuvu talked into ending himself", GameContext.COMICS_WIN_RAVUVU_DEAD, RurerSeries.Ravuvu,
            ProgramType.LogicalNegation, 21, 22, 23, 57, 58, 59, 60, 33, 36, 37, 63, 64),
        new("Ravuvu landed", GameContext.COMICS_WIN_RAVUVU_LAND, RurerSeries.Ravuvu,
            ProgramType.LogicalNegation, 21, 22, 23, 57, 58, 59, 60, 33, 36, 37, 63, 40, 41, 65),
        new("Zodire shot", GameContext.COMICS_WIN_ZODIRE_DEAD, RurerSeries.Zodire),
        new("Zodire talked into ending himself", GameContext.COMICS_WIN_ZODIRE_DEAD, RurerSeries.Zodire,
            ProgramType.Dematerial, 16, 17, 73, 74, 75, 76, 77, 78, 79, 80, 53),
        new("Zodire gone", GameContext.COMICS_WIN_ZODIRE_WARP, RurerSeries.Zodire,
            null, 16, 17, 73, 74, 75, 76, 77, 78, 79, 80, 81, 82, 83, 84, 85, 86, 50),
        new("Ruvaru shot", GameContext.COMICS_WIN_RUVARU_DEAD, RurerSeries.Ruvaru),
        new("Ruvaru sent into his star", GameContext.COMICS_WIN_RUVARU_STAR, RurerSeries.Ruvaru,
            ProgramType.Energotron, 21, 22, 23, 24, 25, 26, 38, 40, 39, 41, 44),
    ];

    public static Ending[] Fights => [endings[0], endings[3], endings[6]];

    /// <summary>Each steward is talked into leaving the war alive.</summary>
    public static Ending[] Partings => [endings[2], endings[5], endings[7]];

    public static void Run(string[] args)
    {
        int first = args.Option("--seed", 1);
        foreach (var seed in Enumerable.Range(first, args.Option("--seeds", 1)))
        {
            using var world = new HeadlessWorld();
            world.NewGame(seed);
            var captain = new StoryCaptain(world);
            if (!Try(seed, "the opening talks", captain.HearTheOpening))
                continue;

            byte[] opened = captain.Save();
            foreach (var ending in endings)
            {
                captain.Load(opened);
                Try(seed, ending.Name, () => captain.Play(ending));
            }

            if (seed == first)
            {
                captain.Load(opened);
                Try(seed, "a program earned, and Ravuvu talked into ending himself", () => captain.Earn(endings[1]));
            }
        }
    }

    private static bool Try(int seed, string what, Action play)
    {
        int start = Galaxy.Instance.turn;
        try
        {
            play();
            Console.WriteLine($"seed {seed}, {Galaxy.Instance.turn - start,4} days: {what}");
            return true;
        }
        catch (StoryStuckException stuck)
        {
            Console.WriteLine($"seed {seed}, {Galaxy.Instance.turn - start,4} days: NOT {what}: {stuck.Message}");
            Environment.ExitCode = 1;
            return false;
        }
    }
}
