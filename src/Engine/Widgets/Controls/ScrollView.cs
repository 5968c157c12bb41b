namespace Vexils.Engine.Widgets.Controls;

/// <summary>A window on content that is longer than itself; the wheel, a drag or the bar move it.</summary>
public class ScrollView : Widget
{
    private const float WheelStep = 110;

    /// <summary>How quickly it catches up with where it should be, in a second.</summary>
    private const float Briskness = 22;

    private float goal, contentLength;

    /// <summary>Where a drag would have it; beyond an end the hand has to come back first.</summary>
    private float pulled;
    private Widget? sought;
    private bool centresSought;

    public ScrollView() => (Clips, IsSolid) = (true, true);

    /// <summary>How far the content is moved, in units.</summary>
    public float Offset { get; private set; }

    public float ViewLength => Bounds.Inside(Padding).Height;
    public float MostOffset => MathF.Max(0, contentLength - ViewLength);

    /// <summary>From 0, the start, to 1, the end.</summary>
    public float Value
    {
        get => MostOffset > 0 ? Offset / MostOffset : 0;
        set => Offset = goal = Math.Clamp(value, 0, 1) * MostOffset;
    }

    public void ResetPosition() => (Offset, goal, sought) = (0, 0, null);

    /// <summary>Glides until a descendant stands in the middle, or as near to it as the ends allow.</summary>
    public void CentreOn(Widget child) => (sought, centresSought) = (child, true);

    /// <summary>Glides just far enough to show a descendant.</summary>
    public void Reveal(Widget child) => (sought, centresSought) = (child, false);

    /// <summary>The same for a stretch of the content, for lists whose children come and go as they are seen.</summary>
    public void Reveal(float start, float length) =>
        goal = Math.Clamp(MathF.Min(start, MathF.Max(goal, start + length - ViewLength)), 0, MostOffset);

    protected override void Update()
    {
        if (sought is not null)
            return;
        Offset = float.Lerp(goal, Offset, MathF.Exp(-Briskness * Clock.UnscaledDelta));
        if (MathF.Abs(goal - Offset) <= .5f)
            Offset = goal;
    }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        var size = base.MeasureContent(room with { Y = float.PositiveInfinity });
        contentLength = size.Y;
        return Vector2.Min(size, room);
    }

    protected override void ArrangeContent(Rect inner)
    {
        Offset = Math.Clamp(Offset, 0, MostOffset);
        var whole = inner with { Y = inner.Y - Offset, Height = MathF.Max(inner.Height, contentLength) };
        base.ArrangeContent(whole);

        if (sought is not null)
            goal = OffsetFor(sought.Bounds.Y - whole.Y, sought.Bounds.Height);
        (goal, sought) = (Math.Clamp(goal, 0, MostOffset), null);
    }

    /// <summary>What the wheel does here.</summary>
    public bool Turn(float notches)
    {
        goal = Math.Clamp(goal - notches * WheelStep, 0, MostOffset);
        return MostOffset > 0;
    }

    protected internal override bool OnWheel(float notches) => Turn(notches);

    protected internal override bool TakesDrag(Vector2 way)
    {
        pulled = Offset;
        return MostOffset > 0 && MathF.Abs(way.Y) >= MathF.Abs(way.X);
    }

    protected internal override void OnDrag(Vector2 point, Vector2 step)
    {
        pulled -= step.Y;
        Offset = goal = Math.Clamp(pulled, 0, MostOffset);
    }

    private float OffsetFor(float start, float length) => centresSought
        ? start + (length - ViewLength) / 2
        : MathF.Min(start, MathF.Max(Offset, start + length - ViewLength));
}
