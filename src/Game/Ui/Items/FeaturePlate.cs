namespace Vexils.Game.Ui.Items;

/// <summary>
/// One figure that can be raised: what it is and what it would become. A click marks it, a second one lets go.
/// </summary>
public sealed class FeaturePlate : Toggle
{
    private readonly Label name, old, now;
    private readonly IconView arrow = new(Icon.Forward, 18);
    private readonly Meter meter;

    public FeaturePlate(ComparedFact gain)
    {
        (Width, Height) = (Length.Fill, 120);
        name = new StrongLabel(gain.Name) { Width = Length.Fill, Anchor = Anchor.Left };
        old = new PlainLabel(gain.Old) { Anchor = Anchor.Left };
        now = new StrongLabel(gain.New, TextSize.Value) { Anchor = Anchor.Left };
        meter = new Meter { Value = gain.OldShare, After = gain.NewShare, Height = 9 };
        Add(new PennantFace(this) { Kind = PennantKind.Straight }, new Column
        {
            Width = Length.Fill, Anchor = Anchor.Left, Gap = 14, Padding = (24, 0),
            Items = [new Row { Width = Length.Fill, Gap = 10, Items = [name, old, arrow, now] }, meter],
        });
    }

    protected override void Update()
    {
        name.Colour = IsOn ? Palette.OnLight : Palette.Bone;
        old.Colour = arrow.Colour = IsOn ? Palette.NoteOnLight : Palette.Dim;
        now.Colour = IsOn ? Palette.GainOnLight : Palette.Friendly;
        (meter.Colour, meter.ChangeColour) = (IsOn ? Palette.NoteOnLight : Palette.Neutral, now.Colour);
    }
}
