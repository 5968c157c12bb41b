namespace Vexils.Game.Ui.Kit.Buttons;

/// <summary>What a pennant's cloth and its free end say about it.</summary>
public enum PennantKind
{
    /// <summary>A swallowtail: an ordinary action.</summary>
    Plain,

    /// <summary>Pointed and gold: the next step. One in each panel.</summary>
    Gold,

    /// <summary>A red swallowtail: an act that makes enemies or can't be undone.</summary>
    Hostile,

    /// <summary>A tab or a step: it changes the view, not the world.</summary>
    Straight,

    /// <summary>No cloth until it is hovered or selected, for the buttons of a bar.</summary>
    Bare,
}

/// <summary>The look of a button: cloth that follows its state, and what is written on it.</summary>
public sealed partial class PennantFace : Widget
{
    private readonly Button button;
    private readonly Row line;
    private readonly Column words;
    private readonly IconView icon = new(default), detailIcon = new(default, 19);
    private readonly Label label = new StrongLabel(), note = new NoteLabel(), detail = new PlainLabel();
    private readonly KeyCap key = new();

    public PennantFace(Button button)
    {
        (this.button, Width, Height) = (button, Length.Fill, Length.Fill);
        words = new Column { Width = Length.Fill, Anchor = Anchor.Left, Items = [label, note] };
        detail.Anchor = Anchor.Left;
        line = new Row { Anchor = Anchor.Centre, Items = [icon, words, detailIcon, detail, key] };
        detailIcon.Margin = (0, 0, -5, 0);
        Add(line);
    }

    public PennantKind Kind { get; set; }
    public string Text { get; set; } = "";
    public Icon? Icon { get; set; }

    /// <summary>A second, smaller line.</summary>
    public string Note { get; set; } = "";

    /// <summary>A long note takes more lines. For that the button has to have no height of its own.</summary>
    public bool WrapsNote
    {
        set => (note.Wraps, note.Width) = (value, value ? Length.Fill : Length.Auto);
    }

    /// <summary>A word or a number at the free end: a price, a count.</summary>
    public string Detail { get; set; } = "";
    public Icon? DetailIcon { get; set; }

    /// <summary>The detail is a price that the player can't pay.</summary>
    public bool IsTooDear { get; set; }

    /// <summary>Unless set, they follow the button's height.</summary>
    public TextStyle? Style { get; set; }
    public float? IconSize { get; set; }
    public Colour? IconColour { get; set; }

    public bool IsCentred { get; set; }
    public bool ShowsKey { get; set; } = true;

    /// <summary>Puts a gold diamond on the icon.</summary>
    public bool HasNews { get; set; }

    /// <summary>Light cloth. A toggle that is on has it by itself.</summary>
    public bool IsSelected
    {
        get => field || button is Toggle { IsOn: true };
        set;
    }

    /// <summary>Something that stands before the text instead of an icon: a flag, a face, a model.</summary>
    public Widget Emblem
    {
        set => line.AddChild(value).SiblingIndex = 0;
    }

    /// <summary>Something that stands at the free end, after all else.</summary>
    public Widget End
    {
        set => line.AddChild(value);
    }

    public void SetPrice(Icon currency, long price) => (DetailIcon, Detail) = (currency, Numbers.Grouped(price));

    protected override void Update()
    {
        FollowState();
        float height = button.Height.Units ?? Math.Max(button.MinHeight, Sizes.ButtonHeight);
        bool isWordless = Text == "" && Detail == "", hasEnd = Kind < PennantKind.Straight;
        float aboveNote = note.Wraps ? 6 : 0;
        tail = Cut(height);
        Padding = isWordless ? 0
            : (height > 70 ? 26 : height > 50 ? 20 : 14, aboveNote, hasEnd ? 8 + tail * 1.3f : 14, aboveNote);
        (line.Gap, words.Gap) = (height > 50 ? 14 : 10, height > 70 ? 2 : -3);
        line.Width = IsCentred || isWordless ? Length.Auto : Length.Fill;
        line.Y = button.State == ButtonState.Pressed ? 1 : 0;

        words.IsActive = !isWordless;
        Write(label, Text, Style ?? Fonts.Strong(height > 44 ? TextSize.Row : TextSize.Button), look.Text);
        Write(note, Note, IsLight ? Fonts.Strong(TextSize.Label) : Fonts.Plain(TextSize.Label), look.Note);
        if (DetailIcon is null)
            Write(detail, Detail, Fonts.Plain(TextSize.Note), look.Note);
        else
            Write(detail, Detail, Fonts.Strong(), IsTooDear ? Palette.Hostile : look.Text);

        Show(icon, Icon, button.IsEnabled && !IsLight ? IconColour ?? look.Icon : look.Icon);
        icon.Width = icon.Height = IconSize ?? (height > 50 ? 25 : isWordless ? 22 : 20);
        Show(detailIcon, DetailIcon, look.Icon);
        key.IsActive = ShowsKey && Text != "" && Detail == "" && button.Shortcut != Key.None;
        (key.Key, key.Colour) = (button.Shortcut, look.Note);
    }

    private static void Write(Label label, string text, TextStyle style, Colour colour) =>
        (label.IsActive, label.Text, label.Style, label.Colour) = (text != "", text, style, colour);

    private static void Show(IconView view, Icon? icon, Colour colour) =>
        (view.IsActive, view.Icon, view.Colour) = (icon is not null, icon ?? default, colour);
}
