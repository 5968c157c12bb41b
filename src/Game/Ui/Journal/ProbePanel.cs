using Vexils.Game.Art.Stages;
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Journal;

/// <summary>One planet, the probes above it, and what they have found.</summary>
public sealed class ProbePanel : Panel
{
    private const int MostFinds = 10;

    private readonly Label title = new TitleLabel(size: TitleSize.Page) { Width = Length.Fill };
    private readonly Label address = new NoteLabel();
    private readonly Label share = new StrongLabel(size: TextSize.Speech), rest = new NoteLabel();
    private readonly Meter progress = new();
    private readonly CameraView view = new() { Width = Length.Fill, Height = Length.Fill };
    private readonly Row probes = new() { Width = Length.Fill, Gap = 14 };
    private readonly Row finds = new() { Height = 68, Gap = 12 };
    private readonly PennantButton route = new("UI_Journal_LayRoute".Translate(), Icon.Route, PennantKind.Gold)
    {
        Width = 460, Height = 62, Shortcut = Key.Enter,
    };

    private Planet? planet;
    private ProbeStage? stage;

    public ProbePanel()
    {
        (Rod, Padding, Gap) = (Palette.Gold, (30, 24, 30, 30), 12);
        Add(
            new Row { Width = Length.Fill, Items = [title, share] },
            new Row { Width = Length.Fill, Items = [address, new Spacer(), rest] },
            progress, view, probes, finds, route);
        route.Click = () => JournalRoutes.ToPort(planet!);
    }

    private static IExplorerService Service => ServiceLocator.Get<IExplorerService>();

    public void SetData(Planet shown)
    {
        if (planet != shown)
        {
            planet = shown;
            stage = new ProbeStage(Pictures.DesignOf(planet), Pictures.SkyOf(planet.star))
            {
                Middle = Vector2.Zero, ViewHeight = 820,
            };
            view.Camera = stage.Camera;
        }

        (title.Text, address.Text) = (planet.Name, $"{planet.star.name}  ›  {planet.Name}");
        share.Text = Service.PercentLeftStr(planet);
        rest.Text = "UI_Journal_ExploredOf".Localize(
            "<Size>", $"{planet.planetSpace}", "<Left>", ProbeState.DaysLeft(planet));
        var working = Service.GetExplorers(planet);
        progress.Value = planet.propExplorationProgress;
        progress.Colour = progress.Value >= 1 ? Palette.Friendly : Palette.Cubits;
        for (int orbit = 0; orbit < ProbeStage.OrbitCount; orbit++)
        {
            var probe = working.ElementAtOrDefault(orbit);
            stage!.Show(orbit, probe is null ? null : Pictures.ModelOf(probe),
                probe is null ? Colour.Clear : ProbeState.Of(probe).Colour);
        }

        probes.Replace(working.Select(CardOf));
        ShowFinds(Service.GetLostItems(planet) ?? []);
    }

    private void ShowFinds(List<Equipment> items)
    {
        if (items.Count == 0)
        {
            finds.Replace(
                new NoteLabel("UI_Exploration_NothingFound".Translate(), TextSize.Row) { Anchor = Anchor.Left });
            return;
        }

        finds.Replace(
        [
            new NoteLabel("UI_Exploration_Found".Translate(), TextSize.Row) { Anchor = Anchor.Left },
            .. items.Take(MostFinds).Select(item => new ItemPicture(68)
            {
                Item = item, Level = item.techLevel, Hint = item.propName,
            }),
            .. items.Count > MostFinds
                ? (Widget[])[new NoteLabel($"+{items.Count - MostFinds}", TextSize.Row) { Anchor = Anchor.Left }]
                : [],
        ]);
    }

    private static Widget CardOf(Explorer probe)
    {
        var (word, colour) = ProbeState.Of(probe);
        return new ProbeCard(colour)
        {
            Items =
            [
                new Row
                {
                    Width = Length.Fill, Gap = 14,
                    Items =
                    [
                        new IconView(Icon.Explore, 26, colour) { Anchor = Anchor.Left },
                        new StrongLabel(probe.propName, TextSize.Value) { Width = Length.Fill },
                        new StrongLabel(word.Translate(), TextSize.Note, colour) { Anchor = Anchor.Left },
                    ],
                },
                new Meter { Value = probe.propDurability, Colour = colour, Height = 7 },
                new Row
                {
                    Width = Length.Fill,
                    Items =
                    [
                        new NoteLabel($"{"UI_Journal_Condition".Translate()} "
                            + LocalizationManager.Percents(probe.propDurability)),
                        new Spacer(),
                        new NoteLabel(probe.propSpeed == 0 ? ""
                            : "UI_Journal_PerDay".Localize("<Count>", $"{probe.propSpeed}")),
                    ],
                },
            ],
        };
    }

    private sealed class ProbeCard : Column
    {
        private readonly Colour edge;

        public ProbeCard(Colour edge) => (this.edge, Width, Padding, Gap) = (edge, Length.Fill, (20, 12, 18, 12), 8);

        protected override void Draw(Canvas canvas)
        {
            canvas.Fill(Bounds, Palette.Ink.Fade(.65f));
            canvas.Fill(Bounds with { Width = 3 }, edge);
        }
    }
}
