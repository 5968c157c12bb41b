namespace Vexils.Engine.Widgets.Controls;

/// <summary>A value from 0 to 1 that is pulled from left to right. It has no look of its own.</summary>
public class Slider : Widget
{
    private const int StepsOfKeys = 20;

    public Slider() => IsSolid = true;

    /// <summary>Every real change is told, also one by the program.</summary>
    public float Value
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (Steps > 0)
                value = MathF.Round(value * Steps) / Steps;
            if (value == field)
                return;
            field = value;
            Changed?.Invoke(value);
        }
    }

    /// <summary>Into how many equal parts the way is divided; 0 slides freely.</summary>
    public int Steps { get; set; }

    public Action<float>? Changed { get; set; }

    protected Rect Track => Bounds.Inside(Padding);

    protected internal override void OnPress(Vector2 point) => Value = (point.X - Track.X) / MathF.Max(1, Track.Width);

    protected internal override bool TakesDrag(Vector2 way) => true;

    protected internal override void OnDrag(Vector2 point, Vector2 step) => OnPress(point);

    protected internal override bool OnWheel(float notches)
    {
        Step(Math.Sign(notches));
        return true;
    }

    protected internal override bool OnFocusedKey(Key key)
    {
        if (key is not (Key.Left or Key.Right))
            return false;
        Step(key == Key.Left ? -1 : 1);
        return true;
    }

    private void Step(int direction) => Value += direction / (float)(Steps > 0 ? Steps : StepsOfKeys);
}
