namespace Vexils.Game.Ui.Kit;

/// <summary>
/// One line of a list of people, places or tasks: an emblem, a name with a note below it, and what matters most at the
/// free end. Things have <c>ItemRow</c>.
/// </summary>
public sealed class EntryRow : ChoiceRow
{
    private readonly Label name, note, value = new StrongLabel { Anchor = Anchor.Right };
    private readonly Label detail = new PlainLabel(size: TextSize.Small) { Anchor = Anchor.Right };
    private readonly Column values = new() { Anchor = Anchor.Right };
    private readonly List<Label> columns = [];
    private readonly List<(IconView Icon, Colour Colour)> icons = [];
    private readonly Row line;

    public EntryRow(Widget emblem, string name, string note, float height = 78)
    {
        (Width, Height) = (Length.Fill, height);
        this.name = new StrongLabel(name, TextSize.Row) { Width = Length.Fill };
        this.note = new PlainLabel(note, TextSize.Label) { Width = Length.Fill, IsActive = note != "" };
        emblem.Anchor = Anchor.Left;
        values.Add(value, detail);
        line = AddChild(new Row
        {
            Width = Length.Fill, Height = Length.Fill, Gap = 14, Padding = (8, 0, height * .24f + 16, 0),
            Items =
            [
                emblem,
                new Column { Width = Length.Fill, Anchor = Anchor.Left, Items = [this.name, this.note] },
                values,
            ],
        });
    }

    /// <summary>It is over, but can still be looked at.</summary>
    public bool IsFaint { get; init; }

    public string Value { get; init; } = "";

    /// <summary>For lists with columns: as much room as the longest value needs.</summary>
    public float ValueWidth
    {
        init => values.MinWidth = value;
    }

    public float ValueSize { get; init; } = TextSize.Row;
    public string Detail { get; init; } = "";

    /// <summary>Unless set, they follow the cloth.</summary>
    public Colour? NameColour { get; init; }
    public Colour? NoteColour { get; init; }
    public Colour? ValueColour { get; init; }

    /// <summary>More words before the value, each in a column of its own.</summary>
    public IEnumerable<(string Text, float Width)> Columns
    {
        init
        {
            foreach (var (text, width) in value)
            {
                columns.Add(new PlainLabel(text) { Width = width, Anchor = Anchor.Left });
                line.AddChild(columns[^1]).SiblingIndex = line.Children.Length - 2;
            }
        }
    }

    /// <summary>Stand between the words and the value.</summary>
    public IEnumerable<Widget> Signs
    {
        init
        {
            foreach (var sign in value)
            {
                line.AddChild(sign).SiblingIndex = line.Children.Length - 2;
                if (sign is IconView icon)
                    icons.Add((icon, icon.Colour));
            }
        }
    }

    /// <summary>Stands after the value.</summary>
    public Widget End
    {
        init => line.AddChild(value);
    }

    protected override void Update()
    {
        Colour text = IsChosen ? Palette.OnLight : IsFaint ? Palette.Faint : Palette.Bone;
        Colour aside = IsChosen ? Palette.NoteOnLight : IsFaint ? Palette.Faint : Palette.Dim;
        name.Colour = IsChosen ? text : NameColour ?? text;
        note.Colour = IsChosen ? aside : NoteColour ?? aside;
        (value.Text, value.IsActive, value.Style) = (Value, Value != "", Fonts.Strong(ValueSize));
        value.Colour = ValueColour is { } special ? OnLight(special) : text;
        foreach (var column in columns)
            column.Colour = text;
        foreach (var (icon, own) in icons)
            icon.Colour = OnLight(own);
        (detail.Text, detail.IsActive, detail.Colour) = (Detail, Detail != "", aside);

        // What lost its end for lack of room is told in full.
        Hint = name.IsCut || note.IsCut ? $"{name.Text}\n{note.Text}" : null;
    }

    private Colour OnLight(Colour colour) => !IsChosen ? colour
        : colour == Palette.Friendly ? Palette.GainOnLight
        : colour == Palette.Hostile || colour == Palette.Warning ? Palette.LossOnLight
        : Palette.OnLight;
}
