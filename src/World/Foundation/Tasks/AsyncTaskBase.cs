namespace Vexils.World.Foundation.Tasks;

/// <summary>A command whose work runs on a worker and calls Finish itself.</summary>
public abstract class AsyncTaskBase : TaskBase
{
    protected sealed override void StartTask() => RunInBackground(StartTaskAsync);

    protected abstract void StartTaskAsync();
}

/// <inheritdoc cref="AsyncTaskBase"/>
public abstract class AsyncTaskBase<TResult> : TaskBase<TResult>
{
    protected sealed override void StartTask() => RunInBackground(StartTaskAsync);

    protected abstract void StartTaskAsync();
}
