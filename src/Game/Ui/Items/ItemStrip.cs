namespace Vexils.Game.Ui.Items;

/// <summary>
/// The same as <see cref="ItemPanel"/> for a wide and low place: the picture at the left, the figures in a row or in
/// two columns, the actions at the right or below.
/// </summary>
public sealed class ItemStrip : Panel
{
    private const int MostRows = 4;

    private readonly ItemPicture large = new(200) { Anchor = Anchor.TopLeft };
    private readonly ItemPicture fittedPicture = new(56), offeredPicture = new(56);
    private readonly Label place = new NoteLabel(size: TextSize.Label);
    private readonly Label title = new TitleLabel(size: TitleSize.Panel);
    private readonly Paragraph story = new(size: TextSize.Note, colour: Palette.Straw) { Margin = (0, 8, 0, 0) };
    private readonly Column facts = new() { Width = Length.Fill, Gap = 14, Margin = (0, 12, 0, 0) };
    private readonly Label fittedPlace = new NoteLabel(size: TextSize.Label), fittedName = new TitleLabel();
    private readonly Label offeredName = new TitleLabel(colour: Palette.Gold) { Anchor = Anchor.Right };
    private readonly Row single, heads;
    private readonly Rule rule = new();
    private readonly ComparisonTable table = new();
    private readonly Paragraph fittedStory = new(size: TextSize.Note, colour: Palette.Straw);
    private readonly Paragraph offeredStory = new(size: TextSize.Note, colour: Palette.Straw);
    private readonly Row stories;

    public ItemStrip()
    {
        IsActive = false;
        single = new Row
        {
            Width = Length.Fill, Gap = 28,
            Items =
            [
                large,
                new Column
                {
                    Width = Length.Fill, Height = Length.Fill, Items = [place, title, story, new Spacer(), facts],
                },
                Actions,
            ],
        };
        heads = new Row
        {
            Width = Length.Fill, Gap = 16,
            Items =
            [
                fittedPicture,
                new Column { Width = Length.Fill, Anchor = Anchor.Left, Items = [fittedPlace, fittedName] },
                new IconView(Icon.Forward),
                new Column
                {
                    Width = Length.Fill, Anchor = Anchor.Left,
                    Items =
                    [
                        new NoteLabel("UI_Fitting_InHold".Translate(), TextSize.Label) { Anchor = Anchor.Right },
                        offeredName,
                    ],
                },
                offeredPicture,
            ],
        };
        stories = new Row { Width = Length.Fill, Gap = 48, Items = [fittedStory, offeredStory] };
        Add(single, heads, rule, stories, table, new Spacer(), Answers);
    }

    public Item? Item { get; private set; }

    /// <summary>Beside a single item.</summary>
    public Column Actions { get; } = new() { Width = 320, Gap = Sizes.SmallGap };

    /// <summary>Below a comparison.</summary>
    public Row Answers { get; } = new() { Width = Length.Fill, Gap = Sizes.Gap };

    /// <summary>Where a thread from a list ends.</summary>
    public Rect? Knot => Item is null || !IsActiveInHierarchy ? null : Bounds with { Y = Bounds.Y + 36, Height = 24 };

    /// <param name="where">Where it is: in the hold, fitted, mount 2.</param>
    /// <param name="extra">What the place it is seen in has to add.</param>
    public void Show(Item item, string where, Ship? ship = null, params ReadOnlySpan<ItemFact> extra)
    {
        Open(item, isCompared: false);
        var card = ItemCard.Of(item, ship);
        (large.Item, large.Level, large.IsBetter) = (item, card.Level, card.Marks.HasFlag(ItemMarks.Better));
        place.Text = card.Kind == "" ? where : $"{card.Kind}, {where}";
        (title.Text, story.Text) = (item.propName, card.Story);

        // On one's own ship buttons take the room of the sixth; a scan has none, and is low.
        int inRow = ship is null ? int.MaxValue : card.Facts.Count > 5 ? 4 : 5;
        facts.Replace(card.Facts.Concat(extra.ToArray()).Select(fact => new Column
        {
            Gap = 2,
            Items = [new NoteLabel(fact.Name, TextSize.Label), new StrongLabel(fact.ValueText(), TextSize.Value)],
        }).Chunk(inRow).Select(row => new Row { Gap = 26, Items = row }));
    }

    /// <param name="fitted">None for an empty place.</param>
    public void Compare(ShipPlace fitted, Equipment offered)
    {
        Open(offered, isCompared: true);
        (fittedPicture.Item, fittedPicture.Level) = (fitted.Item, fitted.Item?.techLevel ?? 0);
        (offeredPicture.Item, offeredPicture.Level) = (offered, offered.techLevel);
        fittedPlace.Text = fitted.Kind is SlotType.Weapon or SlotType.Artefact
            ? "UI_Fitting_FittedMount".Localize("<Number>", $"{fitted.Number + 1}")
            : "UI_Shop_Fitted".Translate();
        fittedName.Text = fitted.Item?.propName ?? "UI_Fitting_Empty".Translate();
        offeredName.Text = offered.propName;
        var facts = ItemComparison.Of(fitted.Item, offered);
        table.Columns = facts.Count > 2 * MostRows ? 3 : 2;
        table.Show(facts);

        // Figures say nothing of what an artefact does.
        stories.IsActive = offered is Artefact;
        fittedStory.Text = fitted.Item is { } old ? ItemCard.Of(old).Story : "";
        offeredStory.Text = ItemCard.Of(offered).Story;
    }

    public void Close()
    {
        if (Item is not null)
            RollUp();
        Item = null;
    }

    private void Open(Item item, bool isCompared)
    {
        if (Item is null)
            Unroll();
        Item = item;
        single.IsActive = !isCompared;
        heads.IsActive = rule.IsActive = table.IsActive = Answers.IsActive = isCompared;
        stories.IsActive = false;
    }
}
