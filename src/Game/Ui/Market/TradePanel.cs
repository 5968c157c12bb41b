using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Market;

/// <summary>The chosen goods: what is known of them, how many change hands, and what comes of it.</summary>
public sealed class TradePanel : Panel
{
    private readonly Player player = GameController.Instance.player!;
    private readonly ItemHead head = new();
    private readonly GoodsNewsList news = new() { Height = 164 };
    private readonly Tabs sides = new();
    private readonly PennantToggle buying, selling;
    private readonly AmountChoice amount = new();
    private readonly Label moneyName = new NoteLabel(size: TextSize.Button), money = new StrongLabel();
    private readonly Label room = new StrongLabel(), speed = new StrongLabel();
    private readonly DeedButton deal;
    private GoodsRow? row;
    private int inHold;

    /// <summary>Most of the purse may go for these goods; the player has said so.</summary>
    private bool isAgreed;

    public TradePanel()
    {
        Gap = 12;
        buying = sides.AddTab("UI_Market_Buy".Translate(), null, Offer);
        selling = sides.AddTab("UI_Market_Sell".Translate(), null, Offer);
        deal = new DeedButton("", Icon.Market, Deal, Trade, PennantKind.Gold)
        {
            Name = "Trade", Height = 58,
        };
        deal.AsSpot(SpotName.Buy, goods => !IsSale && IsOpenFor(goods));
        deal.AsSpot(SpotName.Sell, goods => IsSale && IsOpenFor(goods));
        buying.AsSpot(SpotName.Buy, goods => IsSale && IsOpenFor(goods));
        selling.AsSpot(SpotName.Sell, goods => !IsSale && IsOpenFor(goods));
        Add(head, news, new Rule(), sides, amount, new Row
        {
            Width = Length.Fill, Gap = 10, Margin = (0, 8, 0, 0),
            Items =
            [
                moneyName, money, new NoteLabel("UI_Market_HoldAfter".Translate(), TextSize.Button)
                    { Margin = (20, 0, 0, 0) }, room,
            ],
        }, new Row
        {
            Gap = 10, Items = [new NoteLabel("UI_Market_SpeedAfter".Translate(), TextSize.Button), speed],
        }, deal);
    }

    private GoodsCard Card => row!.Card;

    private bool IsSale => selling.IsOn;

    private bool IsUndecided => amount is { Count: 0, Most: > 0 };

    /// <summary>Goods aboard are there to be sold, all others to be bought.</summary>
    public void Open(GoodsRow chosen, IEnumerable<TradeRoute> routes, IEnumerable<KnownPrice> known)
    {
        (row, isAgreed) = (chosen, false);
        (selling.IsOn, buying.IsOn) = (Card.InHold > 0, Card.InHold == 0);
        Refresh(routes, known);
        Offer();
    }

    /// <summary>
    /// After a deal the side stays, even with nothing left to sell. The next one needs a number of its own, or Enter
    /// pressed once too often would trade all the rest.
    /// </summary>
    public void Refresh(IEnumerable<TradeRoute> routes, IEnumerable<KnownPrice> known)
    {
        head.Show(row!.Goods, ItemCard.Of(row.Goods));
        news.Show(Card, routes, known);
        amount.Most = MostNow();
        if (inHold != Card.InHold)
            amount.Clear();
        inHold = Card.InHold;
    }

    protected override void Update()
    {
        if (row is null)
            return;
        int count = amount.Count, sold = Math.Min(count, Card.InHold), profit = (Card.Sell - (Card.Paid ?? 0)) * sold;
        int load = IsSale ? -sold : count, free = player.ship.FreeSpace() - load;
        int fast = player.ship.SpeedWith(load);
        if (IsSale)
        {
            moneyName.Text = (profit < 0 ? "UI_Market_Loss" : "UI_Market_Profit").Translate();
            (money.Text, money.Colour) =
                (Numbers.Grouped(Math.Abs(profit)), profit < 0 ? Palette.Hostile : Palette.Friendly);
        }
        else
        {
            int left = player.propMoney - count * Card.Buy;
            moneyName.Text = "UI_Market_MoneyAfter".Translate();
            (money.Text, money.Colour) = (Numbers.Grouped(left), left < 0 ? Palette.Hostile : Palette.Bone);
        }

        (room.Text, room.Colour) = (
            $"{Numbers.Grouped(free)} {"UI_TopBar_Free".Localize("<Size>", Numbers.Grouped(player.ship.HullSize))}",
            free < 0 ? Palette.Hostile : Palette.Bone);
        (speed.Text, speed.Colour) =
            (Numbers.Grouped(fast), fast < player.ship.SpeedWith(0) ? Palette.Warning : Palette.Bone);
        deal.Face.Text = IsUndecided ? "UI_Market_HowMany".Translate()
            : amount.Most == 0 && deal.Hint is { } reason ? reason
            : (IsSale ? "UI_Market_SellAmount" : "UI_Market_BuyAmount").Localize(
            "<Item>", row.Goods.propName.ToLowerInvariant(), "<Count>", Numbers.Grouped(count));
    }

    /// <summary>Left and right change the side, unless the slider was touched last.</summary>
    protected override bool OnKey(Key key)
    {
        if (key is not (Key.Left or Key.Right) || row is null)
            return false;
        (key == Key.Left ? buying : selling).Set(true);
        return true;
    }

    private bool IsOpenFor(object? goods) => row is not null && Equals(goods, row.Goods.type);

    /// <summary>
    /// Begins with everything for a sale, and with what money and hold allow for a purchase. Whoever is led to their
    /// first goods keeps half of the purse.
    /// </summary>
    private void Offer()
    {
        amount.Count = amount.Most = MostNow();
        if (!IsSale && Guide.Instance.Lesson?.Spot is { Name: SpotName.Buy } spot && IsOpenFor(spot.About))
            amount.Count = Math.Min(amount.Most, Math.Max(1, player.propMoney / 2 / Card.Buy));
    }

    private int MostNow() => IsSale ? Card.InHold
        : Math.Min(Card.Stock, Math.Min(player.propMoney / Card.Buy, player.ship.FreeSpace()));

    /// <summary>Where none can change hands, the reason is the one against the first.</summary>
    private Deed Deal()
    {
        var trade = Questions.Trading(Card.Type, Math.Max(1, amount.Count), IsSale);
        return IsUndecided ? trade with { WhyNot = static () => "UI_Market_HowMany".Translate() } : trade;
    }

    /// <summary>Whoever is asked about banned goods isn't asked about their price as well.</summary>
    private void Trade()
    {
        if (!IsSale && !isAgreed && !Card.IsBanned && Questions.TakesMostOfPurse(Deal()))
            Questions.AskToSpend(deal.Face.Text, "UI_Market_Buy".Translate(), Card.Type, Deal(), () => isAgreed = true,
                new Spot(SpotName.Buy, Card.Type));
        else
            Questions.Trade(Card.Type, amount.Count, IsSale);
    }
}
