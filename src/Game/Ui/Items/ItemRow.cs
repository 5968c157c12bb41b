namespace Vexils.Game.Ui.Items;

/// <summary>
/// The one way in which a list shows an item: its picture, its name, what is said of it, its condition, and at the free
/// end its price and its size. Rows lower than 64 have room for name and value only.
/// </summary>
public class ItemRow : ChoiceRow
{
    public const float UsualHeight = 74;

    private const float LowestTallRow = 64;

    private readonly ItemPicture picture;
    private readonly MarkBox box = new();
    private readonly ItemSigns signs = new();
    private readonly Label name = new StrongLabel { Anchor = Anchor.Left };
    private readonly ShortNote note = new();
    private readonly Label value, detail = new PlainLabel(size: TextSize.Label) { Anchor = Anchor.Right };

    /// <summary>Without a value the detail stands beside the name, and the note has its whole line.</summary>
    private readonly Label aside = new PlainLabel(size: TextSize.Label) { Anchor = Anchor.Left };
    private readonly Spacer beforeAside = new();
    private readonly Column end;
    private readonly Meter condition = new()
    {
        Width = Length.Fill, MaxWidth = 150, Height = 5, Anchor = Anchor.TopLeft, Margin = (0, 3, 0, 0),
    };
    private readonly IconView crate = new(Icon.Hold, 18, Palette.Faint);
    private readonly UpgradeMarks upgrades = new();
    private readonly bool isTall;
    private string valueText = "", detailText = "";

    public ItemRow(float height = UsualHeight)
    {
        (Width, Height, isTall) = (Length.Fill, height, height >= LowestTallRow);
        picture = new ItemPicture(height - (isTall ? 16 : 10));
        value = new StrongLabel(size: isTall ? TextSize.Value : TextSize.Row) { Anchor = Anchor.Right };
        name.Style = name.Style with { LineHeight = 1.3f };
        value.Style = value.Style with { LineHeight = 1.2f };
        detail.Style = aside.Style = detail.Style with { LineHeight = 1.3f };
        end = new Column { Anchor = Anchor.Right, Items = [value, detail] };
        Add(new Row
        {
            Width = Length.Fill, Height = Length.Fill, Gap = 12, Padding = (isTall ? 8 : 5, 0, height * .24f + 14, 0),
            Items =
            [
                box, picture,
                new Column
                {
                    Width = Length.Fill, Anchor = Anchor.Left,
                    Items = [new NameLine(name) { Items = [name, signs, beforeAside, aside] }, note, condition],
                },
                crate, upgrades,
                end,
            ],
        });
    }

    public ItemCard? Card { get; private set; }
    public Item? Item => picture.Item;

    /// <summary>It can still be chosen, but isn't what is looked for.</summary>
    public bool IsFaint { get; set; }

    /// <summary>What stands at the free end; of micro-modules their grade, unless it is set.</summary>
    public string Value { get; set; } = "";

    /// <summary>The value is a price that the player can't pay.</summary>
    public bool IsTooDear { get; set; }

    /// <summary>The value is more than usual.</summary>
    public bool IsGain { get; set; }

    /// <summary>In place of its name, where half of it is said already or it has another beside the row.</summary>
    public string Title
    {
        set => name.Text = value;
    }

    /// <summary>Below the value; the item's size, unless it is set.</summary>
    public string? Detail { get; set; }

    /// <summary>For lists of which any number of rows can be chosen.</summary>
    public bool ShowsBox { get; set; }

    /// <summary>For lists that mix what is fitted with what lies in the hold.</summary>
    public bool ShowsHold { get; set; }

    /// <summary>Three places for upgrades at the free end, instead of signs behind the name.</summary>
    public bool ShowsUpgrades { get; set; }

    /// <param name="ship">The ship to judge it by.</param>
    public void Show(Item item, Ship? ship = null)
    {
        Card = ItemCard.Of(item, ship);
        (picture.Item, picture.Level) = (item, item is MicroModule ? 0 : Card.Level);
        picture.IsBetter = Card.Marks.HasFlag(ItemMarks.Better);
        (signs.Upgrades, signs.HasModule) = (Card.Upgrades, Card.Marks.HasFlag(ItemMarks.HasModule));
        signs.IsForQuest = Card.Marks.HasFlag(ItemMarks.Quest);
        (name.Text, note.Whole) = (isTall ? Card.Name : item.propName, Card.Line);
        condition.Value = Card.Condition ?? 1;
        valueText = Card.Grade;
        detailText = item is Hull && Card.Marks.HasFlag(ItemMarks.Fitted) ? "" // its hit points say the same
            : Card.Marks.HasFlag(ItemMarks.Banned) ? "UI_Item_Banned".Translate()
            : Card.Marks.HasFlag(ItemMarks.Packed) ? "UI_Item_Packed".Translate()
            : "UI_Item_SizeOf".Localize("<Size>", Numbers.Grouped(Card.Size));
    }

