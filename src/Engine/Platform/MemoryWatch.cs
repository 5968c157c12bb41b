namespace Vexils.Engine.Platform;

/// <summary>Tells when the machine runs out of memory: once, and again only after it has recovered.</summary>
/// <param name="freeMegabytes">Stands in for the machine, in tests.</param>
public sealed class MemoryWatch(Func<long>? freeMegabytes = null) : Component
{
    private const long LowBelow = 100, RecoveredAbove = 400;
    private const float SecondsBetweenLooks = 5;

    private double nextLook;
    private bool isLow;

    /// <summary>Told how many megabytes are left.</summary>
    public Action<long>? RanLow { get; init; }

    protected override void Update()
    {
        if (Clock.UnscaledTime < nextLook)
            return;
        nextLook = Clock.UnscaledTime + SecondsBetweenLooks;
        long free = (freeMegabytes ?? FreeAtLastCollection)();
        bool wasLow = isLow;
        isLow = free < (wasLow ? RecoveredAbove : LowBelow);
        if (isLow && !wasLow)
            RanLow?.Invoke(free);
    }

    private static long FreeAtLastCollection()
    {
        var memory = GC.GetGCMemoryInfo();
        return memory.Index == 0 ? long.MaxValue : (memory.TotalAvailableMemoryBytes - memory.MemoryLoadBytes) >> 20;
    }
}
