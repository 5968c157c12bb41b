namespace Vexils.World.Foundation.Threading;

/// <summary>Tells of work on other threads that may never end.</summary>
public static class StuckWork
{
    /// <summary>Whatever takes longer counts as stuck, and nobody has to wait for it.</summary>
    public static TimeSpan Patience { get; internal set; } = TimeSpan.FromSeconds(10);

    /// <summary>Names the work in the log if it takes longer than any should.</summary>
    public static async void NameIfStuck(this Task work, string name)
    {
        await work.WaitAsync(Patience).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        if (!work.IsCompleted)
            Log.Important(LogCategoryType.HostLog, "Hangs or takes very long: {0}", name);
    }
}
