using Vexils.Game.Art.Views;
using Vexils.Game.Ui.NewPlayer;

namespace Vexils.Game.Ui.Captain;

/// <summary>Another name, another race, another face. It costs nothing.</summary>
public sealed class UIEditCharacterPanel : Window
{
    private readonly StillView face = new() { Width = 264, Height = 330 };
    private readonly Label contractText = new PlainLabel(colour: Palette.Straw) { Anchor = Anchor.Top };
    private readonly FaceChoice faces = new();
    private readonly NameField nameInput = new();

    private RaceType selectedRace;

    public UIEditCharacterPanel() : base(MyPrefabType.EditCharacter)
    {
        (Panel.Width, Panel.Rod) = (880, Palette.Gold);
        nameInput.Text = Player.name;
        selectedRace = Player.pilotRace;
        faces.Changed = (race, number) => face.Still = Pictures.Face($"{race}_{number + 1}");
        var raceRow = new Row { Width = Length.Fill, Gap = 8, Items = RacePanel.Races.Select(RaceButton) };
        Panel.Add(
            new TitleLabel("UI_Captain_ChangeLooks".Translate(), TitleSize.Panel), new Rule(),
            new Row
            {
                Width = Length.Fill, Gap = 32,
                Items =
                [
                    new Column { Gap = 14, Items = [face, contractText] },
                    new Column
                    {
                        Width = Length.Fill, Gap = 10,
                        Items =
                        [
                            new NoteLabel("UI_Captain_Name".Translate()), nameInput,
                            new NoteLabel("UI_NewPlayer_Race".Translate()), raceRow, faces,
                        ],
                    },
                ],
            },
            new Row
            {
                Width = Length.Fill, Gap = 12,
                Items =
                [
                    Answer("UI_Window_Cancel".Translate(), PennantKind.Plain, Key.Escape, null),
                    Answer("UI_Captain_Change".Translate(), PennantKind.Gold, Key.Enter, ApplyChanges),
                ],
            });
        int current = Player.propAvatar.Split('_') is [_, var digits] && int.TryParse(digits, out int number)
            ? number - 1 : 0;
        faces.Show((Owner)selectedRace, current);
    }

    private static Player Player => GameController.Instance.player!;

    protected override void Update() => contractText.Text = "UI_ContractText".Localize(
        "<username>", string.IsNullOrWhiteSpace(nameInput.Text) ? Player.name : nameInput.Text.Trim());

    private PennantToggle RaceButton(RaceType race) => new()
    {
        Width = Length.Fill, Height = 84, Group = 1, IsOn = race == selectedRace,
        Chosen = () => faces.Show((Owner)(selectedRace = race)),
        Items =
        [
            new Column
            {
                Width = Length.Fill, Anchor = Anchor.Centre, Gap = 6,
                Items =
                [
                    new FlagView((Owner)race, 56) { Anchor = Anchor.Top },
                    new RaceName(race) { Anchor = Anchor.Top },
                ],
            },
        ],
    };

    private void ApplyChanges() =>
        Orders.EditPlayer(selectedRace, nameInput.Text, $"{selectedRace}_{faces.Chosen + 1}");

    private sealed class RaceName(RaceType race)
        : StrongLabel(RacePanel.NameOf(race), TextSize.Note)
    {
        protected override void Update() =>
            Colour = ParentWidget?.ParentWidget is Toggle { IsOn: true } ? Palette.OnLight : Palette.Bone;
    }
}
