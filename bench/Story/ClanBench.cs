namespace Vexils.Bench.Story;

/// <summary>
/// Plays the career in the clan from the first word at a pirate base to the lion's share, with a save and a load after
/// every step: <c>clan [--seed 1] [--seeds 1] [--only 5]</c>, where the last asks for a single share. The captain
/// begins with the ship and purse of a new game, and lives by what he robs, finds and is paid for letters: ships,
/// repairs and bail are his own affair. Only charts are given to him, and on the clan's errands he can neither die nor
/// wear out his ship, except under the guns of the purser's guards.
/// </summary>
internal static class ClanBench
{
    public static void Run(string[] args)
    {
        int only = args.Option("--only", 0);
        foreach (var seed in Enumerable.Range(args.Option("--seed", 1), args.Option("--seeds", 1)))
        {
            using var world = new HeadlessWorld();
            world.NewGame(seed);
            var captain = new ClanCaptain(world, seed);
            try
            {
                captain.Join();
                for (int rank = Math.Max(1, only); rank <= (only > 0 ? only : (int)PirateRankType.Baron); rank++)
                {
                    if (only > 0)
                        captain.BeGiven(rank);
                    else
                        captain.EarnPoints(rank, rank == (int)PirateRankType.Baron ? ClanCaptain.Invitation : 0);
                    string deed = captain.WinShare(rank);
                    Console.WriteLine($"seed {seed}, year {captain.Years:0.0}: {(PirateRankType)rank} by {deed}");
                }
            }
            catch (StoryStuckException stuck)
            {
                Console.WriteLine($"seed {seed}, year {captain.Years:0.0}: STUCK: {stuck.Message}");
                Environment.ExitCode = 1;
            }
        }
    }
}
