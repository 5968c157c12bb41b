namespace Vexils.World.Ai.Strategy;

public sealed partial class GlobalBrain : IGlobalBrainService, IDisposable
{
    /// <summary>In a more crowded star the rest take their turn after the conflicts are settled.</summary>
    private const int MaxActorsInRotation = 50;

    // An actor's turn may add to or take from the star's list, so every pass walks a copy.
    private readonly List<Character> actorsInTurn = new(MaxActorsInRotation);

    public void OnInstalled() => Star.OnStarCaptured += Liberation.Celebrate;

    public void Dispose() => Star.OnStarCaptured -= Liberation.Celebrate;

    public void CalculateNotPlayerStarNextTurn(Star? playerStar, int day, CancellationToken limit = default)
    {
        GlobalEvents(day);
        foreach (var star in Galaxy.Instance.starList)
        {
            limit.ThrowIfCancellationRequested();
            if (star == playerStar)
                continue;

            PlanDay(day, star, visible: false, isPlayerStar: false);
            ResolveTurnConflicts(day, star, visible: false);
        }
    }

    public void CalculatePlayerStarTurn(Star playerStar, int day, bool visible)
    {
        PlanDay(day, playerStar, visible, isPlayerStar: true);
        if (GameController.Instance.player is { } player)
            AnswerRequests(player);
    }

    public bool FinalizePlayerDecision(Star playerStar, int day, bool simulation)
    {
        Player player = GameController.Instance.player!;
        player.ClearNulledRequesterFromNotAnswered();
        if (player.HasNotAnsweredRequests())
        {
            GameTimeController.Instance.StopDayStart();
            if (!Front.Flow.IsSpaceChatActive)
                player.ShowNextRequest();
            return false;
        }

        Decide(player, day, !simulation, again: false);
        ResolveTurnConflicts(day, playerStar, !simulation);
        return true;
    }

    private static void Decide(Character actor, int day, bool visible, bool again)
    {
        using var timed = PerfTimerManager.Measure(PerfTimerType.CharacterTurn);
        try
        {
            if (again)
            {
                actor.RecalcDecision(day, visible);
                return;
            }

            actor.ResetWeaponsState();
            actor.Turn(day, visible);
        }
        catch (Exception error)
        {
            Log.Exception(LogCategoryType.AI, error, "{0} loses day {1}", actor, day);
            actor.ClearTodayActions();
            actor.decisionState = DecisionState.OK;
        }
    }

    private static void AnswerRequests(Character actor)
    {
        try
        {
            if (actor.hasRequests)
                actor.HandleRequests();
        }
        catch (Exception error)
        {
            Log.Exception(LogCategoryType.AI, error, "{0} fails to answer", actor);
            actor.requestList.Clear();
        }
    }

    private void PlanDay(int day, Star star, bool visible, bool isPlayerStar)
    {
        using var timed = PerfTimerManager.Measure(PerfTimerType.CalculateStarTurn);
        try
        {
            star.UpdateActorsIndexes();
            star.CalculateRelations(day, isPlayerStar);
            CalculateStarTurn(day, star, visible);
        }
        catch (Exception error)
        {
            Log.Exception(LogCategoryType.AI, error, "The star {0} loses day {1}", star.name, day);
        }
    }

    private void CalculateStarTurn(int day, Star star, bool visible)
    {
        if (CollisionResolver.Watches(star))
            CollisionResolver.Flush();

        CopyActors(star);
        int count = Math.Min(actorsInTurn.Count, MaxActorsInRotation);
        int start = count == 0 ? 0 : MyRnd.Rnd(0, count - 1, MyRnd.RndValue);
        for (int i = 1; i <= count; i++)
        {
            Character actor = actorsInTurn[(start + i) % count];
            if (actor.isPlayer)
                continue;

            Decide(actor, day, visible, again: false);
        }

        star.Turn(day, visible);

        CopyActors(star);
        foreach (var actor in actorsInTurn)
        {
            if (!actor.isPlayer)
                AnswerRequests(actor);
        }
    }

    /// <summary>Whoever waits gets one more chance to decide, and whoever has had no turn yet gets it.</summary>
    private void ResolveTurnConflicts(int day, Star star, bool visible)
    {
        DecideAll(DecisionState.WAITING_RESPONSE, day, star, visible);
        DecideAll(DecisionState.WAITING_ACTOR, day, star, visible);
        DecideAll(DecisionState.NONE, day, star, visible);
    }

    private void DecideAll(DecisionState state, int day, Star star, bool visible)
    {
        actorsInTurn.Clear();
        foreach (var actor in star.allActorsList)
        {
            if (actor.decisionState == state)
                actorsInTurn.Add(actor);
        }

        foreach (var actor in actorsInTurn)
            Decide(actor, day, visible, again: state != DecisionState.NONE);
    }

    private void CopyActors(Star star)
    {
        actorsInTurn.Clear();
        actorsInTurn.AddRange(star.allActorsList);
    }
}
