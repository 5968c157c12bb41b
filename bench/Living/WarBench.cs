namespace Vexils.Bench.Living;

/// <summary>Who holds the stars, year by year: <c>war [--seed 1] [--seeds 1] [--years 10]</c>.</summary>
internal sealed class WarBench
{
    private readonly Galaxy galaxy = Galaxy.Instance;
    private readonly StarOwners[] holders = [.. Galaxy.Instance.starList.Select(star => star.status.owners)];
    private readonly int[] captures = new int[3];
    private readonly YearTable table = new();
    private int lastCaptureDay = Galaxy.Instance.turn;
    private int longestLull;
    private int battleDays;
    private int groups;
    private int zodireRaids;
    private int zodireStage;

    public static void Run(string[] args)
    {
        foreach (var seed in args.Seeds())
        {
            Console.WriteLine($"seed: {seed}");
            using var world = new HeadlessWorld();
            world.NewGame(seed);
            new WarBench().Watch(world, args.Option("--years", 10));
        }
    }

    private void Watch(HeadlessWorld world, int years)
    {
        PrintYear();
        for (int year = 0; year < years; year++)
        {
            world.WatchYear(NoteDay);
            PrintYear();
        }

        Console.WriteLine($"longest lull days: {longestLull}");
    }

    private void NoteDay()
    {
        foreach ((int index, Star star) in galaxy.starList.Index())
        {
            battleDays += star.status.battle ? 1 : 0;
            if (holders[index] == star.status.owners)
                continue;

            holders[index] = star.status.owners;
            captures[(int)star.status.owners]++;
            lastCaptureDay = galaxy.turn;
        }

        longestLull = Math.Max(longestLull, galaxy.turn - lastCaptureDay);
        groups += ServiceLocator.Get<ILiberatorService>().GetLiberationGroupList()
            .Count(group => group.day == galaxy.turn - 1);
        if (zodireStage < (int)ZodireStage.HoleOpen && galaxy.zodireAttackState >= (int)ZodireStage.HoleOpen)
            zodireRaids++;
        zodireStage = galaxy.zodireAttackState;
    }

    private void PrintYear()
    {
        table.Print(
            ("flags", holders.Count(StarOwners.Normals)),
            ("kling", holders.Count(StarOwners.Klings)),
            ("clan", holders.Count(StarOwners.Pirates)),
            ("+flag", captures[(int)StarOwners.Normals]),
            ("+klng", captures[(int)StarOwners.Klings]),
            ("+clan", captures[(int)StarOwners.Pirates]),
            ("battles", (double)battleDays / HeadlessWorld.DaysInYear),
            ("groups", groups),
            ("raids", zodireRaids),
            ("bosses", galaxy.allActors.Count(actor => actor.IsRurerBoss())),
            ("tech", galaxy.techLevel),
            ("warriors", Ships(TShipType.Warrior).Count()),
            ("klings", Ships(TShipType.Rurer).Count()),
            ("pirates", Ships(TShipType.Pirate).Count()),
            ("vexils", Ships(TShipType.Vexil).Count()),
            ("traders", Ships(TShipType.Transport).Count()),
            ("warrior-k", MedianStrength(TShipType.Warrior)),
            ("kling-k", MedianStrength(TShipType.Rurer)),
            ("pirate-k", MedianStrength(TShipType.Pirate)));
        Array.Clear(captures);
        battleDays = groups = zodireRaids = 0;
    }

    private IEnumerable<Character> Ships(TShipType kind) => galaxy.allActors.Where(actor => actor.shipType == kind);

    private double MedianStrength(TShipType kind) =>
        Ships(kind).Select(actor => actor.strength).Order().ToArray() is [_, ..] all
            ? Math.Round(all[all.Length / 2] / 1000) : 0;
}
