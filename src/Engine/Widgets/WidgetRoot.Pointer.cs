/*
 * Turns the state of the mouse into calls on widgets. FollowPointer drops widgets that are no
 * longer active, finds the one under the pointer, updates the hover and then passes on press, drag
 * or release, and after that right click and wheel. Clicks, right clicks and the wheel climb
 * through the parents until one accepts. The holder, set by Press, decides whether widgets or the
 * scene own the pointer until the button is up.
 */
namespace Vexils.Engine.Widgets;

public sealed partial class WidgetRoot
{
    /// <summary>How far a pressed pointer may slip before it drags, in units.</summary>
    private const float DragThreshold = 8;

    private Widget? dragged;
    private Vector2 pressedAt, draggedTo;
    private (Widget? Widget, Vector2 Place, double Time) lastClick;
    private bool isSecondClick;

    /// <summary>Whoever got the press keeps the pointer until the release, wherever it goes.</summary>
    private Holder holder;

    private enum Holder { Nobody, Widgets, Scene }

    public Widget? Hovered { get; private set; }
    public Widget? Pressed { get; private set; }

    /// <summary>The mouse in units.</summary>
    public static Vector2 Pointer => Mouse.Position / Screen.PixelsPerUnit;

    private void FollowPointer()
    {
        if (Pressed is { IsActiveInHierarchy: false })
            Pressed = null;
        if (dragged is { IsActiveInHierarchy: false })
            dragged = null;
        // Place and time stay, so a quick press where a closed widget was is still recognised as
        // hasty.
        if (lastClick.Widget is { IsActiveInHierarchy: false })
            lastClick.Widget = null;
        // In the moment of release the holder still counts, so that the release goes where the
        // press went.
        if (!Mouse.IsDown && !Mouse.WentUp)
            holder = Holder.Nobody;

        var under = holder == Holder.Scene || !IsActiveInHierarchy ? null : WidgetAt(Pointer);
        // Set before any handler runs: one that closes its window must not uncover the scene to the same click.
        Mouse.IsOnWidget |= under is not null || holder == Holder.Widgets;
        // While a press is held, no widget but the pressed or dragged one can light up.
        Hover(dragged ?? (holder == Holder.Widgets && under != Pressed ? null : under));

        if (Mouse.WentDown)
            Press(under);
        else if (Mouse.IsDown)
            Drag();
        else if (Mouse.WentUp)
            Release(under);

        var asked = Mouse.RightClicked ? under : null;
        while (asked is not null && !asked.OnRightClick(Pointer))
            asked = asked.ParentWidget;

        if (Mouse.Wheel == 0)
            return;
        while (under is not null && !under.OnWheel(Mouse.Wheel))
            under = under.ParentWidget;
    }

    private void Hover(Widget? widget)
    {
        if (widget == Hovered)
            return;
        var former = Hovered.OrNull();
        // Set before the handlers, so that IsHovered already gives the new answer in them.
        Hovered = widget;
        former?.OnHover(false);
        widget?.OnHover(true);
    }

    private void Press(Widget? under)
    {
        holder = under is null ? Holder.Scene : Holder.Widgets;
        (Pressed, dragged, pressedAt, draggedTo) = (under, null, Pointer, Pointer);
        bool isHasty = under is not null && Clock.UnscaledTime - lastClick.Time <= Mouse.DoubleClickGap
            && Vector2.Distance(Pointer, lastClick.Place) <= 2 * DragThreshold;
        isSecondClick = isHasty && under == lastClick.Widget;
        if (isHasty && !isSecondClick)
        {
            // The first click brought this under the hand, which can't have meant it yet.
            Pressed = null;
            // The holder remains Widgets, so the scene doesn't get this press either, and the
            // release finds nothing to click.
            return;
        }

        Select(under);
        under.OrNull()?.OnPress(Pointer);
    }

    private void Drag()
    {
        if (dragged is null && Vector2.Distance(Pointer, pressedAt) > DragThreshold)
        {
            dragged = Pressed;
            while (dragged is not null && !dragged.TakesDrag(Pointer - pressedAt))
                dragged = dragged.ParentWidget;
            // A parent took the drag, so the pressed child must no longer look pressed.
            if (dragged is not null && dragged != Pressed)
                Pressed = null;
        }
        if (dragged is null || draggedTo == Pointer)
            return;
        // The first step includes the slip: pressed at 100 and now at 109, it is 9.
        var step = Pointer - draggedTo;
        draggedTo = Pointer;
        dragged.OnDrag(Pointer, step);
    }

    private void Release(Widget? under)
    {
        // Copied because the fields are cleared before any handler runs. A drag never ends in a
        // click, even over the same widget.
        var (wasDragged, clicked) = (dragged, Pressed);
        (dragged, Pressed, holder) = (null, null, Holder.Nobody);
        if (wasDragged is not null)
            wasDragged.OnDragEnd();
        else if (under == clicked)
            Click(clicked);
    }

    private void Click(Widget? clicked)
    {
        bool isDouble = isSecondClick;
        // A double click is forgotten at once, so a third click doesn't pair with the second.
        lastClick = isDouble ? default : (clicked, Pointer, Clock.UnscaledTime);
        // Each widget is offered the double click first, then a plain click, before its parent is
        // asked.
        while (clicked is not null && !(isDouble && clicked.OnDoubleClick(Pointer)) && !clicked.OnClick(Pointer))
            clicked = clicked.ParentWidget;
    }
}
