using static Vexils.Game.Ui.Settings.SettingsController;

namespace Vexils.Game.Ui.Hud.Bars;

/// <summary>What the captain owns, where and when the captain is, and the way out to the settings.</summary>
public sealed partial class PanelTopController : Menu
{
    private readonly Player player = GameController.Instance.player!;
    private (int Free, int Size)? shownHold;
    private (int Account, int Hold)? shownLeaven;

    public PanelTopController()
    {
        BuildLayout();
        EventManager.AddListener<PlayerHoldChangedEvent>(UpdateInventory);
    }

    public static PanelTopController? Loaded => UIManager.Instance.GetMenu(UIManager.topPanelKey) as PanelTopController;

    /// <summary>Nobody should come back from the settings to find that a week has gone by.</summary>
    public static void OpenSettings(SettingsPanelState page = SettingsPanelState.None)
    {
        Orders.StopFlight();
        SettingsController.Open(page);
    }

    /// <summary>Where such a sum is counted.</summary>
    public Widget PurseOf(Price sum) => sum.Cubits != 0 ? cubits : credits;

    /// <summary>It hangs where the news come in.</summary>
    public bool IsNodTabOpen => nodesButton.IsOn;

    /// <summary>True if it was open.</summary>
    public bool CloseNodTabIfNeeded()
    {
        bool wasOpen = nodesButton.IsOn;
        nodesButton.Set(false);
        return wasOpen;
    }

    protected override void Update()
    {
        if (!GameController.Instance.IsGameStarted() || !GameController.Instance.IsGalaxyAtRest())
            return;
        credits.Value = player.propMoney;
        nodes.Value = player.propNodCur;
        cubits.Show(player);
        ShowHold((player.ship.FreeSpace(), player.ship.HullSize));
        ShowLeaven((player.propNodCur, player.ship.NodesInStorage()));
    }

    protected override void OnDestroyed() => EventManager.RemoveListener<PlayerHoldChangedEvent>(UpdateInventory);

    private void ShowHold((int Free, int Size) room)
    {
        if (room == shownHold)
            return;
        shownHold = room;
        hold.Value = room.Free;
        hold.Label.Colour = room.Free < 0 ? Palette.Hostile : Palette.Bone;
        holdSize.Text = "UI_TopBar_Free".Localize("<Size>", Numbers.Grouped(room.Size));
    }

    private void ShowLeaven((int Account, int Hold) leaven)
    {
        if (leaven == shownLeaven)
            return;
        shownLeaven = leaven;
        nodePanel.Init(player);
    }

    private void UpdateInventory(PlayerHoldChangedEvent change)
    {
        if (change is { Added: true, Item.type: ItemType.Protoplasm })
            nodesMark.Opacity = 1;
    }

    private void ShowNodes(bool isOpen)
    {
        nodesButton.Hint = isOpen ? null : "UI_TopBar_TipLeaven".Translate();
        if (isOpen)
        {
            nodesMark.Opacity = 0;
            nodePanel.Unroll();
        }
        else
        {
            nodePanel.RollUp();
        }
    }
}
