using System.Diagnostics;

namespace Vexils.World.Foundation.Timers;

/// <summary>
/// Adds up the time and the memory that marked stretches of code take, on whatever threads. Without VEXILS_DEV the
/// marks are compiled away.
/// </summary>
public static class PerfTimerManager
{
    public static readonly bool IsOn = Environment.GetEnvironmentVariable("VEXILS_DEV") == "1";

    private static readonly PerfTimer[] timers = new PerfTimer[Enum.GetValues<PerfTimerType>().Length];

    /// <summary>Until the end of the scope.</summary>
    public static Mark Measure(PerfTimerType slot) => IsOn ? new Mark(slot) : default;

    /// <summary>What one slot has added up since the start, or since it was last forgotten.</summary>
    public static PerfTimer Read(PerfTimerType slot) => timers[(int)slot];

    public static void Forget() => Array.Clear(timers);

    public readonly record struct PerfTimer(long Records, long Ticks, long Bytes)
    {
        public double Milliseconds => 1000.0 * Ticks / Stopwatch.Frequency;

        public double MicrosecondsEach => Records == 0 ? 0 : 1000 * Milliseconds / Records;
    }

    public readonly ref struct Mark(PerfTimerType slot)
    {
        private readonly bool isOn = true;
        private readonly long began = Stopwatch.GetTimestamp();
        private readonly long allocated = GC.GetAllocatedBytesForCurrentThread();

        public void Dispose()
        {
            if (!isOn)
                return;
            long bytes = GC.GetAllocatedBytesForCurrentThread() - allocated, ticks = Stopwatch.GetTimestamp() - began;
            lock (timers)
            {
                ref var timer = ref timers[(int)slot];
                timer = new PerfTimer(timer.Records + 1, timer.Ticks + ticks, timer.Bytes + bytes);
            }
        }
    }
}
