using System.Runtime.CompilerServices;

namespace Vexils.World.Foundation.Tasks;

/// <summary>The life of a task that is started once and finishes once, on whichever thread.</summary>
public abstract class TaskCore<TTask> : TaskWithFinishHandlersCore<TTask> where TTask : ITask
{
    private readonly Lock gate = new();
    private volatile bool finished;
    private bool started;
    private bool succeeded;
    private long startTime;

    public bool Finished => finished;
    public bool Success => finished && succeeded;

    /// <summary>The seconds that the last run took.</summary>
    public float Duration { get; private set; }

    public virtual string TaskName => GetType().Name;

    protected abstract TTask This { get; }

    public void Start() => Begin(again: false);

    public override string ToString() => $"{TaskName}:{RuntimeHelpers.GetHashCode(this):X}";

    protected abstract void StartTask();

    protected void ForceStart() => Begin(again: true);

    protected void Finish(bool success)
    {
        lock (gate)
        {
            if (!started || finished)
                return;

            succeeded = success;
            Duration = (Environment.TickCount64 - startTime) / 1000f;
            finished = true;
        }

        Log.Debug(LogCategoryType.Auxilary, "Task {0} finished", this);
        FinishHandlers.Invoke(This);
    }

    /// <summary>
    /// Does the work on a worker; an error that escapes it fails the task, so that nobody waits forever.
    /// </summary>
    private protected void RunInBackground(Action work) =>
        ThreadHelper.CreateSafeTaskAndDispatch(() => work.SafeCall(FailWith), TaskName);

    private void FailWith(Exception error)
    {
        Log.Exception(LogCategoryType.Auxilary, error);
        Finish(false);
    }

    private void Begin(bool again)
    {
        lock (gate)
        {
            if (started && !again)
                return;

            started = true;
            finished = false;
            startTime = Environment.TickCount64;
            FinishHandlers.SetNotInvoked();
        }

        Log.Debug(LogCategoryType.Auxilary, "Task {0} started", this);
        StartTask();
    }
}
