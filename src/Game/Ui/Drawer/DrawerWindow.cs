namespace Vexils.Game.Ui.Drawer;

/// <summary>
/// Whatever helps to build and to test the game, in a window that stays open from place to place while the game goes
/// on. Its words are for developers and in English only.
/// </summary>
public sealed class DrawerWindow : Plate
{
    private static readonly (string Name, Func<Widget> Create)[] tabs =
    [
        ("Shortcuts", () => new ShortcutsTab()), ("Log", () => new LogTab()), ("Timers", () => new TimersTab()),
        ("Galaxy", () => new GalaxyTab()), ("Things", () => new ThingsTab()),
    ];

    private readonly Widget page = new() { Width = Length.Fill, Height = Length.Fill };

    private DrawerWindow() : base(Cloths.Banner)
    {
        (Name, IsSolid, Width, Height, Anchor) = ("Drawer", true, 760, Length.Fill, Anchor.TopRight);
        (Margin, Padding) = ((0, Sizes.BarHeight + 12, 12, 12), 18);
        var row = new Tabs();
        foreach (var (name, create) in tabs)
            row.AddTab(name, null, () => page.Replace(create()));
        Add(new Column
        {
            Width = Length.Fill, Height = Length.Fill, Gap = 14,
            Items =
            [
                new Row { Width = Length.Fill, Gap = 8, Items = [row, new IconButton(Icon.Close) { Click = Destroy }] },
                page,
            ],
        });
        ((Toggle)row.Children[0]).Set(true);
    }

    /// <summary>Opens the one drawer there is, or closes it.</summary>
    public static void Toggle()
    {
        var root = UIManager.Instance.Root;
        if (root.GetBelow<DrawerWindow>() is { } open)
            open.Destroy();
        else
            root.Add(new DrawerWindow());
    }
}
