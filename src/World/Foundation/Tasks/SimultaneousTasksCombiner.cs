namespace Vexils.World.Foundation.Tasks;

/// <summary>Finishes when all of at least one task have, with success if none failed. It starts none of them.</summary>
public sealed class SimultaneousTasksCombiner : TaskWithFinishHandlersCore<ITask>, ITask
{
    private int countdown;

    public SimultaneousTasksCombiner(params ITask[] tasks)
    {
        countdown = tasks.Length;
        foreach (var task in tasks)
            task.OnFinish += OnFinishTask;
    }

    public event TaskHandler<ITask> OnFinish
    {
        add => FinishHandlers.Add(value, this);
        remove => FinishHandlers.Remove(value);
    }

    public bool Finished { get; private set; }
    public bool Success { get; private set; } = true;

    private void OnFinishTask(ITask task)
    {
        Success &= task.Success;
        if (--countdown == 0)
        {
            Finished = true;
            FinishHandlers.Invoke(this);
        }
    }
}
