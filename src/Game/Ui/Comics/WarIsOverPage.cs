/*
 * Shows the state of the galaxy in a popup that is built whole in the constructor. EndOf makes a
 * row for each steward and Stars a column for each group of owners, with texts from WarEndings and
 * counts from Galaxy.Instance, so the galaxy must exist by then. Counts are read once and don't
 * follow later changes.
 */
namespace Vexils.Game.Ui.Comics;

/// <summary>After the last comic: how each steward ended, who holds how many stars, where the medals wait.</summary>
public sealed class WarIsOverPage : Window
{
    private const float PageWidth = 900;

    public WarIsOverPage(Player captain) : base(MyPrefabType.Popup_Ok)
    {
        Panel.Width = PageWidth;
        Panel.Add(new TitleLabel("UI_WarIsOver_Title".Translate(), TitleSize.Page));
        // The rows follow the values of the enum. A value added there gets a row here by itself,
        // and so needs a flag and an ending to tell.
        Panel.Add(Enum.GetValues<RurerSeries>().Select(EndOf));
        Panel.Add(new Rule(), new Row
        {
            Width = Length.Fill, Gap = Sizes.Margin,
            Items =
            [
                Stars("Free", StarOwners.Normals, Palette.Friendly),
                Stars("Klings", StarOwners.Klings, Palette.Hostile),
                Stars("Pirates", StarOwners.Pirates, Palette.Of(Owner.Clan)),
            ],
        });
        // This is left out once the Klings' count is 0.
        if (Galaxy.Instance.CntOwnersSystem(StarOwners.Klings) > 0)
            Panel.Add(new Paragraph("UI_WarIsOver_Orphans".Translate(), TextSize.Value));
        // A null place means that there is nothing to tell, and the line is left out.
        if (WarEndings.WhereMedalsWait(captain) is { } place)
            Panel.Add(new Paragraph(place, TextSize.Value, Palette.Gold));
        WayOn = Answer("UI_Window_Understood".Translate(), PennantKind.Gold, Key.Enter, null);
        Panel.Add(new Row { Width = Length.Fill, Items = [new Spacer(), new Spacer(), WayOn] });
    }

    /// <summary>
    /// The series is turned into its owner first, and both the emblem and its colour come from that
    /// owner, so they can't disagree.
    /// </summary>
    private static Row EndOf(RurerSeries series)
    {
        var steward = IconResolver.GetFlag(series);
        return new Row
        {
            Width = Length.Fill, Gap = 20,
            Items =
            [
                new IconPatch(Icons.ChargeOf(steward), colour: Palette.Of(steward)) { Anchor = Anchor.Left },
                new Paragraph(WarEndings.Tell(series), TextSize.Value) { Anchor = Anchor.Left },
            ],
        };
    }

    /// <summary>
    /// The holder completes a text key: "Free" looks up UI_WarIsOver_Free. Renaming one in the
    /// calls above needs a text of the new name.
    /// </summary>
    private static Column Stars(string holder, StarOwners owners, Colour colour) => new()
    {
        Width = Length.Fill, Gap = 4,
        Items =
        [
            new TitleLabel($"{Galaxy.Instance.CntOwnersSystem(owners)}", TitleSize.Page, colour),
            new NoteLabel($"UI_WarIsOver_{holder}".Translate()),
        ],
    };
}
