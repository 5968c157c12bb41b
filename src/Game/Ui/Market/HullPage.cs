/*
 * Compares hulls for sale with those the player owns. Two selections drive the page: the ware
 * chosen in the list, which may be none, and the own hull at the index browsed. The list, the
 * arrow buttons, the arrow keys and Refresh all lead to ShowChosen, which rebuilds figures, panel
 * and buttons from those two. ShowChosen needs a filled list of own hulls, and Refresh is what
 * fills it.
 */
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Market;

/// <summary>Hulls for sale, each against the fitted one or a spare one, and what the ship would be in it.</summary>
public sealed class HullPage : Menu
{
    /// <summary>
    /// Read once, so the page stays with this ship, and a player must exist when it is built.
    /// </summary>
    private readonly Ship ship = GameController.Instance.player!.ship;
    private readonly WareList wares = new();
    private readonly Label number = new NoteLabel { Anchor = Anchor.Left };
    private readonly IconButton back = new(Icon.Back, 36), forth = new(Icon.Forward, 36);
    private readonly ItemRow ownRow = new();
    private readonly ShipFiguresView figures = new() { Margin = (10, 4) };
    private readonly HullPanel panel = MarketController.HangRight(new HullPanel());
    private readonly Label trade = new NoteLabel(size: TextSize.Label) { Wraps = true, Width = Length.Fill };
    private readonly ShopActions actions = new(showsRoom: false);
    private List<Hull> own = [];
    /// <summary>
    /// An index into own. Browse keeps it in range by wrapping, and Refresh sets it to 0 when the
    /// list changes.
    /// </summary>
    private int browsed;

    public HullPage()
    {
        wares.ChoiceChanged = _ => ShowChosen();
        (back.Click, forth.Click) = (() => Browse(-1), () => Browse(1));
        panel.Extra.Height = Length.Fill;
        panel.Actions.Add(new Rule(), trade, actions);
        Add(MarketController.WarePanel(wares), new Panel
        {
            Width = 440, Padding = (14, Sizes.PanelPadding, 14, 20), Margin = (798, Sizes.AbovePanels, 0, 0),
            Rod = MarketController.OwnRod,
            Items =
            [
                new Row
                {
                    Width = Length.Fill, Gap = 8, Height = 33, Margin = (12, 0, 12, 0),
                    Items =
                    [
                        new TitleLabel("UI_Shop_YourHull".Translate(), TitleSize.Panel) { Anchor = Anchor.Left },
                        new Spacer(), number, back, forth,
                    ],
                },
                new Rule { Margin = (12, 2) }, ownRow, figures,
            ],
        }, panel, new Tie(wares.ChosenPlace, OwnPlace), new Tie(OwnPlace, () => panel.Knot));
    }

    private Hull Browsed => own[browsed];

    /// <summary>
    /// The cast throws on anything but a hull, so the list must only be filled with the hull group,
    /// as Refresh does.
    /// </summary>
    private Hull? Ware => (Hull?)wares.Chosen;

    public void Open()
    {
        wares.Chosen = null;
        panel.Close();
    }

    /// <summary>Begins with the fitted hull whenever the player's hulls have changed.</summary>
    public void Refresh()
    {
        wares.Show(ToggleEquipGroups.Hull);
        // The fitted hull is put first and then left out of the rest, so index 0 is the fitted one
        // and it is not listed twice.
        List<Hull> now =
        [
            ship.propHull, .. ship.GetEquipmentList().OfType<Hull>().Where(hull => hull != ship.propHull),
        ];
        // Compared item by item and in order. An unchanged list keeps the hull being browsed; a
        // changed one could leave the index past its end.
        if (!now.SequenceEqual(own))
            (own, browsed) = (now, 0);
        back.IsActive = forth.IsActive = number.IsActive = own.Count > 1;
        ShowChosen();
    }

    /// <summary>Left and right lead through the spare hulls.</summary>
    protected override bool OnKey(Key key)
    {
        if (key is not (Key.Left or Key.Right) || own.Count < 2)
            return false;
        Browse(key == Key.Left ? -1 : 1);
        return true;
    }

    private void Browse(int step)
    {
        // Adding the count keeps the result from going below 0, as % keeps the sign in C#. With 3
        // hulls, a step back from 0 gives (0 − 1 + 3) % 3 = 2.
        browsed = (browsed + step + own.Count) % own.Count;
        ShowChosen();
    }

    private void ShowChosen()
    {
        number.Text = $"{browsed + 1} {"UI_Market_Of".Localize("<Count>", $"{own.Count}")}";
        ownRow.Show(Browsed, ship);
        ownRow.Title = ItemTexts.GetOwnName(Browsed);
        ownRow.Value = Numbers.Grouped(Orders.SellCost(Browsed));
        // Without a ware, the figures show the ship as it is, or what it would be in the browsed
        // spare hull.
        if (Ware is not { } ware)
        {
            panel.Close();
            if (Browsed == ship.propHull)
                figures.Show(ship);
            else
                figures.Compare(ship, Browsed);
            return;
        }

        figures.Compare(ship, ware, from: Browsed);
        panel.Compare(Browsed, ware, ship);
        // Only the fitted hull can be given in payment. Beside a spare one, the ware can only be
        // bought packed.
        bool isInPayment = Browsed == ship.propHull;
        trade.IsActive = isInPayment;
        trade.Text = "UI_Shop_HullCounts".Localize("<Money>", Numbers.Grouped(Orders.propHullCost));
        var packed = new ShopAction("FormGS_BuyAndPack".Translate(), Icon.Hold, () => Orders.BuyingAndPacking(ware), 0,
            deed => Questions.AskToBuyPacked(ware, deed))
        {
            Weight = Weight.Small,
        };
        // The room line is hidden on this page, but the room still decides whether the main button
        // is golden. A hull of 300 for one of 400 gives −100; with 60 free that leaves −40, so no
        // gold.
        actions.Show(isInPayment
            ?
            [
                new ShopAction("UI_Shop_BuyFit".Translate(), Icon.Ship, () => Orders.BuyingHull(ware),
                    ware.GetSize() - Browsed.GetSize(), deed => Questions.AskToTradeIn(ware, Browsed, deed))
                {
                    Weight = Weight.Main, Spot = new Spot(SpotName.Buy, ware),
                },
                packed,
            ]
            : [packed]);
    }

    /// <summary>
    /// Null while no ware is chosen, so the ties have no place to lead to.
    /// </summary>
    private Rect? OwnPlace() => Ware is null ? null : ownRow.Bounds;
}
