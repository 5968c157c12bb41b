namespace Vexils.Game.Ui.Market;

/// <summary>
/// What is known of one kind of goods: the last route that was bought, why the port pays less than it did, the
/// council's tip, where it sold best, and the news. Only what fits is shown.
/// </summary>
public sealed class GoodsNewsList : Column
{
    private const float DayWidth = 76;
    private const int MostPorts = 3;

    public GoodsNewsList() => (Width, Gap) = (Length.Fill, 6);

    public void Show(GoodsCard card, IEnumerable<TradeRoute> routes, IEnumerable<KnownPrice> prices)
    {
        var goods = card.Type;
        var known = prices.Where(price => price.Goods == goods).ToList();
        var valid = routes.Where(route => route.Goods == goods
            && !known.Exists(price => price.Port == route.To && price.Day > route.Day));
        Replace(
        [
            .. valid.Select(route => Line(route.Day, Way(route))),
            .. card.IsGlut ? [Line(Galaxy.Instance.turn, Glut(card))] : Array.Empty<Row>(),
            .. GameController.Instance.player?.port is { } port && KnownPrice.FallenSince(port, card) is { } former
                ? [Line(former.Day, Payment(former, "UI_Market_BoughtAt"))]
                : Array.Empty<Row>(),
            .. CouncilsTip(goods) is { } tip
                ? [Line(Galaxy.Instance.turn, new Paragraph(tip.Replace("<br>", " "), TextSize.Note))]
                : Array.Empty<Row>(),
            .. known.OrderByDescending(price => price.Pays).Take(MostPorts)
                .Select(price => Line(price.Day, Payment(price))),
            .. GoodsNews.Of(goods).Select(news => Line(news.turn, new Paragraph(news.text, TextSize.Note))),
        ]);
    }

    /// <summary>Half a sentence would be worse than none.</summary>
    protected override void Update()
    {
        foreach (var line in Shown)
            line.Opacity = line.Bounds.Bottom <= Bounds.Bottom + 1 ? 1 : 0;
    }

    private static string? CouncilsTip(ItemType goods) =>
        (GameController.Instance.player?.port as Planet)?.GovTipOn(goods);

    private static Row Line(int turn, Widget words) => new()
    {
        Width = Length.Fill,
        Items =
        [
            new NoteLabel(GoodsNews.When(turn), TextSize.Label) { Width = DayWidth, Y = 2 },
            words,
        ],
    };

    private static Row Way(TradeRoute route) => new()
    {
        Width = Length.Fill, Gap = 8,
        Items =
        [
            new IconView(Icon.Route, 19, Palette.Gold), Place(route.From), Price(route.Buy),
            new IconView(Icon.Forward, 15, Palette.Dim), Place(route.To), Price(route.Sell),
        ],
    };

    private static Paragraph Glut(GoodsCard card) => new(
        "UI_Market_Glut".Localize("<Count>", $"{Maths.Round(100f * card.Sell / card.Buy)}"), TextSize.Note);

    private static Row Payment(KnownPrice price, string verb = "UI_Market_BuysAt") => new()
    {
        Width = Length.Fill, Gap = 8,
        Items =
        [
            Place(price.Port), new NoteLabel(verb.Translate(), TextSize.Note), Price(price.Pays),
        ],
    };

    private static PlainLabel Place(IHasSpaceport port) => new($"{port.Name}, {port.GetStar().name}", TextSize.Note);

    private static StrongLabel Price(int price) => new(Numbers.Grouped(price), TextSize.Note, Palette.Credits);
}
