using System.Diagnostics;

namespace Vexils.Bench;

/// <summary>
/// From a program's start to its title menu, measured against an empty window of the same library: start [PROGRAM ...].
/// Needs a display.
/// </summary>
internal static class StartBench
{
    private const int Rounds = 5;
    private static readonly TimeSpan LongestStart = TimeSpan.FromMinutes(1);
    private const string EmptyWindow = "empty", MenuIsLoaded = "->MAIN_MENU", WindowIsThere = "window";

    public static void Run(string[] args)
    {
        if (args is [EmptyWindow])
        {
            ShowEmptyWindow();
            return;
        }

        string self = Environment.ProcessPath!;
        string[] programs = args.Length > 0 ? args : [Path.Combine(AppContext.BaseDirectory, "Vexils")];
        var home = Directory.CreateTempSubdirectory("vexils-start-");
        foreach (var program in programs)
            Measure(program, "", MenuIsLoaded, home.FullName);

        // They take turns, so that a busy machine slows all alike.
        var starts = Enumerable.Range(0, Rounds).SelectMany(_ => programs
            .Select(program => (Name: program, Cost: Measure(program, "", MenuIsLoaded, home.FullName)))
            .Append((Name: EmptyWindow, Cost: Measure(self, $"start {EmptyWindow}", WindowIsThere, home.FullName))));
        foreach (var start in starts.GroupBy(start => start.Name, start => start.Cost))
        {
            Console.WriteLine($"{start.Key}: fastest {start.Min(cost => cost.Milliseconds):0} ms, "
                + $"processor {start.Min(cost => cost.Processor):0} ms");
        }

        home.Delete(recursive: true);
    }

    private static void ShowEmptyWindow()
    {
        GameWindow.Open("Empty", 1600, 900);
        Frames.Draw();
        Console.Error.WriteLine(WindowIsThere);
        GameWindow.Close();
    }

    /// <summary>Starts the program, waits until it says the words, and ends it.</summary>
    private static (double Milliseconds, double Processor) Measure(
        string program, string arguments, string words, string home)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardError = true };
        (start.Environment["VEXILS_HOME"], start.Environment["VEXILS_LOG"]) = (home, "Important");
        long began = Stopwatch.GetTimestamp();
        using var process = Process.Start(start)!;
        using var patience = new Timer(_ => process.Kill(), null, LongestStart, Timeout.InfiniteTimeSpan);
        string? line;
        do line = process.StandardError.ReadLine() ?? throw new InvalidOperationException($"{program} didn't start.");
        while (!line.Contains(words));
        double time = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        double processor = process.TotalProcessorTime.TotalMilliseconds;
        process.Kill();
        process.WaitForExit();
        return (time, processor);
    }
}
