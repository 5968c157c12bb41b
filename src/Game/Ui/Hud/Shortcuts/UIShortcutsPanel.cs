namespace Vexils.Game.Ui.Hud.Shortcuts;

/// <summary>
/// The strip of everything aboard that works with one click, each piece in a slot of its own. On top are the two ways
/// to fly faster.
/// </summary>
public sealed class UIShortcutsPanel : Column
{
    private const float SlotGap = 5;

    /// <summary>Half a slot shows that there is more to scroll to.</summary>
    private const float MostSlotsInSight = 7.5f;

    private readonly Player player;
    private readonly Column buttonsGrid = new() { Gap = SlotGap };
    private readonly List<UIShortcutsSlot> slots = [];
    private int filled;
    private bool isStale = true;

    public UIShortcutsPanel(Player player)
    {
        (this.player, Width, Gap, IsActive) = (player, UIShortcutsSlot.Side, SlotGap, false);
        forsageBtn.Click = EnableForsage;
        overdriveBtn.Click = TogglePremiumOverdrive;
        var scroll = new ScrollView
        {
            MaxHeight = MostSlotsInSight * (UIShortcutsSlot.Side + SlotGap), Items = [buttonsGrid],
        };
        Add(forsageBtn, overdriveBtn, new Rule { Margin = (0, 2) }, scroll);
    }

    public UIShortcutsSlot forsageBtn { get; } = new();

    public UIShortcutsSlot overdriveBtn { get; } = new();

    public IEnumerable<UIShortcutsSlot> Slots => slots.Take(filled);

    public bool HasThings => filled > 0;

    /// <summary>It reads the world again in the next frame in which the day thread doesn't own it.</summary>
    public void UpdatePanel() => isStale = true;

    public void CatchUp()
    {
        if (!isStale)
            return;
        isStale = false;
        ShowDrives();
        CreateSlots();
    }

    private void ShowDrives()
    {
        forsageBtn.IsEnabled = Drives.HasAfterburner(player);
        forsageBtn.Show(
            Icon.Engine, Palette.Straw, "UI_ShortcutPanel_AfterburnerName".Translate(), player.IsForsageEnabled(),
            Drives.EngineConditionText(player));
        overdriveBtn.IsEnabled = Drives.HasOverdrive(player);
        overdriveBtn.Show(
            Icon.Boost, Palette.Gold, "UI_ShortcutPanel_OverdriveName".Translate(), player.IsPremiumOverdriveActive(),
            Drives.OverdriveChargesText);
    }

    private void CreateSlots()
    {
        filled = 0;
        AddArtefacts(ItemType.ArtefactBomb, Icon.Bomb, Palette.Straw, Orders.DropBomb);
        AddArtefacts(ItemType.ArtBlackHole, Icon.BlackHole, Palette.Nodes, Orders.CreateBlackHole);
        AddArtefacts(ItemType.ArtefactTransmitter, Icon.Beacon, Palette.Straw, Orders.ActivateTransmitter);
        AddDisguises();
        AddArtefacts(ItemType.ArtefactZavudidozozi, Icon.Mender, Palette.Straw, Orders.ActivateZavudidozozi);
        for (int i = 0; i < slots.Count; i++)
            slots[i].IsActive = i < filled;
    }

    private void AddArtefacts(ItemType type, Icon icon, Colour colour, Func<bool> use)
    {
        string key = $"Artefacts_{GameConst.ItemSysName[(int)type]}";
        string name = $"{key}_Name".Translate(), effect = $"{key}_Description".Translate();
        int carried = player.ship.GetArtefactList().Count(item => item.type == type);
        for (int i = 0; i < carried; i++)
            AddSlot(use).Show(icon, colour, $"{name.Coloured(Palette.Gold)}\n{effect}");
    }

    /// <summary>The one that is worn keeps its place, or a second click would change it for the next.</summary>
    private void AddDisguises()
    {
        var worn = UICamoPanel.WornBy(player);
        foreach (var series in Enum.GetValues<RurerSeries>())
        {
            var (icon, colour) = (UICamoPanel.IconOf(series), UICamoPanel.ColourOf(series));
            if (series == worn)
            {
                AddSlot(Orders.DeactivateChameleon)
                    .Show(icon, colour, "UI_ShortcutPanel_CamoDrop".Translate(), isOn: true);
            }

            string hint = "UI_ShortcutPanel_CamoWear".Localize("<Name>", UICamoPanel.NameOf(series));
            for (int i = 0; i < player.GetChameleonCount(series); i++)
                AddSlot(() => Orders.SwitchChameleon(series), isUsable: series != worn).Show(icon, colour, hint);
        }
    }

    /// <summary>Slots are used again, so that the one under the pointer outlives a refresh.</summary>
    private UIShortcutsSlot AddSlot(Func<bool> use, bool isUsable = true)
    {
        if (filled == slots.Count)
            slots.Add(buttonsGrid.AddChild(new UIShortcutsSlot()));
        var slot = slots[filled++];
        slot.IsEnabled = isUsable;
        slot.Click = () =>
        {
            if (use())
                UpdatePanel();
        };
        return slot;
    }

    private void EnableForsage()
    {
        if (Orders.CanSetDecision(verbose: true) && Orders.SwitchForsage())
            UIManager.Instance.ShowPopupMessage(MessagePopup.NEUTRAL, "FormShip_ForsageActivate".Translate());
    }

    private void TogglePremiumOverdrive()
    {
        if (Orders.CanSetDecision(verbose: true))
            Orders.SetPremiumOverdriveEnabled(!player.IsPremiumOverdriveActive());
    }
}
