namespace Vexils.World.Foundation.Tasks;

/// <summary>A task that is over from the start; it calls a handler at once, on the thread that adds it.</summary>
public abstract class FinishedTask(bool success) : ITask
{
    public event TaskHandler<ITask> OnFinish
    {
        add => value(this);
        remove { }
    }

    public bool Finished => true;
    public bool Success => success;
}

/// <inheritdoc cref="FinishedTask"/>
public abstract class FinishedTask<TResult>(bool success, TResult? result) : FinishedTask(success), ITask<TResult>
{
    public new event TaskHandler<ITask<TResult>> OnFinish
    {
        add => value(this);
        remove { }
    }

    public TResult? Result => result;
}

public sealed class SuccessfulTask() : FinishedTask(true);

public sealed class SuccessfulTask<TResult>(TResult? result) : FinishedTask<TResult>(true, result);

public sealed class FailedTask() : FinishedTask(false);

public sealed class FailedTask<TResult>(TResult? result = default) : FinishedTask<TResult>(false, result);
