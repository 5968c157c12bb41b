using System.Collections.Concurrent;

namespace Vexils.World.Foundation.Threading;

/// <summary>The one place where work crosses between the main thread and the workers.</summary>
public static class ThreadHelper
{
    private const int NoThread = -1;

    private static readonly ConcurrentQueue<Action> mainThreadActions = new();
    private static readonly List<(Action Action, float Time)> delayedActions = [];
    private static volatile int mainThreadId = NoThread;
    private static int runningTasks;

    public static bool IsMainThread => Environment.CurrentManagedThreadId == mainThreadId;

    /// <summary>Whether any background task has not ended yet.</summary>
    public static bool IsWorking => Volatile.Read(ref runningTasks) > 0;

    /// <summary>Makes the calling thread the main thread. What waited for a former one is dropped.</summary>
    public static void Create()
    {
        if (mainThreadId != NoThread)
        {
            mainThreadActions.Clear();
            lock (delayedActions)
                delayedActions.Clear();
        }

        mainThreadId = Environment.CurrentManagedThreadId;
    }

    /// <summary>Runs the action at once on the main thread, and at its next pass from any other.</summary>
    public static void DispatchOnMainThread(Action? action)
    {
        if (IsMainThread)
            action?.Invoke();
        else if (action is not null)
            mainThreadActions.Enqueue(action);
    }

    /// <summary>Keeps the action for the next pass, even when called on the main thread.</summary>
    public static void RunOnMainThread(this Action action) => mainThreadActions.Enqueue(action);

    /// <summary>Returns only when the main thread has run the action.</summary>
    public static void ExecuteOnMainThread(Action? action)
    {
        if (IsMainThread)
        {
            action?.Invoke();
            return;
        }

        var done = new TaskCompletionSource();
        mainThreadActions.Enqueue(() =>
        {
            action.SafeCall();
            done.SetResult();
        });
        done.Task.Wait();
    }

    /// <summary>Runs the action on the main thread after so many seconds of real time.</summary>
    public static void InvokeAfter(Action action, float delay)
    {
        float due = RealTime.SinceStartup + delay;
        lock (delayedActions)
            delayedActions.Insert(delayedActions.FindLastIndex(other => other.Time <= due) + 1, (action, due));
    }

    public static BackgroundTask CreateSafeTaskAndDispatch(Action action, string name) =>
        CreateSafeTaskAndDispatch(action, null, name);

    public static BackgroundTask CreateSafeTaskAndDispatch(
        Action action, Action<BackgroundTask>? OnTaskEnd, string name) =>
        CreateSafeTaskAndDispatch(_ => action(), OnTaskEnd, name);

    /// <summary>Starts work that ends early when it finds its token cancelled.</summary>
    public static BackgroundTask CreateSafeTaskAndDispatch(
        Action<CancellationToken> work, Action<BackgroundTask>? OnTaskEnd, string name)
    {
        var task = new BackgroundTask(name);
        Interlocked.Increment(ref runningTasks);
        ThreadPool.QueueUserWorkItem(_ =>
        {
            task.Run(work, OnTaskEnd);
            Interlocked.Decrement(ref runningTasks);
        });
        return task;
    }

    /// <summary>Counts a task that was started elsewhere among the background work.</summary>
    public static void CountAsWork(this Task work)
    {
        Interlocked.Increment(ref runningTasks);
        work.ContinueWith(
            _ => Interlocked.Decrement(ref runningTasks), TaskContinuationOptions.ExecuteSynchronously);
    }

    /// <summary>The main thread's pass, once a frame: what was queued so far, then what has become due.</summary>
    public static void Tick()
    {
        for (int left = mainThreadActions.Count; left > 0 && mainThreadActions.TryDequeue(out Action? next); left--)
            next.SafeCall();

        foreach (var action in TakeDueActions())
            action.SafeCall();
    }

    /// <summary>
    /// Waits until no worker is busy, serving the main thread's queue meanwhile; false when they are stuck.
    /// A window polls <see cref="IsWorking"/> from frame to frame instead.
    /// </summary>
    public static bool AwaitForThreads()
    {
        // The last worker's finish handler may start the next one.
        while (PumpUntil(() => !IsWorking, StuckWork.Patience))
        {
            if (!IsWorking)
                return true;
        }

        Log.Fatal(LogCategoryType.HostLog, "Break await for threads loop (on switch context)");
        return false;
    }

    /// <summary>Stands in for the frame loop where there is none; false when the time runs out.</summary>
    public static bool PumpUntil(Func<bool> done, TimeSpan timeout)
    {
        long deadline = Environment.TickCount64 + (long)timeout.TotalMilliseconds;
        while (!done())
        {
            if (Environment.TickCount64 > deadline)
                return false;

            Thread.Sleep(1);
            Tick();
        }

        Tick();
        return true;
    }

    private static Action[] TakeDueActions()
    {
        lock (delayedActions)
        {
            float now = RealTime.SinceStartup;
            int count = 0;
            while (count < delayedActions.Count && delayedActions[count].Time <= now)
                count++;

            Action[] due = count == 0 ? [] : [.. delayedActions.Take(count).Select(delayed => delayed.Action)];
            delayedActions.RemoveRange(0, count);
            return due;
        }
    }
}
