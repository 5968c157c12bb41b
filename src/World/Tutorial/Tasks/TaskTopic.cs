namespace Vexils.World.Tutorial.Tasks;

/// <summary>The small tasks of one kind, with what all kinds ask about and the ways that many of them share.</summary>
internal abstract class TaskTopic
{
    public abstract TutorialTask[] All { get; }

    protected static Player Player => GameController.Instance.player!;

    protected static Ship Ship => Player.ship;

    /// <summary>Where the player has landed.</summary>
    protected static IHasSpaceport? Port => Player.IsLanded() ? Player.port : null;

    protected static bool IsInSpace => !Player.IsLanded() && !Player.inWarp;

    /// <summary>Where the laid route ends, also one that begins in a port.</summary>
    protected static Star? Goal => Player.GetStarRouteArray().LastOrDefault();

    protected static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    /// <summary>Done by an event of this kind, and by no other.</summary>
    protected static Func<Action, IDisposable> On<T>(Func<T, bool> completes) where T : IGameEvent => done =>
    {
        void Hear(T heard)
        {
            if (completes(heard))
                done();
        }

        // Some come from the day thread.
        EventManager.AddListener<T>(Hear, runOnMainThread: true);
        return new ActionOnDispose(() => EventManager.RemoveListener<T>(Hear));
    };

    /// <summary>The next thing on the way to a star: its route, or once that is laid the next day.</summary>
    protected static Spot? WayTo(Star? star) =>
        star == null ? null : star == Goal ? new(SpotName.NextDay) : new(SpotName.Route, star);

    /// <summary>The next thing on the way into a port, also from another one or from another star.</summary>
    protected static Spot? WayTo(IHasSpaceport? port) =>
        port == null ? null
        : port.GetStar() != Player.CurrentStar ? WayTo(port.GetStar())
        : Player.OrderType == GlobalTaskType.Land && Player.GetOrderObject() == port ? new(SpotName.NextDay)
        : new(SpotName.Land, port);
}
