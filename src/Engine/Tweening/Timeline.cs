namespace Vexils.Engine.Tweening;

/// <summary>A stretch of a timeline. It may begin and end softly; its weight tells how much of it counts.</summary>
public sealed class TimelineClip(float start, float duration)
{
    public float Start => start;
    public float End => start + duration;
    public float BlendIn { get; init; }
    public float BlendOut { get; init; }

    public Action? Started { get; init; }

    /// <summary>Gets the share of the clip that has passed, and its weight.</summary>
    public Action<float, float>? Evaluated { get; init; }
    public Action? Stopped { get; init; }

    public bool IsRunning { get; private set; }

    internal void Evaluate(float before, float time)
    {
        bool isInside = time >= start && time < End;
        // A slow frame may jump over a short clip; it happens all the same.
        bool wasJumpedOver = before < start && time >= End;
        if (!IsRunning && (isInside || wasJumpedOver))
        {
            IsRunning = true;
            Started?.Invoke();
        }
        if (!IsRunning)
            return;

        float passed = Math.Clamp(time - start, 0, duration);
        Evaluated?.Invoke(duration > 0 ? passed / duration : 1, WeightAt(passed));
        if (!isInside)
            Stop();
    }

    internal void Stop()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        Stopped?.Invoke();
    }

    private float WeightAt(float passed)
    {
        float rising = BlendIn > 0 ? passed / BlendIn : 1, falling = BlendOut > 0 ? (duration - passed) / BlendOut : 1;
        return MathF.Min(1, MathF.Min(rising, falling));
    }
}

/// <summary>Clips along a time that its owner moves by hand, so that a story can wait for the player.</summary>
public sealed class Timeline
{
    private float evaluatedAt = float.NegativeInfinity;

    public List<TimelineClip> Clips { get; } = [];
    public float Time { get; set; }

    public void Advance(float seconds)
    {
        Time += seconds;
        Evaluate();
    }

    /// <summary>Calls the clips at the present time, also if it has not moved.</summary>
    public void Evaluate()
    {
        float before = evaluatedAt, time = evaluatedAt = Time;
        for (int i = 0; i < Clips.Count; i++)
            Clips[i].Evaluate(before, time);
    }

    public void Stop()
    {
        foreach (var clip in Clips)
            clip.Stop();
    }
}
