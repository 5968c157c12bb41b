using Vexils.Game.Art.Stages;
using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.Workshop;

/// <summary>
/// The workshop of a port: what its specialists can do with the things aboard. At science bases it also takes what
/// klings have left behind.
/// </summary>
public sealed class ArmoryPanelController : GameScreen
{
    private static readonly (ArmoryTab Tab, string Name, Icon Icon)[] parts =
    [
        (ArmoryTab.UpgradeItem, "UI_Workshop_TabUpgrade", Icon.Workshop),
        (ArmoryTab.SetMicromodule, "UI_Workshop_TabModules", Icon.MicroModule),
        (ArmoryTab.Research, "UI_Workshop_TabResearch", Icon.Eye),
        (ArmoryTab.Program, "UI_Workshop_TabPrograms", Icon.Program),
    ];

    private readonly Dictionary<ArmoryTab, PennantToggle> tabs = [];
    private BenchStage? bench;
    private WorkshopPage? page;
    private bool wasSeen;

    public ArmoryPanelController(ArmoryTab tab) : base(ScreenType.ARMORY)
    {
        bool hasScientists = KlingScrap.IsTakenAt(Player.port);
        var column = new SideTabs();
        foreach (var part in parts.Where(part => part.Tab < ArmoryTab.Research || hasScientists))
        {
            tabs[part.Tab] = column.AddTab(part.Name.Translate(), part.Icon, () => Open(part.Tab));
            tabs[part.Tab].AsSpot(SpotName.Tab, part.Tab).Name = $"{part.Tab}";
        }

        Add(column);
        tabs[tabs.ContainsKey(tab) ? tab : ArmoryTab.UpgradeItem].Set(true);
    }

    public ArmoryTab State { get; private set; }

    protected internal override Stage CreateStage()
    {
        bench = new BenchStage();
        page?.Arrange(bench);
        return bench;
    }

    protected override void Refresh()
    {
        page?.Refresh();
        if (wasSeen)
            return;
        wasSeen = true;
        WorkshopNews.Current?.See();
        EventManager.FireEvent(new ArmoryPanelOpenedEvent());
    }

    private void Open(ArmoryTab tab)
    {
        State = tab;
        page?.Destroy();
        page = AddChild<WorkshopPage>(tab switch
        {
            ArmoryTab.UpgradeItem => new TabUpgradeController(),
            ArmoryTab.SetMicromodule => new TabMicromoduleController(),
            ArmoryTab.Research => new TabResearchController(),
            _ => new UITabProgram(),
        });
        page.SiblingIndex = 0;
        if (bench is not null)
            page.Arrange(bench);
        RefreshSoon();
    }
}
