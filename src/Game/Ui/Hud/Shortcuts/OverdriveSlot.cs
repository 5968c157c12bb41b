namespace Vexils.Game.Ui.Hud.Shortcuts;

/// <summary>A way to fly faster, and how much of it is left. It is light while it runs.</summary>
public sealed class OverdriveSlot : PennantButton, IHintedAtLeft
{
    public const int Stitches = 20;

    private readonly IconView icon;
    private readonly Label title = new StrongLabel { Width = Length.Fill }, left = new StrongLabel();
    private readonly Label note = new NoteLabel(size: TextSize.Label) { Width = Length.Fill };
    private readonly Meter meter = new() { Height = 7, Count = Stitches };

    public OverdriveSlot(Icon picture) : base(kind: PennantKind.Straight)
    {
        (Width, Height, icon) = (Length.Fill, 84, new IconView(picture, 26));
        var words = new Column
        {
            Width = Length.Fill, Gap = -3, Items = [new Row { Width = Length.Fill, Items = [title, left] }, note],
        };
        Add(new Column
        {
            Width = Length.Fill, Anchor = Anchor.Left, Padding = (14, 0), Gap = 8,
            Items = [new Row { Width = Length.Fill, Gap = 12, Items = [icon, words] }, meter],
        });
    }

    public void Show(string nameKey, string noteKey, string remainder, float share, bool isOn)
    {
        (title.Text, note.Text, left.Text) = (nameKey.Translate(), noteKey.Translate(), remainder);
        (meter.Value, Face.IsSelected) = (share, isOn);
        title.Colour = left.Colour = !IsEnabled ? Palette.Faint : isOn ? Palette.OnLight : Palette.Bone;
        icon.Colour = !IsEnabled ? Palette.Faint : isOn ? Palette.OnLight : Palette.Straw;
        note.Colour = isOn ? Palette.NoteOnLight : Palette.Dim;
        meter.Colour = !IsEnabled ? Palette.Faint : isOn ? Palette.NoteOnLight : null;
    }
}
