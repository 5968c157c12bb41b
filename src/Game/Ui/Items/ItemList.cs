namespace Vexils.Game.Ui.Items;

/// <summary>
/// A list of items, of which one can be chosen. Only the rows that are seen exist, so it may be as long as it likes.
/// </summary>
public class ItemList : ScrollList
{
    private const float Gap = 8;

    private readonly Widget strip = new() { Width = Length.Fill };
    private readonly Paragraph emptyText = new(colour: Palette.Dim) { Margin = (8, 4, 0, 0) };
    private readonly Dictionary<int, ItemRow> rows = [];
    private readonly Stack<ItemRow> spare = [];
    private readonly float rowHeight;
    private readonly HashSet<Item> marked = [];
    private List<Item> items = [];

    public ItemList(float rowHeight = ItemRow.UsualHeight)
    {
        this.rowHeight = rowHeight;
        Rows.Add(strip, emptyText);
    }

    /// <summary>The list in which the arrows move, of any kind.</summary>
    internal static Widget? UsedLast { get; set; }

    public IReadOnlyList<Item> Listed => items;

    /// <summary>None if nothing is chosen. Setting it tells nobody.</summary>
    public Item? Chosen { get; set; }

    /// <summary>Told after a click or a key, also when it let go.</summary>
    public Action<Item?>? ChoiceChanged { get; set; }

    /// <summary>
    /// Any number of items can be marked: a click marks and unmarks, a drag does it to all rows that it crosses, and
    /// Ctrl+A marks everything. <see cref="Chosen"/> stays empty.
    /// </summary>
    public bool MarksMany { get; init; }

    /// <summary>In the order of the list.</summary>
    public IEnumerable<Item> Marked => items.Where(marked.Contains);

    public Action<Item>? DoubleClicked { get; set; }

    /// <summary>A second click doesn't let go.</summary>
    public bool AlwaysHasChoice { get; init; }

    /// <summary>The ship to judge the items by.</summary>
    public Ship? Ship { get; set; }

    /// <summary>Items that it doesn't allow stay in the list, but are faint.</summary>
    public Filters Filter { get; set; } = Filters.All;

    /// <summary>Others that are faint, for reasons of the screen's own.</summary>
    public Func<Item, bool>? Fades { get; set; }

    /// <summary>Where such things come from, for a list without any.</summary>
    public string EmptyText
    {
        set => emptyText.Text = value;
    }

    /// <summary>Whatever a screen wants to add to a row once it shows its item: a price, a detail.</summary>
    public Action<ItemRow, Item>? Dress { get; set; }

    /// <summary>Takes other items, or the same ones after they have changed. The list stays where it is.</summary>
    public void Show(IEnumerable<Item> shown)
    {
        items = [.. shown];
        Chosen = items.Find(item => item == Chosen || item is Goods && Chosen is Goods && item.type == Chosen.type);
        marked.IntersectWith(items);
        strip.Height = Math.Max(0, items.Count * (rowHeight + Gap) - Gap);
        (strip.IsActive, emptyText.IsActive) = (items.Count > 0, items.Count == 0);
        foreach (var index in rows.Keys.ToList())
            Release(index);
    }

    /// <summary>Where the chosen row is, or the edge of the list behind which it has scrolled.</summary>
    public Rect? ChosenPlace()
    {
        if (Chosen is null || PlaceOf(Chosen) is not { } row || !IsActiveInHierarchy)
            return null;
        return row with { Y = Math.Clamp(row.Y, Bounds.Y - rowHeight / 2, Bounds.Bottom - rowHeight / 2) };
    }

    /// <summary>Where the row of an item is or would be, also out of sight.</summary>
    public Rect? PlaceOf(Item item) => items.IndexOf(item) is >= 0 and var index
        ? new Rect(strip.Bounds.X, strip.Bounds.Y + index * (rowHeight + Gap), strip.Bounds.Width, rowHeight)
        : null;

