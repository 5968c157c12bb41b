namespace Vexils.World.Tests.Tutorial;

/// <summary>One small task in a game where it fits.</summary>
internal static class TaskStage
{
    public static ITutorialTasksService Tasks => ServiceLocator.Get<ITutorialTasksService>();

    public static TutorialTask Task(string id) => TutorialTasksService.All.Single(task => task.Id == id);

    /// <summary>Has all others done, long enough ago for those that build on them.</summary>
    public static void LeaveOnly(string id)
    {
        int wait = Task(id).After.Select(before => before.Days).DefaultIfEmpty().Max();
        Galaxy.Instance.turn -= wait;
        foreach (var other in TutorialTasksService.All.Where(task => task.Id != id))
            Tasks.Skip(other);
        Galaxy.Instance.turn += wait;
    }

    /// <summary>Fails if the task doesn't fit, and returns what it points at first.</summary>
    public static Spot? Lead(string id)
    {
        LeaveOnly(id);
        Tasks.Lead(Task(id));
        Assert.Equal(id, Tasks.Led?.Id);
        return Tasks.Next;
    }

    /// <summary>Fails if the task isn't done. Returns the deed that pays for it.</summary>
    public static Deed RewardOf(string id)
    {
        var deed = Tasks.TakingReward(Task(id));
        Assert.Null(deed.WhyNot());
        return deed;
    }
}
