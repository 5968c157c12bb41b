using Vexils.Game.Sound;
using Vexils.Game.Ui.Hud.Bars;
using Vexils.Game.Ui.Hud.Targets;

namespace Vexils.Game.Ui.Guidance;

/// <summary>
/// The lower left corner, where the ship's voice offers a task, leads through it and pays. It stays out of the way of
/// days, screens, lists and enemies.
/// </summary>
public sealed class TaskCorner : Menu
{
    /// <summary>Her foot stands above the hoop, in a port in the same place.</summary>
    private const float AboveHoop = 304, WithoutHoop = 114;

    /// <summary>Seconds: nobody is spoken to on arrival, nor in the moment between two days.</summary>
    private const float SettlesIn = 2, CatchesBreath = .3f;

    private const int RefusalsBeforeSwitch = 3;

    // The bars are made anew in every place, so these outlive them.

    /// <summary>How often in a row she was told "Not now".</summary>
    private static int refusals;

    private static TutorialTask? completed;

    private readonly TaskSign sign = new() { IsActive = false };
    private readonly float foot;

    /// <summary>Beside a planet without ports stand probes and finds, and only the middle is free.</summary>
    private readonly bool isInMiddle;
    private TaskPanel? panel;
    private (TutorialTask? Task, Mood Mood) shown;
    private float quietFor = CatchesBreath - SettlesIn, ledFor;

    public TaskCorner(bool hasHoop)
    {
        (foot, isInMiddle) = hasHoop ? (AboveHoop, false) : (WithoutHoop, true);
        (sign.Anchor, sign.Y, sign.Click) = (Anchor.BottomLeft, -foot, HearOut);
        Add(sign);
    }

    /// <summary>What she covers now, so that nothing has to be read below her.</summary>
    public Rect Taken => panel is { IsActive: true } ? panel.Bounds : sign.IsActive ? sign.Bounds : default;

    private enum Mood { None, Offered, Led, Done }

    private static ITutorialTasksService Tasks => ServiceLocator.Get<ITutorialTasksService>();

    private static UIManager Ui => UIManager.Instance;

    private static GameTimeController Days => GameTimeController.Instance;

    private static bool IsQuiet => !Days.IsDayRunning && !Days.IsAutoStartNewDay()
        && GameController.Instance.player is { isAlive: true } && GameScreens.Instance.Current is null
        && !Ui.TransitionPanel.IsActive && !DialogContext.propMandatoryDialog;

    protected override void OnDestroyed()
    {
        if (Guide.Instance.Leader == Lead)
            Guide.Instance.Leader = null;
    }

    protected override void Update()
    {
        Guide.Instance.Leader ??= Lead;
        if (!GameController.Instance.IsGalaxyAtRest())
            return;
        ledFor = Tasks.Led is null ? 0 : ledFor + Clock.UnscaledDelta;
        GiveUp();
        var done = Tasks.Completed;
        TellOfReward(done);
        quietFor = IsQuiet ? quietFor + Clock.UnscaledDelta : MathF.Min(0, quietFor);
        Show(quietFor < CatchesBreath || !GameSettings.GivesAdvice() ? default
            : Tasks.Led is { } led ? (led, Mood.Led)
            : done is not null ? (done, Mood.Done)
            : Tasks.Offered is { } offered ? (offered, Mood.Offered)
            : default);

        // Lists and the panel of a target may need the corner for themselves.
        var target = (Ui.GetMenu(TargetMenu.MenuName) as TargetMenu)?.Panel;
        bool isCovered = PanelBottomController.Loaded?.MessageGroups.IsOpen == true
            || target?.Bounds.Overlaps(panel?.Bounds ?? default) == true;
        panel?.IsActive = !isCovered;
        sign.IsActive = !isInMiddle && (shown.Mood == Mood.Offered || (panel is not null && isCovered));
    }

