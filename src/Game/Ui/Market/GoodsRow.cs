/*
 * Lays out one row of a price table for goods and keeps it coloured to match its state. The
 * constructor places the widgets once, each figure ending at a fixed column edge. Show then copies
 * a card into the texts and looks for a port that pays more. Update works only from what Show
 * stored, the card and the buyer, together with IsChosen and IsOnRoute, so a changed card needs
 * another call to Show before its figures and colours agree.
 */
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Market;

/// <summary>
/// One kind of goods: both prices, what is usual, what the port has, what the hold has and what it cost, and where one
/// of them brings more.
/// </summary>
public sealed class GoodsRow : ChoiceRow
{
    private readonly ItemPicture picture = new(48) { X = PictureLeft };
    private readonly Label name = new StrongLabel(size: TextSize.Value) { Anchor = Anchor.Left };
    private readonly Label note = new PlainLabel(size: TextSize.Label);
    private readonly IconView routeSign = new(Icon.Route, 18);
    private readonly PriceScale scale = new() { Anchor = Anchor.Left, Pivot = Anchor.Centre, X = ScaleMiddle };
    private readonly Label buy = Ending(new StrongLabel(size: TextSize.Value), BuyEnd);
    private readonly Label sell = Ending(new StrongLabel(size: TextSize.Value), SellEnd);
    private readonly Label stock = Ending(new PlainLabel(), StockEnd);
    private readonly Label inHold = Ending(new StrongLabel(size: TextSize.Value), HoldEnd);
    private readonly Label paid = Ending(new PlainLabel(), PaidEnd);
    private readonly Label gain = Ending(new StrongLabel(size: TextSize.Button), GainEnd);
    /// <summary>
    /// Kept from Show because Update colours the note by it. It is null when there is nothing to
    /// trade or no better buyer was found.
    /// </summary>
    private KnownPrice? buyer;

    // From the row's left edge. Figures end where their column ends.
    internal const float PictureLeft = 12, NameLeft = 74, BuyEnd = 382, SellEnd = 480, ScaleMiddle = 590,
        StockEnd = 750, HoldEnd = 836, PaidEnd = 902, GainEnd = 970;

    public GoodsRow(Goods goods) : base(PennantKind.Bare)
    {
        Goods = goods;
        (Name, Width, Height) = ($"{goods.type}", Length.Fill, 56);
        (picture.Item, name.Text) = (goods, goods.propName);
        (name.Style, note.Style) = (name.Style with { LineHeight = 1.25f }, note.Style with { LineHeight = 1.2f });
        Add(picture, new Column
        {
            X = NameLeft, Anchor = Anchor.Left, Items = [new Row { Gap = 10, Items = [name, routeSign] }, note],
        }, scale, buy, sell, stock, inHold, paid, gain);
    }

    /// <summary>Only to look at: its count is that of the hold.</summary>
    public Goods Goods { get; }

    /// <summary>
    /// Starts with a card for the default item type, so Update has something to read before the
    /// first Show.
    /// </summary>
    public GoodsCard Card { get; private set; } = new(default(ItemType));

    /// <summary>The last route that was bought leads through these goods.</summary>
    public bool IsOnRoute { get; set; }

    public void Show(GoodsCard card, IEnumerable<KnownPrice> known, Func<IHasSpaceport, int> daysTo)
    {
        Card = card;
        // Overwrites the count in the very object given to the constructor, which the picture also
        // refers to.
        Goods.UpdateCount(card.InHold);
        scale.Difference = card.Difference;
        (buy.Text, sell.Text) = (Numbers.Grouped(card.Buy), Numbers.Grouped(card.Sell));
        stock.Text = card.Stock > 0 ? Numbers.Grouped(card.Stock) : ComparedFact.Nothing;
        inHold.Text = card.InHold > 0 ? Numbers.Grouped(card.InHold) : ComparedFact.Nothing;
        paid.Text = card.Paid is { } price ? Numbers.Grouped(price) : "";
        // The percent sign stands outside the format, so the share must already be in percent: 12
        // gives "+12 %", −3 gives "−3 %" and 0 has no sign.
        gain.Text = card.Gain is { } share ? $"{share:+0;−0;0} %" : "";
        // With no stock and none in the hold there is nothing to carry elsewhere, so no buyer is
        // sought and the note can fall through to "sold out".
        buyer = card is { Stock: 0, InHold: 0 } ? null : card.BestBuyer(known, daysTo);
        // The first match wins. A ban hides everything else, and a better port comes before "sold
        // out", so goods that are only in the hold still show where to take them. The profit is
        // counted from today's buying price, not from what was paid: 140 there against 100 here
        // gives 40.
        note.Text = card switch
        {
            { IsBanned: true } => "UI_Market_Banned".Translate(),
            _ when buyer is not null => (buyer.IsOfToday ? "UI_Market_MoreAt" : "UI_Market_MoreAtThen").Localize(
                "<Port>", buyer.Port.Name, "<Money>", Numbers.Grouped(buyer.Pays - card.Buy),
                "<When>", GoodsNews.When(buyer.Day)),
            { Stock: 0 } => "UI_Market_SoldOut".Translate(),
            { IsWanted: true } => "UI_Market_Wanted".Translate(),
            { IsPlentiful: true } => "UI_Market_Plenty".Translate(),
            _ => "",
        };
    }

    /// <summary>Puts a label so that it ends there.</summary>
    internal static Label Ending(Label label, float end)
    {
        (label.Anchor, label.Pivot, label.X) = (Anchor.Left, Anchor.Right, end);
        // With the pivot at its right, a longer figure grows to the left and the column edge stays
        // put. Returning the label lets field initialisers wrap a new one.
        return label;
    }

    protected override void Update()
    {
        var (text, aside, faint) = IsChosen ? (Palette.OnLight, Palette.NoteOnLight, Palette.NoteOnLight)
            : (Palette.Bone, Palette.Dim, Palette.Faint);
        name.Colour = sell.Colour = text;
        buy.Colour = stock.Colour = Card.Stock > 0 ? text : faint;
        inHold.Colour = Card.InHold > 0 ? text : faint;
        paid.Colour = aside;
        // No gain counts as a loss here, as null >= 0 is false, but its text is empty then. A gain
        // of exactly 0 has the good colour.
        gain.Colour = Card.Gain >= 0 ? Gain() : Loss();
        // A ban comes first. If there is a buyer, its freshness alone decides; only without one do
        // stock and demand count.
        note.Colour = Card.IsBanned ? Loss()
            : buyer?.IsFresh ?? Card is { Stock: > 0, IsWanted: true } ? Gain() : aside;
        note.IsActive = note.Text != "";
        routeSign.IsActive = IsOnRoute;
        routeSign.Colour = IsChosen ? Palette.NoteOnLight : Palette.Gold;
        scale.IsOnLight = IsChosen;
    }

    protected override void Draw(Canvas canvas)
    {
        // The line lies just below the row's own bounds and is inset by 12 on both sides, so a row
        // 1000 wide gets a seam of 976.
        var seam = canvas.Snap(new Rect(Bounds.X + PictureLeft, Bounds.Bottom + 1, Bounds.Width - 2 * PictureLeft, 1));
        canvas.Fill(seam, Palette.Thread.Fade(.14f));
    }

    private Colour Gain() => IsChosen ? Palette.GainOnLight : Palette.Friendly;

    private Colour Loss() => IsChosen ? Palette.LossOnLight : Palette.Hostile;
}
