namespace Vexils.World.Foundation.Tasks;

/// <summary>The base of commands: a subclass begins its work in StartTask and calls Finish when it is done.</summary>
public abstract class TaskBase : TaskCore<ITask>, IStartableTask
{
    public event TaskHandler<ITask> OnFinish
    {
        add => FinishHandlers.Add(value, this);
        remove => FinishHandlers.Remove(value);
    }

    protected override ITask This => this;
}

/// <inheritdoc cref="TaskBase"/>
public abstract class TaskBase<TResult> : TaskCore<ITask<TResult>>, IStartableTask<TResult>
{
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

    public TResult? Result { get; private set; }

    protected override ITask<TResult> This => this;

    protected void Finish(bool success, TResult? result)
    {
        Result = result;
        Finish(success);
    }
}
