using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.Hud.GalaxyMap;

/// <summary>The flags on the map with the number of stars under each, and what its marks mean.</summary>
public sealed class MapLegend : Panel
{
    private readonly Column flags = new() { Width = Length.Fill, Gap = 4 };

    public MapLegend()
    {
        (Width, Anchor, Margin, Padding) = (232, Anchor.BottomLeft, Sizes.Margin, (18, 16, 18, 22));
        Add(new TitleLabel("UI_Map_WhoseSky".Translate(), TitleSize.Tiny, Palette.Dim), flags, new Rule(),
            Mark(Icon.Jump, Palette.Gold, "UI_Map_Reach"),
            Mark(Icon.Attack, Palette.Hostile, "UI_Map_Battle"),
            Mark(Icon.Forward, Palette.Friendly, "UI_Map_Liberators"));
    }

    public void Show(IEnumerable<Owner> holders) => flags.Replace(holders.Order().CountBy(owner => owner).Select(held =>
        Entry(new FlagView(held.Key, 27) { Anchor = Anchor.Left }, NameOf(held.Key), $"{held.Value}")));

    public static string NameOf(Owner owner) => owner switch
    {
        Owner.Clan => LocalizationManager.RaceName(OwnerType.PirateClan),
        >= Owner.Ravuvu => $"ShipType_Dominator_{owner}_0".Translate(),
        _ => LocalizationManager.RaceName((RaceType)owner),
    };

    private static Row Mark(Icon icon, Colour colour, string key) =>
        Entry(new IconView(icon, 17, colour) { Margin = (5, 0) }, key.Translate(), "");

    private static Row Entry(Widget sign, string name, string count) => new()
    {
        Width = Length.Fill, Gap = 10,
        Items = [sign, new PlainLabel(name, TextSize.Label) { Width = Length.Fill }, new NoteLabel(count)],
    };
}
