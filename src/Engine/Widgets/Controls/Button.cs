namespace Vexils.Engine.Widgets.Controls;

public enum ButtonState { Normal, Hover, Pressed, Disabled }

public enum ButtonNotice { Hovered, Pressed, Clicked, Refused }

/// <summary>Something to click. It has no look of its own.</summary>
public class Button : Widget
{
    public Button() => IsSolid = true;

    /// <summary>Hears of all buttons, before their handlers run.</summary>
    public static event Action<Button, ButtonNotice>? Noticed;

    public Action? Click { get; set; }

    /// <summary>A disabled button is still seen, and still keeps the pointer from what lies behind it.</summary>
    public bool IsEnabled { get; set; } = true;

    public Key Shortcut { get; set; }

    public ButtonState State =>
        !IsEnabled ? ButtonState.Disabled
        : Root?.Hovered != this ? ButtonState.Normal
        : IsPressed ? ButtonState.Pressed
        : ButtonState.Hover;

    /// <summary>Does what a click does.</summary>
    public void Press()
    {
        Noticed?.Invoke(this, IsEnabled ? ButtonNotice.Clicked : ButtonNotice.Refused);
        if (!IsEnabled)
            return;
        OnActivated();
        Problems.GuardEach(Click);
    }

    protected virtual void OnActivated() { }

    protected internal override void OnHover(bool isOver)
    {
        if (isOver && IsEnabled)
            Noticed?.Invoke(this, ButtonNotice.Hovered);
    }

    protected internal override void OnPress(Vector2 point)
    {
        if (IsEnabled)
            Noticed?.Invoke(this, ButtonNotice.Pressed);
    }

    protected internal override bool OnClick(Vector2 point)
    {
        Press();
        return true;
    }

    protected override bool OnKey(Key key)
    {
        if (key != Shortcut)
            return false;
        Press();
        return true;
    }
}
