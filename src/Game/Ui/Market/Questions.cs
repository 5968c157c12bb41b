/*
 * Words the questions that stand between a click and a trade. The questions about a single item
 * build their title and text here and pass through Ask, which adds the icon and the spot. Trade is
 * different: it carries out the deed itself and only stops to ask about illegal goods. No state is
 * kept, so money and port are read from the current player at each call.
 */
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Market;

/// <summary>What is asked before things change hands. The golden answer says what it costs.</summary>
public static class Questions
{
    /// <summary>Below this relation a planet shoots.</summary>
    private const int HostileBelow = 10;

    /// <summary>
    /// A spot needs both a name and the item it is about, so callers give only the name and it is
    /// joined with the item here.
    /// </summary>
    public static void Ask(string title, string text, Deed deed, string yes, Item about, SpotName? spot = null) =>
        DeedQuestion.Ask(title, text, yes, deed, IconResolver.GetItemTypeIcon(about.type),
            spot: spot is { } name ? new Spot(name, about) : null);

    public static void AskToBuy(Item item, Deed deed) => Ask("FormGS_HelpBuy".Translate(),
        "FormShop_Buy".Localize("<Money>", Numbers.Grouped(deed.Price.Credits), "<Item>", Named(item)), deed,
        "UI_Market_Buy".Translate(), item, SpotName.Buy);

    /// <summary>
    /// The cubits are named even when they are 0, since the text has a fixed place for them.
    /// </summary>
    public static void AskToBuyPacked(Item item, Deed deed) => Ask(
        (item is Hull ? "FormGS_HullBuyPack" : "FormGS_BuyAndPack").Translate(),
        "FormShop_BuyHullAndPack".Localize("<HullName>", Named(item), "<Money>", Numbers.Grouped(deed.Price.Credits),
            "<Cubits>", $"{deed.Price.Cubits}"), deed, "UI_Market_Buy".Translate(), item, SpotName.Buy);

    /// <summary>The old thing pays a part of the new one.</summary>
    public static void AskToTradeIn(Item item, Item old, Deed deed)
    {
        // Both full prices come from Orders, as the deed has only one price and the text names
        // each side. For 900 against 400 it says pay 500; for 300 against 400 it says get 100.
        // Equal prices read as pay 0.
        int price = Orders.BuyCost(item), paid = Orders.SellCost(old);
        string text = LocalizationManager.ReplaceTags("UI_BuyHull".Translate(),
            "<NewName>", Named(item), "<NewFullPrice>", Numbers.Grouped(price),
            "<OldName>", Named(old), "<OldFullPrice>", Numbers.Grouped(paid),
            "<WordTag>", (price < paid ? "UI_Get" : "UI_Pay").Translate(),
            "<FinalPrice>", Numbers.Grouped(Math.Abs(price - paid)));
        Ask(item is Hull ? "FormGS_HullBuy".Localize("<Item>", item.propName) : "FormGS_BuyAndSell".Translate(),
            text, deed, "UI_Market_Buy".Translate(), item, SpotName.Buy);
    }

    /// <summary>
    /// The old item is only named, not priced: it is packed and kept, so the deed's price is the
    /// whole cost.
    /// </summary>
    public static void AskToBuyAndPackOld(Item item, Item old, Deed deed) => Ask(
        "FormGS_BuyAndPackPrevious".Translate(),
        LocalizationManager.ReplaceTags("FormGS_BuyAndPackPreviousText".Translate(), "<NewItem>", Named(item),
            "<OldItem>", Named(old), "<Money>", Numbers.Grouped(deed.Price.Credits), "<Cubits>",
            $"{deed.Price.Cubits}"),
        deed, "UI_Market_Buy".Translate(), item, SpotName.Buy);

