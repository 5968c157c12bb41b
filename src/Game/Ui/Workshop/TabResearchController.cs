using Vexils.Game.Art.Stages;
using Vexils.Game.Ui.Hud.Shortcuts;
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Workshop;

/// <summary>Three sections of a science base study three machines, and pay for whatever is left of them.</summary>
public sealed class TabResearchController : WorkshopPage
{
    private readonly ItemList scrap = new(64) { EmptyText = "UI_Workshop_NoScrap".Translate() };
    private readonly Label note = new NoteLabel("UI_Workshop_GreenPaysDouble".Translate()) { Margin = (12, 4) };
    private readonly Dictionary<RurerSeries, PennantToggle> sections = [];
    private readonly SectionPanel panel = AtRight(new SectionPanel());

    public TabResearchController()
    {
        var counter = new Counter();
        foreach (var series in Enum.GetValues<RurerSeries>())
            sections[series] = counter.AddChild(new PennantToggle(UICamoPanel.NameOf(series),
                UICamoPanel.IconOf(series), PennantKind.Straight)
            {
                Group = 1, Width = Length.Fill, Height = Length.Fill, Chosen = Refresh,
                Face = { IconColour = UICamoPanel.ColourOf(series), IconSize = 28 },
            });
        sections[default].IsOn = true;
        scrap.ChoiceChanged = _ => ShowChosen();
        scrap.Dress = Dress;
        Add(
            AtLeft(new ListPanel("UI_Workshop_Scrap".Translate(), "UI_Workshop_Pays".Translate())
            {
                Items = [scrap, note],
            }),
            counter, panel);
    }

    public RurerSeries CurrentDivision => sections.First(section => section.Value.IsOn).Key;

    public override void Refresh()
    {
        var galaxy = Galaxy.Instance;
        foreach (var (series, plate) in sections)
            plate.Face.Note = galaxy.SBOpen(series)
                ? (ScienceBaseDialog.IsProgramOfUse(series) ? "UI_Workshop_SectionDone" : "UI_Workshop_SectionStudied")
                    .Translate()
                : "UI_Workshop_SectionState".Localize(
                    "<Percent>", $"{(int)galaxy.GetScienceResult(series).Percent}");
        scrap.Show(KlingScrap.Aboard(Player.ship));
        note.IsActive = scrap.Listed.Count > 0;
        ShowChosen();
    }

    protected override void Furnish(BenchStage bench)
    {
        bench.Middle = new Vector2(BenchX, 176);
        bench.Staff(Owner.Zur);
        bench.Turn = .45f;
        LayChosen();
    }

    private void Dress(ItemRow row, Item item)
    {
        var find = (UselessItem)item;
        row.Value = Numbers.Grouped(KlingScrap.PriceAt(CurrentDivision, find));
        row.IsGain = find.FDS == CurrentDivision;
        int days = Galaxy.Instance.DaysSavedByFind(CurrentDivision, find.GetSize());
        row.Detail = days == 0 ? "" : "UI_Workshop_SavesDays".Localize("<Day>", $"{days}");
    }

    private void ShowChosen()
    {
        var find = scrap.Chosen as UselessItem;
        panel.Show(CurrentDivision, find);
        if (find is not null)
            panel.Actions.Replace(GoldDeed("UI_Workshop_HandIn".Translate(), Icon.Loot,
                () => Orders.HandingIn(find, CurrentDivision), () =>
                {
                    if (Orders.Do(Orders.HandingIn(find, CurrentDivision)))
                        Bench?.HandOver();
                }));
        else
            panel.Actions.DestroyChildren();
        LayChosen();
    }

    private void LayChosen() => Bench?.Lay(scrap.Chosen is { } find ? Pictures.ModelOf(find) : null, .46f);
}
