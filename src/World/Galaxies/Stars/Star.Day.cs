namespace Vexils.World.Galaxies.Stars;

// A star's day: one turn in which things are decided, then the steps in which they move.
public sealed partial class Star
{
    private const int DaysBetweenForcedLiberators = 14;
    private const int AttackMarkDays = 50;

    // The loops walk copies, because what they step may leave the star.
    private Character[] _tmpActorsList = [];
    private SpaceContainer[] _tmpContainersList = [];
    private Missile[] _tmpMissiliesList = [];

    public void Turn(int day, bool visible)
    {
        dayWithoutPlayer = visible ? 0 : dayWithoutPlayer + 1;
        dayWithoutCreateShip++;

        bool wasInBattle = status.battle;
        UpdateStarStatus(visible);
        ReCalcStarStatus();
        if (status.battle && !wasInBattle)
            ClearTotalDamage();

        TurnBodies(day);
        JammerLogic(visible);
        MilitaryOverpopulationLogic();
        ReceiveRuvaru(visible);
        DealWithAttackTargetStatus();
        rnd = MyRnd.RndOut(0, 30_000_000, ref rndOut);
    }

    public void Step(int step, int day, bool visible)
    {
        // Whoever has paid to be gone at once is gone before anybody fires.
        if (step == 0 && GameController.Instance.player is { } player && player.CurrentStar == this
            && player.IsPremiumJumpToStar())
            StepActor(player, step, visible);

        foreach (var actor in FillTmpList(allActorsList, ref _tmpActorsList))
            StepActor(actor, step, visible);
        foreach (var planet in planetList)
            planet.Step(step);
        for (int i = 0; i < allAsteroids.Count; i++)
            allAsteroids[i].Step(step, visible);

        foreach (var container in FillTmpList(itemsDrop, ref _tmpContainersList))
        {
            container.Step(step, visible);
            if (visible && !container.isAlive && container.currentPath.Count > 0)
                Front.Movie.AddPath(container, container.currentPath, day);
        }

        // In the shown star the clock moves the missiles between the steps.
        if (!visible)
            MissilesTick(step, 1, visible: false);
    }

    public void MissilesTick(int step, float progressTonextStep, bool visible)
    {
        foreach (var missile in FillTmpList(missileList, ref _tmpMissiliesList))
            missile.Step(step, progressTonextStep, visible);
    }

    /// <summary>Hands the film the day's paths of planets, asteroids and loot; actors send their own.</summary>
    public void WritePathToMovie(int day)
    {
        foreach (var planet in planetList)
            Front.Movie.AddPath(planet, planet.GetTodayPath(), day);
        foreach (var asteroid in allAsteroids.Where(asteroid => asteroid.isAlive))
            Front.Movie.AddPath(asteroid, asteroid.GetTodayPath(), day);
        foreach (var container in itemsDrop.Where(container => container.currentPath.Count > 0))
            Front.Movie.AddPath(container, container.currentPath, day);
    }

    /// <summary>Sends a crowd of warriors off to free a star.</summary>
    public void MilitaryOverpopulationLogic()
    {
        var liberators = ServiceLocator.Get<ILiberatorService>();
        if (Galaxy.Instance.turn - liberators.GetLastGroupCreationTurn() > DaysBetweenForcedLiberators
            && allActorsList.Count(IsWarrior) > GameConst.maxWarriorsInSystem)
        {
            liberators.ForceCreateLiberatorGroup(this);
        }
    }

    public void DealWithAttackTargetStatus()
    {
        if (starIsAttackTarget && Galaxy.Instance.turn - attackTargetDate > AttackMarkDays)
            SetAttackTarget(false);
    }

    private void TurnBodies(int day)
    {
        for (int i = 0; i < planetList.Count; i++)
            planetList[i].Turn(day);
        for (int i = 0; i < allAsteroids.Count; i++)
            allAsteroids[i].Turn(day);
        for (int i = 0; i < missileList.Count; i++)
            missileList[i].Turn(day);
        foreach (var container in FillTmpList(itemsDrop, ref _tmpContainersList))
            container.Turn(day);
    }

    /// <summary>An actor that fails loses its step; the others still have theirs.</summary>
    private void StepActor(Character actor, int step, bool visible)
    {
        try
        {
            actor.Step(step, visible);
            if (!actor.IsLanded() && actor.Position.LengthSquared() < GameUtils.Sqr(propDamageRadius))
                actor.StarHit(step, visible);
        }
        catch (Exception error)
        {
            Log.Exception(LogCategoryType.GameLogic, error, $"Step {step} of {actor} in {this} failed");
        }
    }

    /// <summary>When Ruvaru has been sent to a star and reaches its heart, he becomes its sun.</summary>
    private void ReceiveRuvaru(bool visible)
    {
        if (Galaxy.Instance.ruvaruToStar < 1 || DominatorManager.IsRuvaruInStar)
            return;

        var dominators = ServiceLocator.Get<IDominatorService>();
        if (dominators.ruvaru is not { } boss || boss.CurrentStar != this || boss.Position.LengthSquared() >= 0.01f)
            return;

        dominators.SetRuvaruInStar();
        boss.DieOnPlanet(0);
        dominators.SetComicsContext(GameContext.COMICS_WIN_RUVARU_STAR);
        starType = MyPrefabType.Star_DominatorRuvaruBoss;
        if (visible)
            Front.Movie.RefreshLook(this);
    }

    private static ReadOnlySpan<T> FillTmpList<T>(List<T> source, ref T[] scratch)
    {
        if (scratch.Length < source.Count)
            scratch = new T[source.Capacity];
        source.CopyTo(scratch);

        // What is left over from a longer list would keep the dead in memory.
        scratch.AsSpan(source.Count).Clear();
        return scratch.AsSpan(0, source.Count);
    }
}
