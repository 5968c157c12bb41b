using Vexils.Game.Contexts;
using Vexils.Game.Tests.Ui.Guidance;
using Vexils.World.Tests.Tutorial;

namespace Vexils.Bench.Guidance;

/// <summary>Each small task in a game where it fits: led by the needle alone, and done.</summary>
internal static class TaskRounds
{
    private static ITutorialTasksService Tasks => ServiceLocator.Get<ITutorialTasksService>();

    /// <param name="only">None for all.</param>
    public static void Run(HeadlessWorld world, int seed, string[] only)
    {
        foreach (var task in TutorialTasksService.All.Where(task => only.Length == 0 || only.Contains(task.Id)))
        {
            GameScreens.Instance.CloseAll();
            world.NewGame(seed);
            TaskStages.SetUp(task.Id);
            ServiceLocator.Get<IPlayerControllerService>().SwitchContextTo(GameController.Instance.player!.port);
            try
            {
                Console.WriteLine($"{task.Id}: {string.Join(", ", Lead(task))}");
            }
            catch (InvalidOperationException error)
            {
                Log.Error(LogCategoryType.HostLog, "{0}: {1}", task.Id, error.Message);
            }
        }
    }

    private static List<SpotName> Lead(TutorialTask task)
    {
        var captain = new LedCaptain();
        captain.StepUntil(() => ContextManager.Instance.IsAtRest);
        Tasks.Lead(task);
        if (Tasks.Led != task)
            throw new InvalidOperationException("It doesn't fit its stage.");
        return captain.Follow(() => Tasks.Completed == task);
    }
}
