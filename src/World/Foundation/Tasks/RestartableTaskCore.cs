namespace Vexils.World.Foundation.Tasks;

/// <summary>A task that can run again; the finish handler that asks for that also hears the next finish.</summary>
public abstract class RestartableTaskCore<TTask> : TaskCore<TTask> where TTask : IRestartableTask
{
    public int RestartsCount { get; private set; }

    public void Restart(float delay)
    {
        if (!Finished)
            return;

        FinishHandlers.HoldCurrentInvokingHandler();
        if (delay > 0)
            ThreadHelper.InvokeAfter(RestartNow, delay);
        else
            RestartNow();
    }

    private void RestartNow()
    {
        RestartsCount++;
        ForceStart();
    }
}
