using Vexils.Game.Art.Stages;
using Vexils.Game.Art.Things;
using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Workshop;

/// <summary>Scrap becomes a jammer program. What counts is its size.</summary>
public sealed class UITabProgram : WorkshopPage
{
    private readonly ItemList scrap = new(56)
    {
        EmptyText = "UI_Workshop_NoScrap".Translate(), MarksMany = true,
        Dress = (row, item) => row.Value = $"{item.GetSize()}",
    };
    private readonly Label note = new NoteLabel("UI_Workshop_MarkScrap".Translate()) { Margin = (12, 4) };
    private readonly Label missing = new NoteLabel { Anchor = Anchor.Left };
    private readonly Label reached = new StrongLabel(size: TextSize.Speech) { Anchor = Anchor.Left };
    private readonly Label needed = new NoteLabel(size: TextSize.Row) { Anchor = Anchor.Left };
    private readonly Meter meter = new()
    {
        Height = 14, Colour = Palette.Cubits, ChangeColour = Palette.Friendly,
    };
    private readonly ProgramPanel panel = AtRight(new ProgramPanel());

    public UITabProgram()
    {
        panel.Disks.Replace(Enum.GetValues<LootBoxProgramType>().Select(disk => new DeedButton(
            $"UI_Workshop_Disk{(int)disk + 1}".Translate(), null, () => Orders.BuyingProgramLootbox(disk),
            () => Orders.Do(Orders.BuyingProgramLootbox(disk, Present)))));
        scrap.AsSpots(SpotName.OnBench).ChoiceChanged = _ => ShowProgress();
        var handedIn = new NoteLabel("UI_Workshop_HandedIn".Translate(), TextSize.Row) { Anchor = Anchor.Left };
        var figures = new Row
        {
            Width = Length.Fill, Gap = 8,
            Items = [handedIn, new Spacer(), missing, new Spacer(), reached, needed],
        };
        var progress = new Column { Width = Length.Fill, Anchor = Anchor.Left, Gap = 4, Items = [figures, meter] };
        var list = new ListPanel("UI_Workshop_Scrap".Translate(), "UI_Item_Size".Translate().ToLowerInvariant())
        {
            Items = [scrap, note],
        };
        Add(AtLeft(list), new Counter { Padding = (20, 8), Items = [progress] }, panel);
    }

    private List<UselessItem> Marked => [.. scrap.Marked.Cast<UselessItem>()];

    public override void Refresh()
    {
        scrap.Show(KlingScrap.Aboard(Player.ship));
        note.IsActive = scrap.Listed.Count > 0;
        ShowProgress();
    }

    protected override void Furnish(BenchStage bench)
    {
        bench.Middle = new Vector2(BenchX, 176);
        bench.Staff(Owner.Zur);
        bench.Lay(SmallThings.Program(1).Build(), .46f);
        bench.Turn = .45f;
    }

    private void ShowProgress()
    {
        var galaxy = Galaxy.Instance;
        int stored = galaxy.GetRurerToJammerProgramReserchCount();
        int goal = galaxy.GetNeedRurerToJammerProgramReserchCount();
        int marked = Marked.Sum(find => find.GetSize()), after = Math.Min(goal, stored + marked);
        (meter.Value, meter.After) = ((float)stored / goal, (float)after / goal);
        missing.Text = after < goal ? "UI_Workshop_Missing".Localize("<Size>", $"{goal - after}")
            : (stored < goal ? "UI_Workshop_Enough" : "UI_Workshop_Ready").Translate();
        (reached.Text, needed.Text) = ($"{after}", $"/ {goal}");
        reached.Colour = after > stored ? Palette.Friendly : Palette.Bone;

        panel.Show(Player.ship.GetAllProgram(), goal);
        if (galaxy.IsJammerProgramReady)
        {
            panel.Actions.Replace(
                GoldDeed("UI_Workshop_TakeProgram".Translate(), Icon.Program, () => Orders.TakingProgram(), Take)
                    .AsSpot(SpotName.HandIn, static _ => true));
            return;
        }

        var handIn = GoldDeed("UI_Workshop_HandIn".Translate(), Icon.Loot, () => Orders.SpendingOnProgram(Marked));
        handIn.AsSpot(SpotName.HandIn, find => scrap.Marked.Contains(find));
        handIn.Face.Note = marked > 0 ? "UI_Item_SizeOf".Localize("<Size>", $"{marked}") : "";
        panel.Actions.Replace(handIn);
    }

    private static void Take() => Orders.Do(Orders.TakingProgram(Present));

    private static void Present(JammerProgram program) =>
        UIManager.Instance.ShowWindow(new UIProgramRewardAnimController(program));
}
