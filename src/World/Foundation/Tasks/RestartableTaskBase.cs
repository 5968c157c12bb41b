namespace Vexils.World.Foundation.Tasks;

public abstract class RestartableTaskBase : RestartableTaskCore<IRestartableTask>, IStartableTask, IRestartableTask
{
    public event TaskHandler<IRestartableTask> OnFinish
    {
        add => FinishHandlers.Add(value, this);
        remove => FinishHandlers.Remove(value);
    }

    event TaskHandler<ITask> ITask.OnFinish
    {
        add => OnFinish += value;
        remove => OnFinish -= value;
    }

    protected override IRestartableTask This => this;
}

public abstract class RestartableTaskBase<TResult>
    : RestartableTaskCore<IRestartableTask<TResult>>, IStartableTask<TResult>, IRestartableTask<TResult>
{
    public event TaskHandler<IRestartableTask<TResult>> OnFinish
    {
        add => FinishHandlers.Add(value, this);
        remove => FinishHandlers.Remove(value);
    }

    event TaskHandler<ITask<TResult>> ITask<TResult>.OnFinish
    {
        add => OnFinish += value;
        remove => OnFinish -= value;
    }

    event TaskHandler<ITask> ITask.OnFinish
    {
        add => OnFinish += value;
        remove => OnFinish -= value;
    }

    public TResult? Result { get; private set; }

    protected override IRestartableTask<TResult> This => this;
}
