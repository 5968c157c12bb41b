namespace Vexils.Game.Ui.Items;

/// <summary>
/// What is said of an item beside the list it stands in, alone or against what it would replace. The screen fills
/// <see cref="Actions"/>; the panel itself changes nothing.
/// </summary>
public class ItemPanel : Panel
{
    public const float UsualWidth = 630;

    private readonly ItemHead head = new();
    private readonly ComparisonTable table = new();
    private readonly Column facts = new() { Width = Length.Fill, Gap = 3 };

    public ItemPanel()
    {
        IsActive = false;
        Add(head, table, facts, Extra, Actions);
    }

    /// <summary>The item that it speaks of; none while it is closed.</summary>
    public Item? Item { get; private set; }

    /// <summary>Between the figures and the actions: what a screen has to add.</summary>
    public Column Extra { get; } = new() { Width = Length.Fill, Gap = Sizes.SmallGap };

    public Column Actions { get; } = new() { Width = Length.Fill, Gap = Sizes.SmallGap, Margin = (0, 4, 0, 0) };

    /// <summary>What all rows of a comparison may take together.</summary>
    public float MostForRows { init => table.MostHeight = value; }

    /// <summary>Where a thread from a list ends.</summary>
    public Rect? Knot => Item is null || !IsActiveInHierarchy ? null
        : (table.IsActive ? table.Heads : (Widget)facts).Bounds with { Height = 24 };

    public void Show(Item item, Ship? ship = null)
    {
        var card = Open(item, ship);
        (table.IsActive, facts.IsActive) = (false, true);
        facts.Replace(card.Facts.Select(fact => new Fact(fact.Name, fact.ValueText())).Prepend<Widget>(new Rule()));
    }

    /// <summary>While nothing is chosen: what the things of a group are good for.</summary>
    public void ShowEmpty(Filters filter)
    {
        Unroll();
        (Item, table.IsActive, facts.IsActive) = (null, false, false);
        head.Show($"EmptySlotInfo_Header_{filter}".Translate(), $"EmptySlotInfo_Description_{filter}".Translate());
        Actions.DestroyChildren();
    }

    /// <param name="fitted">None for an empty place.</param>
    public virtual void Compare(Equipment? fitted, Equipment offered, Ship ship)
    {
        Open(offered, ship);
        (table.IsActive, facts.IsActive) = (true, false);
        table.Show(ItemComparison.Of(fitted, offered),
            fitted is null ? "UI_Fitting_Empty".Translate() : ItemTexts.GetOwnName(fitted),
            ItemTexts.GetOwnName(offered));
    }

    public void Close()
    {
        if (IsActive)
            RollUp();
        Item = null;
    }

    private ItemCard Open(Item item, Ship? ship)
    {
        if (Item is null)
            Unroll();
        Item = item;
        var card = ItemCard.Of(item, ship);
        head.Show(item, card);
        return card;
    }
}
