namespace Vexils.Engine.Timing;

/// <summary>What a routine yields. A wait that is already over costs no frame.</summary>
public readonly struct Wait
{
    private enum Kind { EndOfFrame, NextFrame, Seconds, RealSeconds, Condition, Inner }

    private readonly Kind kind;
    private readonly double until;
    private readonly object? subject;

    private Wait(Kind kind, double until = 0, object? subject = null) =>
        (this.kind, this.until, this.subject) = (kind, until, subject);

    public static Wait NextFrame => new(Kind.NextFrame, Clock.FrameNumber + 1);

    /// <summary>After everything is drawn, while the picture can still be read.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);

    internal bool IsEndOfFrame => kind == Kind.EndOfFrame;
    internal IEnumerator<Wait>? Inner => subject as IEnumerator<Wait>;

    internal bool IsOver => kind switch
    {
        Kind.NextFrame => Clock.FrameNumber >= until,
        Kind.Seconds => Clock.Time >= until,
        Kind.RealSeconds => Clock.UnscaledTime >= until,
        Kind.Condition => ((Func<bool>)subject!)(),
        _ => false,
    };

    /// <summary>Game seconds, which halt with the time scale.</summary>
    public static Wait Seconds(float seconds) => new(Kind.Seconds, Clock.Time + seconds);

    public static Wait RealSeconds(float seconds) => new(Kind.RealSeconds, Clock.UnscaledTime + seconds);

    public static Wait Until(Func<bool> condition) => new(Kind.Condition, subject: condition);

    /// <summary>Runs other steps to their end, as a part of this routine.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(Kind.Inner, subject: steps);

    public static Wait For(Routine other) => Until(() => !other.IsRunning);

    public static Wait For(Task task) => Until(() => task.IsCompleted);
}
