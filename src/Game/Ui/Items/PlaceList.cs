namespace Vexils.Game.Ui.Items;

/// <summary>The places of a ship for one group of things, filled or empty. One of them can be chosen.</summary>
public sealed class PlaceList : Column
{
    private PlaceRow[] rows = [];

    public PlaceList() => (Width, Gap) = (Length.Fill, 8);

    /// <summary>None if nothing is chosen. Setting it tells nobody.</summary>
    public ShipPlace? Chosen { get; set; }

    /// <summary>Whether a second click lets go of a place. It keeps one that was chosen for something.</summary>
    public bool LetsGo { get; set; } = true;

    public Action<ShipPlace?>? ChoiceChanged { get; set; }

    public Action<ItemRow, Item>? Dress { get; set; }

    public void Show(Ship ship, ToggleEquipGroups group)
    {
        rows = [.. ship.storage.Places(group).Select(place => new PlaceRow(place, ship))];
        foreach (var row in rows)
        {
            row.Click = () => Choose(row.Place);
            if (row.Place.Item is { } item)
                Dress?.Invoke(row, item);
        }
        if (Chosen is { } chosen)
            Chosen = rows.Select(row => (ShipPlace?)row.Place).FirstOrDefault(place => IsSame(place, chosen));
        Replace(rows);
    }

    /// <summary>For a thread to the chosen place.</summary>
    public Rect? ChosenPlace() => rows.FirstOrDefault(row => IsSame(row.Place, Chosen))?.Bounds;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (ItemList.UsedLast == this)
            ItemList.UsedLast = null;
    }

    protected override void Update()
    {
        foreach (var row in rows)
            row.IsChosen = IsSame(row.Place, Chosen);
    }

    /// <summary>The arrows move here once a place was clicked.</summary>
    protected override bool OnKey(Key key)
    {
        int now = Array.FindIndex(rows, row => IsSame(row.Place, Chosen));
        if (ItemList.UsedLast != this || ListKeys.Follow(key, now, rows.Length) is not { } then)
            return false;
        if (then != now)
            Choose(rows[then].Place);
        return true;
    }

    private static bool IsSame(ShipPlace? one, ShipPlace? other) =>
        one?.Kind == other?.Kind && one?.Number == other?.Number;

    private void Choose(ShipPlace place)
    {
        ItemList.UsedLast = this;
        Chosen = LetsGo && IsSame(place, Chosen) ? null : place;
        ChoiceChanged?.Invoke(Chosen);
    }
}
