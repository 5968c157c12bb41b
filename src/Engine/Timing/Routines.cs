namespace Vexils.Engine.Timing;

/// <summary>Runs all routines, and is itself the host of those that must outlive their caller.</summary>
public static class Routines
{
    private static readonly List<Routine> running = [];

    /// <summary>Runs at once up to the first wait.</summary>
    public static Routine Start(IEnumerator<Wait> steps) => Start(steps, null, null);

    /// <summary>Calls after game seconds, and never in the present frame.</summary>
    public static Routine Delay(float seconds, Action action) => Start(Delayed(seconds, action));

    public static void StopAll()
    {
        for (int i = 0; i < running.Count; i++)
            running[i].Stop();
    }

    internal static Routine Start(IEnumerator<Wait> steps, SceneObject? host, Component? owner)
    {
        var routine = new Routine(steps, host, owner);
        if (host is { IsActiveInHierarchy: false } || owner is { IsDestroyed: true })
        {
            routine.Stop();
            return routine;
        }
        running.Add(routine);
        routine.Begin();
        return routine;
    }

    internal static IEnumerator<Wait> Delayed(float seconds, Action action)
    {
        var due = Wait.Seconds(seconds);
        yield return Wait.NextFrame;
        yield return due;
        action();
    }

    /// <summary>Stops the routines of an object or of a component.</summary>
    internal static void StopThoseOf(object holder)
    {
        for (int i = 0; i < running.Count; i++)
            if (running[i].Host == holder || running[i].Owner == holder)
                running[i].Stop();
    }

    internal static void Resume(bool isEndOfFrame)
    {
        int count = running.Count;
        for (int i = 0; i < count; i++)
            running[i].Resume(isEndOfFrame);
        running.RemoveAll(static routine => !routine.IsRunning);
    }
}
