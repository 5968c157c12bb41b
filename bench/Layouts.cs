using System.Diagnostics;
using Vexils.World.Config;
using Vexils.World.Config.Kinds.Parties;
using Vexils.World.Config.Tables.Trade;
using Vexils.World.Galaxies;
using Vexils.World.Galaxies.Layout;

namespace Vexils.Bench;

/// <summary>
/// Lays out many galaxies: how long one takes, whether all are valid, and what it takes to travel them.
/// </summary>
internal static class Layouts
{
    public static void Run(string[] args)
    {
        int seeds = args is [string count, ..] ? int.Parse(count) : 10_000;
        var watch = Stopwatch.StartNew();
        GameData.Load();
        Console.WriteLine($"Tables and texts loaded and checked in {watch.ElapsedMilliseconds} ms");

        int rings = EconomyConfig.Instance.constellationSectors.Length;
        List<double> times = [];
        List<int>[] jumps = [.. Enumerable.Range(0, rings + 1).Select(_ => new List<int>())];
        List<string> faults = [];
        for (int seed = 0; seed < seeds; seed++)
        {
            var race = (RaceType)(seed % 5);
            watch.Restart();
            Galaxy galaxy = LayoutAudit.LayOut(seed, race);
            times.Add(watch.Elapsed.TotalMilliseconds);
            faults.AddRange(LayoutAudit.Faults(galaxy, race).Select(fault => $"seed {seed}: {fault}"));
            for (int ring = 0; ring <= rings; ring++)
                jumps[ring].Add(JumpReach.JumpToJoin(galaxy, ring));
        }

        Console.WriteLine($"{seeds} layouts, {faults.Count} faults; ms each: first {times[0]:F0}, {Spread(times)}");
        faults.Take(20).ToList().ForEach(Console.WriteLine);
        for (int ring = 0; ring <= rings; ring++)
            Console.WriteLine(
                $"Jump that joins rings 0 to {ring}: {Spread(jumps[ring])}; {LevelFor(jumps[ring].Max())}");
        Environment.ExitCode = faults.Count > 0 ? 1 : 0;
    }

    private static string Spread<T>(List<T> values)
    {
        T[] sorted = [.. values.Order()];
        return $"median {sorted[sorted.Length / 2]:F0}, 99 % {sorted[sorted.Length * 99 / 100]:F0}, "
            + $"most {sorted[^1]:F0}";
    }

    private static string LevelFor(int jump) =>
        Enumerable.Range(1, GameConst.MaxTechLevel).FirstOrDefault(level => JumpReach.RangeOnSale(level) >= jump)
            is > 0 and var level ? $"on sale from tech level {level}" : "NEVER on sale";
}
