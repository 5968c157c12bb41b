namespace Vexils.Game.Ui.Hud.Bars;

/// <summary>How much is left of something: in digits, and in stitches that turn red towards the end.</summary>
public sealed class Gauge : Row
{
    private const float StitchWidth = 6;

    private readonly IconView icon;
    private readonly Label left = new StrongLabel(size: TextSize.Button) { Anchor = Anchor.Left };
    private readonly Label whole = new NoteLabel(size: TextSize.Small) { Anchor = Anchor.Left, Y = 1 };
    private readonly Meter meter;

    public Gauge(Icon sign, int stitches)
    {
        (Gap, Anchor) = (Sizes.SmallGap, Anchor.Left);
        meter = new Meter { Count = stitches, Width = stitches * StitchWidth, Height = 5 };
        Add(icon = new IconView(sign),
            new Column { Y = -2, Items = [new Row { Gap = 5, Items = [left, whole] }, meter] });
    }

    public void Show(int value, int most)
    {
        (left.Text, whole.Text) = (Numbers.Grouped(value), $"/ {Numbers.Grouped(most)}");
        meter.Value = (float)value / Math.Max(most, 1);
        icon.Colour = Meter.ColourOf(meter.Value);
    }
}
