namespace Vexils.World.Foundation.Tasks;

/// <summary>The finish handlers of one task, each called once on the main thread in the order added.</summary>
public sealed class TaskHandlersSet<TTask> where TTask : ITask
{
    private readonly Lock gate = new();
    private List<HandlerHolder> handlers = [];
    private HandlerHolder? current;
    private bool invoked;

    public void Add(TaskHandler<TTask> handler, TTask task) => Add(new HandlerHolder(handler, handler), task);

    public void AddAction(Action action, TTask task) => Add(new HandlerHolder(_ => action(), action), task);

    /// <summary>Removes the first handler that was added as this callback, in whichever way.</summary>
    public void Remove(Delegate callback)
    {
        lock (gate)
        {
            int index = handlers.FindIndex(holder =>
                holder.Callback.Method == callback.Method && ReferenceEquals(holder.Callback.Target, callback.Target));
            if (index >= 0)
                handlers.RemoveAt(index);
        }
    }

    public void Invoke(TTask task)
    {
        List<HandlerHolder> due;
        lock (gate)
        {
            if (invoked)
                return;

            invoked = true;
            (due, handlers) = (handlers, []);
        }

        ThreadHelper.DispatchOnMainThread(() => due.ForEach(holder => Call(holder, task)));
    }

    public void SetNotInvoked()
    {
        lock (gate)
            invoked = false;
    }

    /// <summary>Lets the handler that is running now hear the task's next finish too.</summary>
    public void HoldCurrentInvokingHandler()
    {
        lock (gate)
        {
            if (current is not null)
                handlers.Add(current);
        }
    }

    private void Add(HandlerHolder holder, TTask task)
    {
        lock (gate)
        {
            if (!invoked)
            {
                handlers.Add(holder);
                return;
            }
        }

        ThreadHelper.DispatchOnMainThread(() => Call(holder, task));
    }

    private void Call(HandlerHolder holder, TTask task)
    {
        HandlerHolder? outer = Interlocked.Exchange(ref current, holder);
        ActionExtensions.SafeCall(() => holder.Handler(task));
        Volatile.Write(ref current, outer);
    }

    private sealed record HandlerHolder(TaskHandler<TTask> Handler, Delegate Callback);
}
