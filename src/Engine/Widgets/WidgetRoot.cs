namespace Vexils.Engine.Widgets;

/// <summary>The window as a widget: in every frame it hands out input, lays its tree out and draws it.</summary>
public sealed partial class WidgetRoot : Widget
{
    private readonly Canvas canvas = new();

    public WidgetRoot()
    {
        (Name, Width, Height) = ("UI Root", Length.Fill, Length.Fill);
        Frame.ReadInput += HandOutInput;
        Frame.Updated += Advance;
        Frame.DrawInterface += DrawAll;
    }

    /// <summary>The widget that was touched last; none after a touch on the scene.</summary>
    public Widget? Selected { get; private set; }

    /// <summary>For whoever needs the bounds of a widget that was added or changed in this very frame.</summary>
    public void LayOut()
    {
        Measure(Screen.Size);
        Arrange(new Rect(Vector2.Zero, Screen.Size));
    }

    /// <summary>Collects the triangles of the whole tree; flushing the canvas draws them.</summary>
    public void Paint(Canvas target)
    {
        target.Begin(new Vector2(Screen.PixelWidth, Screen.PixelHeight), Screen.PixelsPerUnit);
        Render(target);
    }

    public void Select(Widget? widget)
    {
        var former = Selected;
        if (former == widget)
            return;
        Selected = widget;
        TellOfFocus(former, unless: widget, hasFocus: false);
        TellOfFocus(widget, unless: former, hasFocus: true);
    }

    protected override void OnDestroyed()
    {
        Frame.ReadInput -= HandOutInput;
        Frame.Updated -= Advance;
        Frame.DrawInterface -= DrawAll;
    }

    private static void TellOfFocus(Widget? widget, Widget? unless, bool hasFocus)
    {
        for (; widget is not null && unless?.IsWithin(widget) != true; widget = widget.ParentWidget)
        {
            if (!widget.IsDestroyed)
                widget.OnFocus(hasFocus);
        }
    }

    private void HandOutInput()
    {
        if (Selected is { IsActiveInHierarchy: false })
            Select(null);
        FollowPointer();
        if (!IsActiveInHierarchy)
            return;

        foreach (var letter in Keyboard.Typed)
            Selected?.OnTyped(letter);
        foreach (var key in Keyboard.Repeated)
            Selected?.OnFocusedKey(key);
        foreach (var key in Keyboard.Pressed)
            if (Selected?.OnFocusedKey(key) == true || OfferKey(key))
                Keyboard.Take(key);
    }

    private void Advance()
    {
        if (!IsActiveInHierarchy)
            return;
        UpdateTree();
        LayOut();
    }

    private void DrawAll()
    {
        if (!IsActiveInHierarchy)
            return;
        Paint(canvas);
        canvas.Flush();
    }
}
