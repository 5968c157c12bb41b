namespace Vexils.World.Start;

/// <summary>
/// Runs one long routine at a time and calls back on the main thread. If the loading panel was shown meanwhile, it
/// goes.
/// </summary>
public sealed class ThreadRoutine : Singleton<ThreadRoutine>
{
    private BackgroundTask? task;

    /// <summary>False, and nothing changes, while another routine is running.</summary>
    public bool StartThread(Action routine, Action? onFinished = null)
    {
        if (IsWorking())
            return false;

        task = ThreadHelper.CreateSafeTaskAndDispatch(
            routine, ended => ThreadHelper.RunOnMainThread(() => Complete(ended, onFinished)), "loading_thread");
        return true;
    }

    public bool IsWorking() => task is { HasEnded: false };

    private void Complete(BackgroundTask ended, Action? onFinished)
    {
        // The panel may belong to a routine that was started since.
        if (task == ended)
        {
            task = null;
            Front.Busy.StopLoader();
        }

        onFinished?.Invoke();
    }
}
