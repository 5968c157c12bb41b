namespace Vexils.World.Foundation.Tasks;

public delegate void TaskHandler<in TTask>(TTask task) where TTask : ITask;

/// <summary>Work that finishes once. Its handlers run on the main thread, also those added after the finish.</summary>
public interface ITask
{
    event TaskHandler<ITask> OnFinish;

    bool Finished { get; }
    bool Success { get; }
}

public interface ITask<TResult> : ITask
{
    new event TaskHandler<ITask<TResult>> OnFinish;

    TResult? Result { get; }
}

public interface IStartableTask : ITask
{
    void Start();
}

public interface IStartableTask<TResult> : ITask<TResult>, IStartableTask;

public interface IFinishableTask : ITask
{
    void Finish(bool success);
}

public interface IFinishableTask<TResult> : ITask<TResult>
{
    void Finish(bool success, TResult? result);
}

public interface IRestartableTask : ITask
{
}

public interface IRestartableTask<TResult> : ITask<TResult>, IRestartableTask;
