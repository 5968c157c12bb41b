using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.Captain;

/// <summary>The captain's own pages: skills and condition, medals, and the place among all vexils.</summary>
public sealed class UICharacterStats : GameScreen
{
    private readonly SideTabs tabs = new();
    private readonly List<PennantToggle> all = [];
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
        AddTab("UI_Captain_Skills", Icon.Captain);
        AddTab("UI_Captain_TabMedals", Icon.Trophy);
        AddTab("UI_Ranking_Title", Icon.Armour);
        all[0].AsSpot(SpotName.Tab, ScreenType.CHARACTER).Set(true);
    }

    protected override void Refresh()
    {
        pilot.Show(Player);
        skills.Show(Player);
        conditions.Show(Player);
        medals.EnableRewards(Player);
        ranking.SetInfo(Ranking.Of(Galaxy.Instance.allVexils));
    }

    protected override bool OnKey(Key key)
    {
        int now = all.FindIndex(tab => tab.IsOn);
        int next = key == Key.Tab ? (now + (Keyboard.IsDown(Key.Shift) ? all.Count - 1 : 1)) % all.Count
            : key is >= Key.D1 and <= Key.D3 ? key - Key.D1
            : -1;
        if (next >= 0)
            all[next].Set(true);
        return next >= 0;
    }

    private void AddTab(string text, Icon icon)
    {
        int number = all.Count;
        all.Add(tabs.AddTab(text.Translate(), icon, () =>
        {
            foreach (var (i, page) in pages.Index())
                page.IsActive = i == number;
        }));
    }
}
