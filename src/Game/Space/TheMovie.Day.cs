using System.Collections.Concurrent;
using Vexils.Game.Space.Visuals;

namespace Vexils.Game.Space;

// What the world records, and when it is played.
public sealed partial class TheMovie
{
    private readonly Lock recording = new();
    private readonly List<MovieEvent> movieEvents = [];
    private readonly List<MovieEvent> movieEventsBuffer = [];
    private readonly List<MovieEvent> beforePlayerTurnMovieEvents = [];
    private readonly ConcurrentQueue<Action> due = [];

    // The world's own objects: it may still bend them until the day starts, and only then are they copied.
    private readonly ConcurrentDictionary<ILogicObject, (PathResult Path, int Turn)> shipPaths = [];
    private readonly ConcurrentDictionary<ILogicObject, PathResult> decisionPaths = [];
    private readonly ConcurrentDictionary<ILogicObject, List<Vector2>> bodyPaths = [];

    private bool isPlaying;

    public void AddEvent(MovieEvent happening, bool immediate = true)
    {
        if (player is null)
            return;
        if (immediate && happening.step == IMovieService.STEP_NOW)
        {
            Soon(() => Run(happening));
            return;
        }

        lock (recording)
        {
            if (immediate)
                Schedule(happening);
            else
                movieEventsBuffer.Add(happening);
        }
    }

    public void AddBeforePlayerTurnEvent(MovieEvent happening)
    {
        if (player is null)
            return;
        lock (recording)
            beforePlayerTurnMovieEvents.Add(happening);
    }

    public void AddPath(ILogicObject logic, PathResult path, int turn)
    {
        if (player is not null)
            shipPaths[logic] = (path, turn);
    }

    public void AddPath(ILogicObject logic, List<Vector2> path, int turn)
    {
        if (player is not null)
            bodyPaths[logic] = path;
    }

    public void AddDecisionPath(ILogicObject logic, PathResult path, int turn)
    {
        if (player is not null)
            decisionPaths[logic] = path;
    }

    public void ShowPlayerPath(PathResult path) => moviePlayer?.ShowPath(path);

    public void ClearPath(Character actor) => FindMovieObject(actor)?.ClearPath();

    public void SetObjectPosition(ILogicObject logic, Vector2 position) =>
        FindMovieObject(logic)?.SetPosition(position);

    public void SetObjectRotation(ILogicObject logic, float angle) => FindMovieObject(logic)?.SetRotation(angle);

    /// <summary>A day starts.</summary>
    public void OnPlayerTurnEnd()
    {
        isPlaying = true;
        decisionPaths.Clear();
        ScheduleBuffer();
        foreach (var visual in visuals)
        {
            HandOverPath(visual);
            visual.OnTurnEnd();
        }
    }

    public void Tick(float timeElapsed, float dt, int step, float progress)
    {
        if (!isPlaying)
            return;

        // Before the first step the other stars have their day, and the model must not be looked at.
        while (step >= 0 && TakeEvent(step) is { } happening)
            Run(happening);
        foreach (var visual in visuals)
            visual.Tick(timeElapsed);
    }

    public void RunBeforePlayerTurnEvents()
    {
        MovieEvent[] events;
        lock (recording)
        {
            events = [.. beforePlayerTurnMovieEvents];
            beforePlayerTurnMovieEvents.Clear();
        }

        Array.ForEach(events, Run);
    }

    /// <summary>A day is over: whatever the film missed of it is put right.</summary>
    public void OnPlayerTurnStart(int turn)
    {
        isPlaying = false;
        bodyPaths.Clear();
        lock (recording)
            movieEvents.Clear();
        RunWhatIsDue();
        ReportTaken();
        foreach (var visual in visuals.ToArray())
        {
            if (IsHere(visual.logic))
                Settle(visual);
            else if (visual is MovieActor { logic.isAlive: false })
                DestroyTarget(visual.logic);
            else if (!IsAwaited(visual.logic))
                Remove(visual.logic)?.gameObject.Destroy();
        }

        ShowNewcomers();
        foreach (var (logic, planned) in shipPaths)
        {
            if (planned.Turn < turn)
                shipPaths.TryRemove(logic, out _);
        }
    }

    public void Stop()
    {
        isPlaying = false;
        playerDeathObject = null;
        taken.Clear();
        due.Clear();
        shipPaths.Clear();
        bodyPaths.Clear();
        decisionPaths.Clear();
        lock (recording)
        {
            movieEvents.Clear();
            movieEventsBuffer.Clear();
            beforePlayerTurnMovieEvents.Clear();
        }
    }

    /// <summary>The world may be on the day thread, or halfway through the change that it reports.</summary>
    private void Soon(Action action)
    {
        if (player is not null)
            due.Enqueue(action);
    }

    private void RunWhatIsDue()
    {
        if (Stage is null || !GameController.Instance.IsGameStarted() || !GameController.Instance.IsGalaxyAtRest())
            return;
        while (due.TryDequeue(out var action))
            Problems.Guard(action);
        FinishPlayersJump();
    }

    private void Settle(MovieObject visual)
    {
        visual.ClearPath();
        if (visual.OnTurnStart())
            Changed?.Invoke(visual);
    }

    private void HandOverPath(MovieObject visual)
    {
        if (!isPlaying)
            return;
        if (bodyPaths.TryGetValue(visual.logic, out var points))
            visual.UpdatePath(points);
        else if (visual is MovieActor ship && shipPaths.TryGetValue(visual.logic, out var planned)
            && planned.Turn == Days.totalDaysPast)
            ship.UpdatePathResult(planned.Path);
    }

    /// <summary>Events of one step keep the order in which they were recorded.</summary>
    private void Schedule(MovieEvent happening)
    {
        int place = movieEvents.Count;
        while (place > 0 && movieEvents[place - 1].step > happening.step)
            place--;
        movieEvents.Insert(place, happening);
    }

    private void ScheduleBuffer()
    {
        lock (recording)
        {
            movieEventsBuffer.ForEach(Schedule);
            movieEventsBuffer.Clear();
        }
    }

    private MovieEvent? TakeEvent(int step)
    {
        lock (recording)
        {
            if (movieEvents is not [var first, ..] || !first.MayRun(step))
                return null;
            movieEvents.RemoveAt(0);
            return first;
        }
    }

    /// <summary>Its coming or going opens the next day.</summary>
    private bool IsAwaited(ILogicObject logic)
    {
        lock (recording)
        {
            return movieEventsBuffer.Exists(happening => logic == happening switch
            {
                CreateAsteroidEvent born => born.asteroid,
                HoleOpenEvent opened => opened.hole,
                JumpBlackholeEvent jump => jump.actor,
                MissileDestroyEvent downed => downed.missile,
                _ => (ILogicObject?)null,
            });
        }
    }
}
