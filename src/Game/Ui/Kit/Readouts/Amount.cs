namespace Vexils.Game.Ui.Kit.Readouts;

/// <summary>An icon and a number that counts up or down to each new value.</summary>
public sealed class Amount : Row
{
    private long? goal;
    private long from, shown;
    private float counted = 1;

    public Amount(Icon icon, Colour? colour = null, float size = TextSize.Row)
    {
        (Gap, Anchor) = (Sizes.SmallGap, Anchor.Left);
        Add(new IconView(icon, size + 4, colour), Label = new StrongLabel("0", size) { Anchor = Anchor.Left });
    }

    public Label Label { get; }

    /// <summary>The first value is shown at once.</summary>
    public long Value
    {
        get => goal ?? 0;
        set
        {
            if (goal == value)
                return;
            if (goal is null)
                Show(value);
            (from, goal, counted) = (shown, value, 0);
        }
    }

    protected override void Update()
    {
        if (counted >= 1)
            return;
        counted += Clock.UnscaledDelta / Pace.NumberCounts;
        Show(counted >= 1 ? Value : from + (long)((Value - from) * (double)Ease.Out(counted)));
    }

    private void Show(long number) => (shown, Label.Text) = (number, Numbers.Grouped(number));
}
