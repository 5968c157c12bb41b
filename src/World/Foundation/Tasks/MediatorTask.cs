namespace Vexils.World.Foundation.Tasks;

/// <summary>A promise: it has no work of its own, and the first to finish it decides the outcome.</summary>
public class MediatorTask : TaskWithFinishHandlersCore<ITask>, IFinishableTask
{
    private bool claimed;

    public event TaskHandler<ITask> OnFinish
    {
        add => FinishHandlers.Add(value, this);
        remove => FinishHandlers.Remove(value);
    }

    public bool Finished { get; private set; }
    public bool Success { get; private set; }

    public void Finish(bool success)
    {
        if (Interlocked.Exchange(ref claimed, true))
            return;

        Success = success;
        Finished = true;
        FinishHandlers.Invoke(this);
    }
}

/// <inheritdoc cref="MediatorTask"/>
public class MediatorTask<TResult> : TaskWithFinishHandlersCore<ITask<TResult>>, IFinishableTask<TResult>
{
    private bool claimed;

    public event TaskHandler<ITask<TResult>> OnFinish
    {
        add => FinishHandlers.Add(value, this);
        remove => FinishHandlers.Remove(value);
    }

    event TaskHandler<ITask> ITask.OnFinish
    {
        add => OnFinish += value;
        remove => OnFinish -= value;
    }

    public bool Finished { get; private set; }
    public bool Success { get; private set; }
    public TResult? Result { get; private set; }

    public void Finish(bool success, TResult? result)
    {
        if (Interlocked.Exchange(ref claimed, true))
            return;

        Success = success;
        Result = result;
        Finished = true;
        FinishHandlers.Invoke(this);
    }
}
