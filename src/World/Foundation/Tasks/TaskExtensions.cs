using System.Diagnostics.CodeAnalysis;

namespace Vexils.World.Foundation.Tasks;

public static class TaskExtensions
{
    public static TTask Run<TTask>(this TTask task) where TTask : IStartableTask
    {
        task.Start();
        return task;
    }

    public static TTask OnSuccess<TTask>(this TTask task, Action<TTask> callback) where TTask : ITask =>
        task.OnOutcome(true, callback);

    public static TTask OnFail<TTask>(this TTask task, Action<TTask> callback) where TTask : ITask =>
        task.OnOutcome(false, callback);

    public static bool IsNullOrFinished([NotNullWhen(false)] this ITask? task) => task is null || task.Finished;

    public static void Success(this IFinishableTask task) => task.Finish(true);

    public static void Fail(this IFinishableTask task) => task.Finish(false);

    public static void Success<TResult>(this IFinishableTask<TResult> task, TResult? result) =>
        task.Finish(true, result);

    public static void Fail<TResult>(this IFinishableTask<TResult> task, TResult? result = default) =>
        task.Finish(false, result);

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
