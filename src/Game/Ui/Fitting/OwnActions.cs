/*
 * Turns the offers for an item aboard into buttons, and puts a question between the click and the
 * order where something would be lost or paid. For picks a button for each offer; most of the
 * deeds behind them go through a yes-or-no window, a count window or Questions before they reach
 * Orders. Fit and AskToDrop take a ready deed from the caller, so the parts page can use them for
 * fitting and for exchanges too.
 */
using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Items;
using Vexils.Game.Ui.Market;

namespace Vexils.Game.Ui.Fitting;

/// <summary>What can be done with a thing aboard. What can't be taken back is asked first, and so is packing.</summary>
public static class OwnActions
{
    private static Player Player => GameController.Instance.player!;

    /// <summary>
    /// The first matching arm wins, so the guarded arms must stay above the plain one for the same
    /// offer. Selling 30 goods reaches the second arm and asks how many, while a spare part falls
    /// through to the third and is asked about as a whole. The Pack arm casts to Equipment, so it
    /// relies on that offer being made for equipment alone.
    /// </summary>
    public static IEnumerable<DeedButton> For(Item item) => ItemOffers.For(item, Player).Select(offer => offer switch
    {
        // Programs are copies, and nobody misses one.
        ItemOffer.Sell when item is JammerProgram => OfferButtons.Button(offer, item),
        ItemOffer.Sell when item is Goods goods => OfferButtons.New("UI_Fitting_Sell", Icon.Credits,
            () => Orders.SellingGoods(goods.type, goods.count), () => AskHowMany(goods)),
        ItemOffer.Sell => OfferButtons.New("UI_Fitting_Sell", Icon.Credits, () => Orders.Selling(item),
            () => Questions.AskToSell(item, Orders.Selling(item))).AsSpot(SpotName.Sell, item),
        ItemOffer.Drop when item is Goods => OfferButtons.Button(offer, item).AsSpot(SpotName.Drop, item.type),
        ItemOffer.Drop => OfferButtons.New("UI_Fitting_Drop", Icon.Exit, () => Orders.Dropping(item),
            () => AskToDrop(item, Orders.Dropping(item))),
        ItemOffer.Pack => OfferButtons.New("UI_Fitting_Pack", Icon.Hold, () => Orders.Packing((Equipment)item),
            () => AskToPack((Equipment)item)).AsSpot(SpotName.Pack, item),
        _ => OfferButtons.Button(offer, item),
    });

    /// <summary>Packed things lose their packing, which was paid for.</summary>
    public static void Fit(Equipment item, Deed deed)
    {
        // A part that isn't packed is fitted at once, since nothing is lost by it.
        if (item.IsPacked())
            Questions.Ask("UI_PlayerController_UnpackTitle".Translate(), "UI_PlayerController_UnpackEquip".Translate(),
                deed, "UI_Fitting_Fit".Translate(), item, SpotName.Fit);
        else
            Orders.Do(deed);
    }

    public static void AskToDrop(Item item, Deed deed)
    {
        // A packed part gets its own text, and anything else is named in the question.
        string text = item is Equipment { packed: true }
            ? "UI_PlayerController_UnpackDrop".Translate()
            : "FormShip_DropItem".Localize("<Item>", item.propName.Coloured(Palette.Straw));
        UIManager.Instance.ShowYesNoWindow("UI_Fitting_Drop".Translate(), text, yes =>
        {
            if (yes)
                Orders.Do(deed);
        }, "UI_Fitting_Drop".Translate(), "UI_Window_NotNow".Translate(), IconResolver.GetItemTypeIcon(item.type))
            ?.WarnOfYes();
    }

    /// <summary>
    /// The yes button carries the price in cubits, read from the packing order when the window is
    /// opened.
    /// </summary>
    private static void AskToPack(Equipment item) => UIManager.Instance.ShowYesNoWindow(
        "UI_FitPanel_Pack_Title".Translate(), "UI_FitPanel_Pack_Text".Localize("<Name>", item.propName), yes =>
        {
            if (yes)
                Orders.PackEquipment(item);
        }, "UI_Fitting_Pack".Translate(), "UI_Window_NotNow".Translate(), Icon.Hold)
        ?.Yes.AsSpot(SpotName.Pack, item).Face.SetPrice(Icon.Cubits, Orders.Packing(item).Price.Cubits);

    private static void AskHowMany(Goods goods) => UIManager.Instance.ShowCountableWindow(
        "FormGS_HelpSell".Translate(), goods.propName, goods.count, (yes, count) =>
        {
            // Saying yes to a count of zero does nothing.
            if (yes && count > 0)
                Questions.Trade(goods.type, count, isSale: true);
        }, icon: IconResolver.GetItemTypeIcon(goods.type));
}
