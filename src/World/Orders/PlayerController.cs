namespace Vexils.World.Orders;

public sealed partial class PlayerController : IPlayerControllerService, IRoflPriority
{
    private readonly List<Action> onNextTurnStartActions = [];
    private Player player = null!;
    private bool _overdriveWasActivatedWhileDayNotFinished;

    private static GameTimeController Clock => GameTimeController.Instance;

    private static IBoosterService Boosters => ServiceLocator.Get<IBoosterService>();

    private static bool IsInFirstHour => ServiceLocator.Get<ITutorialService>().IsTutorialActive();

    public bool GotoGov { get; set; }

    public bool IsUnderWay => Clock.IsDayRunning || player.inWarp;

    public void Init(Player captain)
    {
        player = captain;
        GameTimeController.Subscribe(this);
    }

    public bool CanSetDecision(bool verbose) =>
        (Clock.dayFinished && !GameController.Instance.isSavingGame) || (verbose && Refuse("UI_CantSetDecision_Text"));

    public void StartMovie(Action<bool>? started = null)
    {
        if (player.isAlive && Clock.dayFinished && player.IsLeavingPort)
        {
            LeavePort(started);
            return;
        }

        // A film starts its days itself.
        bool starts = player.isAlive && Clock.dayFinished && !player.inWarp && !GameController.Instance.IsStaged
            && !Front.Flow.IsTalkComing;
        if (starts && player.WaitsBeforeJump())
            starts = false;
        else if (starts)
            Clock.StartNewDay();
        else
            Clock.SetForcePause();
        started?.Invoke(starts);
    }

    public bool StopFlight()
    {
        if (!IsUnderWay)
            return false;

        NextTurnStop();
        return true;
    }

    public void NextTurnStop()
    {
        Clock.SetForcePause();
        Clock.SetForcePauseOnPlay();
    }

    public bool CheckTakeOff() =>
        (CanSetDecision(verbose: false) || Refuse("UI_TopPanel_WaitDayFinish", MessagePopup.NEUTRAL))
        && (!DialogContext.propMandatoryDialog || Refuse("UI_TopPanel_MandatoryDialog"))
        && CanTakeOff();

    public bool CouldRepairBeforeTakeOff() =>
        CanRepairEquip() && WornPartsToRepair().Count > 0 && !IsInFirstHour;

    public void TakeOff()
    {
        if (player.IsLanded())
            player.SetTakeOff();
    }

    public bool SetOrderAfterTakeOff(GlobalTask next)
    {
        if (!player.IsLanded() || !CanSetDecision(verbose: false))
            return false;

        player.PlanTakeOff(next);
        return true;
    }

    public void SwitchContextTo(IHasSpaceport? port, Action<bool>? done = null)
    {
        var context = port switch
        {
            null => GameContext.SPACE,
            Planet { owner: OwnerType.None } => GameContext.PLANET_EXPLORATION,
            Planet => GameContext.PLANET,
            _ => GameContext.STATION,
        };

        // Here a story may begin, and the planet's government may already be its first voice.
        if (context == GameContext.PLANET)
        {
            GameController.Instance.WaitForOtherStars();
            ServiceLocator.Get<IScenarioService>().CreateScenario(port!.GetStar());
        }

        Front.Flow.SwitchTo(context, done);
    }

    public void OnPlayerTurnStart(int turn)
    {
        if (!player.isAlive)
        {
            afterDeathTurnStart = true;
            TryRessurectPlayer();
            return;
        }

        for (int i = 0; i < onNextTurnStartActions.Count; i++)
            onNextTurnStartActions[i]();
        onNextTurnStartActions.Clear();
        hasCalledToday = false;
        ShowFirstKling();
        player.JudgeFight();
        WarnOfRaid();
        SendToScientists();
        TellOfFreedStar();
        TellOfTradeRoutes();
        if (Clock.IsAutoStartNewDay())
            return;

        if (player.takeOff && GoOnToGoal()
            && !hasCalledToday && !player.hasRequests && !Clock.IsForcePause())
            Clock.SetAutoStartNewDay();

        player.takeOff = false;
        SendPathToMovie();
        SendToLearnOfJammers();
    }

    public void OnPlayerTurnEnd()
    {
        if (StopForsageOfWornEngine() || _overdriveWasActivatedWhileDayNotFinished)
            player.LayFreeCourseAgain();
        _overdriveWasActivatedWhileDayNotFinished = false;
    }

    private bool CanTakeOff() =>
        (player.ship is { Engine: not null, FuelTank: not null } || Refuse("UI_NoEngineOrTank"))
        && (!player.ship.IsOverloaded() || Refuse("UI_OverloadTakeOffFailed", MessagePopup.HIGHLIGHT));

    private void LeavePort(Action<bool>? started)
    {
        if (!CanTakeOff())
        {
            player.ResetDecision();
            started?.Invoke(false);
            return;
        }

        Front.Flow.SwitchTo(GameContext.SPACE, arrived =>
        {
            if (arrived)
            {
                // By this a load tells the ship that is leaving from one that only has a route.
                player.takeOff = player.OrderType == GlobalTaskType.TakeOff;
                GameController.Instance.AutoSave(true);
                EventManager.FireEvent(new PlayerTakeOffEvent());
                Clock.StartNewDay();
            }

            started?.Invoke(arrived);
        });
    }

    /// <summary>Tells the player why not. Always false, to be returned.</summary>
    private static bool Refuse(string key, MessagePopup kind = MessagePopup.NEGATIVE) =>
        RefuseFor(key.Translate(), kind);

    private static bool RefuseFor(string reason, MessagePopup kind = MessagePopup.NEGATIVE)
    {
        Front.Notices.ShowPopupMessage(kind, reason);
        return false;
    }

    private bool MayActInSpace(bool verbose) =>
        !player.IsLanded() && CanSetDecision(verbose) && player is { isAlive: true, inWarp: false };

    private bool SetSpaceOrder(Func<bool> setOrder)
    {
        if (!MayActInSpace(verbose: false) || !setOrder())
            return false;

        SendPathToMovie();
        EventManager.FireEvent(new PlayerSpaceOrderChangedEvent());
        return true;
    }
}
