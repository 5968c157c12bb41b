namespace Vexils.World.Time;

/// <summary>
/// The day clock: turns frames into days. A day is two seconds long and has 50 steps in the player's star. The other
/// stars go first, on the day thread; the steps wait for them and catch up, so that only one thread ever changes the
/// galaxy and a day comes out the same at every frame rate.
/// </summary>
public sealed partial class GameTimeController : Singleton<GameTimeController>, ISerializable
{
    public const float DayLength = 2f;
    public const float StepLength = 0.04f;
    public const int LastStep = 49;

    // A frame that took longer slows the film down; it does not make it leap.
    private const float LongestFrame = 0.25f;

    private readonly List<Action> handlersList = [];
    private readonly List<Action> realtimeHandlers = [];
    private readonly List<BlockRealtimeEvent> blockRealtimeEvents = [];
    private bool autoStartNewDay;
    private bool forcePause;
    private bool pausesComingDay;
    private bool isDayPaused;

    /// <summary>Raised at the end of every frame.</summary>
    public event Action? UpdateEvent;

    public int totalDaysPast { get; private set; }

    public DateTime startDate { get; private set; } = FirstDate;

    public bool dayFinished { get; private set; } = true;

    /// <summary>The day that is being played, or is next, as the player counts: the first is 1.</summary>
    public int PlayerDay => PlayerDayOf(totalDaysPast);

    public bool playerClickedStartNewDay { get; private set; }

    /// <summary>A day is under way or about to begin.</summary>
    public bool IsDayRunning => !dayFinished || playerClickedStartNewDay;

    public float timeElapsed { get; private set; }

    public int currentStep { get; private set; } = -1;

    public bool movieVisible { get; private set; }

    /// <summary>The star in which the player began the running day.</summary>
    public Star? PlayedStar { get; private set; }

    private static DateTime FirstDate => DateTime.FromOADate(GameTimeConfig.Instance.FirstDate);

    private static GameController Game => GameController.Instance;

    private static bool IsPlayerAway => ApplicationPauseHandler.Instance.IsPaused;

    public void StartNewDay() => playerClickedStartNewDay = true;

    public void StopDayStart() => playerClickedStartNewDay = pausesComingDay = false;

    public bool SetAutoStartNewDay()
    {
        autoStartNewDay = true;
        return !forcePause;
    }

    /// <summary>Any day as the player counts; those before the first are 0 and less.</summary>
    public static int PlayerDayOf(int turn) => turn - GameController.DaysBeforePlayer + 1;

    public void StopAutoStartNewDay() => autoStartNewDay = false;

    public bool IsAutoStartNewDay() => autoStartNewDay && !forcePause;

    public bool IsForcePause() => forcePause;

    /// <summary>The running day, or the one that is just about to start, is the last for now.</summary>
    public void SetForcePause()
    {
        forcePause |= !dayFinished;
        pausesComingDay |= dayFinished && playerClickedStartNewDay;
    }

    /// <summary>
    /// For those who find, while a day is being wound up, that the player should look before the next.
    /// </summary>
    public void SetForcePauseOnPlay() => forcePause |= dayFinished;

    public void AddDays(int days) => totalDaysPast += days;

    /// <summary>Runs once, when the day finishes.</summary>
    public void AddTodayEvent(Action action) => handlersList.Add(action);

    /// <summary>Runs once, in the next frame in which the day thread rests.</summary>
    public void AddRealtimeEvent(Action action) => realtimeHandlers.Add(action);

    public void AddBlockRealtimeEvent(BlockRealtimeEvent effect) => blockRealtimeEvents.Add(effect);

    public DateTime GetDate() => startDate.AddDays(totalDaysPast - GameTimeConfig.Instance.DayBeforeStart);

    public void Update(float deltaTime)
    {
        if (Game.isSavingGame || Game.IsAbandoned)
            return;

        if (playerClickedStartNewDay && dayFinished && !IsPlayerAway && Game.IsGalaxyAtRest())
            TryStartDay();

        if (isDayPaused)
            isDayPaused = blockRealtimeEvents.Count > 0;
        else if (!dayFinished)
            DayTimer(Math.Min(deltaTime, LongestFrame));

        if (Game.IsGalaxyAtRest())
            RunOnce(realtimeHandlers);
        blockRealtimeEvents.RemoveAll(static effect => effect.IsFinished());
        UpdateEvent?.Invoke();
    }

    /// <summary>
    /// Plays one whole day without frames. False when it could not start: a request awaits an answer.
    /// </summary>
    public bool PlayDay()
    {
        if (dayFinished && !TryStartDay())
            return false;

        Game.WaitForOtherStars();
        while (!dayFinished && !isDayPaused)
            DayTimer(DayLength);
        return true;
    }

    /// <summary>Brings the running day to its end at once, whatever holds it, and lets no other follow.</summary>
    public void FinishRunningDay()
    {
        SetForcePause();
        while (!dayFinished)
        {
            blockRealtimeEvents.Clear();
            isDayPaused = false;
            PlayDay();
        }
    }

    public void Clear()
    {
        handlersList.Clear();
        realtimeHandlers.Clear();
        blockRealtimeEvents.Clear();
        eventList.Clear();
        playerClickedStartNewDay = forcePause = pausesComingDay = autoStartNewDay = isDayPaused = false;
        dayFinished = true;
        timeElapsed = 0;
        currentStep = -1;
        totalDaysPast = 0;
        startDate = FirstDate;
        PlayedStar = null;
    }

    public void Serialize(SaveArchive archive)
    {
        totalDaysPast = archive.Value(totalDaysPast);
        startDate = archive.DateText(startDate);
    }

    private static void RunOnce(List<Action> actions)
    {
        while (actions.Count > 0)
        {
            var action = actions[0];
            actions.RemoveAt(0);
            Guarded(action);
        }
    }

    private static void Guarded(Action action) =>
        action.SafeCall(static error => Log.Exception(LogCategoryType.GameLogic, error));
}
