using System.Collections.Concurrent;

namespace Vexils.Tests.Shared;

/// <summary>
/// The one real window of a test run. Whatever touches the scene or draws goes through <see cref="Run"/>, which
/// takes tests to the window's thread one at a time, each with an empty scene.
/// </summary>
public static class TestWindow
{
    public const float FrameTime = 1 / 60f;

    private static readonly BlockingCollection<Task> waiting = [];
    private static readonly ConcurrentQueue<Exception> problems = [];

    static TestWindow() => new Thread(Serve) { IsBackground = true, Name = "Test window" }.Start();

    /// <summary>The folder that keeps pictures and caches from run to run.</summary>
    public static string Artifacts { get; } = Path.Combine(RepositoryRoot(), "artifacts");

    /// <summary>A problem that the engine reports meanwhile fails the test, unless the test takes it.</summary>
    public static void Run(Action test, int width = Screen.DesignWidth, int height = Screen.DesignHeight)
    {
        var turn = new Task(() => RunAlone(test, width, height));
        waiting.Add(turn);
        turn.GetAwaiter().GetResult();
    }

    /// <summary>Frames of a sixtieth of a second. They are drawn only if asked, because drawing is slow.</summary>
    public static void Step(int frames = 1, bool draw = false)
    {
        for (int i = 0; i < frames; i++)
        {
            if (draw)
                Frame.Step(FrameTime);
            else
                Frame.StepUnseen(FrameTime);
        }
    }

    public static void StepSeconds(float seconds) => Step((int)MathF.Ceiling(seconds / FrameTime));

    /// <summary>
    /// Steps until something has happened, leaving workers time for it. Fails when a minute has gone by, on the clock
    /// and in frames, since a worker last finished anything: a busy machine needs long, but it gets on.
    /// </summary>
    public static void StepUntil(Func<bool> condition)
    {
        const int patience = 60, longest = 600;
        double start = Clock.RealTime, latest = start, latestFrame = Clock.UnscaledTime;
        long finished = 0;
        while (!condition())
        {
            if (finished != ThreadPool.CompletedWorkItemCount)
            {
                finished = ThreadPool.CompletedWorkItemCount;
                (latest, latestFrame) = (Clock.RealTime, Clock.UnscaledTime);
            }

            double idle = Math.Min(Clock.RealTime - latest, Clock.UnscaledTime - latestFrame);
            Assert.True(idle < patience && Clock.RealTime - start < longest,
                "What the test waits for never happened.");
            Step();
            Thread.Sleep(1);
        }
    }

    /// <summary>Draws the present state, with all its models and bakes, into artifacts/pictures/NAME.png.</summary>
    public static Picture Keep(string name)
    {
        Picture picture;
        do picture = Frame.Photograph();
        while (Baking.Finish());
        string folder = Directory.CreateDirectory(Path.Combine(Artifacts, "pictures")).FullName;

        // Packing takes longer than drawing. The program doesn't end before its own threads do.
        new Thread(() => File.WriteAllBytes(Path.Combine(folder, name + ".png"), picture.ToPng())).Start();
        return picture;
    }

    /// <summary>The problems reported so far, for a test that expects some.</summary>
    public static Exception[] TakeProblems()
    {
        Exception[] taken = [.. problems];
        problems.Clear();
        return taken;
    }

    private static void Serve()
    {
        Problems.Reported += (message, error) => problems.Enqueue(new InvalidOperationException(message, error));
        GameWindow.Open("This test", Screen.DesignWidth, Screen.DesignHeight, isHidden: true);
        foreach (var turn in waiting.GetConsumingEnumerable())
            turn.RunSynchronously();
    }

    private static void RunAlone(Action test, int width, int height)
    {
        problems.Clear();
        GameWindow.Resize(width, height);
        try
        {
            test();
        }
        catch (Exception failure) when (!problems.IsEmpty)
        {
            problems.Enqueue(failure);
        }
        finally
        {
            Frame.Clear();
        }
        if (!problems.IsEmpty)
            throw new AggregateException(TakeProblems().DistinctBy(problem => problem.Message));
    }

    private static string RepositoryRoot()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (folder is not null && !File.Exists(Path.Combine(folder.FullName, "Vexils.slnx")))
            folder = folder.Parent;
        return folder?.FullName ?? AppContext.BaseDirectory;
    }
}
