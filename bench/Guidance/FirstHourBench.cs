using Vexils.Game.Art.Models;
using Vexils.Game.Start;

namespace Vexils.Bench.Guidance;

/// <summary>
/// A bot clicks only what the needle points at: through the first hour, and then through each small task. Needs a
/// display.
/// </summary>
public static class FirstHourBench
{
    /// <summary>
    /// first-hour [--seed 1] [--seeds 1] [--tasks Jump ...]. The last leaves out the hour and all other tasks.
    /// </summary>
    public static void Run(string[] args)
    {
        string[] tasks = [.. args.SkipWhile(arg => arg != "--tasks").Skip(1)];
        int first = args.Option("--seed", 1), count = tasks.Length > 0 ? 0 : args.Option("--seeds", 1);
        GameWindow.Open("Bench", Screen.DesignWidth, Screen.DesignHeight, isHidden: true);
        Problems.Reported += (message, error) => Log.Error(LogCategoryType.HostLog, "{0} {1}", message, error);
        using (var world = new HeadlessWorld())
        {
            Model.Cache = new MeshCache(Path.Combine("artifacts", "cache", "meshes"));
            MainGame.Create();
            var hours = new FirstHours();
            for (int seed = first; seed < first + count; seed++)
                hours.Run(seed);
            if (count > 0)
                File.Copy(UserFolders.EventsFile, Path.Combine("artifacts", "first-hour.tsv"), overwrite: true);
            TaskRounds.Run(world, first, tasks);
            Session.Instance.DeinitThread();
            Frame.Clear();
        }

        GameWindow.Close();
    }
}
