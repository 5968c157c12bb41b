namespace Vexils.Engine;

/// <summary>What went wrong without stopping the frame. The program decides where it is written down.</summary>
public static class Problems
{
    /// <summary>May be raised on any thread.</summary>
    public static event Action<string, Exception?>? Reported;

    public static void Report(string message, Exception? error = null)
    {
        if (Reported is { } listeners)
            listeners(message, error);
        else
            Console.Error.WriteLine(error is null ? message : $"{message} {error}");
    }

    /// <summary>Runs foreign code; if it fails, that is reported and the caller goes on.</summary>
    public static void Guard(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            Report($"{action.Method.DeclaringType?.Name}.{action.Method.Name} failed.", error);
        }
    }

    /// <summary>Raises an event so that one failing handler doesn't cost the others their turn.</summary>
    public static void GuardEach(Action? handlers)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
            Guard(handler);
    }
}
