using Vexils.Game.Art.Stages;
using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.NewPlayer;

public sealed partial class UINewPlayerPanel
{
    private const float PanelWidth = 410, ColumnWidth = 472, ColumnGap = 44, NightDepth = 150;

    private readonly RacePanel racePanel = new() { Anchor = Anchor.Left };
    private readonly ClassPanel classPanel = new() { Anchor = Anchor.Right };
    private readonly FaceChoice faces = new();
    private readonly ShipChoice ship = new() { Width = ColumnWidth, Height = Length.Fill };
    private readonly CaptainStage stage = new();
    private readonly NameField playerName = new();

    protected override void Update() => stage.Arrange(playerName.Bounds.At(Anchor.Top));

    /// <summary>The jacket sinks into the dark, where names and choices stand.</summary>
    protected override void Draw(Canvas canvas)
    {
        float edge = MathF.Round(playerName.Bounds.Y - 4), half = NightDepth / 2;
        canvas.Gradient(new Rect(0, edge - NightDepth, Bounds.Width, half), Palette.Ink.Fade(0), Palette.Ink.Fade(.4f));
        canvas.Gradient(new Rect(0, edge - half, Bounds.Width, half), Palette.Ink.Fade(.4f), Palette.Ink);
        canvas.Gradient(new Rect(0, edge, Bounds.Width, Bounds.Height - edge), Palette.Ink, Palette.Ink);
    }

    private void Build()
    {
        stage.Parent = this;
        (racePanel.Chosen, classPanel.Chosen, faces.Changed) = (OnRaceSelect, OnTypeSelect, stage.Show);
        (playerName.Changed, playerName.Ended) = (OnNameChange, _ => FillEmptyName());
        playerName.Add(new NoteLabel("UI_NewPlayer_Name".Translate()) { Anchor = Anchor.Right });
        foreach (var panel in (Panel[])[racePanel, classPanel])
            (panel.Width, panel.Height, panel.Padding) = (PanelWidth, Length.Fill, 20);

        Add(
            new Widget
            {
                Width = Length.Fill, Height = Length.Fill,
                Margin = (Sizes.Margin, Sizes.AbovePanels, Sizes.Margin, Sizes.BelowPanels),
                Items = [Middle(), racePanel, classPanel],
            },
            Title(),
            new Paragraph("UI_NewPlayerWarning".Translate(), TextSize.Note, Palette.Dim)
            {
                Width = 2 * ColumnWidth + ColumnGap, Height = Sizes.BarHeight, Anchor = Anchor.Bottom,
                Align = Anchor.Centre, Margin = Sizes.Margin,
            },
            new PennantButton("UI_NewPlayer_Back".Translate(), Icon.Back)
            {
                Width = 300, Height = Sizes.BarHeight, Anchor = Anchor.BottomLeft, Margin = Sizes.Margin,
                Shortcut = Key.Escape, Click = GoBeck,
            },
            new MainButton("UI_NewPlayer_Begin".Translate(), Icon.Boost, "UI_NewPlayer_BeginHint".Translate())
            {
                Shortcut = Key.Space, Click = GoForward,
            });
    }

    private Row Middle() => new()
    {
        Height = Length.Fill, Anchor = Anchor.Centre, Gap = ColumnGap,
        Items =
        [
            new Column { Width = ColumnWidth, Height = Length.Fill, Gap = 18,
                Items = [new Spacer(), playerName, faces] },
            ship,
        ],
    };

    private static Panel Title() => new()
    {
        Anchor = Anchor.Top, Y = 14, Rod = Palette.Gold, Padding = (18, 12, 30, 14),
        Items =
        [
            new Row
            {
                Gap = Sizes.Gap,
                Items =
                [
                    new FlagView(Owner.You, 40) { Anchor = Anchor.Left },
                    new Column
                    {
                        Items =
                        [
                            new TitleLabel("UI_NewPlayer_Title".Translate()) { Anchor = Anchor.Top },
                            new NoteLabel("UI_NewPlayer_Subtitle".Translate(), TextSize.Label) { Anchor = Anchor.Top },
                        ],
                    },
                ],
            },
        ],
    };
}
