namespace Vexils.World.Foundation.Tasks;

/// <summary>The base of every task that keeps finish handlers.</summary>
public abstract class TaskWithFinishHandlersCore<TTask> where TTask : ITask
{
    protected readonly TaskHandlersSet<TTask> FinishHandlers = new();
}
