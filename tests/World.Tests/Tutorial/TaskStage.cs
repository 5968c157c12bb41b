namespace Vexils.World.Tests.Tutorial;

/// <summary>One small task in a game where it fits.</summary>
internal static class TaskStage
{
    public static ITutorialTasksService Tasks => ServiceLocator.Get<ITutorialTasksService>();

    public static TutorialTask Task(string id) => TutorialTasksService.All.Single(task => task.Id == id);

    /// <summary>Fails if the task doesn't fit, and returns what it points at first.</summary>
    public static Spot? Lead(string id)
    {
        TaskStages.LeaveOnly(id);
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
