/*
 * Decides which small lesson to offer the player, which one leads them on, and what has been done
 * and paid. One number per task is saved, holding the turn on which it was done and flags for what
 * was shown, counted and rewarded. The getters for the offered task, the led one and the next spot
 * call Ask first, which looks at the world again only if events have been told since the last
 * look, and otherwise leaves the former answers. Completion comes through the listeners set up in
 * OnInstalled, and each change of the led task makes the following getter look again.
 */
using System.Collections.Immutable;
using Vexils.World.Tutorial.Tasks;

namespace Vexils.World.Tutorial;

public sealed class TutorialTasksService : ITutorialTasksService, IRoflPriority, ISerializable, IDisposable
{
    private readonly List<IDisposable> listeners = [];
    /// <summary>
    /// A task without an entry isn't done. Inside an entry, Day bits that are all set mean the
    /// same, and any other value there is the turn on which it was done.
    /// </summary>
    private Dictionary<string, TaskMoments> moments = [];
    private List<TutorialTask> fitting = [];
    private TutorialTask? offered, led;
    private Spot? next;
    /// <summary>
    /// How many events had been told at the last look. Setting it to -1 asks for a new one.
    /// </summary>
    private int askedAfter = -1;
    /// <summary>
    /// The turn on which a reward was last taken. While it is null, no offer is held back by it.
    /// </summary>
    private int? paidOn;

    /// <summary>In the order in which they are offered.</summary>
    public static ImmutableArray<TutorialTask> All { get; } =
    [
        .. new TaskTopic[]
        {
            new FlyingTasks(), new LootTasks(), new FightingTasks(), new TradeTasks(), new FittingTasks(),
            new WorkshopTasks(), new JammerTasks(), new PeopleTasks(), new ProbeTasks(),
        }.SelectMany(topic => topic.All)
            .OrderBy(task => Array.FindIndex(TutorialTaskConfig.Instance._tasks, row => row.Id == task.Id)),
    ];

    public TutorialTask? Offered
    {
        get
        {
            Ask();
            return offered;
        }
    }

    public TutorialTask? Led
    {
        get
        {
            Ask();
            return led;
        }
    }

    public Spot? Next
    {
        get
        {
            Ask();
            return next;
        }
    }

    /// <summary>
    /// Goes by the moments alone and doesn't call Ask, so a task that only IsLongDone reveals turns
    /// up after another getter has asked. The first in the order of All wins.
    /// </summary>
    public TutorialTask? Completed
    {
        get
        {
            // Asked in every frame, and so without garbage.
            foreach (var task in All)
            {
                if (IsWaitingForReward(task))
                    return task;
            }

            return null;
        }
    }

    private static GameController Game => GameController.Instance;

    /// <summary>While the first hour leads, nothing else is suggested, and nothing counts.</summary>
    private static bool IsFirstHour => ServiceLocator.Get<ITutorialService>().IsTutorialActive();

    private static bool MayAsk => Game is { player: { isAlive: true, inWarp: false } } && Game.IsGameStarted()
        && Game.IsGalaxyAtRest()
        && !GameTimeController.Instance.IsDayRunning && !IsFirstHour;

    /// <summary>
    /// The enemies' weapons are measured against the player, not the other way round. Without a
    /// player, or with one who has landed, nobody is in reach.
    /// </summary>
    private static bool IsEnemyInReach => Game.player is { } player && !player.IsLanded()
        && player.CurrentStar.allSpaceActorsReadOnly.Any(actor => actor != player
            && actor.relations.ToActorType(player) == RelationType.War
            && actor.ship.GetEquipedWeapons().Exists(weapon => actor.IsInReach(weapon, player)));

    public void OnInstalled()
    {
        foreach (var task in All)
            listeners.Add(task.Done(() => Complete(task)));
        GameTimeController.Subscribe(this);
    }

    public void Dispose()
    {
        GameTimeController.Unsubscribe(this);
        listeners.ForEach(listener => listener.Dispose());
        listeners.Clear();
    }

    public void Lead(TutorialTask? task) => (led, next, askedAfter) = (task, null, -1);

    public void Skip(TutorialTask task)
    {
        Count(task, "Skipped");
        // This has to come before the flag is added, since it makes the entry that the next line
        // reads.
        SetDone(task);
        moments[task.Id] |= TaskMoments.Rewarded;
        askedAfter = -1;
    }

    /// <summary>
    /// The price is the reward with its sign turned, so paying it gives something. Only a done task
    /// waits for a reward, and a done task has an entry, which the change of its flags relies on.
    /// </summary>
    public Deed TakingReward(TutorialTask task) => new(
        () => IsWaitingForReward(task) ? null : "UI_Tutorial_Taken".Translate(),
        () =>
        {
            moments[task.Id] |= TaskMoments.Rewarded;
            paidOn = Galaxy.Instance.turn;
            Count(task, "RewardGot");
        },
        new Price(-task.Reward.Credits, -task.Reward.Cubits))
    {
        IsSaved = task.Reward.Cubits > 0,
    };

    public void NoteShown(TutorialTask task)
    {
        var moment = IsDone(task.Id) ? TaskMoments.RewardShown : TaskMoments.Shown;
        CountOnce(task, moment);
    }

    /// <summary>
    /// A flight stops where something else counts than to fly on. Whoever saw that before and flew on isn't stopped.
    /// </summary>
    public void OnPlayerTurnStart(int turn)
    {
        // Reads the fields and not the getters, so that the spot as it is now is compared with the
        // one found at the last look. If that was "NextDay" and is now another, the flight stops.
        if (led is not null && IsOpen(led) && Game.player is { isAlive: true, inWarp: false }
            && Guarded(led.Next) is { Name: not SpotName.NextDay and var name } && name != next?.Name)
        {
            Game.player.WhyStopped ??= led.Text;
            GameTimeController.Instance.SetForcePauseOnPlay();
        }
    }

