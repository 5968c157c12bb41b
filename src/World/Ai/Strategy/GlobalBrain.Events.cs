namespace Vexils.World.Ai.Strategy;

public sealed partial class GlobalBrain
{
    private const int DaysInYear = 365;
    private const int MaxLiberatorGroups = 2;

    /// <summary>What happens to the galaxy as a whole each day, in this order.</summary>
    private static readonly Action<Galaxy, int>[] DailyEvents =
    [
        (galaxy, _) => ServiceLocator.Get<IPlanetNewsService>().ForgetOld(galaxy.turn),
        (_, _) => ServiceLocator.Get<IScenarioService>().Turn(),
        (_, day) => ServiceLocator.Get<IPirateGlobalBrain>().Turn(day),
        (_, day) => ServiceLocator.Get<IExplorerService>().Turn(day),
        (_, day) => ServiceLocator.Get<ILiberatorService>().Turn(day),
        (galaxy, _) => galaxy.CalcVexilsRating(),
        (galaxy, _) => YearEndGift.Give(galaxy),
        (galaxy, _) => RunStations(galaxy),
        (galaxy, _) => KeepCalendar(galaxy),
        (galaxy, _) => ConsiderLiberation(galaxy),
        (galaxy, _) => UpdateTechLevel(galaxy),
        (galaxy, _) => WarBaseSortie.Consider(galaxy),
        (galaxy, _) => HomeRaid.Consider(galaxy),
        (galaxy, _) => FirstCall.Consider(galaxy),
        (galaxy, _) => MeasureVexils(galaxy),
        (galaxy, _) => AttendToPlayer(galaxy),
    ];

    public void VexilCenterWork(Galaxy galaxy) => YearEndGift.Give(galaxy);

    private static void GlobalEvents(int day)
    {
        using var timed = PerfTimerManager.Measure(PerfTimerType.GlobalEvents);
        foreach (var happen in DailyEvents)
        {
            try
            {
                happen(Galaxy.Instance, day);
            }
            catch (Exception error)
            {
                Log.Exception(LogCategoryType.AI, error, "An event of day {0} fails", day);
            }
        }
    }

    private static void RunStations(Galaxy galaxy)
    {
        galaxy.ScienceBaseWork();
        if (GameController.Instance.player is { } player)
            galaxy.BusinessCenterWork(player);
        if (MyRnd.RndOut01(ref galaxy.rndOut) >= 0.3f)
            StationFounding.CheckAndCreateRuins(galaxy);
    }

    private static void KeepCalendar(Galaxy galaxy)
    {
        if (galaxy.turn % DaysInYear == 0)
            galaxy.GoodsInflation();
        if ((galaxy.turn + galaxy.rnd) % 7 == 0)
            FlagshipPlan.UpdateFlagmanConstructionPossibilities(galaxy);
    }

    private static void ConsiderLiberation(Galaxy galaxy)
    {
        var liberators = ServiceLocator.Get<ILiberatorService>();
        int groups = liberators.GroupCount();
        int freeStars = galaxy.CntOwnersSystem(StarOwners.Normals);
        bool isDue = (galaxy.turn + galaxy.rnd) % galaxy.DayWarriorsGroup == 0
            && galaxy.turn >= GameController.DaysBeforePlayer;
        bool isDesperate = galaxy.warDeltaWin[(int)StarOwners.Normals] < -5
            || (freeStars <= 4 && groups == 0)
            || freeStars == 1;
        if ((isDue || isDesperate) && groups < MaxLiberatorGroups)
            liberators.CreateLiberatorGroup(galaxy);
    }

    private static void UpdateTechLevel(Galaxy galaxy)
    {
        int before = galaxy.techLevel;
        galaxy.CalcCurTechLevel();
        if (galaxy.techLevel != before)
            Analyzer.ReportTechLevel(hasRisen: galaxy.techLevel > before);
    }

    private static void MeasureVexils(Galaxy galaxy)
    {
        galaxy.CalcVexilsCapital();
        galaxy.CalcVexilsStrength();
    }

    private static void AttendToPlayer(Galaxy galaxy)
    {
        if (GameController.Instance.player is not { } player)
            return;

        galaxy.CreateBlackHoles(player);
        ServiceLocator.Get<IQuestService>().CheckTurnEndQuest();
    }
}
