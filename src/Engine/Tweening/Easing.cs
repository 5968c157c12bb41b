namespace Vexils.Engine.Tweening;

/// <summary>A value on its way along a curve; its owner feeds it time.</summary>
public interface IEasing<T>
{
    void Start(T start, T end, float d, EaseType type);
    void Update(float dt);
    T GetValue();
}

public abstract class Easing<T>(Func<T, T, float, T> between) : IEasing<T> where T : struct
{
    private T start, end, currentValue;
    private float duration, currentDuration;
    private EaseType type;

    public void Start(T start, T end, float d, EaseType type)
    {
        (this.start, this.end, this.type) = (start, end, type);
        (duration, currentDuration, currentValue) = (d, 0, start);
    }

    public void Update(float dt)
    {
        currentDuration = Math.Clamp(currentDuration + dt, 0, duration);
        currentValue = duration > 0 ? between(start, end, type.At(currentDuration / duration)) : end;
    }

    public T GetValue() => currentValue;
}

public sealed class EaseVector2() : Easing<Vector2>(Vector2.Lerp);

