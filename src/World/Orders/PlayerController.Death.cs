namespace Vexils.World.Orders;

public sealed partial class PlayerController
{
    private bool gameOver;
    private bool deathFxEnd;
    private bool afterDeathTurnStart;

    private static bool IsFirstLoss => ServiceLocator.Get<ITutorialService>().GetTutorialState()
        is TutorialScenarioStates.StateLayRouteFirst or TutorialScenarioStates.StateResurrection;

    public void GameOver()
    {
        Clock.StopDayStart();
        NextTurnStop();
        player.ResetDecision();
        onNextTurnStartActions.Clear();
        gameOver = true;

        // An unseen death has no explosion to wait for.
        deathFxEnd |= !Clock.movieVisible;
        TryRessurectPlayer();

        // No day starts for the dead, so a death between two days would wait for its turn for ever.
        Clock.AddRealtimeEvent(() =>
        {
            afterDeathTurnStart |= gameOver && Clock.dayFinished;
            TryRessurectPlayer();
        });
    }

    public void OnDeathFxEnd()
    {
        deathFxEnd = true;
        TryRessurectPlayer();
    }

    public void ShowPlayerGameOverWindow()
    {
        if (player.isAlive)
            return;

        gameOver = deathFxEnd = afterDeathTurnStart = false;
        Front.Movie.SetPlayerDeathObject(null);
        if (IsFirstLoss)
        {
            Front.Flow.TellOfFirstLoss(WakeInWard);
            return;
        }

        int price = Boosters.HasCharges(BoosterType.Autoclone)
            ? 0
            : IAPManager.GetPremiumItemPrice(IAPManager.Resurrection, GameCurrency.CUBITS_REAL);

        // Those that wait can't be taken by hand, for the question lies over the purse.
        if (Math.Min(price - player.propPlatinum, player.CubitsWaiting) is > 0 and var missing)
            Do(TakingCubits(missing) with { WaitsForDay = true, IsSaved = false });

        Front.Flow.AskResurrection(price, HandlePlayerRessurect);
    }

    private void TryRessurectPlayer()
    {
        if (gameOver && deathFxEnd && afterDeathTurnStart)
            ShowPlayerGameOverWindow();
    }

    private void WakeInWard()
    {
        if (player.isAlive)
            return;

        player.RessurectInPort(SafePlace(player.CurrentStar), isHurt: false);
        Front.Flow.SwitchTo(GameContext.COMICS_REGEN_SECOND);
        EventManager.FireEvent(new PlayerRessurrectionEvent());
    }

    private void HandlePlayerRessurect(bool onTheSpot)
    {
        if (player.isAlive)
            return;

        if (!onTheSpot)
        {
            player.RessurectInPort(SafePlace(player.CurrentStar));
            SwitchContextTo(player.port, _ => GameController.Instance.AutoSave(true));
        }
        else if (Boosters.Use(BoosterType.Autoclone)
            || Do(Premium(IAPManager.Resurrection, static () => { }) with { WaitsForDay = true }))
        {
            player.RessurectInPlace();
            GameController.Instance.AutoSave(true);
            Front.Movie.AddEvent(new ResurrectionEvent(IMovieService.STEP_NOW, player));
        }
        else
        {
            Clock.AddRealtimeEvent(ShowPlayerGameOverWindow);
            return;
        }

        EventManager.FireEvent(new PlayerRessurrectionEvent());
    }

    private IHasSpaceport SafePlace(Star star) =>
        (IHasSpaceport?)(star.NearestStar(other => HasCalmWard(other, star)) ?? star)
            .FindClosestStation(TShipType.MedicalCenter)
        ?? star.FindFirstNormalResidentalPlanet()
        ?? star.planetList.Find(planet => planet.owner != OwnerType.None)
        ?? throw new InvalidOperationException("Failed to find residential planet");

    /// <summary>
    /// Nobody is towed back into the battle that was lost. One of the clan brings it along, though, and would only be
    /// carried ever farther among the flags.
    /// </summary>
    private bool HasCalmWard(Star star, Star here) => player.owner != OwnerType.PirateClan
        && star.shipTypeCount[TShipType.MedicalCenter] > 0
        && (star == here || star.VisibleOnMap) && !star.status.battle && !player.IsDeadly(star);
}
