using System.Runtime.CompilerServices;

namespace Vexils.World.Saves.Commands;

/// <summary>What a command can await. The next step goes on in the finish handler, and so on the main thread.</summary>
public static class Steps
{
    public static Awaiter<ITask> GetAwaiter(this ITask task) => new(task);

    public static Awaiter<ITask<T>> GetAwaiter<T>(this ITask<T> task) => new(task);

    public static ITask OnWorker(Func<bool> work) => BasicAsyncTask.Run(task => task.Finish(work()));

    public static ITask<T> FromWorker<T>(Func<T> work) => BasicAsyncTask<T>.SimpleRun(work);

    /// <summary>Succeeds with what the callback is given.</summary>
    public static ITask<T> Answer<T>(Action<Action<T>> ask)
    {
        var task = new MediatorTask<T>();
        ask(answer => task.Finish(true, answer));
        return task;
    }

    /// <summary>Succeeds when the callback is called.</summary>
    public static ITask Done(Action<Action> start)
    {
        var task = new MediatorTask();
        start(() => task.Finish(true));
        return task;
    }

    public static TTask BehindWaitPanel<TTask>(this TTask task)
        where TTask : ITask
    {
        Front.Busy.PlayWait();
        task.OnFinish += _ => Front.Busy.StopWait();
        return task;
    }

    public readonly struct Awaiter<TTask>(TTask task) : INotifyCompletion
        where TTask : ITask
    {
        public bool IsCompleted => task.Finished;

        public TTask GetResult() => task;

        public void OnCompleted(Action continuation) => task.OnFinish += _ => continuation();
    }
}
