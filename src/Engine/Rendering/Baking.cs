namespace Vexils.Engine.Rendering;

/// <summary>
/// All that is being made for pictures to come: bakes on the graphics card, and work on other threads.
/// </summary>
public static class Baking
{
    private const int PixelsAFrameWithCard = 1_000_000, PixelsAFrameWithout = 300_000, FramesInAHurry = 3;

    private static readonly Queue<Bake> bakes = new();
    private static readonly Queue<Action> chores = new();
    private static readonly List<Task> tasks = [];

    /// <summary>Things ask for their pictures when they are first drawn; a curtain can wait for this after.</summary>
    public static bool IsBusy => bakes.Count > 0 || chores.Count > 0 || tasks.Count > 0;

    /// <summary>Drawing that takes a few milliseconds and can't be split. One is done in each frame.</summary>
    public static void Add(Action chore) => chores.Enqueue(chore);

    public static Task<T> OnWorker<T>(Func<Task<T>> work)
    {
        var task = Task.Run(work);
        tasks.Add(task);
        return task;
    }

    /// <summary>Blocks until all is made, and tells whether there was anything to wait for.</summary>
    public static bool Finish()
    {
        bool wasBusy = IsBusy;
        while (chores.TryDequeue(out var chore))
            chore();
        while (bakes.TryDequeue(out var bake))
            bake.Finish();
        foreach (var task in tasks)
            Task.WaitAny(task);
        tasks.Clear();
        return wasBusy;
    }

    /// <summary>Does some frames' share at once, for when nobody is watching anything move.</summary>
    public static void Hurry()
    {
        for (int i = 0; i < FramesInAHurry; i++)
            Advance();
    }

    internal static void Add(Bake bake) => bakes.Enqueue(bake);

    internal static void Advance()
    {
        tasks.RemoveAll(static task => task.IsCompleted);
        if (chores.TryDequeue(out var chore))
            chore();
        int left = GameWindow.HasGraphicsCard ? PixelsAFrameWithCard : PixelsAFrameWithout;
        while (left > 0 && bakes.TryPeek(out var bake))
        {
            left -= bake.Advance(left);
            if (bake.IsDone)
                bakes.Dequeue();
        }
    }
}
