using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.NewPlayer;

/// <summary>The five races, and what is said of the chosen one.</summary>
public sealed class RacePanel : Panel
{
    public static readonly IReadOnlyList<RaceType> Races =
        [RaceType.Dirud, RaceType.Duvivu, RaceType.People, RaceType.Zur, RaceType.Vize];

    private readonly Dictionary<RaceType, PennantToggle> buttons;
    private readonly Label title = new TitleLabel { Margin = (4, 6, 0, 0) };
    private readonly Label description = new Paragraph(size: TextSize.Value) { Margin = (4, 0) };

    public RacePanel()
    {
        buttons = Races.ToDictionary(race => race, ButtonOf);
        Add(new TitleLabel("UI_NewPlayer_Race".Translate(), TitleSize.Panel) { Margin = (4, 0, 0, 10) });
        Add(buttons.Values);
        Add(new Rule { Margin = (4, 8, 4, 0) }, title, description);
    }

    public Action<RaceType>? Chosen { get; set; }

    public void Show(RaceType race)
    {
        buttons[race].IsOn = true;
        Rod = title.Colour = Palette.Of((Owner)race);
        (title.Text, description.Text) = (NameOf(race), $"FormGameSet2_Common_{race}".Translate());
    }

    public static string NameOf(RaceType race)
    {
        string name = LocalizationManager.RaceName(race);
        return char.ToUpperInvariant(name[0]) + name[1..];
    }

    private PennantToggle ButtonOf(RaceType race) => new(NameOf(race))
    {
        Width = Length.Fill, Height = 78, Group = 1, Chosen = () => Chosen?.Invoke(race),
        Face =
        {
            Emblem = new FlagView((Owner)race, 58) { Anchor = Anchor.Left, Margin = (-6, 0, 6, 0) },
            Note = $"UI_NewPlayer_Race_{race}".Translate(), Style = Fonts.Strong(TextSize.Value),
        },
    };
}
