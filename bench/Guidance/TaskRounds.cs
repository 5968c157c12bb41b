using Vexils.Game.Contexts;
using Vexils.Game.Tests.Ui.Guidance;

namespace Vexils.Bench.Guidance;

/// <summary>Each small task in a game where it fits: led by the needle alone, and done.</summary>
internal static class TaskRounds
{
    /// <summary>What each needs besides a new game. The player waits in the home port, or where this leaves him.</summary>
    private static readonly Dictionary<string, Action<Player>> stages = new()
    {
        ["BuyWeapon"] = player =>
        {
            player.propMoney = 5000;
            player.SetPort(player.CurrentStar.planetList.First(planet =>
                planet.inNormalOwner && planet.GetEquipmentList().Any(ware => ware is Weapon)));
        },
        ["Jump"] = player => player.CheatTakeOff(),
        ["PlanetLanding"] = _ => { },
    };

    private static ITutorialTasksService Tasks => ServiceLocator.Get<ITutorialTasksService>();

    public static void Run(HeadlessWorld world, int seed)
    {
        foreach (var task in TutorialTasksService.All)
        {
            if (!stages.TryGetValue(task.Id, out var stage))
                throw new InvalidOperationException($"{task.Id} has no stage.");
            world.NewGame(seed);
            var player = GameController.Instance.player!;
            stage(player);
            ServiceLocator.Get<IPlayerControllerService>().SwitchContextTo(player.port);
            Console.WriteLine($"{task.Id}: {string.Join(", ", Lead(task))}");
        }
    }

    /// <summary>All others are done, long enough ago for those that build on them.</summary>
    private static List<SpotName> Lead(TutorialTask task)
    {
        int wait = task.After.Select(before => before.Days).DefaultIfEmpty().Max();
        Galaxy.Instance.turn -= wait;
        foreach (var other in TutorialTasksService.All.Where(other => other != task))
            Tasks.Skip(other);
        Galaxy.Instance.turn += wait;

        var captain = new LedCaptain();
        while (!ContextManager.Instance.IsAtRest)
            captain.Step();
        Tasks.Lead(task);
        if (Tasks.Led != task)
            throw new InvalidOperationException($"{task.Id} doesn't fit its stage.");
        return captain.Follow(() => Tasks.Completed == task);
    }
}
