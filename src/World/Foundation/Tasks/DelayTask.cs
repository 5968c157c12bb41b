namespace Vexils.World.Foundation.Tasks;

/// <summary>Succeeds after so many seconds of real time.</summary>
public sealed class DelayTask(float time) : TaskBase
{
    public new event Action OnFinish
    {
        add => FinishHandlers.AddAction(value, this);
        remove => FinishHandlers.Remove(value);
    }

    public static DelayTask Run(float time) => new DelayTask(time).Run();

    protected override void StartTask() => ThreadHelper.InvokeAfter(() => Finish(true), time);
}
