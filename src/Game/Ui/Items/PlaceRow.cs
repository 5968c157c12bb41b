using Vexils.Game.Ui.Hud;

namespace Vexils.Game.Ui.Items;

/// <summary>A place of the ship in a list: what is fitted there, or a faint mark of what it waits for.</summary>
public sealed class PlaceRow : ItemRow
{
    private readonly Label emptyName = new StrongLabel(colour: Palette.Faint) { Anchor = Anchor.Left };

    public PlaceRow(ShipPlace place, Ship ship, float height = UsualHeight) : base(height)
    {
        Place = place;
        if (place.Item != null)
        {
            Show(place.Item, ship);
            return;
        }

        float side = height - 16;
        DestroyChildren();
        Add(new PennantFace(this), new Row
        {
            Width = Length.Fill, Height = Length.Fill, Padding = (8, 0), Gap = 12,
            Items =
            [
                new Plate(new Paint(Colour.Clear) { Border = Palette.Thread.Fade(.2f) })
                {
                    Width = side, Height = side, Anchor = Anchor.Left,
                    Items =
                    [
                        new IconView(IconResolver.GetSlotIcon(place.Kind), 26, Palette.Faint) { Anchor = Anchor.Centre },
                    ],
                },
                emptyName,
            ],
        });
        emptyName.Text = place.Kind == SlotType.Weapon ? "UI_Shop_EmptyMount".Translate()
            : $"{ItemCard.KindOf(place.Kind)} · {"UI_Fitting_Empty".Translate().ToLowerInvariant()}";
    }

    public ShipPlace Place { get; }
    public override bool itemInStorage => Place.Item == null;
    public override SlotType ShipSlotType => Place.Kind;
}
