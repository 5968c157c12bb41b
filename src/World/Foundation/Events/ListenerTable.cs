namespace Vexils.World.Foundation.Events;

/// <summary>
/// Listeners by event class. Arrays are replaced, never changed, so they can be walked without a lock.
/// </summary>
internal sealed class ListenerTable
{
    private readonly Lock gate = new();
    private readonly Dictionary<Type, Listener[]> listeners = [];

    public Listener[] Of(Type eventType)
    {
        lock (gate)
            return listeners.GetValueOrDefault(eventType, []);
    }

    public Listener[] Take(Type eventType)
    {
        lock (gate)
            return listeners.Remove(eventType, out Listener[]? taken) ? taken : [];
    }

    public bool Contains(Type eventType, Delegate callback) =>
        Of(eventType).Any(listener => listener.Callback.Equals(callback));

    public void Add(Type eventType, Listener listener)
    {
        lock (gate)
        {
            if (!Contains(eventType, listener.Callback))
                listeners[eventType] = [.. Of(eventType), listener];
        }
    }

    public void Remove(Type eventType, Delegate callback) => Remove(eventType, other => other.Equals(callback));

    public void RemoveByTarget(object? target)
    {
        lock (gate)
        {
            foreach (var eventType in listeners.Keys.ToArray())
                Remove(eventType, callback => callback.BelongsTo(target));
        }
    }

    public void Clear()
    {
        lock (gate)
            listeners.Clear();
    }

    private void Remove(Type eventType, Predicate<Delegate> match)
    {
        lock (gate)
            listeners[eventType] = Array.FindAll(Of(eventType), listener => !match(listener.Callback));
    }

    /// <summary>The subscriber's own callback, by which it is known, and the untyped way to call it.</summary>
    public readonly record struct Listener(Delegate Callback, Action<IGameEvent> Call);
}
