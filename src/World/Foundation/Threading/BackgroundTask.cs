namespace Vexils.World.Foundation.Threading;

/// <summary>Work on another thread. It can be asked to stop, but it has ended only when it has returned.</summary>
public sealed class BackgroundTask(string name) : IDisposable
{
    private readonly CancellationTokenSource cancellation = new();
    private readonly TaskCompletionSource ended = new();

    public string Name { get; } = name;

    public bool HasEnded => ended.Task.IsCompleted;

    /// <summary>Whether the work was cut short by an error or by its token.</summary>
    public bool IsAborted { get; private set; }

    public bool Wait(TimeSpan timeout) => ended.Task.Wait(timeout);

    /// <summary>Waits for the end.</summary>
    public void Dispose() => ended.Task.Wait();

    internal void Run(Action<CancellationToken> work, Action<BackgroundTask>? onEnd)
    {
        ended.Task.NameIfStuck(Name);
        try
        {
            work(cancellation.Token);
        }
        catch (OperationCanceledException) when (cancellation.IsCancellationRequested)
        {
            IsAborted = true;
        }
        catch (Exception error)
        {
            IsAborted = true;
            Log.Exception(LogCategoryType.HostLog, error, "Background task {0} failed", Name);
        }

        ended.SetResult();
        ActionExtensions.SafeCall(() => onEnd?.Invoke(this));
    }
}
