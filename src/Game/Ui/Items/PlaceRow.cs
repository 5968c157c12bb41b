namespace Vexils.Game.Ui.Items;

/// <summary>A place of the ship in a list: what is fitted there, or a faint mark of what it waits for.</summary>
public sealed class PlaceRow : ItemRow
{
    public PlaceRow(ShipPlace place, Ship ship)
    {
        Place = place;
        if (place.Item is not null)
            Show(place.Item, ship);
        else
            ShowEmpty(IconResolver.GetSlotIcon(place.Kind), place.Kind == SlotType.Weapon
                ? "UI_Shop_EmptyMount".Translate()
                : $"{ItemCard.KindOf(place.Kind)} · {"UI_Fitting_Empty".Translate().ToLowerInvariant()}");
    }

    public ShipPlace Place { get; }
}
