using Vexils.Game.Ui.Captain;
using Vexils.Game.Ui.Fitting;
using Vexils.Game.Ui.GalaxyMap;
using Vexils.Game.Ui.Hangar;
using Vexils.Game.Ui.Hud.Bars;
using Vexils.Game.Ui.Jammers;
using Vexils.Game.Ui.Journal;
using Vexils.Game.Ui.Market;
using Vexils.Game.Ui.Scans;
using Vexils.Game.Ui.Workshop;

namespace Vexils.Game.Ui.Shell;

/// <summary>A screen that the bar offers or the world may ask for.</summary>
/// <param name="Create">Gets what the screen is about: a ship to be scanned, the things to begin with.</param>
public sealed record ScreenEntry(ScreenType Type, Func<object?, GameScreen> Create)
{
    /// <summary>In which bars it has a button; none by default.</summary>
    public BottomPanelState[] Bars { get; init; } = [];

    public string Text { get; init; } = "";

    public Icon Icon { get; init; }

    public Key Key { get; init; }

    /// <summary>Why it can't be opened now, or none.</summary>
    public Func<string?>? WhyNot { get; init; }

    /// <summary>Whether there is something new or better on it. The mark goes once the screen was open.</summary>
    public Func<bool>? HasNews { get; init; }
}

/// <summary>All screens over the game, in the order of their buttons. A new one is one more line here.</summary>
public static class ScreenTable
{
    private static readonly BottomPanelState[] port = [BottomPanelState.Landing];
    private static readonly BottomPanelState[] everywhere = Enum.GetValues<BottomPanelState>();

    public static ScreenEntry[] Entries { get; } =
    [
        new(ScreenType.SCIENCE_MODULE, station => new ScienceModulePanelController((TechLevelStation)station!)),
        new(ScreenType.SCAN_SHIP, actor => new ShipScan((Character)actor!)),
        new(ScreenType.SHOP, subject => new MarketController(subject as ToggleEquipGroups?))
        {
            Bars = port, Text = "UI_BottomBar_Market", Icon = Icon.Market,
            WhyNot = () => Orders.WhyNoMarket(),
            HasNews = () => ShopNews.Current?.IsAny == true,
        },
        new(ScreenType.ARMORY, tab => new ArmoryPanelController(tab as ArmoryTab? ?? ArmoryTab.UpgradeItem))
        {
            Bars = port, Text = "UI_BottomBar_Workshop", Icon = Icon.Workshop,
            HasNews = () => WorkshopNews.Current?.IsAny == true,
        },
        new(ScreenType.HANGAR, _ => new HangarScreen())
        {
            Bars = port, Text = "UI_BottomBar_Hangar", Icon = Icon.Hangar,
        },
        new(ScreenType.CHARACTER, _ => new UICharacterStats())
        {
            Bars = everywhere, Text = "UI_BottomBar_Captain", Icon = Icon.Captain, Key = GameKeys.Captain,
            HasNews = () => GameController.Instance.player?.CanIncAnySkill() == true,
        },
        new(ScreenType.LOG, subject => new UIJournalPanel(subject))
        {
            Bars = everywhere, Text = "UI_BottomBar_Journal", Icon = Icon.Journal, Key = GameKeys.Journal,
            HasNews = UIJournalPanel.HasNewQuest,
        },
        new(ScreenType.FIT, subject => new ShipFitController(subject as Item))
        {
            Bars = everywhere, Text = "UI_BottomBar_Ship", Icon = Icon.Ship, Key = GameKeys.Ship,
            HasNews = () => GameController.Instance.player!.fitTabUpdated.Contains(true)
                || Orders.PlayerHasAlmostDeadEquip(),
        },
        new(ScreenType.GALAXY_MAP, _ => new MapScreen())
        {
            Bars = everywhere, Text = "UI_BottomBar_Map", Icon = Icon.Map, Key = GameKeys.Map,
        },
    ];

    public static ScreenEntry? Find(ScreenType type) => Array.Find(Entries, entry => entry.Type == type);
}
