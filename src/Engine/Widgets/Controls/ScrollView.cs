namespace Vexils.Engine.Widgets.Controls;

/// <summary>A window on content that is longer than itself; the wheel, a drag or the bar move it.</summary>
public class ScrollView : Widget
{
    private const float WheelStep = 110;

    /// <summary>How quickly it catches up with where it should be, in a second.</summary>
    private const float Briskness = 22;

    /// <summary>A drag this far beyond an end counts as pulling for more.</summary>
    private const float PastLimit = 60;

    private float goal, contentLength, pulled;
    private Widget? sought;
    private bool centresSought;
    private Action? arrived;

    public ScrollView() => (Clips, IsSolid) = (true, true);

    public bool IsSideways { get; init; }

    /// <summary>How far the content is moved, in units.</summary>
    public float Offset { get; private set; }

    public float ViewLength => Bounds.Inside(Padding).Size[Along];
    public float MostOffset => MathF.Max(0, contentLength - ViewLength);

    /// <summary>From 0, the start, to 1, the end.</summary>
    public float Value
    {
        get => MostOffset > 0 ? Offset / MostOffset : 0;
        set => Offset = goal = Math.Clamp(value, 0, 1) * MostOffset;
    }

    /// <summary>Told whether the drag went well beyond an end.</summary>
    public Action<bool>? DragEnded { get; set; }

    private int Along => IsSideways ? 0 : 1;

    public void ResetPosition() => (Offset, goal, sought) = (0, 0, null);

    /// <summary>Glides until a descendant stands in the middle, or as near to it as the ends allow.</summary>
    public void CentreOn(Widget child, Action? finished = null) =>
        (sought, centresSought, arrived) = (child, true, finished);

    /// <summary>Glides just far enough to show a descendant.</summary>
    public void Reveal(Widget child) => (sought, centresSought, arrived) = (child, false, null);

    /// <summary>The same for a stretch of the content, for lists whose children come and go as they are seen.</summary>
    public void Reveal(float start, float length) =>
        goal = Math.Clamp(MathF.Min(start, MathF.Max(goal, start + length - ViewLength)), 0, MostOffset);

    protected override void Update()
    {
        if (sought != null)
            return;
        Offset = float.Lerp(goal, Offset, MathF.Exp(-Briskness * Clock.UnscaledDelta));
        if (MathF.Abs(goal - Offset) > .5f)
            return;
        var finished = arrived;
        (Offset, arrived) = (goal, null);
        finished?.Invoke();
    }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        var endless = room;
        endless[Along] = float.PositiveInfinity;
        var size = base.MeasureContent(endless);
        contentLength = size[Along];
        return Vector2.Min(size, room);
    }

    protected override void ArrangeContent(Rect inner)
    {
        Offset = Math.Clamp(Offset, 0, MostOffset);
        Vector2 corner = inner.Corner, size = inner.Size;
        corner[Along] -= Offset;
        size[Along] = MathF.Max(size[Along], contentLength);
        base.ArrangeContent(new Rect(corner, size));

        if (sought != null)
            goal = OffsetFor(sought.Bounds.Corner[Along] - corner[Along], sought.Bounds.Size[Along]);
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
        return (MostOffset > 0 || DragEnded != null) && MathF.Abs(way[Along]) >= MathF.Abs(way[1 - Along]);
    }

    protected internal override void OnDrag(Vector2 point, Vector2 step)
    {
        pulled -= step[Along];
        Offset = goal = Math.Clamp(pulled, 0, MostOffset);
    }

    protected internal override void OnDragEnd() => DragEnded?.Invoke(MathF.Abs(pulled - Offset) > PastLimit);

    private float OffsetFor(float start, float length) => centresSought
        ? start + (length - ViewLength) / 2
        : MathF.Min(start, MathF.Max(Offset, start + length - ViewLength));
}
