namespace Vexils.World.Tutorial;

/// <summary>
/// The small tasks that follow the first hour. Whoever shows them asks in every frame; the day and a galaxy without a
/// screen never meet them.
/// </summary>
public interface ITutorialTasksService : IService
{
    /// <summary>The one that fits best now.</summary>
    TutorialTask? Offered { get; }

    /// <summary>The one that the player is led through.</summary>
    TutorialTask? Led { get; }

    /// <summary>The next thing that counts for it.</summary>
    Spot? Next { get; }

    /// <summary>A task that is done, also one that was never offered, and waits for its reward to be taken.</summary>
    TutorialTask? Completed { get; }

    /// <summary>Leads through a task from now on; none lets go.</summary>
    void Lead(TutorialTask? task);

    /// <summary>For good, and without a reward.</summary>
    void Skip(TutorialTask task);

    Deed TakingReward(TutorialTask task);

    /// <summary>The player has seen it, or its reward.</summary>
    void NoteShown(TutorialTask task);
}
