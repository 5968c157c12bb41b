using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.Items;

/// <summary>The side tabs by which the market and the ship's screen sort what there is.</summary>
public sealed class GroupTabs : SideTabs
{
    private readonly Dictionary<ToggleEquipGroups, PennantToggle> tabs = [];

    /// <param name="lastName">The seventh tab holds the goods in a market and the hold on a ship.</param>
    public GroupTabs(string lastName, Action<ToggleEquipGroups> chosen)
    {
        string[] names =
        [
            "UI_Tabs_Hulls".Translate(), "UI_Tabs_Weapons".Translate(), "UI_Tabs_Engines".Translate(),
            "UI_Tabs_Artefacts".Translate(), "UI_Tabs_Devices".Translate(), "UI_Tabs_Sensors".Translate(), lastName,
        ];
        foreach (var group in Enum.GetValues<ToggleEquipGroups>())
            tabs[group] = AddTab(names[(int)group], IconResolver.GetGroupIcon(group), () => chosen(group));
    }

    /// <summary>Each tab is a spot about its group.</summary>
    public GroupTabs AsSpots(SpotName name)
    {
        foreach (var (group, tab) in tabs)
            tab.AsSpot(name, group);
        return this;
    }

    /// <summary>Opens a tab as a click does.</summary>
    public void Open(ToggleEquipGroups group) => tabs[group].Set(true);

    /// <summary>A gold diamond for what is new or better.</summary>
    public void Mark(ToggleEquipGroups group, bool hasNews) => tabs[group].Face.HasNews = hasNews;
}
