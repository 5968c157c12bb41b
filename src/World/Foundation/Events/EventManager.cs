using System.Collections.Concurrent;

namespace Vexils.World.Foundation.Events;

/// <summary>
/// The game's event bus: listeners hear the events of exactly their class, in the order added. One that fails is logged
/// and spoils nothing, neither for the others nor for whoever told them.
/// </summary>
public sealed class EventManager : Singleton<EventManager>
{
    [ThreadStatic]
    private static List<IGameEvent>? heldBack;

    public bool LimitQueueProcesing;
    public float QueueProcessTime;

    private static int told;

    private readonly ConcurrentQueue<IGameEvent> queue = new();
    private readonly ListenerTable permanent = new();
    private readonly ListenerTable once = new();

    public delegate void EventDelegate<in T>(T e) where T : IGameEvent;

    /// <summary>Grows with every event, for whoever looks again only when something has happened.</summary>
    public static int Told => Volatile.Read(ref told);

    private static EventManager? Existing => isAlive ? Instance : null;

    public static void AddListener<T>(EventDelegate<T> del, bool runOnMainThread = false) where T : IGameEvent =>
        Instance.Add(del, runOnMainThread);

    public static void AddListenerOnce<T>(EventDelegate<T> del, bool runOnMainThread = false) where T : IGameEvent =>
        Instance.AddOnce(del, runOnMainThread);

    public static void RemoveListener<T>(EventDelegate<T> del) where T : IGameEvent => Existing?.Remove(del);

    public static void RemoveListenersByTarget(object? target) => Existing?.RemoveByTarget(target);

    public static void FireEvent(IGameEvent e)
    {
        if (heldBack is { } waiting)
            waiting.Add(e);
        else
            Existing?.TriggerEvent(e);
    }

    /// <summary>
    /// Runs what belongs together; nobody hears of its events before it is done, and nobody ever does if it fails.
    /// </summary>
    public static void FireAfter(Action action)
    {
        if (heldBack is not null)
        {
            action();
            return;
        }

        List<IGameEvent> events = [];
        heldBack = events;
        try
        {
            action();
        }
        finally
        {
            heldBack = null;
        }

        events.ForEach(FireEvent);
    }

    public void Add<T>(EventDelegate<T> del, bool runOnMainThread = false) where T : IGameEvent =>
        permanent.Add(typeof(T), Wrap(del, runOnMainThread));

    public void AddOnce<T>(EventDelegate<T> del, bool runOnMainThread = false) where T : IGameEvent =>
        once.Add(typeof(T), Wrap(del, runOnMainThread));

    public void Remove<T>(EventDelegate<T> del) where T : IGameEvent
    {
        permanent.Remove(typeof(T), del);
        once.Remove(typeof(T), del);
    }

    public void RemoveByTarget(object? target)
    {
        permanent.RemoveByTarget(target);
        once.RemoveByTarget(target);
    }

    public void TriggerEvent(IGameEvent e)
    {
        Interlocked.Increment(ref told);
        Call(permanent.Of(e.GetType()), e);
        Call(once.Take(e.GetType()), e);
    }

    /// <summary>Keeps the event for the next frame; refused when no permanent listener would hear it.</summary>
    public bool QueueEvent(IGameEvent evt)
    {
        if (permanent.Of(evt.GetType()).Length == 0)
        {
            Log.Warning(LogCategoryType.HostLog,
                "EventManager: QueueEvent failed due to no listeners for event: {0}", evt.GetType().FullName);
            return false;
        }

        queue.Enqueue(evt);
        return true;
    }

    /// <summary>Triggers the queued events; called once a frame with the frame's length in seconds.</summary>
    public void Tick(float frameTime = 0)
    {
        float spent = 0;
        while ((!LimitQueueProcesing || spent <= QueueProcessTime) && queue.TryDequeue(out IGameEvent? next))
        {
            TriggerEvent(next);
            spent += frameTime;
        }
    }

    private static ListenerTable.Listener Wrap<T>(EventDelegate<T> del, bool runOnMainThread) where T : IGameEvent =>
        new(del, runOnMainThread ? e => ThreadHelper.DispatchOnMainThread(() => del((T)e)) : e => del((T)e));

    private static void Call(ListenerTable.Listener[] listeners, IGameEvent e)
    {
        foreach (var listener in listeners)
        {
            try
            {
                listener.Call(e);
            }
            catch (Exception error)
            {
                Log.Error(
                    LogCategoryType.GameLogic, "{0} failed on {1}. {2}",
                    listener.Callback.Method, e.GetType().Name, error);
            }
        }
    }
}
