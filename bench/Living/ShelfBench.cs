namespace Vexils.Bench.Living;

/// <summary>
/// What equipment is for sale on the captain's map, every fifty days: <c>shelves [--seed 1] [--days 400]</c>.
/// </summary>
internal static class ShelfBench
{
    private const int Step = 50;

    public static void Run(string[] args)
    {
        using var world = new HeadlessWorld();
        world.NewGame(args.Option("--seed", 1));
        HashSet<Equipment> seen = [];
        for (int day = 1; day <= args.Option("--days", 400); day++)
        {
            GameController.Instance.player!.isGod = true;
            world.PlayDay();
            seen.UnionWith(Wares());
            if (day % Step != 0)
                continue;

            Print(day, seen);
            seen.Clear();
        }
    }

    private static IEnumerable<Equipment> Wares() => Galaxy.Instance.starList
        .Where(star => star.VisibleOnMap && star.status.owners == StarOwners.Normals)
        .SelectMany(star =>
            star.planetList.Where(planet => planet.inNormalOwner).Concat<IHasSpaceport>(star.spaceBases))
        .SelectMany(port => port.GetEquipmentList());

    private static void Print(int day, HashSet<Equipment> seen)
    {
        Console.WriteLine($"day {day}, galaxy level {Galaxy.Instance.techLevel}");
        foreach (var kind in seen.Where(item => item is not Hull).GroupBy(KindOf).OrderBy(kind => kind.Key))
        {
            var levels = kind.CountBy(item => item.techLevel).OrderBy(level => level.Key)
                .Select(level => $"{level.Value} of level {level.Key}");
            int dearest = kind.Max(item => item.GetCost());
            Console.WriteLine($"  {kind.Key,-14}{string.Join(", ", levels)}; dearest {dearest}");
        }

        var best = seen.OfType<Weapon>().OrderByDescending(weapon => weapon.techLevel).Take(5)
            .Select(weapon => $"{weapon.type} {weapon.techLevel} for {weapon.GetCost()}");
        Console.WriteLine($"  best weapons: {string.Join(", ", best)}");
    }

    private static string KindOf(Equipment item) => item is Weapon ? nameof(Weapon) : item.type.ToString();
}
