using Vexils.Game.Space.Hand;
using Vexils.Game.Ui.GalaxyMap;
using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Hud.Shortcuts;

namespace Vexils.Game.Ui.Hud.Bars;

/// <summary>
/// One line that tells a captain what else to try after the first hour. It goes for good once all has been tried.
/// Whoever leads the player by the hand has the line for that time.
/// </summary>
public sealed class FirstSteps : Row
{
    private const int LastDay = 30, DaysToRead = 7;

    // The bars are made anew in every place; what has been tried outlives them, though not the sitting.
    private static readonly HashSet<Step> tried = [];
    private static int triedInGame;
    private static int? driveShownOn;

    private readonly Player player;
    private readonly Label line = new PlainLabel(size: TextSize.Row) { Anchor = Anchor.Left };

    public FirstSteps(Player player)
    {
        (this.player, Gap, Padding, Opacity) = (player, 12, (34, 3), 0);
        Add(new Sketch((canvas, box) =>
            canvas.Diamond(box.Centre, 5, Palette.Gold)) { Width = 10, Anchor = Anchor.Left },
            line);
        if (triedInGame != GameController.Instance.seed || Days.PlayerDay == 1)
        {
            tried.Clear();
            driveShownOn = null;
        }

        triedInGame = GameController.Instance.seed;
    }

    private enum Step { None, Course, Play, Look, Land, TakeOff, Map, DoubleClick, Afterburner }

    private static bool IsLearning => !tried.Contains(Step.Land) || !tried.Contains(Step.Map);

    private static GameTimeController Days => GameTimeController.Instance;

    protected override void Update()
    {
        if (!GameController.Instance.IsGalaxyAtRest())
            return;
        if (GameScreens.Instance.Current is MapScreen)
            tried.Add(Step.Map);
        bool isFlying = player.isAlive && GameScreens.Instance.Current is null;
        bool isTaught = Days.PlayerDay <= LastDay && !ServiceLocator.Get<ITutorialService>().WasDeclined;
        var next = isFlying && isTaught ? NextStep() : Step.None;
        if (isFlying && next == Step.None && HasNewDrive)
            next = Step.Afterburner;
        string text = Guide.Instance.Lesson is { } lesson ? lesson.Hint
            : next == Step.None ? ""
            : $"UI_Hint_{next}".Translate();
        float goal = text == line.Text && text != "" ? 1 : 0, change = Clock.UnscaledDelta / Pace.Fade;
        Opacity = Math.Clamp(goal, Opacity - change, Opacity + change);
        if (Opacity == 0)
            line.Text = text;
    }

    protected override void Draw(Canvas canvas)
    {
        var cloth = Palette.Ink.Fade(.72f);
        var end = Bounds with { Width = 60 };
        canvas.Gradient(end, cloth.Fade(0), cloth, isSideways: true);
        canvas.Fill(Bounds.Inside((end.Width, 0)), cloth);
        canvas.Gradient(end with { X = Bounds.Right - end.Width }, cloth, cloth.Fade(0), isSideways: true);
    }

    /// <summary>
    /// No first hull has an afterburner, so it comes when hints are long over. It stays for a few days at most.
    /// </summary>
    private bool HasNewDrive => Front.Flow.CurrentContext == GameContext.SPACE && !Days.IsDayRunning
        && Drives.HasAfterburner(player) && Novelty.Is(Novelty.Afterburner)
        && Days.PlayerDay - (driveShownOn ??= Days.PlayerDay) <= DaysToRead;

    private Step NextStep()
    {
        if (DialogContext.propMandatoryDialog)
            return Step.None;
        if (Front.Flow.CurrentContext != GameContext.SPACE)
        {
            tried.Add(Step.Land);
            return tried.Contains(Step.TakeOff) ? Step.None : Step.TakeOff;
        }

        if (tried.Contains(Step.Land))
            tried.Add(Step.TakeOff);
        if (Days.IsDayRunning)
            return IsLearning ? Step.Look : Step.None;
        return SpaceSelection.Selected is null ? NextStepBetweenDays()
            : SpaceHand.HasGivenObviousOrder ? Step.None
            : Step.DoubleClick;
    }

    private Step NextStepBetweenDays()
    {
        if (player.OrderType != GlobalTaskType.None)
        {
            // The routes of the first hour were laid from the journal.
            if (Guide.Instance.Lesson is null)
                tried.Add(Step.Course);
            return IsLearning ? Step.Play : Step.None;
        }

        return !IsLearning ? Step.None
            : !tried.Contains(Step.Course) ? Step.Course
            : !tried.Contains(Step.Land) ? Step.Land
            : Step.Map;
    }
}
