using System.Diagnostics;

namespace Vexils.Bench;

/// <summary>A thousand ships with money to spend refit at their ports, round after round: refit [--rounds 5].</summary>
internal static class RefitBench
{
    private const int Ships = 1000;
    private const int Purse = 200_000;

    public static void Run(string[] args)
    {
        using var world = new HeadlessWorld();
        world.NewGame(args.Option("--seed", 1));
        var docked = Galaxy.Instance.allActors
            .Where(actor => actor is { isPlayer: false, noRefit: false, port: not null } && actor.IsNormalShip())
            .ToList();

        for (int round = 1; round <= args.Option("--rounds", 5); round++)
        {
            long allocated = GC.GetAllocatedBytesForCurrentThread();
            var watch = Stopwatch.StartNew();
            for (int i = 0; i < Ships; i++)
            {
                var actor = docked[i % docked.Count];
                actor.propMoney = Purse;
                actor.ship.Refit(unrestrictedUpgrade: true);
            }

            double bytes = (GC.GetAllocatedBytesForCurrentThread() - allocated) / (double)Ships;
            Console.WriteLine($"round {round}: {Ships} refits in {watch.Elapsed.TotalMilliseconds:0.0} ms, "
                + $"{bytes:0} bytes each with the items made for it");
        }
    }
}
