using Vexils.Game.Sound;
using Vexils.Game.Space.Hand;
using Vexils.Game.Ui.Hud.Bars;
using Vexils.Game.Ui.Hud.Overlay;

namespace Vexils.Game.Ui.Hud.Shortcuts;

/// <summary>
/// The right edge of space: four pennants, the one panel that is open, and the strip of usable things.
/// </summary>
public sealed class ShortcutPanelController : Menu
{
    /// <summary>How far the pennants and the strip reach into the screen.</summary>
    public const float Reach = BesidePennants + UIShortcutsSlot.Side + 14;

    private const float Top = 312, BesidePennants = EdgePennant.ClothWidth + 12;

    private readonly Player player = GameController.Instance.player!;
    private readonly SidePanel[] panels;
    private readonly Widget edge;
    private readonly ArmedNotice armedNotice;
    private (int Day, bool IsOver, bool Afterburner, bool Overdrive, RurerSeries? Disguise, int Cubits,
        Language Language) shown;

    public ShortcutPanelController()
    {
        Instance = this;
        panels =
        [
            programsPanel = new(player), camoPanel = new(player), overdrivePanel = new(player),
            partnersPanel = new(player),
        ];
        Strip = new UIShortcutsPanel(player) { Anchor = Anchor.TopRight, X = -BesidePennants };
        armedNotice = new ArmedNotice(programsPanel) { Anchor = Anchor.TopRight, X = -BesidePennants };
        var pennants = new Column { Anchor = Anchor.TopRight, Gap = 12 };
        edge = AddChild(new Menu { Padding = (0, Top, 0, Sizes.BelowPanels), Items = [Strip, armedNotice, pennants] });
        foreach (var panel in panels)
        {
            (panel.Anchor, panel.X) = (Anchor.TopRight, -BesidePennants);
            panel.Pennant.Click = () => OpenClose(panel);
            panel.Used += CloseOpenedTab;
            pennants.Add(panel.Pennant);
            edge.Add(panel);
        }

        EventManager.AddListener<PlayerHoldChangedEvent>(OnHoldChanged);
        SpaceSelection.Changed += OnSelectionChanged;
    }

    public static ShortcutPanelController? Instance { get => field.OrNull(); private set; }

    public UIProgramsPanel programsPanel { get; }

    public UICamoPanel camoPanel { get; }

    public UIOverdrivePanel overdrivePanel { get; }

    public UIPartnersPanel partnersPanel { get; }

    public UIShortcutsPanel Strip { get; }

    public SidePanel? Opened { get; private set; }

    /// <summary>While there is one, a click on a thing in space runs it instead of selecting the thing.</summary>
    public ProgramType? propActiveProgram => programsPanel.ActiveProgram;

    public void OpenClose(SidePanel panel)
    {
        bool wasOpen = panel == Opened;
        CloseOpenedTab();
        if (wasOpen)
            return;

        SpaceSelection.HideSelection();
        PanelTopController.Loaded?.CloseNodTabIfNeeded();
        SoundManager.Play(SFXType.Ui_Open);
        Opened = panel;
        panel.Open();
    }

    public void CloseOpenedTab()
    {
        Opened?.Close();
        Opened = null;
    }

    /// <summary>Adds what hangs at the edge now, so that no name is written there.</summary>
    public void Reserve(List<Rect> taken)
    {
        foreach (var panel in panels)
        {
            if (panel.Pennant.IsActiveInHierarchy)
                taken.Add(panel.Pennant.Reach);
            if (panel.IsActiveInHierarchy)
                taken.Add(panel.Bounds);
        }

        if (Strip.IsActiveInHierarchy)
            taken.Add(Strip.Bounds);
        if (armedNotice.IsActiveInHierarchy)
            taken.Add(armedNotice.Bounds);
    }

    public void TryToRunProgram(ILogicObject target)
    {
        if (propActiveProgram is not { } program)
            return;

        bool isSpent = Orders.TryToRunProgram(program, target);
        SoundManager.Play(isSpent ? SFXType.Ui_Confirm : SFXType.Ui_Error);
        if (isSpent)
            programsPanel.DropActiveProgram();
    }

    public void UpdatePanel()
    {
        foreach (var panel in panels)
            panel.UpdatePanel();
        Strip.UpdatePanel();
    }

    public void UpdateCamoPanel()
    {
        camoPanel.UpdatePanel();
        Strip.UpdatePanel();
    }

    protected override void OnDestroyed()
    {
        EventManager.RemoveListener<PlayerHoldChangedEvent>(OnHoldChanged);
        SpaceSelection.Changed -= OnSelectionChanged;
    }

    protected override void Update()
    {
        var game = GameController.Instance;
        if (!game.IsGameStarted())
            return;

        edge.IsActive = player is { isAlive: true, inWarp: false };
        if (GameTimeController.Instance.dayFinished || game.IsGalaxyAtRest())
            ReadTheWorld();
        armedNotice.IsActive = Opened is null && propActiveProgram is not null;
        Strip.IsActive = Opened is null && propActiveProgram is null && Strip.HasThings;
        foreach (var panel in panels)
            panel.Pennant.IsCaptionHidden = Opened is not null || armedNotice.IsActive || Strip.IsActive;
    }

    protected override bool OnKey(Key key)
    {
        if (key != Key.Escape || !edge.IsActive || (Opened is null && propActiveProgram is null))
            return false;

        if (Opened is not null)
            CloseOpenedTab();
        else
            programsPanel.DropActiveProgram();
        return true;
    }

    private void ReadTheWorld()
    {
        var days = GameTimeController.Instance;
        var now = (days.PlayerDay, days.dayFinished, player.IsForsageEnabled(), player.IsPremiumOverdriveActive(),
            UICamoPanel.WornBy(player), player.propPlatinum, LocalizationManager.GetCurrentLang());
        if (now != shown)
            UpdatePanel();
        shown = now;

        foreach (var panel in panels)
            panel.CatchUp();
        Strip.CatchUp();
    }

    private void OnHoldChanged(PlayerHoldChangedEvent change) => UpdatePanel();

    private void OnSelectionChanged()
    {
        if (SpaceSelection.Selected is null)
            return;
        CloseOpenedTab();
        UISpace.Instance?.DropHighlight();
    }
}
