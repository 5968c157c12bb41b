namespace Vexils.World.Foundation.Tasks;

public static class TaskExtensions
{
    public static TTask Run<TTask>(this TTask task) where TTask : IStartableTask
    {
        task.Start();
        return task;
    }

    public static TTask OnFail<TTask>(this TTask task, Action<TTask> callback) where TTask : ITask =>
        task.OnOutcome(false, callback);

    public static void Success(this IFinishableTask task) => task.Finish(true);

    public static void Fail(this IFinishableTask task) => task.Finish(false);

    public static void Success<TResult>(this IFinishableTask<TResult> task, TResult? result) =>
        task.Finish(true, result);

    private static TTask OnOutcome<TTask>(this TTask task, bool success, Action<TTask> callback) where TTask : ITask
    {
        task.OnFinish += _ =>
        {
            if (task.Success == success)
                callback(task);
        };
        return task;
    }
}
