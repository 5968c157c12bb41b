using System.Diagnostics;
using Rlgl = Raylib_cs.Rlgl;

namespace Vexils.Bench;

/// <summary>Frames of a sixtieth of a second, and what they cost.</summary>
internal static class Frames
{
    private const float Length = 1 / 60f;

    public static void Update() => Frame.StepUnseen(Length);

    /// <summary>Drawing only fills a queue; reading a pixel back waits until it is empty.</summary>
    public static unsafe void Draw()
    {
        Frame.Step(Length);
        Raylib_cs.Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));
    }

    /// <summary>Draws until nothing is being made any more.</summary>
    public static void Settle()
    {
        do Draw();
        while (Baking.Finish());
        Draw();
    }

    public static double Milliseconds(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    public static Cost Time(Action frame)
    {
        long garbage = GC.GetAllocatedBytesForCurrentThread();
        var processor = Environment.CpuUsage.TotalTime;
        double time = Milliseconds(frame);
        processor = Environment.CpuUsage.TotalTime - processor;
        return new(time, processor.TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - garbage);
    }

    /// <summary>The first rounds let the compiler finish its work.</summary>
    /// <param name="between">Part of each round, but not of the figures.</param>
    public static void Measure(string name, int count, Action frame, Action? between = null)
    {
        var costs = new List<Cost>(count);
        for (int i = -2 * count; i < count; i++)
        {
            var cost = Time(frame);
            if (i >= 0)
                costs.Add(cost);
            between?.Invoke();
        }

        Report(name, costs);
    }

    /// <summary>
    /// Where others are at work too, only the processor's time can be compared. It counts all threads.
    /// </summary>
    public static void Report(string name, List<Cost> frames)
    {
        double[] times = [.. frames.Select(frame => frame.Milliseconds).Order()];
        long garbage = frames.Select(frame => frame.Garbage).Order().ElementAt(frames.Count / 2);
        Console.WriteLine($"{name}: processor {frames.Average(frame => frame.Processor):0.00} ms; "
            + $"median {times[times.Length / 2]:0.00} ms, 99 % under {times[times.Length * 99 / 100]:0.00} ms, "
            + $"longest {times[^1]:0.0} ms; {garbage} bytes of garbage");
    }

    public readonly record struct Cost(double Milliseconds, double Processor, long Garbage);
}
