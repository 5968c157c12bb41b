namespace Vexils.Engine.Tweening;

/// <summary>Runs a factor from 0 to 1 or back and hands it to whatever should move. Enabled means playing.</summary>
public class Tween(float duration, Action<float> apply) : Component
{
    private bool isForward = true;
    private float waited;

    public float Duration { get; set; } = duration;
    public float StartDelay { get; set; }
    public Func<float, float> Curve { get; set; } = Ease.Out;

    /// <summary>Told each time it reaches an end.</summary>
    public Action? Finished { get; set; }

    /// <summary>The share of its time, before the curve.</summary>
    public float Factor { get; private set; }

    public void PlayForward() => (isForward, IsEnabled) = (true, true);
    public void PlayReverse() => (isForward, IsEnabled) = (false, true);
    public void Stop() => IsEnabled = false;

    public void Sample(float factor) => apply(Curve(Factor = Math.Clamp(factor, 0, 1)));

    protected virtual void OnFinished() => Finished?.Invoke();

    protected override void Update()
    {
        waited += Clock.UnscaledDelta;
        if (waited < StartDelay)
            return;

        float step = Duration > 0 ? Clock.UnscaledDelta / Duration : 1;
        Sample(Factor + (isForward ? step : -step));
        if (Factor != (isForward ? 1 : 0))
            return;
        Stop();
        OnFinished();
    }
}