    /// <summary>
    /// A step that nobody takes ends the leading, without a word. How long nothing was pointed at before doesn't count.
    /// </summary>
    private void GiveUp()
    {
        var patience = TutorialTaskConfig.Instance;
        bool isReading = GameScreens.Instance.Current is not null;
        if (Tasks.Led is not null && MathF.Min(ledFor, Guide.Instance.Waited)
            > (isReading ? patience._readingPeriod : patience._guidanceExpirationPeriod))
            Tasks.Lead(null);
    }

    /// <summary>Screens cover the corner, and the thread that led there ends without a word.</summary>
    private void TellOfReward(TutorialTask? done)
    {
        if (done == completed)
            return;
        completed = done;
        if (completed is not null && GameScreens.Instance.Current is not null && GameSettings.GivesAdvice())
            Ui.ShowPopupMessage(MessagePopup.POSITIVE, "UI_Tutorial_RewardWaits".Translate());
    }

    private void Show((TutorialTask? Task, Mood Mood) next)
    {
        if (next == shown)
            return;
        shown = next;
        panel?.RollUp(panel.Destroy);
        panel = next switch
        {
            ({ } task, Mood.Led) => TaskPanel.Leading(task, PutAway, () => Tasks.Skip(task)),
            ({ } task, Mood.Done) => TaskPanel.Done(task, () => Take(task)),
            _ => null,
        };
        if (next.Task is not { } now)
            return;
        sign.Hint = $"{now.Text}  {TaskPanel.Sum(now)}"
            + (refusals >= RefusalsBeforeSwitch ? $"\n{"UI_Tutorial_Switch".Translate()}" : "");
        sign.Asks &= !ServiceLocator.Get<ITutorialService>().WasDeclined;
        if (panel is null)
            return;
        Tasks.NoteShown(now);
        (panel.Anchor, panel.X, panel.Y) = isInMiddle
            ? (Anchor.Bottom, 0, -foot)
            : (Anchor.BottomLeft, Sizes.Margin, -foot);
        Add(panel);
    }

    private void HearOut()
    {
        if (shown.Mood == Mood.Offered)
            Tasks.Lead(shown.Task);
    }

    private void PutAway()
    {
        refusals++;
        Tasks.Lead(null);
    }

    private void Take(TutorialTask task)
    {
        var from = panel!.Bounds.At(Anchor.Top);
        if (!Orders.Do(Tasks.TakingReward(task)))
            return;
        refusals = 0;
        SoundManager.Play(SFXType.Sell);
        if (PanelTopController.Loaded?.PurseOf(task.Reward) is not { } purse)
            return;
        var coin = purse.Bounds.At(Anchor.Left) + new Vector2(12, 0);
        Guide.Instance.Add(new PayThread(from, coin, TaskPanel.Currency(task), TaskPanel.Sum(task)));
    }

    private Lesson? Lead()
    {
        if (Tasks is not { Led: { } task, Next: { } spot } || !GameSettings.GivesAdvice())
            return null;

        // Whoever has called waits for an answer, and the way back would be a no.
        if (spot.Name != SpotName.Answer
            && ServiceLocator.Get<IDialogService>().GetDialog() is { computerTalk: true, finished: false })
            return null;
        bool isOpen = panel is { IsActive: true };
        return new Lesson(spot)
        {
            Hint = isOpen ? "" : task.Text, Spool = isOpen ? SpoolTowards(Guide.Instance.Place) : null,
        };
    }

    /// <summary>The thread leaves the panel on the side where the needle is.</summary>
    private (Vector2, Vector2) SpoolTowards(Place? place)
    {
        var (box, goal) = (panel!.Bounds, place?.Hole.Box.Centre ?? Screen.Size);
        return goal.X > box.Right + 60 ? (box.At(Anchor.BottomRight) - new Vector2(0, 36), new Vector2(90, 0))
            : goal.Y > box.Bottom ? (box.At(Anchor.Bottom) - new Vector2(0, 12), new Vector2(0, 90))
            : (box.At(Anchor.Top), new Vector2(0, -90));
    }
}
