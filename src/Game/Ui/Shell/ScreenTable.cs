using Vexils.Game.Ui.Hud.Bars;
using Vexils.Game.Ui.Jammers;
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
        new(ScreenType.ARMORY, tab => new ArmoryPanelController(tab as ArmoryTab? ?? ArmoryTab.UpgradeItem))
        {
            Bars = port, Text = "UI_BottomBar_Workshop", Icon = Icon.Workshop,
        },
        new(ScreenType.SCIENCE_MODULE, station => new ScienceModulePanelController((TechLevelStation)station!)),
    ];

    public static ScreenEntry? Find(ScreenType type) => Array.Find(Entries, entry => entry.Type == type);
}
