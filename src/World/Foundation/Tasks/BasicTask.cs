namespace Vexils.World.Foundation.Tasks;

/// <summary>
/// A task whose work is an action on the starting thread; the action, or what it sets off, finishes it.
/// </summary>
public sealed class BasicTask(Action<BasicTask> startAction) : TaskBase, IFinishableTask
{
    public override string TaskName => startAction.Method.Name;

    public static BasicTask Run(Action<BasicTask> startAction) => new BasicTask(startAction).Run();

    public new void Finish(bool success) => base.Finish(success);

    protected override void StartTask() => startAction(this);
}

/// <inheritdoc cref="BasicTask"/>
public sealed class BasicTask<TResult>(Action<BasicTask<TResult>> startAction)
    : TaskBase<TResult>, IFinishableTask<TResult>
{
    public override string TaskName => startAction.Method.Name;

    public static BasicTask<TResult> Run(Action<BasicTask<TResult>> startAction) =>
        new BasicTask<TResult>(startAction).Run();

    public new void Finish(bool success, TResult? result) => base.Finish(success, result);

    protected override void StartTask() => startAction(this);
}
