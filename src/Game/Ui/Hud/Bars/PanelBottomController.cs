using Vexils.Game.Space.Hand;
using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Hud.Feed;
using Vexils.Game.Ui.Port;

namespace Vexils.Game.Ui.Hud.Bars;

/// <summary>The player's main road: the ship's condition, the screens, and the button that moves time on.</summary>
public sealed partial class PanelBottomController : Menu
{
    /// <summary>Seconds: whoever wanted to stop the flight as it ended in a port means to stay there.</summary>
    private const float ComesToRest = .5f;

    private readonly Player player = GameController.Instance.player!;
    private (PlayButtonState State, int Day, string? Goal)? shown;
    private readonly PennantButton? homeButton;
    private bool _waitingForTakeOff;
    private float hereFor = ComesToRest;

    public PanelBottomController()
    {
        propState = Front.Flow.CurrentContext switch
        {
            GameContext.SPACE => BottomPanelState.SpaceOnly,
            GameContext.PLANET_EXPLORATION => BottomPanelState.Explore,
            _ => BottomPanelState.Landing,
        };
        homeButton = propState == BottomPanelState.SpaceOnly ? null : HomeButton();
        flightNote = propState == BottomPanelState.SpaceOnly ? new FlightNote(player) : null;
        TaskCorner = new TaskCorner(hasHoop: propState != BottomPanelState.Explore);
        BuildLayout();
    }

    private enum PlayButtonState { Normal, SecondBest, Playing, Pausing, TakeOff, Locked }

    public static PanelBottomController? Loaded =>
        UIManager.Instance.GetMenu(UIManager.bottomPanelKey) as PanelBottomController;

    public BottomPanelState propState { get; }

    private static GameTimeController Days => GameTimeController.Instance;

    private bool IsLeaving => _waitingForTakeOff || UIManager.Instance.TransitionPanel.IsActive;

    private static GameScreen? OpenScreen => GameScreens.Instance.Current;

    /// <summary>The signs of what is new, which only the bar in space has.</summary>
    public MessageGroups MessageGroups { get; } = new();

    public TaskCorner TaskCorner { get; }

    public PennantButton? ButtonOf(ScreenType screen) =>
        screenButtons.Find(button => button.Entry.Type == screen).Button;

    public void UpdateStatsPanel() => stats?.UpdatePlayerShipData();

    public void OnScreenBtn(ScreenType screen)
    {
        if (ButtonsBlocked())
            return;
        CloseLooseEnds();
        if (screen == ScreenType.SHOP)
            Orders.OnShowMarketClick(goods: false);
        else
            GameScreens.Instance.Toggle(screen);
    }

    /// <summary>Starts the next day; under way, ends the flight with this one.</summary>
    public void OnPlayBtn()
    {
        if (!Orders.StopFlight() && !ButtonsBlocked())
        {
            CloseLooseEnds();
            Orders.StartMovie();
        }
    }

    public void OnFlightBtn()
    {
        if (!ButtonsBlocked() && Orders.CheckTakeOff())
            TakeOffQuestion.Ask(player, AskAboutRepairs);
    }

