namespace Vexils.Game.Ui.Kit;

/// <summary>A list of which one entry is always chosen, by a click or by the arrows.</summary>
/// <param name="rowOf">Makes the row that stands for an entry.</param>
public sealed class EntryList<T>(Func<T, ChoiceRow> rowOf) : ScrollList where T : class
{
    private readonly Dictionary<T, ChoiceRow> rows = [];
    private List<T> entries = [];

    public T? Chosen { get; private set; }

    public Action<T>? ChoiceChanged { get; set; }

    public Action<T>? DoubleClicked { get; set; }

    /// <summary>A button of its own beside the row, or none.</summary>
    public Func<T, Widget?>? Beside { get; set; }

    public IReadOnlyList<T> Entries => entries;

    /// <summary>The choice stays if it is still there; else it is the first.</summary>
    public void Show(IEnumerable<T> shown)
    {
        entries = [.. shown];
        rows.Clear();
        Rows.Replace(entries.Select(LineOf));
        if (Chosen is null || !entries.Contains(Chosen))
            Chosen = entries.FirstOrDefault();
        if (Chosen is not null)
            Light(Chosen);
    }

    public void Choose(T entry)
    {
        if (!rows.ContainsKey(entry))
            return;
        Chosen = entry;
        Light(entry);
        ChoiceChanged?.Invoke(entry);
    }

    /// <summary>For an entry that may be out of sight.</summary>
    public void GoTo(T entry)
    {
        Choose(entry);
        if (ChosenRow is { } row)
            Reveal(row);
    }

    /// <summary>Where the chosen row stands.</summary>
    public Widget? ChosenRow => Chosen is not null && rows.TryGetValue(Chosen, out var row) ? row.ParentWidget : null;

    protected override bool OnKey(Key key)
    {
        if (ListKeys.Follow(key, Chosen is null ? -1 : entries.IndexOf(Chosen), entries.Count) is not { } then)
            return false;
        GoTo(entries[then]);
        return true;
    }

    /// <summary>Held keys come only to the widget that was touched last.</summary>
    protected override bool OnFocusedKey(Key key) => OnKey(key);

    private void Light(T chosen)
    {
        foreach (var (entry, row) in rows)
            row.IsChosen = entry == chosen;
    }

    private LazyRow LineOf(T entry)
    {
        var row = rows[entry] = rowOf(entry);
        row.Click = () => Choose(entry);
        row.DoubleClicked = DoubleClicked is null ? null : () => DoubleClicked(entry);
        return new LazyRow(Beside?.Invoke(entry) is { } beside
            ? new Row { Width = Length.Fill, Gap = 6, Items = [row, beside] }
            : row);
    }
}
