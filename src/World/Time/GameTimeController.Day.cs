namespace Vexils.World.Time;

public sealed partial class GameTimeController
{
    /// <summary>The actors of the player's star make their first plans in a new game.</summary>
    public void GameStart() => PlanNextDay();

    private bool TryStartDay()
    {
        forcePause = pausesComingDay;
        autoStartNewDay = pausesComingDay = playerClickedStartNewDay = false;
        if (Game.player is not { } player)
            return false;

        var star = player.CurrentStar;
        PlayedStar = star;
        movieVisible = Sight.IsVisible(player) || player.IsLeavingPort;
        DaySeeds.Enter(DaySeeds.Decision);
        if (!Game.PlayerNextTurn(star, totalDaysPast, simulation: !movieVisible))
            return false;

        RunPlayerTurnEnd();
        Guarded(Front.Readouts.UpdateStatsPanel);
        dayFinished = false;
        Game.NotPlayerNextTurnThread(star, totalDaysPast);
        return true;
    }

    private void DayTimer(float deltaTime)
    {
        bool othersDone = Game.IsGalaxyAtRest();
        for (float rest = deltaTime; rest > 0 && !isDayPaused; rest -= StepLength)
        {
            float slice = Math.Min(rest, StepLength);
            timeElapsed = Math.Min(timeElapsed + slice, DayLength + StepLength);
            if (othersDone)
                CatchUp(Math.Min((int)(timeElapsed / StepLength), LastStep));

            if (movieVisible)
                TickMovie(slice);
            if (timeElapsed >= DayLength)
                break;
        }

        if (timeElapsed >= DayLength && currentStep == LastStep && !isDayPaused)
            FinishDay();
    }

    // A film that fails in every frame must not keep the day from ending, and with it the game from being saved.
    private void TickMovie(float slice)
    {
        try
        {
            float progress = Math.Min(timeElapsed / StepLength - currentStep, 1);
            Front.Movie.Tick(Math.Min(timeElapsed, DayLength), slice, currentStep, progress);
        }
        catch (Exception error)
        {
            Log.Exception(LogCategoryType.GameLogic, error);
        }
    }

    private void CatchUp(int step)
    {
        while (currentStep < step && !isDayPaused)
        {
            currentStep++;
            Game.ExecutePlayerStarStep(PlayedStar, currentStep, totalDaysPast, simulation: !movieVisible);
            isDayPaused = blockRealtimeEvents.Count > 0;
        }
    }

    private void FinishDay()
    {
        currentStep = -1;
        dayFinished = true;
        totalDaysPast++;

        DaySeeds.Enter(DaySeeds.Bosses);
        Guarded(static () => ServiceLocator.Get<IDominatorService>().Turn(Instance.totalDaysPast));
        PlanNextDay();
        RunOnce(handlersList);

        // The overshoot is carried on, so that days in a row run without a seam.
        timeElapsed = IsAutoStartNewDay() ? timeElapsed - DayLength : 0;
        playerClickedStartNewDay |= IsAutoStartNewDay();
    }

    private void PlanNextDay()
    {
        if (Game.player is not { } player)
            return;

        DaySeeds.Enter(DaySeeds.Planning);
        movieVisible = Sight.IsVisible(player);
        Guarded(() => ServiceLocator.Get<IGlobalBrainService>()
            .CalculatePlayerStarTurn(player.CurrentStar, totalDaysPast, movieVisible));
        Guarded(Front.Movie.RunBeforePlayerTurnEvents);
        RunPlayerTurnStart(totalDaysPast);
        DaySeeds.Enter(DaySeeds.Orders);
    }
}
