namespace Vexils.Game.Ui.Jammers;

/// <summary>How large a kling this jammer reaches, and how all jammers of the galaxy are.</summary>
public sealed class JammerPanel : SidePanel
{
    private readonly TechLevelStation station;
    private readonly UIJammerUpgradePanel upgrade;
    private readonly UIJammerStatisticView statistic = new();

    /// <param name="raised">Told when the jammer has a new level.</param>
    public JammerPanel(TechLevelStation station, Action raised) : base("", isAtRight: true)
    {
        this.station = station;
        upgrade = new UIJammerUpgradePanel(station) { Raised = raised };
        Add(upgrade, statistic);
    }

    public override void Refresh()
    {
        var galaxy = Galaxy.Instance;
        upgrade.IsActive = station.IsJammerRepaired();
        Title = upgrade.IsActive ? "UI_Jammer_Level".Localize("<Level>", $"{station.GetJammerLevel()}")
            : "UI_Jammer_All".Translate();
        Note = upgrade.IsActive ? "UI_Jammer_OfLevels".Localize("<Count>", $"{TechLevelStation.MaxJammerLevel}")
            : $"{galaxy.techLevelStations.Count}";
        upgrade.Refresh();
        statistic.Refresh(hasTitle: upgrade.IsActive);
    }
}
