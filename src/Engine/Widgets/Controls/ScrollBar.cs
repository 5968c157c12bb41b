/*
 * Turns the scroll view's lengths and Value into a thumb rectangle, and presses and drags back
 * into Value, so that the view alone keeps the position.
 */
namespace Vexils.Engine.Widgets.Controls;

/// <summary>Along the right edge of a scroll view: shows how much of it is seen, and can be pulled.</summary>
public class ScrollBar : Widget
{
    private const float ShortestThumb = 32;

    private readonly ScrollView view;

    public ScrollBar(ScrollView view)
    {
        this.view = view;
        (Floats, IsSolid, Anchor, Width, Height) = (true, true, Anchor.Right, 12, Length.Fill);
    }

    protected bool IsNeeded => view.MostOffset > .5f;

    protected Rect Thumb
    {
        get
        {
            // With 200 units in view, 600 more to scroll and a bar of 200, this is .25: the thumb
            // is 50 long and Value moves it through the other 150.
            float seen = view.ViewLength / MathF.Max(1, view.ViewLength + view.MostOffset);
            float length = MathF.Min(Bounds.Height, MathF.Max(ShortestThumb, Bounds.Height * seen));
            return Bounds with { Y = Bounds.Y + (Bounds.Height - length) * view.Value, Height = length };
        }
    }

    protected override bool Covers(Vector2 point) => IsNeeded && base.Covers(point);

    protected internal override void OnPress(Vector2 point)
    {
        if (!Thumb.Contains(point))
            Move(point.Y - Thumb.Centre.Y);
    }

    protected internal override bool TakesDrag(Vector2 way) => true;

    protected internal override void OnDrag(Vector2 point, Vector2 step) => Move(step.Y);

    /// <summary>
    /// Divides by the thumb's free way, so that it keeps up with the hand: with 150 free, a pull of
    /// 15 adds .1 to Value.
    /// </summary>
    private void Move(float by) => view.Value += by / MathF.Max(1, Bounds.Height - Thumb.Height);
}
