namespace Vexils.Game.Ui.Items;

/// <summary>Buttons for what can be done with a thing aboard, here and now.</summary>
public static class OfferButtons
{
    /// <summary>They act at once. A screen that asks first leaves some out and adds its own.</summary>
    public static IEnumerable<DeedButton> For(Item item, params ItemOffer[] without) =>
        ItemOffers.For(item, GameController.Instance.player!).Except(without).Select(offer => Button(offer, item));

    public static DeedButton Button(ItemOffer offer, Item item)
    {
        var orders = ServiceLocator.Get<IPlayerControllerService>();
        var part = (item as Equipment)!;
        return offer switch
        {
            ItemOffer.Remove => New("UI_Fitting_Remove", Icon.Minus, () => orders.Removing(part)),
            ItemOffer.Repair => New("Repair_Key", Icon.Repair, () => orders.Repairing(part)),
            ItemOffer.RepairWithKit => New("Repair_Key", Icon.Repair, () => orders.RepairingWithKit(part),
                () => orders.BuyRepairKit(part)),
            ItemOffer.Pack => New("UI_Fitting_Pack", Icon.Hold, () => orders.Packing(part),
                () => orders.PackEquipment(part)),
            ItemOffer.Unpack => New("UI_Fitting_Unpack", Icon.Hold, () => orders.Unpacking(part),
                () => orders.Unpack(part)),
            ItemOffer.Sell when item is Goods goods =>
                New("UI_Fitting_Sell", Icon.Credits, () => orders.SellingGoods(goods.type, goods.count)),
            ItemOffer.Sell => New("UI_Fitting_Sell", Icon.Credits, () => orders.Selling(item), () => orders.Sell(item)),
            _ => New("UI_Fitting_Drop", Icon.Exit, () => orders.Dropping(item), () => orders.OnItemDrop(item)),
        };
    }

    private static DeedButton New(string key, Icon icon, Func<Deed> deed, Action? click = null) =>
        new(key.Translate(), icon, deed, click) { Height = 44 };
}
