namespace Vexils.World.Foundation.Threading;

/// <summary>A scratch value of which every thread gets its own.</summary>
public sealed class ThreadLocalObject<T>(Func<T> init) : ThreadLocal<T>(init)
{
    public T Get() => Value!;
}
