using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Market;

/// <summary>Equipment of one group: what the port sells, what the ship has, and one against the other.</summary>
public sealed class EquipmentPage : Menu
{
    private readonly Ship ship = GameController.Instance.player!.ship;
    private readonly WareList wares = new();
    private readonly PlaceList places = new();
    private readonly ScrollList placeView = new();
    private readonly ListPanel fitted;
    private readonly ShipFiguresView figures = new() { Margin = (10, 0) };
    private readonly ItemPanel panel = MarketController.HangRight(new ItemPanel { MostForRows = 200 });
    private readonly ShopActions actions = new();
    private ToggleEquipGroups group;

    public EquipmentPage()
    {
        wares.ChoiceChanged = ware => ChooseWare((Equipment?)ware);
        places.Dress = (row, item) => row.Value = Numbers.Grouped(Orders.SellCost(item));
        places.ChoiceChanged = ChoosePlace;
        placeView.Rows.Add(places);
        fitted = new ListPanel("UI_Shop_Fitted".Translate(), "UI_Item_SellsFor".Translate())
        {
            Width = 440, Height = Length.Fill, Margin = (798, Sizes.AbovePanels, 0, Sizes.BelowPanels),
            Rod = MarketController.OwnRod, Items = [placeView, new Rule(), figures],
        };
        panel.Extra.Height = Length.Fill;
        panel.Actions.Add(new Rule(), actions);
        Add(MarketController.WarePanel(wares), fitted, panel, new Tie(wares.ChosenPlace, ChosenPlace),
            new Tie(() => ChosenPlace() ?? wares.ChosenPlace(), () => panel.Knot));
    }

    private Equipment? Ware => (Equipment?)wares.Chosen;

    /// <summary>Begins with nothing chosen.</summary>
    public void Open(ToggleEquipGroups opened)
    {
        (group, wares.Chosen, places.Chosen) = (opened, null, null);
        panel.Close();
    }

    public void Refresh()
    {
        var former = Ware;
        wares.Show(group);
        places.Show(ship, group);
        figures.Show(ship);
        var all = ship.storage.Places(group).ToList();
        fitted.Note = group is ToggleEquipGroups.Weapons or ToggleEquipGroups.Artefacts
            ? "UI_Shop_Mounts".Localize(
                "<Number>", $"{all.Count(place => place.Item is not null)}", "<Count>", $"{all.Count}")
            : "";

        // After a deal nothing is chosen by itself.
        if (former != Ware)
            places.Chosen = null;
        ShowChosen();
    }

    /// <summary>Chooses the place that it would take, too.</summary>
    private void ChooseWare(Equipment? ware)
    {
        if (ware is null)
            places.Chosen = null;
        else if (places.Chosen?.Kind != SlotOf(ware))
            places.Chosen = ship.storage.PlaceFor(ware) is { Number: >= 0 } place ? place : null;
        ShowChosen();
        if (ware is not null)
            Front.Telemetry.LogEvent("FUNNEL_USERSCRIPTS_SHIPFIT_SHOPSCREEN_DETAILCHOOSE");
    }

    /// <summary>The newer choice stays if the two don't belong together.</summary>
    private void ChoosePlace(ShipPlace? place)
    {
        if (place is not null && Ware is { } ware && place.Value.Kind != SlotOf(ware))
            wares.Chosen = null;
        ShowChosen();
    }

    private void ShowChosen()
    {
        places.LetsGo = Ware is null;
        if (Ware is { } ware)
        {
            if (places.Chosen is { } place)
                panel.Compare(place.Item, ware, ship);
            else
                panel.Show(ware, ship);
            actions.Show(OffersFor(ware, places.Chosen));
        }
        else if (places.Chosen?.Item is { } own)
        {
            panel.Show(own, ship);
            actions.Show(OffersForOwn(own));
        }
        else
        {
            panel.Close();
        }
    }

    private static SlotType SlotOf(Equipment item) => ItemConfig.Instance.ItemTypeToSlotType(item.type);

    private IEnumerable<ShopAction> OffersFor(Equipment ware, ShipPlace? chosen)
    {
        int size = ware.GetSize();
        if (chosen is { Number: var number, Item: var old })
        {
            Func<Deed> Fitting(OldItem fate) => () => Orders.BuyingAndFitting(ware, old, number, fate);
            ShopAction Golden(ShopAction action) =>
                action with { Weight = Weight.Main, Spot = new Spot(SpotName.Buy, ware) };

            var keeping = new ShopAction(
                chosen.Value.Kind is SlotType.Weapon or SlotType.Artefact
                    ? "UI_Shop_BuyFitTo".Localize("<Number>", $"{number + 1}")
                    : "UI_Shop_BuyFit".Translate(),
                Icon.Ship, Fitting(OldItem.GoesToHold), -size, deed => Questions.AskToBuy(ware, deed))
            {
                Note = old is null ? "" : "UI_Shop_OldToHold".Translate(),
                Event = "FUNNEL_USERSCRIPTS_SHIPFIT_SHOPSCREEN_DETAILBUYTOSLOT",
            };
            if (old is null)
            {
                yield return Golden(keeping);
            }
            else
            {
                var selling = new ShopAction("UI_Shop_BuySellOld".Translate(), Icon.Credits, Fitting(OldItem.IsSold),
                    old.GetSize() - size, deed => Questions.AskToTradeIn(ware, old, deed))
                {
                    Event = "DETAIL_USERSCRIPTS_SHIPFIT_SHOPSCREEN_TRADEIN",
                };

                // With both aboard, the ship might not fly any more.
                bool isTight = size > ship.FreeSpace();
                yield return isTight ? keeping : Golden(keeping);
                yield return isTight ? Golden(selling) : selling;
                yield return new ShopAction("UI_Shop_BuyPackOld".Translate(), Icon.Hold, Fitting(OldItem.IsPacked),
                    old.GetSize() - size, deed => Questions.AskToBuyAndPackOld(ware, old, deed));
            }
        }

        yield return new ShopAction("UI_Shop_BuyToHold".Translate(), null, () => Orders.Buying(ware), -size,
            deed => Questions.AskToBuy(ware, deed))
        {
            Weight = Weight.Small, Event = "FUNNEL_USERSCRIPTS_SHIPFIT_SHOPSCREEN_DETAILBUYTOSTORE",
            Spot = chosen is null ? new Spot(SpotName.Buy, ware) : null,
        };
        yield return new ShopAction("FormGS_BuyAndPack".Translate(), null, () => Orders.BuyingAndPacking(ware), 0,
            deed => Questions.AskToBuyPacked(ware, deed))
        {
            Weight = Weight.Small,
        };
    }

    private static IEnumerable<ShopAction> OffersForOwn(Equipment own) =>
    [
        new("UI_Fitting_Remove".Translate(), Icon.Minus, () => Orders.Removing(own), 0),
        new("UI_Shop_RemovePack".Translate(), Icon.Hold, () => Orders.RemovingAndPacking(own), own.GetSize()),
        new("UI_Market_Sell".Translate(), Icon.Credits, () => Orders.Selling(own), own.GetSize(),
            deed => Questions.AskToSell(own, deed)),
    ];

    /// <summary>Many mounts scroll; the thread then ends at the edge of their list.</summary>
    private Rect? ChosenPlace()
    {
        if (places.ChosenPlace() is not { } row)
            return null;
        float reach = row.Height / 2;
        return row with { Y = Math.Clamp(row.Y, placeView.Bounds.Y - reach, placeView.Bounds.Bottom - reach) };
    }
}
