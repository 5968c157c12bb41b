namespace Vexils.Bench.Living;

/// <summary>
/// How long the research on each kling series takes a captain who brings every find home to it:
/// <c>research [--seed 1] [--days-per-kling 10]</c>. A fight takes some five days, and so do the ways.
/// </summary>
internal static class ResearchBench
{
    private const int MostYears = 10;

    public static void Run(string[] args)
    {
        int daysPerKling = args.Option("--days-per-kling", 10);
        using var world = new HeadlessWorld();
        world.NewGame(args.Option("--seed", 1));
        var galaxy = Galaxy.Instance;
        List<RurerSeries> open = [.. Enum.GetValues<RurerSeries>()];
        int finds = 0, size = 0;
        for (int day = 1; day <= MostYears * HeadlessWorld.DaysInYear && open.Count > 0; day++)
        {
            GameController.Instance.player!.isGod = true;
            world.PlayDay();

            // Every other kling leaves something to bring home.
            if (day % (2 * daysPerKling) == 0)
            {
                finds++;
                size += Bring(galaxy, open);
            }

            foreach (var series in open.Where(series => galaxy.SBOpen(series)).ToList())
            {
                open.Remove(series);
                Console.WriteLine($"{series}: {(double)day / HeadlessWorld.DaysInYear:0.0} years, "
                    + $"{finds} finds of {size / finds} on average");
            }
        }

        open.ForEach(series => Console.WriteLine($"{series}: not in {MostYears} years"));
    }

    private static int Bring(Galaxy galaxy, List<RurerSeries> divisions)
    {
        var items = ServiceLocator.Get<IItemService>();
        var find = items.CreateUselessItem("Remains", divisions[0], galaxy.turn);
        int size = find.GetSize();
        divisions.ForEach(series => galaxy.PassRurerItems(series, size));
        items.RemoveItem(find);
        return size;
    }
}
