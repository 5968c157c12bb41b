/*
 * Puts the port's wares and the ship's belongings in two lists, with a panel for the one item
 * chosen. Refresh fills the lists, Look filters both, and Choose sees to it that a choice in one
 * clears the other. ShowChosen then builds the panel and its buttons from that choice. The list
 * that holds the choice matters: the same kind of goods is bought from the left one and sold from
 * the right one.
 */
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Market;

/// <summary>
/// The market without groups: all that the port has beside all that the ship carries. No button leads here so far.
/// </summary>
public sealed class ShopController : GameScreen
{
    private const float FilterHeight = 44, ListWidth = 590, LowRow = 50;

    private static readonly Filters[] shopFilters =
    [
        Filters.All, Filters.Weapons, Filters.Engine, Filters.Artefacts, Filters.Equipments, Filters.Radar,
        Filters.Goods,
    ];

    private readonly ItemList wares = new(LowRow), own = new(LowRow);
    private readonly ItemPanel panel = MarketController.HangRight(new ItemPanel());

    public ShopController() : base(ScreenType.SHOP)
    {
        wares.Ship = own.Ship = Player.ship;
        wares.Dress = (row, item) => row.Value = Numbers.Grouped(Orders.BuyCost(item));
        own.Dress = (row, item) => row.Value = Numbers.Grouped(Orders.SellCost(item));
        (wares.ChoiceChanged, own.ChoiceChanged) = (_ => Choose(wares, own), _ => Choose(own, wares));
        Add(new FilterBar(shopFilters, Look)
        {
            Width = 2 * ListWidth + Sizes.Gap, Margin = (Sizes.Margin, Sizes.AbovePanels, 0, 0),
        }, Beside(0, "UI_Shop_ForSale", "UI_Shop_Price", wares), Beside(1, "UI_Shop_Fitted", "UI_Item_SellsFor", own),
            panel);
        panel.ShowEmpty(Filters.All);
    }

    protected override void Refresh()
    {
        // ToList runs the query inside MakeToShow; left lazy, the goods would only be made when
        // the list is read. A missing equipment list counts as empty.
        wares.Show(SuperClass.MakeToShow(() => WareGoods().Concat(Orders.GetEquipShopList() ?? []).ByKind().ToList()));
        // The fitted hull is left out of what can be chosen, and Union drops an item that occurs
        // both among the equipment and in the hold.
        own.Show(Player.ship.GetEquipmentList().Where(item => item != Player.ship.propHull)
            .Union(Player.ship.storage.HoldContents()).Where(item => item is not UselessItem).ByKind());
        ShowChosen();
    }

    /// <summary>
    /// The line number is cast straight to the item type, so goods must hold the first values of
    /// that enum. Without a port each count is 0 and nothing is listed.
    /// </summary>
    private static IEnumerable<Item> WareGoods() => Enumerable.Range(0, TShopGoods.LineCount)
        .Select(line => new Goods((ItemType)line, Player.port?.GetGoods((ItemType)line).count ?? 0))
        .Where(goods => goods.count > 0);

    private static ListPanel Beside(int column, string title, string values, ItemList list) =>
        new(title.Translate(), values.Translate())
        {
            Width = ListWidth, Height = Length.Fill, Items = [list],
            Margin = (Sizes.Margin + column * (ListWidth + Sizes.Gap),
                Sizes.AbovePanels + FilterHeight + Sizes.Gap, 0, Sizes.BelowPanels),
        };

    /// <summary>
    /// Both choices are dropped with the old filter, as a chosen item might not be among those the
    /// new one shows.
    /// </summary>
    private void Look(Filters filter)
    {
        (wares.Filter, own.Filter, wares.Chosen, own.Chosen) = (filter, filter, null, null);
        panel.ShowEmpty(filter);
    }

    private void Choose(ItemList chosen, ItemList other)
    {
        // Only a real choice clears the other list. Should clearing raise ChoiceChanged there,
        // this check keeps that second call from wiping out the choice just made.
        if (chosen.Chosen is not null)
            other.Chosen = null;
        ShowChosen();
    }

    private void ShowChosen()
    {
        if ((wares.Chosen ?? own.Chosen) is not { } item)
        {
            panel.ShowEmpty(wares.Filter);
            return;
        }

        panel.Show(item, Player.ship);
        // Goods are tested first because they occur in both lists. What remains among the wares is
        // equipment, which the cast relies on; anything else is the ship's own.
        panel.Actions.Replace(item is Goods goods ? [GoodsButton(goods)]
            : item == wares.Chosen ? [BuyButton((Equipment)item)]
            : OfferButtons.For(item, ItemOffer.Remove));
    }

    private static DeedButton BuyButton(Equipment ware)
    {
        // A function rather than a finished deed, so that the question gets one made at the moment
        // of the click.
        var deed = () => ware is Hull hull ? Orders.BuyingHull(hull) : Orders.Buying(ware);
        return new DeedButton("UI_Market_Buy".Translate(), Icon.Market, deed, () =>
        {
            // A new hull takes the place of the fitted one, so its question sets the old hull's
            // value against the price.
            if (ware is Hull)
                Questions.AskToTradeIn(ware, Player.ship.propHull, deed());
            else
                Questions.AskToBuy(ware, deed());
        }, PennantKind.Gold);
    }

    private DeedButton GoodsButton(Goods goods)
    {
        // Fixed when the button is made; ShowChosen makes a new one after each choice.
        bool isSale = own.Chosen is not null;
        // The button's own deed is for one piece, while the real count is only asked after the
        // click.
        return new DeedButton((isSale ? "UI_Market_Sell" : "UI_Market_Buy").Translate(), Icon.Market,
            () => Questions.Trading(goods.type, 1, isSale), () => AskHowMany(goods, isSale), PennantKind.Gold);
    }

    /// <summary>A purchase begins with what money and hold allow.</summary>
    private static void AskHowMany(Goods goods, bool isSale)
    {
        int price = isSale ? Orders.SellCost(goods) : Orders.BuyCost(goods);
        // Declared before the call because Count uses it and may run before the window is
        // assigned; the text is then skipped.
        UIModalCountable? window = null;
        window = UIManager.Instance.ShowCountableWindow((isSale ? "FormGS_HelpSell" : "FormGS_HelpBuy").Translate(),
            goods.propName, goods.count, (yes, count) =>
            {
                if (yes)
                    Questions.Trade(goods.type, count, isSale);
            }, Count, Icon.Market);
        // With 1000 in money, a price of 30 and 20 free, the lesser of 33 and 20 is set, so 20.
        if (!isSale)
            window?.SetCount(Math.Min(Player.propMoney / price, Player.ship.FreeSpace()));
        // Writes the first text now that the window is known, whether or not a count was set.
        Count(window?.currentCount ?? 0);

        void Count(int count)
        {
            // Five pieces at 30 with 100 in the purse lack 50, which is shown as a warning.
            // Exactly enough gives 0 and no warning, and a sale lacks nothing.
            int missing = isSale ? 0 : count * price - Player.propMoney;
            string warning = missing <= 0 ? ""
                : $"\n{"FormShop_NoMoney".Localize("<Money>", $"{missing}").Coloured(Palette.Hostile)}";
            window?.Content.Text = $"{goods.propName}\n{count} × {price} = {Numbers.Grouped(count * price)}{warning}";
        }
    }
}
