namespace Vexils.Game.Ui.Items;

/// <summary>A ship's main figures, as it is or against what it would be in another hull.</summary>
public sealed class ShipFiguresView : Column
{
    public ShipFiguresView() => (Width, Gap) = (Length.Fill, 10);

    public void Show(Ship ship)
    {
        var now = ShipFigures.Of(ship);
        int ownArmour = Math.Max(1, ship.propHull.hitProtect);
        string size = Numbers.Grouped(now.Size);
        Row[] taken = [.. ShipFigures.CompareFragility(now, now).Select(Resistance)];
        Replace(
            Line(Icon.Hull, ShipFigures.Hull, $"{Numbers.Grouped(now.HitPoints)} / {size}",
                Share(now.HitPoints, now.Size)),
            Line(Icon.Speed, ShipFigures.Speed, $"{now.PresentSpeed}", Share(now.PresentSpeed, now.EngineSpeed)),
            Line(Icon.Armour, ShipFigures.Armour, $"{now.HullArmour}", Share(now.HullArmour, 2 * ownArmour)),
            Line(Icon.Hold, ShipFigures.FreeHold, $"{Numbers.Grouped(now.FreeSpace)} / {size}",
                Share(now.FreeSpace, now.Size), now.FreeSpace < 0),
            new Rule(),
            new NoteLabel("UI_Shop_DamageTaken".Translate(), TextSize.Label),
            new Row
            {
                Width = Length.Fill,
                Items = [taken[0], new Spacer(), taken[1], new Spacer(), taken[2]],
            });
    }

    /// <param name="hull">The hull that it would change to.</param>
    /// <param name="from">The spare hull that it is measured against; unless given, the one it flies.</param>
    public void Compare(Ship ship, Hull hull, Hull? from = null)
    {
        ShipFigures now = ShipFigures.Of(ship, from), then = ShipFigures.Of(ship, hull);
        ComparisonTable figures = new(), damage = new();
        figures.Show(ShipFigures.Compare(now, then), "UI_Item_ShipNow".Translate(),
            "UI_Item_ShipIn".Localize("<Name>", ItemTexts.GetOwnName(hull)));
        damage.Show(ShipFigures.CompareFragility(now, then));
        Replace(figures, new NoteLabel("UI_Shop_DamageTaken".Translate(), TextSize.Label), damage);
    }

    private static float Share(int value, int most) => most > 0 ? (float)value / most : 0;

    private static Row Line(Icon icon, string key, string value, float share, bool isBad = false) => new()
    {
        Width = Length.Fill, Gap = 12,
        Items =
        [
            new IconView(icon),
            new PlainLabel(key.Translate(), colour: Palette.Dim) { Width = 124, Anchor = Anchor.Left },
            new Meter { Value = share, Colour = isBad ? Palette.Hostile : Palette.Neutral },
            new StrongLabel(value, colour: isBad ? Palette.Hostile : null)
            {
                MinWidth = 84, Align = Anchor.Right, Anchor = Anchor.Left,
            },
        ],
    };

    private static Row Resistance(ComparedFact fact) => new()
    {
        Gap = 5,
        Items = [new NoteLabel(fact.Name, TextSize.Small), new StrongLabel(fact.New, TextSize.Small)],
    };
}
