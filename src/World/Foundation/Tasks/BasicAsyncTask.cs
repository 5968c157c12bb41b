namespace Vexils.World.Foundation.Tasks;

/// <summary>A task whose work is an action on a worker.</summary>
public sealed class BasicAsyncTask(Action<BasicAsyncTask> startAction) : AsyncTaskBase, IFinishableTask
{
    public override string TaskName => startAction.Method.Name;

    public static BasicAsyncTask Run(Action<BasicAsyncTask> startAction) => new BasicAsyncTask(startAction).Run();

    /// <summary>Succeeds when the action returns and fails when it throws.</summary>
    public static BasicAsyncTask SimpleRun(Action action) => Run(task =>
    {
        action();
        task.Finish(true);
    });

    public new void Finish(bool success) => base.Finish(success);

    protected override void StartTaskAsync() => startAction(this);
}

/// <inheritdoc cref="BasicAsyncTask"/>
public sealed class BasicAsyncTask<TResult>(Action<BasicAsyncTask<TResult>> startAction)
    : AsyncTaskBase<TResult>, IFinishableTask<TResult>
{
    public override string TaskName => startAction.Method.Name;

    public static BasicAsyncTask<TResult> Run(Action<BasicAsyncTask<TResult>> startAction) =>
        new BasicAsyncTask<TResult>(startAction).Run();

    /// <summary>Succeeds when the function returns and fails when it throws.</summary>
    public static BasicAsyncTask<TResult> SimpleRun(Func<TResult> function) =>
        Run(task => task.Finish(true, function()));

    public new void Finish(bool success, TResult? result) => base.Finish(success, result);

    protected override void StartTaskAsync() => startAction(this);
}
