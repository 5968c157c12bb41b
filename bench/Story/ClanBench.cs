using Vexils.Bench.Measuring;

namespace Vexils.Bench.Story;

/// <summary>
/// Buys the peace of the clan, fights beside the flags as one of the clan, and plays the career in it from the first
/// word at a pirate base to the lion's share, with a save and a load after every step: <c>clan [--seed 1] [--seeds 1]
/// [--only 5]</c>, where the last asks for a single share, and 0 for none. The captain begins with the ship and purse
/// of a new game, and lives by what he robs, finds and carries on the way: ships, repairs and bail are his own affair.
/// Only charts are given to him, and on the clan's errands he can neither die nor wear out his ship, except under the
/// guns of the purser's guards.
/// </summary>
internal static class ClanBench
{
    /// <summary>The years of whoever doesn't get there.</summary>
    private const int Never = 99;

    private const int Everything = -1;

    public static void Run(string[] args)
    {
        int only = args.Option("--only", Everything);
        foreach (var seed in args.Seeds())
        {
            if (only is Everything or 0)
                StandingCaptain.Measure(seed);
            if (only == Everything)
                Figure.Print(seed, 0, "clan.years", PlayCareer(seed, 1, (int)PirateRankType.Baron) ?? Never);
            else if (only > 0)
                PlayCareer(seed, only, only);
        }
    }

    /// <returns>The years that it took; nothing if he got stuck.</returns>
    private static double? PlayCareer(int seed, int first, int last)
    {
        using var world = new HeadlessWorld();
        world.NewGame(seed);
        var captain = new ClanCaptain(world, seed);
        try
        {
            captain.Join();
            for (int rank = first; rank <= last; rank++)
            {
                if (first == last)
                    captain.BeGiven(rank);
                else
                    captain.EarnPoints(rank, rank == (int)PirateRankType.Baron ? ClanCaptain.Invitation : 0);
                string deed = captain.WinShare(rank);
                Console.WriteLine($"seed {seed}, year {captain.Years:0.0}: {(PirateRankType)rank} by {deed}");
            }

            return captain.Years;
        }
        catch (StoryStuckException stuck)
        {
            Console.WriteLine($"seed {seed}, year {captain.Years:0.0}: STUCK: {stuck.Message}");
            Environment.ExitCode = 1;
            return null;
        }
    }
}
