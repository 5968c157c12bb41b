namespace Vexils.World.Foundation.Tasks;

/// <summary>The base of game events that announce a finished task.</summary>
public abstract class TaskFinishedEvent<TTask>(TTask task) : IGameEvent where TTask : ITask
{
    public TTask Task { get; } = task;
    public bool Success { get; } = task.Success;
}
