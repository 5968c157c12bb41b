namespace Vexils.Game.Ui.Items;

/// <summary>Buttons for what can be done with a thing aboard, here and now.</summary>
public static class OfferButtons
{
    /// <summary>They act at once. A screen that asks first leaves some out and adds its own.</summary>
    public static IEnumerable<DeedButton> For(Item item, params ItemOffer[] without) =>
        ItemOffers.For(item, GameController.Instance.player!).Except(without).Select(offer => Button(offer, item));

    public static DeedButton Button(ItemOffer offer, Item item)
    {
        var part = (item as Equipment)!;
        return offer switch
        {
            ItemOffer.Remove => New("UI_Fitting_Remove", Icon.Minus, () => Orders.Removing(part)),
            ItemOffer.Repair => New("Repair_Key", Icon.Repair, () => Orders.Repairing(part)),
            ItemOffer.RepairWithKit => New("Repair_Key", Icon.Repair, () => Orders.RepairingWithKit(part),
                () => Orders.BuyRepairKit(part)),
            ItemOffer.Pack => New("UI_Fitting_Pack", Icon.Hold, () => Orders.Packing(part),
                () => Orders.PackEquipment(part)),
            ItemOffer.Unpack => New("UI_Fitting_Unpack", Icon.Hold, () => Orders.Unpacking(part),
                () => Orders.Unpack(part)),
            ItemOffer.Sell when item is Goods goods =>
                New("UI_Fitting_Sell", Icon.Credits, () => Orders.SellingGoods(goods.type, goods.count)),
            ItemOffer.Sell => New("UI_Fitting_Sell", Icon.Credits, () => Orders.Selling(item), () => Orders.Sell(item)),
            _ => New("UI_Fitting_Drop", Icon.Exit, () => Orders.Dropping(item), () => Orders.OnItemDrop(item)),
        };
    }

    public static DeedButton New(string key, Icon icon, Func<Deed> deed, Action? click = null) =>
        new(key.Translate(), icon, deed, click) { Height = 44 };
}
