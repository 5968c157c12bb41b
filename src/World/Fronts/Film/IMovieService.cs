namespace Vexils.World.Fronts.Film;

/// <summary>
/// The recorder of the day's film. The world writes what happens in the star that <see cref="Sight"/> says is shown,
/// and never hears back. Ships that arrive from other stars are recorded from the day thread.
/// </summary>
public interface IMovieService
{
    const int STEP_NOW = -1;

    /// <summary>Records into the day being played, or, when not immediate, into the start of the next one.</summary>
    void AddEvent(MovieEvent happening, bool immediate = true) { }

    /// <summary>Records something to be shown when the day is over, before the player's turn.</summary>
    void AddBeforePlayerTurnEvent(MovieEvent happening) { }

    /// <summary>The world goes on using the path, here and below: whoever keeps it makes a copy.</summary>
    void AddPath(ILogicObject logic, PathResult path, int turn) { }

    void AddPath(ILogicObject logic, List<Vector2> path, int turn) { }

    void AddDecisionPath(ILogicObject logic, PathResult path, int turn) { }

    /// <summary>The way that the player's order would take; an empty one hides it.</summary>
    void ShowPlayerPath(PathResult path) { }

    void ClearPath(Character actor) { }

    void SetObjectPosition(ILogicObject logic, Vector2 position) { }

    void SetObjectRotation(ILogicObject logic, float angle) { }

    void SetObjectMarked(ILogicObject logic, bool marked) { }

    void SetObjectPickUpMark(SpaceContainer container, bool marked) { }

    /// <summary>Whose explosion the player's death waits for: the ship's, or the station's in which it lay.</summary>
    void SetPlayerDeathObject(ILogicObject? logic)
    {
        if (logic is not null)
            ServiceLocator.Get<IPlayerControllerService>().OnDeathFxEnd();
    }

    void UpdateMinimapIcon(ILogicObject logic) { }

    /// <summary>The thing looks different from now on: a sun of another kind, a new hull, a jammer at work.</summary>
    void RefreshLook(ILogicObject logic) { }

    /// <summary>Turns the player's eye to it.</summary>
    void LookAt(ILogicObject logic) { }

    /// <summary>The thing is gone without a show.</summary>
    void RemoveMovieObject(ILogicObject logic) { }

    /// <summary>
    /// Plays a slice of the day. The step lags behind the time, and is -1 at first, while the other stars have their
    /// day: ships glide on, and what they do catches up.
    /// </summary>
    void Tick(float timeElapsed, float dt, int step, float progress) { }

    void RunBeforePlayerTurnEvents() { }

    /// <summary>Stops the film and forgets the events that were still to come.</summary>
    void Stop() { }
}
