namespace Vexils.Engine.Timing;

/// <summary>Work that is spread over frames on the main thread, and the handle that stops it.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator<Wait>> steps = new();
    private Wait waiting;
    private bool isStepping;

    internal Routine(IEnumerator<Wait> outermost, SceneObject? host, Component? owner)
    {
        steps.Push(outermost);
        Host = host;
        Owner = owner;
    }

    public bool IsRunning { get; private set; } = true;

    internal SceneObject? Host { get; }
    internal Component? Owner { get; }

    /// <summary>Also stops the inner routines; their finally blocks run, innermost first.</summary>
    public void Stop()
    {
        IsRunning = false;
        if (isStepping)
            return; // it stopped itself: the clean-up follows when its step returns
        while (steps.TryPop(out var step))
            Problems.Guard(step.Dispose);
    }

    internal void Begin() => Step(isDue: true);

    internal void Resume(bool isEndOfFrame)
    {
        if (IsRunning && waiting.IsEndOfFrame == isEndOfFrame)
            Step(isDue: isEndOfFrame);
    }

    private void Step(bool isDue)
    {
        isStepping = true;
        try
        {
            if (isDue || waiting.IsOver)
                RunToNextWait();
        }
        catch (Exception error)
        {
            IsRunning = false;
            Problems.Report("A routine failed.", error);
        }
        isStepping = false;
        if (!IsRunning)
            Stop();
    }

    private void RunToNextWait()
    {
        while (IsRunning && steps.TryPeek(out var current))
        {
            if (!current.MoveNext())
            {
                steps.Pop().Dispose();
                continue;
            }
            waiting = current.Current;
            if (waiting.Inner is { } inner)
                steps.Push(inner);
            else if (!waiting.IsOver)
                return;
        }
        IsRunning = false;
    }
}
