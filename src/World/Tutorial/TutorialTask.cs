using Vexils.World.Tutorial.Tasks;

namespace Vexils.World.Tutorial;

/// <summary>
/// A small task that teaches one thing. It remembers no step: whenever it is asked, it names the next thing that
/// counts. Its conditions change nothing and draw no numbers.
/// </summary>
/// <param name="Id">Its row in <c>TutorialTaskConfig.json</c>, its text, and its place in saves.</param>
public sealed record TutorialTask(string Id)
{
    /// <summary>The name under which its moments are counted.</summary>
    public required string Event { get; init; }

    /// <summary>Tasks that come first, and how many days ago they have to be done.</summary>
    public (string Task, int Days)[] After { get; init; } = [];

    /// <summary>It is offered before all others, and only done by whoever it was offered to.</summary>
    public bool IsUrgent { get; init; }

    /// <summary>It is no task for the player's side, and those after it don't wait for it.</summary>
    public Func<bool> IsBarred { get; init; } = static () => false;

    /// <summary>It may be offered now.</summary>
    public required Func<bool> Fits { get; init; }

    /// <summary>
    /// Asked only where it fits. Whoever can't pay for it is shown something else, as long as there is anything else.
    /// </summary>
    public Func<bool> IsWithinMeans { get; init; } = static () => true;

    /// <summary>Whoever is led through it stays with it while this holds, even if it no longer fits.</summary>
    public Func<bool> GoesOn { get; init; } = static () => false;

    /// <summary>Hears the event that completes it, see <see cref="TaskTopic.On{T}"/>.</summary>
    public required Func<Action, IDisposable> Done { get; init; }

    /// <summary>The world shows that it was done, even if nobody heard the event: it counts after all.</summary>
    public Func<bool> IsLongDone { get; init; } = static () => false;

    /// <summary>None where there is nothing to point at.</summary>
    public required Func<Spot?> Next { get; init; }

    public string Text => $"TutorialTask_{Id}".Translate();

    public Price Reward => Array.Find(TutorialTaskConfig.Instance._tasks, row => row.Id == Id) switch
    {
        { RewardCurrency: RewardCurrency.Cubits, RewardValue: var cubits } => new Price(Cubits: cubits),
        var row => new Price(row?.RewardValue ?? 0),
    };

    /// <summary>It can be waved away for good. Work for credits waits until it is wanted.</summary>
    public bool MayBeSkipped => Reward.Cubits > 0;
}