    /// <summary>For a place without an item.</summary>
    protected void ShowEmpty(Icon awaited, string text) =>
        (picture.Awaited, name.Text, IsFaint) = (awaited, text, true);

    /// <summary>Opens the window that explains the item.</summary>
    protected override bool OnRightClick(Vector2 point)
    {
        if (Item is { } item)
            UIManager.Instance.ShowInfoWindow(item.propName, Card!.Text);
        return true;
    }

    protected override void Update()
    {
        bool isDark = !IsEnabled || IsFaint;
        picture.IsFaint = isDark;
        signs.IsOnLight = IsChosen;
        (box.IsActive, box.IsTicked) = (ShowsBox, IsChosen);
        name.Colour = value.Colour = isDark && !IsChosen ? Palette.Faint : IsChosen ? Palette.OnLight : Palette.Bone;
        note.Colour = detail.Colour = aside.Colour = isDark && !IsChosen ? Palette.Faint
            : IsChosen ? Palette.NoteOnLight : Palette.Dim;
        if (IsTooDear && !isDark)
            value.Colour = IsChosen ? Palette.LossOnLight : Palette.Hostile;
        else if (IsGain && !isDark)
            value.Colour = IsChosen ? Palette.GainOnLight : Palette.Friendly;

        Write(value, Value != "" ? Value : valueText);
        string beside = isTall ? Detail ?? detailText : "";
        Write(detail, value.IsActive ? beside : "");
        Write(aside, value.IsActive ? "" : beside);
        (beforeAside.IsActive, end.IsActive) = (aside.IsActive, value.IsActive);
        note.IsActive = isTall && note.Whole != "";
        condition.IsActive = isTall && Card?.Condition < 1;
        condition.Colour = !IsChosen ? Meter.ColourOfWear(condition.Value)
            : condition.Value < .35f ? Palette.LossOnLight : Palette.NoteOnLight;
        (upgrades.IsActive, upgrades.Count, upgrades.IsOnLight) = (ShowsUpgrades, Card?.Upgrades ?? 0, IsChosen);
        signs.IsActive = !ShowsUpgrades && !signs.IsEmpty;
        crate.IsActive = ShowsHold && Card?.Marks.HasFlag(ItemMarks.InHold) == true;

        // The kind of a hull says more than half the name of its series. That of all else stands in its picture.
        var part = Item is MicroModule ? null : Item as Equipment;
        if (name.IsCut && part is not null)
            name.Text = part is Hull && name.Text != part.propName ? part.propName : ItemTexts.GetOwnName(part);

        // What lost its end for lack of room is told in full.
        string full = part is null ? name.Text : Card!.Name;
        Hint = name.IsCut || note.IsShortened || name.Text != full ? $"{full}\n{note.Whole}" : null;
    }

    protected override void DrawOver(Canvas canvas)
    {
        if (Card?.Marks.HasFlag(ItemMarks.Fitted) == true)
            canvas.Fill(canvas.Snap(Bounds) with { Width = 4 }, Palette.Friendly.Fade(IsFaint ? .5f : 1));
    }

    private static void Write(Label label, string text) => (label.Text, label.IsActive) = (text, text != "");

    /// <summary>What stands beside the name keeps its room, and the name gives way.</summary>
    private sealed class NameLine : Row
    {
        private readonly Label name;

        public NameLine(Label name) => (this.name, Width, Gap) = (name, Length.Fill, 10);

        protected override Vector2 MeasureContent(Vector2 room)
        {
            float others = 0;
            foreach (var child in Shown)
                if (child != name)
                    others += Gap + (child.Width.Fills ? 0 : child.Measure(room).X);
            name.MaxWidth = MathF.Max(0, room.X - others);
            return base.MeasureContent(room);
        }
    }
}