    public void Reveal(Item item)
    {
        int index = items.IndexOf(item);
        if (index >= 0)
            Reveal(index * (rowHeight + Gap), rowHeight);
    }

    /// <summary>Chooses as a click does.</summary>
    public void Choose(Item item)
    {
        UsedLast = this;
        if (MarksMany)
        {
            Mark(item, !marked.Contains(item));
            return;
        }
        Chosen = Chosen == item && !AlwaysHasChoice ? null : item;
        ChoiceChanged?.Invoke(Chosen);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (UsedLast == this)
            UsedLast = null;
    }

    protected override void Update()
    {
        base.Update();

        // Before the first layout the view has no length, and the whole window is room enough.
        float length = ViewLength > 0 ? ViewLength : Screen.Height, step = rowHeight + Gap;
        int first = Math.Max(0, (int)(Offset / step) - 1);
        int last = Math.Min(items.Count - 1, (int)((Offset + length) / step) + 1);
        foreach (var index in rows.Keys.Where(index => index < first || index > last).ToList())
            Release(index);
        for (int index = first; index <= last; index++)
        {
            var row = RowAt(index);
            row.IsChosen = MarksMany ? marked.Contains(items[index]) : items[index] == Chosen;
            row.IsFaint = !Filter.Allows(items[index].type) || Fades?.Invoke(items[index]) == true;
        }
    }

    /// <summary>The arrows move in the list that was used last.</summary>
    protected override bool OnKey(Key key) =>
        (UsedLast == this || UsedLast is not { IsActiveInHierarchy: true }) && Move(key);

    private void Mark(Item item, bool isMarked)
    {
        if (isMarked ? marked.Add(item) : marked.Remove(item))
            ChoiceChanged?.Invoke(item);
    }

    private bool Move(Key key)
    {
        if (MarksMany)
        {
            if (key != Key.A || !Keyboard.IsDown(Key.Control))
                return false;
            items.ForEach(item => Mark(item, true));
            return true;
        }

        int now = Chosen is null ? -1 : items.IndexOf(Chosen);
        if (ListKeys.Follow(key, now, items.Count) is not { } then)
            return false;
        if (then != now)
            Choose(items[then]);
        Reveal(items[then]);
        return true;
    }

    private int IndexAt(float y) =>
        Math.Clamp((int)((y - strip.Bounds.Y) / (rowHeight + Gap)), 0, items.Count - 1);

    private ItemRow RowAt(int index)
    {
        if (rows.TryGetValue(index, out var row))
            return row;
        if (!spare.TryPop(out row))
            strip.Add(row = new ListedRow(this, rowHeight));
        var item = items[index];
        (row.IsActive, row.Y, row.ShowsBox) = (true, index * (rowHeight + Gap), MarksMany);
        row.Show(item, Ship);
        Dress?.Invoke(row, item);
        return rows[index] = row;
    }

    private void Release(int index)
    {
        rows.Remove(index, out var row);
        row!.IsActive = false;
        spare.Push(row);
    }

    private sealed class ListedRow : ItemRow
    {
        private readonly ItemList list;
        private bool marks;

        public ListedRow(ItemList list, float height) : base(height)
        {
            this.list = list;
            Click = () => list.Choose(Item!);
            DoubleClicked = list.DoubleClicked is null ? null : () => list.DoubleClicked(Item!);
        }

        protected override bool TakesDrag(Vector2 way)
        {
            if (!list.MarksMany)
                return false;
            marks = !list.marked.Contains(Item!);
            list.Mark(Item!, marks);
            return true;
        }

        protected override void OnDrag(Vector2 point, Vector2 step)
        {
            // A quick hand leaps over rows.
            int from = list.IndexAt(point.Y - step.Y), to = list.IndexAt(point.Y);
            for (int index = Math.Min(from, to); index <= Math.Max(from, to); index++)
                list.Mark(list.items[index], marks);
        }

        /// <summary>Held keys come only to the widget that was touched last.</summary>
        protected override bool OnFocusedKey(Key key) => list.Move(key);
    }
}
