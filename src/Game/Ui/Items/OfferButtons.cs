namespace Vexils.Game.Ui.Items;

/// <summary>Buttons for what can be done with a thing aboard, here and now.</summary>
public static class OfferButtons
{
    /// <param name="item">None of the buttons asks first whether the player is sure; a screen may replace their clicks.</param>
    /// <param name="done">Told when something has changed.</param>
    public static IEnumerable<DeedButton> For(Item item, Action done, params ItemOffer[] without) =>
        ItemOffers.For(item, GameController.Instance.player!).Except(without).Select(offer => Button(offer, item, done));

    public static DeedButton Button(ItemOffer offer, Item item, Action done)
    {
        var orders = ServiceLocator.Get<IPlayerControllerService>();
        var part = item as Equipment;
        return offer switch
        {
            ItemOffer.Remove => New("UI_Fitting_Remove", Icon.Minus, () => orders.Removing(part!),
                () => Tell(orders.UnequipItem(part!))),
            ItemOffer.Repair => New("Repair_Key", Icon.Repair, () => orders.Repairing(part!),
                () => Tell(orders.RepairItem(part!))),
            ItemOffer.RepairWithKit => New("Repair_Key", Icon.Repair, () => orders.RepairingWithKit(part!),
                () => Tell(orders.BuyRepairKit(part!))),
            ItemOffer.Pack => New("UI_Fitting_Pack", Icon.Hold, () => orders.Packing(part!),
                () => Tell(orders.PackEquipment(part!))),
            ItemOffer.Unpack => New("UI_Fitting_Unpack", Icon.Hold, () => orders.Unpacking(part!),
                () => orders.Unpack(part!, Tell)),
            ItemOffer.Sell => New("UI_Fitting_Sell", Icon.Credits, () => item is Goods goods
                ? orders.SellingGoods(goods.type, goods.count) : orders.Selling(item),
                () =>
                {
                    if (item is Goods goods)
                        Tell(orders.SellGoods(goods));
                    else
                        orders.Sell(item, Tell);
                }),
            _ => New("UI_Fitting_Drop", Icon.Exit, () => orders.Dropping(item), () => orders.OnItemDrop(item, Tell)),
        };

        void Tell(bool isDone)
        {
            if (isDone)
                done();
        }
    }

    private static DeedButton New(string key, Icon icon, Func<Deed> deed, Action click) =>
        new(key.Translate(), icon, deed, click) { Height = 44 };
}
