namespace Vexils.World.Items.Cards;

/// <summary>What the port where the player lies, and the player's hold, say of one kind of goods.</summary>
public sealed record GoodsCard(ItemType Type)
{
    private const float WantedFrom = .25f, PlentyFrom = -.15f, GlutBelow = .7f, WorthTheWayFrom = 1.05f;

    /// <summary>What the player pays for one.</summary>
    public int Buy { get; private init; }

    /// <summary>What the player gets for one.</summary>
    public int Sell { get; private init; }

    /// <summary>How many the port has.</summary>
    public int Stock { get; private init; }

    public int InHold { get; private init; }

    /// <summary>What the player paid for one of those in the hold, on average; none if they cost nothing.</summary>
    public int? Paid { get; private init; }

    /// <summary>
    /// How far the price is from the usual one: 0.25 is a quarter above it. With these goods aboard it is the price
    /// that the port pays, else the one that it asks.
    /// </summary>
    public float Difference { get; private init; }

    /// <summary>How far the price that the port asks is from the usual one, whatever is aboard.</summary>
    public float BuyDifference { get; private init; }

    public bool IsBanned { get; private init; }

    /// <summary>The port pays far more than is usual.</summary>
    public bool IsWanted { get; private init; }

    /// <summary>The port has so much that it pays far less than it asks.</summary>
    public bool IsGlut => Sell < GlutBelow * Buy;

    /// <summary>The port asks far less than is usual, or has a glut.</summary>
    public bool IsPlentiful => BuyDifference <= PlentyFrom || IsGlut;

    /// <summary>What a sale brings on the price paid, in percent.</summary>
    public int? Gain => Paid is { } paid ? Maths.Round(100f * Sell / paid) - 100 : null;

    /// <summary>
    /// Who is known to pay clearly more for them than they cost here, and brings most for a day of the way there.
    /// </summary>
    /// <param name="daysTo">0 if there is no way.</param>
    public KnownPrice? BestBuyer(IEnumerable<KnownPrice> known, Func<IHasSpaceport, int> daysTo) => known
        .Where(other => other.Goods == Type && other.Pays >= WorthTheWayFrom * Buy && daysTo(other.Port) > 0)
        .MaxBy(other => (float)(other.Pays - Buy) / daysTo(other.Port));

    public static GoodsCard Of(ItemType type, Player player)
    {
        var port = player.port;
        var aboard = player.ship.GetGoods(type);
        var (buy, sell) = (player.ShopGoodsPurchasePrice(type, port), player.ShopGoodsSellPrice(type, port));
        float usual = Galaxy.Instance.GetGoodsInfo(type).AverageCost;
        return new GoodsCard(type)
        {
            Buy = buy, Sell = sell, Stock = port?.GetGoods(type).count ?? 0,
            InHold = aboard.count, Paid = aboard is { count: > 0, PaidEach: > 0 } ? aboard.PaidEach : null,
            IsBanned = player.IllegalGoods(type),
            Difference = (aboard.count > 0 ? sell : buy) / usual - 1,
            BuyDifference = buy / usual - 1, IsWanted = sell / usual - 1 >= WantedFrom,
        };
    }
}
