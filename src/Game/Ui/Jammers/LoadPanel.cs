using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Jammers;

/// <summary>The programs aboard, one row for each kind, for a jammer that waits for one.</summary>
public sealed class LoadPanel : SidePanel
{
    private readonly TechLevelStation station;
    private readonly Column rows = new() { Width = Length.Fill, Gap = Sizes.SmallGap };
    private readonly Column actions = new() { Width = Length.Fill, Gap = Sizes.SmallGap, Margin = (0, 6, 0, 0) };
    private ProgramType? chosen;

    public LoadPanel(TechLevelStation station) : base("UI_Jammer_Programs".Translate())
    {
        (this.station, Rod) = (station, Palette.Gold);
        Add(rows, actions);
    }

    private static Player Player => GameController.Instance.player!;

    public override void Refresh()
    {
        var programs = Player.ship.GetAllProgram();
        var kinds = programs.GroupBy(program => program.programType).ToList();
        if (kinds.TrueForAll(kind => kind.Key != chosen))
            chosen = null;
        Note = kinds.Count == 0 ? "" : "UI_Jammer_InHold".Localize("<Count>", $"{programs.Count}");
        rows.Replace(kinds.Select(kind => new ProgramRow(kind.First(), kind.Count())
        {
            Group = 1, IsOn = kind.Key == chosen, Chosen = () => Choose(kind.Key),
        }.AsSpot(SpotName.JammerProgram, station)));
        actions.DestroyChildren();
        if (kinds.Count == 0)
            OfferRoute();
        else if (programs.Find(program => program.programType == chosen) is { } program)
            actions.Add(new DeedButton("UI_Jammer_Load".Translate(), Icon.Program,
                () => Orders.LoadingProgram(station, program), () => Load(program), PennantKind.Gold)
                { Height = 58 }.AsSpot(SpotName.LoadProgram, station),
                new NoteLabel("UI_Jammer_ForGood".Translate()), new NoteLabel("UI_Jammer_ThenCubits".Translate()));
    }

    protected override bool OnKey(Key key)
    {
        int step = key switch { Key.Up => -1, Key.Down => 1, _ => 0 };
        var kinds = rows.Children.OfType<ProgramRow>().ToList();
        if (step == 0 || kinds.Count == 0)
            return false;
        kinds[Math.Clamp(kinds.FindIndex(row => row.IsOn) + step, 0, kinds.Count - 1)].Press();
        return true;
    }

    private void Choose(ProgramType kind)
    {
        chosen = kind;
        Refresh();
    }

    private void Load(JammerProgram program)
    {
        // Nobody should miss the first klings that come to try it.
        if (Orders.Do(Orders.LoadingProgram(station, program)) && GameTimeController.Instance.IsDayRunning)
            GameScreens.Instance.CloseAll();
    }

    private void OfferRoute()
    {
        actions.Add(new Paragraph("UI_Jammer_NoProgram".Translate(), colour: Palette.Straw));
        if (Player.CurrentStar.FindClosestStation(TShipType.ScienceBase) is { } scientists)
            actions.Add(new PennantButton("UI_Map_LayRoute".Translate(), Icon.Route, PennantKind.Gold)
            {
                Width = Length.Fill, Height = 58, Shortcut = Key.Enter, Margin = (0, 8, 0, 0),
                Click = () =>
                {
                    GameScreens.Instance.CloseAll();
                    JournalRoutes.ToPort(scientists);
                },
            });
    }
}
