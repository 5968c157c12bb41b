namespace Vexils.Engine.Tweening;

public enum TweenStyle { Once, Loop, PingPong }

/// <summary>Runs a factor from 0 to 1 or back and hands it to whatever should move. Enabled means playing.</summary>
public class Tween(float duration, Action<float> apply) : Component
{
    private bool isForward = true;
    private float waited;

    public float Duration { get; set; } = duration;
    public float StartDelay { get; set; }
    public Func<float, float> Curve { get; set; } = Ease.Out;
    public TweenStyle Style { get; set; }

    /// <summary>It halts with the game; the interface usually does not.</summary>
    public bool UsesGameTime { get; set; }

    /// <summary>Told each time it reaches an end.</summary>
    public Action? Finished { get; set; }

    /// <summary>The share of its time, before the curve.</summary>
    public float Factor { get; private set; }

    public void PlayForward() => (isForward, IsEnabled) = (true, true);
    public void PlayReverse() => (isForward, IsEnabled) = (false, true);
    public void Stop() => IsEnabled = false;

    public void Sample(float factor) => apply(Curve(Factor = Math.Clamp(factor, 0, 1)));

    public void JumpToEnd()
    {
        Sample(isForward ? 1 : 0);
        Stop();
        OnFinished();
    }

    protected virtual void OnFinished() => Finished?.Invoke();

    protected override void Update()
    {
        float seconds = UsesGameTime ? Clock.Delta : Clock.UnscaledDelta;
        waited += seconds;
        if (waited < StartDelay)
            return;

        float step = Duration > 0 ? seconds / Duration : 1, next = Factor + (isForward ? step : -step);
        if (isForward ? next < 1 : next > 0)
            Sample(next);
        else if (Style == TweenStyle.Once)
            JumpToEnd();
        else if (Style == TweenStyle.Loop)
            Sample(next - MathF.Floor(next));
        else
        {
            Sample(isForward ? 2 - next : -next);
            isForward = !isForward;
        }
    }
}
