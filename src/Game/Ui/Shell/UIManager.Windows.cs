using Vexils.Game.Sound;

namespace Vexils.Game.Ui.Shell;

public sealed partial class UIManager
{
    private readonly Dictionary<MyPrefabType, Window> wndList = [];

    public bool HasOpenWindow => wndList.Count > 0;

    public bool IsWindowOpen(MyPrefabType kind) => wndList.ContainsKey(kind);

    public T? GetWindow<T>() where T : Window => wndList.Values.OfType<T>().FirstOrDefault();

    /// <summary>A kind of window is open once at most: a second one is dropped, and none is returned.</summary>
    public T? ShowWindow<T>(T window, Action? onClose = null) where T : Window
    {
        using var _ = GuardScreen();
        if (!wndList.TryAdd(window.Kind, window))
        {
            Log.Debug(LogCategoryType.UI, "<color=blue>Уже открыто окно {0}</color>", window.Kind);
            window.Destroy();
            return null;
        }
        window.onCloseCallback = onClose;
        Root.Select(null);
        SoundManager.Play(SFXType.Ui_Open);
        return UIPopup.AddChild(window);
    }

    /// <summary>The window's close callback runs last, so it may open the same kind again.</summary>
    public void CloseWindow(MyPrefabType kind)
    {
        if (!wndList.TryGetValue(kind, out var window))
            return;
        using (GuardScreen()) wndList.Remove(kind);
        window.FadeAway();
        window.onCloseCallback?.Invoke();
    }

    public UIModalMessage? ShowModalWindow(string text, Action? closed = null) =>
        ShowWindow(new UIModalMessage(MyPrefabType.Popup_Ok, null, text), closed);

    public UIModalMessage? ShowInfoWindow(string title, string text, Icon? icon = null, Action? closed = null) =>
        ShowWindow(new UIModalMessage(MyPrefabType.PanelItemInfo, title, text, icon), closed);

    public UIModalMessage? ShowItemInfoWindow(Equipment item, Action? closed = null) =>
        ShowInfoWindow(item.propName, item.propFullDescription, closed: closed);

    /// <summary>Restyle the buttons of the window that is returned to give them a price or a warning.</summary>
    /// <param name="disableCallback">Adds "Don't ask again"; told whether the question should come again.</param>
    public UIModalYesNo? ShowYesNoWindow(string? title, string text, Action<bool>? answered, string? yes = null,
        string? no = null, Icon? icon = null, Action<bool>? disableCallback = null) =>
        ShowWindow(new UIModalYesNo(MyPrefabType.Popup_YesNo, title, text, icon, answered, yes, no, disableCallback));

    public UIModalCountable? ShowCountableWindow(string title, string text, int maxCount, Action<bool, int> answered,
        Action<int>? countChanged = null, Icon? icon = null) =>
        ShowWindow(new UIModalCountable(title, text, icon, maxCount, answered) { CountChange = countChanged });

    /// <param name="answered">True packs the old hull for cubits; false sells or drops it.</param>
    public UIModalYesNo? ShowUnpackHull(int sellPrice, int packPrice, bool showSell, Action<bool> answered)
    {
        var window = ShowTwoOffers(
            "UI_UnpackHull_Title".Translate(), "UI_UnpackHull_Text".Translate(), Icon.Hull, answered,
            ("UI_UnpackHull_PackBtn".Translate(), packPrice),
            showSell ? ("UI_UnpackHull_SellBtn".Translate(), sellPrice) : ("UI_UnpackHull_DropBtn".Translate(), null));
        if (window is { No.IsActive: true } && showSell && packPrice * IAPManager.CreditsForCubit > sellPrice)
        {
            (window.Yes.Face.Kind, window.No.Face.Kind, window.No.SiblingIndex) =
                (PennantKind.Plain, PennantKind.Gold, 1);
        }

        return window;
    }

    /// <param name="answered">True pays with cubits, false with credits.</param>
    public UIModalYesNo? ShowRepairEquipment(int money, int cubits, string itemName, Action<bool> answered)
    {
        string repair = "UI_ShowBrokenEquipNotification_Title".Translate();
        string text = "RepairWindow_Key".Localize("<Item>", itemName.Coloured(Palette.Straw), "<Cost>", $"{money}");
        return ShowTwoOffers("Repair_Key".Translate(), text, Icon.Repair, answered, (repair, cubits), (repair, money));
    }

    /// <summary>Both answers cost something, so neither has a key, and closing answers nothing.</summary>
    private UIModalYesNo? ShowTwoOffers(string title, string text, Icon icon, Action<bool> answered,
        (string Label, int Cubits) yes, (string Label, int? Credits) no)
    {
        var window = new UIModalYesNo(MyPrefabType.Popup_UnpackHull, title, text, icon, answered, yes.Label, no.Label);
        window.Yes.Shortcut = window.No.Shortcut = Key.None;
        window.Yes.Face.SetPrice(Icon.Cubits, yes.Cubits);
        if (no.Credits is { } credits)
            window.No.Face.SetPrice(Icon.Credits, credits);
        window.AddCloseButton();

        // Klings and empty planets deal in neither old hulls nor repairs.
        if (GameController.Instance.player?.port is { Owner: var owner })
            window.No.IsActive = OwnerConfig.Instance.IsNormalOwnerAndPirates(owner);
        return ShowWindow(window);
    }
}
