namespace Vexils.Game.Ui.Jammers;

/// <summary>What connected jammers do for science everywhere.</summary>
public sealed class ResearchBoostPanel : SidePanel
{

    private readonly Fact technology = new("UI_Jammer_GalaxyTech".Translate());
    private readonly Fact connected = new("UI_Jammer_Connected".Translate());
    private readonly Fact boost = new("UI_Jammer_Faster".Translate());
    private readonly Meter level = new()
    {
        Height = 10, Count = GameConst.MaxTechLevel, Colour = Palette.Bone, Margin = (0, 0, 0, 10),
    };
    private readonly Meter share = new() { Height = 10, Colour = Palette.Cubits, Margin = (0, 0, 0, 10) };

    public ResearchBoostPanel() : base("UI_Jammer_TabResearch".Translate())
    {
        Head.Add(new HelpButton(() => UIManager.Instance.ShowInfoWindow(
            "UI_ResearchModule".Translate(), "TechLevelStationDescription".Translate(), Icon.Beacon)));
        boost.Value.Colour = Palette.Friendly;
        Add(technology, level, connected, share, boost,
            new Paragraph("UI_Jammer_WhyConnect".Translate(), TextSize.Note, Palette.Dim) { Margin = (0, 10, 0, 0) });
    }

    public override void Refresh()
    {
        var galaxy = Galaxy.Instance;
        int alive = galaxy.GetAliveScienceModul(), stars = galaxy.starList.Count;
        technology.Value.Text = $"{galaxy.techLevel}";
        level.Value = (float)galaxy.techLevel / GameConst.MaxTechLevel;
        connected.Value.Text = "UI_Jammer_ConnectedOf".Localize("<Number>", $"{alive}", "<Count>", $"{stars}");
        (share.Count, share.Value) = (stars, (float)alive / stars);
        boost.Value.Text = $"{LocalizationManager.Decimal(galaxy.TechLevelStationBonus() * 100, "0.00")} %";
    }
}
