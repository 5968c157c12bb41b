using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.Captain;

/// <summary>The captain's own pages: skills and condition, medals, and the place among all vexils.</summary>
public sealed class UICharacterStats : GameScreen
{
    private readonly SideTabs tabs = new();
    private readonly Widget[] pages;
    private readonly PilotPanel pilot = new() { Width = PilotPanel.UsualWidth };
    private readonly SkillsPanel skills = new();
    private readonly ConditionPanel conditions = new();
    private readonly UIRewardsPanel medals = new();
    private readonly UIRankPanel ranking = new();

    public UICharacterStats() : base(ScreenType.CHARACTER)
    {
        pilot.Add(new PennantButton("UI_Captain_ChangeLooks".Translate(), Icon.Captain)
        {
            Width = Length.Fill, Height = 46, Margin = (14, 12, 14, 0),
            Click = () => UIManager.Instance.ShowWindow(new UIEditCharacterPanel()),
        });
        var person = new Row
        {
            Width = Length.Fill, Height = Length.Fill, Gap = Sizes.Gap, Items = [pilot, skills, conditions],
        };
        pages = [person, medals, ranking];
        foreach (var page in pages)
        {
            page.IsActive = false;
            page.Margin = (Sizes.BesideTabs, Sizes.AbovePanels, Sizes.Margin, Sizes.BelowPanels);
        }

        Add(pages);
        Add(tabs);
        var first = AddTab("UI_Captain_Skills", Icon.Captain, person);
        AddTab("UI_Captain_TabMedals", Icon.Trophy, medals);
        AddTab("UI_Ranking_Title", Icon.Armour, ranking);
        first.AsSpot(SpotName.Tab, ScreenType.CHARACTER).Set(true);
    }

    protected override void Refresh()
    {
        pilot.Show(Player);
        skills.Show(Player);
        conditions.Show(Player);
        medals.EnableRewards(Player);
        ranking.SetInfo(Ranking.Of(Galaxy.Instance.allVexils));
    }

    private PennantToggle AddTab(string text, Icon icon, Widget page) => tabs.AddTab(text.Translate(), icon, () =>
    {
        foreach (var other in pages)
            other.IsActive = other == page;
    });
}
