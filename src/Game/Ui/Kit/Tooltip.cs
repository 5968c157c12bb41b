namespace Vexils.Game.Ui.Kit;

/// <summary>Says the hint of whichever widget the pointer rests on. One of these lies over everything.</summary>
public sealed class Tooltip : Plate
{
    private const float Distance = 10;

    private readonly Label label = new PlainLabel(size: TextSize.Note) { Wraps = true, Align = Anchor.TopLeft };
    private Widget? subject;
    private float waited;

    public Tooltip() : base(Cloths.Tooltip)
    {
        (Floats, StaysOnScreen, IgnoresInput, Opacity, MaxWidth, Padding) = (true, true, true, 0, 380, (14, 8));
        Add(label);
    }

    protected override void Update()
    {
        var hinted = Mouse.IsDown ? null : Root?.Hovered.OrNull();
        while (hinted is { Hint: null or "" })
            hinted = hinted.ParentWidget;
        if (hinted != subject)
            (subject, waited) = (hinted, 0);
        if (subject != null)
            waited += Clock.UnscaledDelta;

        Opacity = Ease.Share(waited, Pace.TooltipWaits, Pace.Hover);
        (AnchorTo, label.Text) = (subject, subject?.Hint ?? "");
        bool isBelow = subject?.Bounds.Centre.Y < Screen.Height / 2;
        (Anchor, Pivot, X, Y) = subject is IHintedAtLeft ? (Anchor.Left, Anchor.Right, -Distance, 0f)
            : subject is IHintedAtRight ? (Anchor.Right, Anchor.Left, Distance, 0f)
            : isBelow ? (Anchor.Bottom, Anchor.Top, 0f, Distance)
            : (Anchor.Top, Anchor.Bottom, 0f, -Distance);
    }
}
