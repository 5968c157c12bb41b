using System.Diagnostics;

namespace Vexils.Engine.Timing;

/// <summary>The times of a frame, in seconds.</summary>
public static class Clock
{
    /// <summary>After a stall the game goes on from where it was instead of leaping.</summary>
    private const float LongestDelta = .25f;

    private static readonly long started = Stopwatch.GetTimestamp();

    public static int FrameNumber { get; private set; }

    /// <summary>How fast scaled time runs; 0 halts it.</summary>
    public static float TimeScale { get; set => field = MathF.Max(0, value); } = 1;

    public static float Delta { get; private set; }
    public static float UnscaledDelta { get; private set; }

    /// <summary>The sum of all scaled frame times.</summary>
    public static double Time { get; private set; }

    /// <summary>The sum of all unscaled frame times. Unlike <see cref="RealTime"/> it obeys a stepping test.</summary>
    public static double UnscaledTime { get; private set; }

    /// <summary>Since start-up, never paused, and read afresh at each use.</summary>
    public static double RealTime => Stopwatch.GetElapsedTime(started).TotalSeconds;

    internal static void Advance(float seconds)
    {
        FrameNumber++;
        UnscaledDelta = seconds;
        UnscaledTime += seconds;
        Delta = MathF.Min(seconds, LongestDelta) * TimeScale;
        Time += Delta;
    }
}