    protected override void Update()
    {
        hereFor = IsLeaving ? 0 : hereFor + Clock.UnscaledDelta;
        backButton.IsActive = OpenScreen is not null && propState == BottomPanelState.SpaceOnly;
        playButton.IsActive = !backButton.IsActive;
        backButton.Face.Note = (Days.IsDayRunning && OpenScreen is { StaysInFlight: false } ? "UI_BottomBar_Pausing"
            : player.IsLanded() ? "UI_BottomBar_BackToLanding"
            : "UI_BottomBar_BackToSpace").Translate();
        feed.IsActive = OpenScreen is null && propState != BottomPanelState.Explore;
        homeButton?.Face.IsSelected = OpenScreen is null;
        bool isClosed = DialogContext.propMandatoryDialog || Guide.Instance.Lesson?.IsVeiled == true;
        foreach (var (button, entry) in screenButtons)
        {
            button.Face.IsSelected = OpenScreen?.Type == entry.Type;
            button.Opacity = isClosed && !Days.IsDayRunning ? ClosedOpacity : 1;
            if (!Days.IsDayRunning)
                button.Face.HasNews = !isClosed && entry.HasNews?.Invoke() == true;
        }

        MessageGroups.IsActive = signsEnd.IsActive =
            propState == BottomPanelState.SpaceOnly && OpenScreen is null;
        if (!MessageGroups.IsActive)
            MessageGroups.HideMessageGroup();
        feed.IsCovered = MessageGroups.IsOpen || PanelTopController.Loaded?.IsNodTabOpen == true;
        var state = DialogContext.propMandatoryDialog ? PlayButtonState.Locked
            : propState != BottomPanelState.SpaceOnly ? PlayButtonState.TakeOff
            : !Orders.IsUnderWay && flightNote?.LeadsToFuel == true ? PlayButtonState.SecondBest
            : !Orders.IsUnderWay ? PlayButtonState.Normal
            : Days.IsForcePause() ? PlayButtonState.Pausing
            : PlayButtonState.Playing;
        var now = (state, Days.PlayerDay, PlannedGoal());
        if (now == shown)
            return;
        shown = now;
        SetPlayButtonState(state);
        UpdateStatsPanel();
    }

    protected override bool OnKey(Key key)
    {
        if (key != Key.Escape)
            return false;
        if (GameScreens.Instance.StepOut() || CloseLists() || CloseLooseEnds()
            || UIManager.Instance.GetMenu(UIManager.landChatKey) is PortHall hall && hall.StepOut())
        {
            return true;
        }

        if (!IsLeaving)
            PanelTopController.OpenSettings();
        return true;
    }

    private bool ButtonsBlocked()
    {
        if (DialogContext.propMandatoryDialog)
            UIManager.Instance.ShowPopupMessage(MessagePopup.NEGATIVE, "UI_TopPanel_MandatoryDialog".Translate());
        return DialogContext.propMandatoryDialog || IsLeaving;
    }

    /// <summary>Leads back to the hall, or to whatever a landing on this body begins with.</summary>
    private PennantButton HomeButton()
    {
        var (text, icon) = (propState, player.port) switch
        {
            (BottomPanelState.Explore, _) => ("UI_BottomBar_Exploration", Icon.Explore),
            (_, SpaceBase) => ("UI_BottomBar_Station", Icon.Government),
            _ => ("UI_BottomBar_Government", Icon.Government),
        };
        var button = ScreenButton(text, icon, Key.None);
        button.Click = () => GameScreens.Instance.CloseAll();
        return button;
    }

    /// <summary>The selection under them stays for the next step out.</summary>
    private bool CloseLists()
    {
        bool wasOpen = MessageGroups.HideMessageGroup();
        return PanelTopController.Loaded?.CloseNodTabIfNeeded() == true || wasOpen;
    }

    /// <summary>Puts away whatever the player has left open over the scene. True if there was anything.</summary>
    private bool CloseLooseEnds()
    {
        bool wasSelected = SpaceSelection.Selected is not null;
        SpaceSelection.HideSelection();
        return CloseLists() || wasSelected;
    }

    private void AskAboutRepairs()
    {
        if (!GameSettings.ShowBrokenEquipNotification() || !Orders.CouldRepairBeforeTakeOff())
        {
            TakeOff();
            return;
        }

        // The answer can be seen behind the question: the prices of all repairs.
        if (OpenScreen?.Type != ScreenType.HANGAR)
            Orders.OpenHangar();
        UIManager.Instance.ShowYesNoWindow(
            "UI_ShowBrokenEquipNotification_Title".Translate(),
            "UI_ShowBrokenEquipNotification_Text".Translate(),
            ForceTakeOff,
            icon: Icon.Repair,
            disableCallback: GameSettings.SetBrokenNotification);
    }

    private void ForceTakeOff(bool answer)
    {
        if (answer)
            TakeOff();
    }

    private void TakeOff()
    {
        _waitingForTakeOff = true;
        var command = new PlayerTakeOffCommand();
        command.TakeOffFailed += () => _waitingForTakeOff = false;
        command.Run();
    }
}
