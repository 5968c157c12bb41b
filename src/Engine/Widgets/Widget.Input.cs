namespace Vexils.Engine.Widgets;

public partial class Widget
{
    /// <summary>The pointer ends here and reaches nothing behind it, even if the widget can't be seen.</summary>
    public bool IsSolid
    {
        get => field || Hint is not null;
        set;
    }

    /// <summary>Pointer and keys pass through it and its children, as while it fades away.</summary>
    public bool IgnoresInput { get; set; }

    /// <summary>Keys reach nothing behind it.</summary>
    public bool IsModal { get; set; }

    /// <summary>What a tooltip says while the pointer rests on it.</summary>
    public string? Hint { get; set; }

    public bool IsHovered => Root?.Hovered?.IsWithin(this) == true;

    /// <summary>The mouse button went down on it and has neither been released nor begun to drag another.</summary>
    public bool IsPressed => Root?.Pressed == this;

    /// <summary>It or one of its descendants was touched last.</summary>
    public bool HasFocus => Root?.Selected?.IsWithin(this) == true;

    /// <summary>The foremost solid widget at a point, here or below.</summary>
    public Widget? WidgetAt(Vector2 point)
    {
        if (IgnoresInput || Clips && !Bounds.Contains(point))
            return null;
        var children = Shown;
        for (int i = children.Length - 1; i >= 0; i--)
            if (children[i].WidgetAt(point) is { } found)
                return found;
        return IsSolid && Covers(point) ? this : null;
    }

    protected virtual bool Covers(Vector2 point) => Bounds.Contains(point);

    protected internal virtual void OnHover(bool isOver) { }

    protected internal virtual void OnPress(Vector2 point) { }

    /// <summary>The button went down and up on it. If it says no, its parent is asked.</summary>
    protected internal virtual bool OnClick(Vector2 point) => false;

    /// <summary>The second of two quick clicks on the same widget. If it says no, that is one more click.</summary>
    protected internal virtual bool OnDoubleClick(Vector2 point) => false;

    /// <summary>If it says no, its parent is asked.</summary>
    protected internal virtual bool OnRightClick(Vector2 point) => false;

    /// <summary>
    /// Asked from the pressed widget upwards once the pointer has moved; the first yes gets the drag.
    /// </summary>
    protected internal virtual bool TakesDrag(Vector2 way) => false;

    protected internal virtual void OnDrag(Vector2 point, Vector2 step) { }

    protected internal virtual void OnDragEnd() { }

    /// <summary>If it says no, its parent is asked.</summary>
    protected internal virtual bool OnWheel(float notches) => false;

    /// <summary>Called when <see cref="HasFocus"/> changes.</summary>
    protected internal virtual void OnFocus(bool hasFocus) { }

    /// <summary>A key goes to all widgets from front to back, until one says yes.</summary>
    protected virtual bool OnKey(Key key) => false;

    /// <summary>The selected widget is asked before all others, and also when a held key repeats.</summary>
    protected internal virtual bool OnFocusedKey(Key key) => false;

    protected internal virtual void OnTyped(char letter) { }

    private protected bool OfferKey(Key key)
    {
        if (IgnoresInput)
            return false;
        var children = Shown;
        for (int i = children.Length - 1; i >= 0; i--)
            if (children[i].OfferKey(key))
                return true;
        return OnKey(key) || (IsModal && key is < Key.F1 or > Key.F12);
    }
}
