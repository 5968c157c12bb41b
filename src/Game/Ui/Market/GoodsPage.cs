using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Market;

/// <summary>
/// The port's goods against the hold's, with all that else can be sold; one of the goods is always chosen.
/// </summary>
public sealed class GoodsPage : Menu
{
    private readonly Player player = GameController.Instance.player!;
    private readonly GoodsRow[] rows;
    private readonly TradePanel trade = MarketController.HangRight(new TradePanel());
    private readonly RestOfHold rest = new();
    private GoodsRow? chosen;
    private List<KnownPrice> known = [];

    public GoodsPage()
    {
        var kinds = Enumerable.Range(0, TShopGoods.LineCount).Select(line => (ItemType)line);
        rows = [.. SuperClass.MakeToShow(() => kinds.Select(kind => new GoodsRow(new Goods(kind, 0))).ToList())];
        foreach (var row in rows)
            row.AsSpot(SpotName.Ware, row.Goods.type).Click = () => Choose(row);
        Add(MarketController.Hang(new Panel
        {
            Width = 1022, Padding = (14, Sizes.PanelPadding, 14, 20), Gap = 4,
            Items =
            [
                new TitleLabel(Title(), TitleSize.Panel) { Margin = (14, 0) }, Heads(), new Rule { Margin = (14, 0) },
                .. rows, rest,
            ],
        }), trade, new Tie(() => chosen?.Bounds, Knot));
    }

    public void Refresh()
    {
        var routes = TradeRoute.LastBought();
        known = KnownPrice.Elsewhere(player);
        var daysTo = Journey.DaysTo(player);
        foreach (var row in rows)
        {
            row.Show(GoodsCard.Of(row.Goods.type, player), known, daysTo);
            row.IsOnRoute = routes.Exists(route => route.Goods == row.Goods.type);
        }

        rest.Show(player);
        if (chosen is null)
            Choose(Array.Find(rows, row => row.Card.InHold > 0) ?? rows[0]);
        else
            trade.Refresh(routes, known);
    }

    protected override bool OnKey(Key key)
    {
        if (ListKeys.Follow(key, Array.IndexOf(rows, chosen), rows.Length) is not { } then)
            return false;
        rows[then].Press();
        return true;
    }

    private void Choose(GoodsRow row)
    {
        if (row == chosen)
            return;
        chosen = row;
        foreach (var other in rows)
            other.IsChosen = other == row;
        trade.Open(row, TradeRoute.LastBought(), known);
    }

    /// <summary>The thread runs straight across, for the whole panel speaks of the row.</summary>
    private Rect? Knot() => chosen is null ? null
        : trade.Bounds with { Y = chosen.Bounds.Y, Height = chosen.Bounds.Height };

    private string Title() => player.port is SpaceBase station
        ? "UI_Market_TitleStation".Localize("<Name>", station.Name)
        : "UI_Market_TitlePlanet".Localize("<Planet>", player.port?.Name ?? "");

    private static Widget Heads()
    {
        static NoteLabel Head(string key) => new(key.Translate(), TextSize.Label) { Anchor = Anchor.Left };
        var goods = Head("UI_Market_Goods");
        goods.X = GoodsRow.PictureLeft + 2;
        var usual = Head("UI_Market_ToUsual");
        (usual.Pivot, usual.X, usual.Hint) = (Anchor.Centre, GoodsRow.ScaleMiddle, "UI_Market_ToUsualHint".Translate());
        return new Widget
        {
            Width = Length.Fill, Height = 26,
            Items =
            [
                goods, usual, GoodsRow.Ending(Head("UI_Market_Buy"), GoodsRow.BuyEnd),
                GoodsRow.Ending(Head("UI_Market_Sell"), GoodsRow.SellEnd),
                GoodsRow.Ending(Head("UI_Market_Stock"), GoodsRow.StockEnd),
                GoodsRow.Ending(Head("UI_Market_InHold"), GoodsRow.HoldEnd),
                GoodsRow.Ending(Head("UI_Market_Paid"), GoodsRow.GainEnd),
            ],
        };
    }
}
