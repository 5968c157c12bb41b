using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.Shell;

/// <summary>
/// Owns everything on the interface: its layers, the menus and windows on them, and the panels over them.
/// </summary>
public sealed partial class UIManager : Component
{
    private static UIManager? instance;

    private readonly Dictionary<string, Widget> menuList = [];

    private UIManager() => WorldColours.FitToPalette();

    public static UIManager Instance =>
        instance.OrNull() ?? (instance = new WidgetRoot().AddComponent(new UIManager()));

    public WidgetRoot Root => (WidgetRoot)Object;

    /// <summary>Labels and marks over things in space, and the panels that go when space does.</summary>
    public Menu SpaceUI { get; } = new() { Name = "Space" };

    /// <summary>Badges of the system seen from afar.</summary>
    public Menu MinimapUI { get; } = new() { Name = "Minimap" };

    /// <summary>What <see cref="GameScreens"/> has opened. The bars lie over it.</summary>
    public Menu ScreenUI { get; } = new() { Name = "Screens" };

    public Menu UIRoot { get; } = new() { Name = "Menus" };
    public Menu UIPopup { get; } = new() { Name = "Windows" };

    public Guide Guide { get; } = new();

    public UITransitionPanel TransitionPanel { get; } = new();
    public UILoader LoadingPanel { get; } = new();
    public UIWaitPanel WaitPanel { get; } = new();

    public bool IsMenuLoaded(string name) => GetMenu(name) is not null;

    public Widget? GetMenu(string name) => menuList.GetValueOrDefault(name).OrNull();

    /// <summary>The menu of this name, loaded at its first use; that is how the bars come and go.</summary>
    public T Menu<T>(string name, UILayer layer = UILayer.MENU) where T : Widget =>
        GetMenu(name) as T ?? LoadMenu(name, layer) as T
        ?? throw new InvalidOperationException($"The menu '{name}' is no {typeof(T).Name}.");

    public Widget? LoadMenu(string name, UILayer layer = UILayer.MENU)
    {
        if (GetMenu(name) is { } loaded)
        {
            Log.Warning(LogCategoryType.UI, "Try to load already loaded menu '{0}'", name);
            return loaded;
        }
        if (MenuCatalog.Menus.TryGetValue(name, out var create))
            return LoadMenu(name, create(), layer);
        Log.Warning(LogCategoryType.UI, "Menu prefab '{0}' not found!", name);
        return null;
    }

    /// <summary>For a menu that its caller builds. It takes the place of a loaded one of its name.</summary>
    public T LoadMenu<T>(string name, T menu, UILayer layer = UILayer.MENU) where T : Widget
    {
        using var _ = GuardScreen();
        GetMenu(name)?.Destroy();
        menu.Name = name;
        menuList[name] = RootOf(layer).AddChild(menu);
        return menu;
    }

    public void LoadMenus(params IEnumerable<string> names)
    {
        foreach (var name in names)
            LoadMenu(name);
    }

    public void UnloadMenu(string name) => UnloadMenus(name);

    public void UnloadMenus(params IEnumerable<string> names)
    {
        using var _ = GuardScreen();
        foreach (var name in names)
        {
            if (menuList.Remove(name, out var menu))
                menu.Destroy();
            else
                Log.Warning(LogCategoryType.UI, "Menu '{0}' not found", name);
        }
    }

    /// <summary>
    /// Destroys all menus and windows and tells nobody, as when the player is taken to another place.
    /// </summary>
    public void CloseAll()
    {
        wndList.Clear();
        menuList.Clear();
        foreach (var root in (Menu[])[UIRoot, UIPopup, SpaceUI])
            root.DestroyChildren();
    }

    public void ClearAllLayers()
    {
        foreach (var layer in Enum.GetValues<UILayer>())
            ClearLayer(layer);
    }

    /// <summary>Destroys what was put on a layer without being a menu or a window.</summary>
    public void ClearLayer(UILayer layer)
    {
        foreach (var child in RootOf(layer).Children)
            if (child is not Window && GetMenu(child.Name) != child)
                child.Destroy();
    }

    private Menu RootOf(UILayer layer) => layer switch
    {
        UILayer.POPUP => UIPopup,
        UILayer.SPACE => SpaceUI,
        UILayer.MINIMAP => MinimapUI,
        _ => UIRoot,
    };

    public void ShowUI(bool show) => UIRoot.IsActive = UIPopup.IsActive = show;

    public void EnableUI(bool enable) =>
        UIRoot.IsActive = UIPopup.IsActive = SpaceUI.IsActive = MinimapUI.IsActive = enable;

    public void ShowInSpaceUI(bool show) => SpaceUI.IsActive = show;

    public void ShowMinimapUI(bool show) => MinimapUI.IsActive = show;

    protected override void OnCreated()
    {
        Root.Add(SpaceUI, MinimapUI, ScreenUI, UIRoot, TransitionPanel, UIPopup, Guide, LoadingPanel, WaitPanel, toasts,
            new Tooltip());
        UIButtonSound.Install();
        var fronts = Object.AddComponent(new UiFronts(this));
        (Front.Notices, Front.Busy) = (fronts, fronts);
    }

    protected override void Update()
    {
        if (Keyboard.WentDown(Key.F11))
            StoredSettings.IsFullScreen = !GameWindow.IsFullScreen;
    }

    protected override void OnDestroyed() => (Front.Notices, Front.Busy) = (Silence.Instance, Silence.Instance);
}