    /// <summary>Packed things lose their packing, which was paid for.</summary>
    public static void AskToSell(Item item, Deed deed) => Ask("FormGS_HelpSell".Translate(),
        (item is Equipment { packed: true }
            ? $"{Named(item)}\n{"UI_PlayerController_UnpackSell".Translate()}"
            : "FormShip_SellItem".Localize("<Item>", Named(item))) + BetterOffer(item),
        deed, "UI_Market_Sell".Translate(), item, SpotName.Sell);

    /// <summary>
    /// Also gives a button its deed for a single piece, so the same choice between buying and
    /// selling serves both the button and Trade.
    /// </summary>
    public static Deed Trading(ItemType goods, int count, bool isSale) =>
        isSale ? Orders.SellingGoods(goods, count) : Orders.BuyingGoods(goods, count);

    /// <summary>Goods change hands without a question, unless they are banned here.</summary>
    public static void Trade(ItemType type, int count, bool isSale)
    {
        // Made before the check, so the price on the warning belongs to the very deed that is done
        // on yes.
        var deed = Trading(type, count, isSale);
        if (!GameController.Instance.player!.IllegalGoods(type))
        {
            Orders.Do(deed);
            return;
        }

        // Made only to work out the relation after the trade; the deed does not use it.
        var goods = SuperClass.MakeToShow(() => new Goods(type, count));
        // A relation of exactly 10 still gets the milder text; 9 warns of war.
        bool makesEnemies = Orders.CalculateRelationAfterIllegalTradeOperation(goods) < HostileBelow;
        var window = UIManager.Instance.ShowYesNoWindow("FormGS_NotPermit".Translate(),
            (makesEnemies ? "FormGS_NotPermitGoodsLeadsToWar" : "FormGS_NotPermitGoods").Translate(),
            yes =>
            {
                if (yes)
                    Orders.Do(deed);
            },
            (isSale ? "UI_Market_SellCount" : "UI_Market_BuyCount").Localize("<Count>", Numbers.Grouped(count)),
            "UI_Market_Leave".Translate(), IconResolver.GetItemTypeIcon(type));
        // Without a window there is nothing to dress.
        if (window is null)
            return;
        window.RecommendNo();
        (window.Yes.Face.Kind, window.Yes.Face.End) = (PennantKind.Hostile, new PriceView { Price = deed.Price });
    }

    /// <summary>
    /// Compares the price with what would be left. Out of 1000, a price of 501 leaves 499 and
    /// counts as most; 500 leaves 500 and does not. A price beyond the purse leaves less than 0 and
    /// counts too.
    /// </summary>
    public static bool TakesMostOfPurse(Deed deed) => deed.Price.Credits > MoneyAfter(deed);

    public static void AskToSpend(string title, string yes, ItemType type, Deed deed, Action done, Spot spot) =>
        DeedQuestion.Ask(title, "UI_Market_MostOfPurse".Localize(
                "<Money>", Numbers.Grouped(deed.Price.Credits), "<Left>", Numbers.Grouped(MoneyAfter(deed))),
            yes, deed, IconResolver.GetItemTypeIcon(type), done, spot);

    /// <summary>Scientists pay several times what the market next door does.</summary>
    private static string BetterOffer(Item item)
    {
        // Gives an empty text unless the item is a find, the port takes such finds and this one
        // may go. The line break belongs to the offer, so AskToSell can append the result without
        // a check.
        var player = GameController.Instance.player!;
        return item is UselessItem find && KlingScrap.IsTakenAt(player.port) && KlingScrap.MayGo(find, player.ship)
            ? "\n" + "UI_Market_ResearchPays".Localize(
                "<Money>", Numbers.Grouped(KlingScrap.PriceAt(find.FDS, find)))
            : "";
    }

    /// <summary>
    /// Not held at 0: it is negative when the deed costs more than the player has.
    /// </summary>
    private static int MoneyAfter(Deed deed) => GameController.Instance.player!.propMoney - deed.Price.Credits;

    private static string Named(Item item) => ItemCard.Of(item).Name.Coloured(Palette.Straw);
}