    public void OnPlayerTurnEnd() { }

    public void Serialize(SaveArchive archive)
    {
        if (archive.Version < 24)
            return;

        List<string> tasks = [.. moments.Keys];
        archive.Texts(ref tasks);
        if (archive.Version == 24)
        {
            List<string> rewarded = [];
            archive.Texts(ref rewarded);
            // Version 24 holds two lists of names and no days. A task in the first gets Day bits
            // of 0, so it was done on turn 0; one that is only in the second stays undone but
            // rewarded.
            moments = tasks.Union(rewarded).ToDictionary(task => task, task =>
                (tasks.Contains(task) ? default : TaskMoments.Day)
                | (rewarded.Contains(task) ? TaskMoments.Rewarded : default));
            return;
        }

        List<uint> states = [.. moments.Values.Select(state => (uint)state)];
        archive.Values(ref states);
        // Names and states belong together by their position. If a name occurs twice, its last
        // state counts, where a plain ToDictionary would throw.
        if (archive.IsReading)
            moments = tasks.Zip(states).GroupBy(pair => pair.First)
                .ToDictionary(task => task.Key, task => (TaskMoments)task.Last().Second);

        // Whether tasks for cubits had been dropped; they no longer are.
        if (archive.Version >= 35)
            archive.Value(false);
    }

    /// <summary>Looks at the world again if anything has happened since.</summary>
    private void Ask()
    {
        if (askedAfter == EventManager.Told || !MayAsk)
            return;
        askedAfter = EventManager.Told;
        // Comes before the search for fitting tasks, because a task marked here may open those
        // after it. The query is lazy, so that already works for later ones in this same loop.
        foreach (var task in All.Where(task => IsOpen(task) && Guarded(task.IsLongDone)))
            SetDone(task);
        // If a task comes two days after another that was done on turn 10, it is open from turn 12
        // on.
        fitting = [.. All.Where(task => IsOpen(task) && Guarded(task.Fits))];
        fitting.ForEach(task => CountOnce(task, TaskMoments.Activated));

        led = led is not null && (fitting.Contains(led) || (IsOpen(led) && Guarded(led.GoesOn))) ? led : null;
        next = led is null ? null : Guarded(led.Next);

        // One that is on show stays there until it no longer fits. After a reward the next one waits for a new day.
        bool mayOffer = paidOn != Galaxy.Instance.turn && !IsEnemyInReach;
        var payable = fitting.FindAll(task => Guarded(task.IsWithinMeans));
        // The led task goes first, even when nothing else may be offered. Then come an urgent one,
        // the one already on show, the first that can be paid for, and at last the first that
        // merely fits.
        offered = led ?? (!mayOffer ? null : payable.Find(task => task.IsUrgent)
            ?? (offered is not null && payable.Contains(offered) ? offered
                : payable.FirstOrDefault() ?? fitting.FirstOrDefault()));
    }

    /// <summary>A task that fails is logged, and isn't there.</summary>
    private static T? Guarded<T>(Func<T?> question)
    {
        try
        {
            return question();
        }
        catch (Exception error)
        {
            Log.Exception(LogCategoryType.GameLogic, error);
            return default;
        }
    }

    /// <summary>It isn't done, and all that comes before it is.</summary>
    private bool IsOpen(TutorialTask task) => !IsDone(task.Id) && Array.TrueForAll(task.After, before =>
        (IsDone(before.Task) && Galaxy.Instance.turn - DayOf(before.Task) >= before.Days)
        || All.Any(first => first.Id == before.Task && first.IsBarred()));

    private void Complete(TutorialTask task)
    {
        // An urgent task counts only if it fitted at the last look or still goes on. The check for
        // being open also turns away a second event for a task that is done.
        if (IsFirstHour || !IsOpen(task) || (task.IsUrgent && !fitting.Contains(task) && !task.GoesOn()))
            return;
        SetDone(task);
        Count(task, "Completed");
        // Another led task stays led, but its next spot is looked up again.
        Lead(led == task ? null : led);
    }

    /// <summary>
    /// Replaces the Day bits and keeps the flags, so what was counted before isn't counted again.
    /// </summary>
    private void SetDone(TutorialTask task) =>
        moments[task.Id] = MomentsOf(task.Id) & ~TaskMoments.Day | (TaskMoments)Galaxy.Instance.turn & TaskMoments.Day;

    private TaskMoments MomentsOf(string task) => moments.GetValueOrDefault(task, TaskMoments.Day);

    private int DayOf(string task) => (int)(MomentsOf(task) & TaskMoments.Day);

    private bool IsDone(string task) => (MomentsOf(task) & TaskMoments.Day) != TaskMoments.Day;

    private bool IsWaitingForReward(TutorialTask task) =>
        IsDone(task.Id) && !MomentsOf(task.Id).HasFlag(TaskMoments.Rewarded);

    private void CountOnce(TutorialTask task, TaskMoments moment)
    {
        if (MomentsOf(task.Id).HasFlag(moment))
            return;
        // MomentsOf supplies the full Day bits for a task without an entry, so a flag alone never
        // makes it look done.
        moments[task.Id] = MomentsOf(task.Id) | moment;
        Count(task, $"{moment}");
    }

    private static void Count(TutorialTask task, string moment) =>
        Front.Telemetry.LogEvent($"{task.Event}_{moment}");
}
