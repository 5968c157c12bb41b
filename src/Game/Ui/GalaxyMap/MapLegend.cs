/*
 * Lists the flags and marks that the map shows at the moment. The constructor lays out two empty
 * lists, and Show fills them from the map's holders and marks, replacing what stood there. Both
 * kinds of row go through Entry, and those for marks get their sign from Drawn, which wraps a
 * drawing function in a sketch.
 */
using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.GalaxyMap;

/// <summary>The flags on the map with the number of stars under each, and what its marks mean.</summary>
public sealed class MapLegend : Panel
{
    private const float SignWidth = 27, Inset = 22;

    private readonly Grid flags = new() { Gap = 2 };
    private readonly Column marks = new() { Width = Length.Fill, Gap = 2 };

    /// <summary>
    /// There is no padding on the right, so the rule and the rows bring that inset as their own
    /// margin.
    /// </summary>
    public MapLegend()
    {
        (Width, Anchor, Padding) = (StarCard.CardWidth, Anchor.BottomRight, (Inset, 16, 0, Inset));
        Margin = (0, 0, Sizes.Margin, Sizes.BelowPanels);
        Add(new TitleLabel("UI_Map_WhoseSky".Translate(), TitleSize.Tiny, Palette.Dim), flags,
            new Rule { Margin = (0, 0, Inset, 0) }, marks);
    }

    public static string NameOf(Owner owner)
    {
        // Clan has to be tested before the range, or it could be caught by it. Owners below Ravuvu
        // are cast to RaceType, so the two enums must agree in their numbers there.
        string name = owner switch
        {
            Owner.Clan => LocalizationManager.RaceName(OwnerType.PirateClan),
            >= Owner.Ravuvu => $"ShipType_Dominator_{owner}_0".Translate(),
            _ => LocalizationManager.RaceName((RaceType)owner),
        };
        // Needs a name of at least one letter, as the first one is read without a check.
        return char.ToUpperInvariant(name[0]) + name[1..];
    }

    /// <summary>Explains only what is on the map.</summary>
    public void Show(UIGalaxyMapGenerator map)
    {
        // Sorting first sets the flags in the order of the Owner values. Holders A, B, A become A
        // with 2 and B with 1.
        flags.Replace(map.Holders.Order().CountBy(owner => owner).Select(held =>
            Entry(new FlagView(held.Key, SignWidth), NameOf(held.Key), $"{held.Value}")));
        // Replace clears the marks of the last showing, so it must come before those that are
        // added.
        marks.Replace(Drawn("UI_Map_Reach", static (canvas, box) =>
            canvas.Ring(box.Centre, 8, 1.6f, Palette.Gold, new Dash(MathF.Tau, .6f))));
        marks.Add(map.Marks.Distinct().Select(mark =>
            Drawn(mark.Meaning, (canvas, box) => mark.Draw(canvas, box.Centre))));
        if (map.HasOpsArrows)
        {
            marks.Add(Drawn("UI_Map_Liberators", static (canvas, box) =>
                canvas.DrawArrow(box.At(Anchor.Left), box.At(Anchor.Right), gap: 0)));
        }
    }

    private static Row Drawn(string key, Action<Canvas, Rect> draw) =>
        Entry(new Sketch(draw) { Width = SignWidth, Height = 20 }, key.Translate(), "");

    private static Row Entry(Widget sign, string name, string count)
    {
        sign.Anchor = Anchor.Left;
        // An empty count, as marks have, hides its label.
        return new Row
        {
            Width = Length.Fill, Gap = 10, Margin = (0, 0, Inset, 0),
            Items =
            [
                sign,
                new PlainLabel(name, TextSize.Label) { Width = Length.Fill, Wraps = true },
                new NoteLabel(count) { IsActive = count != "" },
            ],
        };
    }
}
