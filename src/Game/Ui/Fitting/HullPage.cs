/*
 * Sets the spare hulls from the hold beside the fitted one. Refresh refills the list and the own
 * row from the ship, then ends in ShowChosen, which also runs when the choice in the list changes.
 * ShowChosen shows the fitted hull alone or compares it with the chosen spare, and swaps the
 * panel's buttons to match. The gold button and a double click both lead to AskForOld, whose
 * answer decides whether the exchange packs the old hull.
 */
using Vexils.Game.Ui.Items;
using Vexils.Game.Ui.Market;

namespace Vexils.Game.Ui.Fitting;

/// <summary>Spare hulls against the fitted one, and what the ship would be in them.</summary>
public sealed class HullPage : Menu
{
    private readonly Player player = GameController.Instance.player!;
    private readonly ItemList spares = new() { EmptyText = "UI_Fitting_No_Hull".Translate() };
    private readonly ItemRow own = new();
    private readonly ShipFiguresView figures = new() { Margin = (10, 4) };
    private readonly HullPanel panel = MarketController.HangRight(new HullPanel());

    public HullPage()
    {
        spares.Ship = player.ship;
        spares.ChoiceChanged = _ => ShowChosen();
        spares.DoubleClicked = hull => AskForOld((Hull)hull);
        Add(new ListPanel("UI_Fitting_Hold".Translate())
        {
            Width = 560, Height = Length.Fill, Items = [spares],
            Margin = (Sizes.BesideTabs, Sizes.AbovePanels, 0, Sizes.BelowPanels),
        }, new ListPanel("UI_Shop_YourHull".Translate())
        {
            Width = 440, Rod = MarketController.OwnRod, Margin = (798, Sizes.AbovePanels, 0, 0), Items = [own, figures],
        }, panel, new Tie(spares.ChosenPlace, OwnPlace), new Tie(OwnPlace, () => panel.Knot));
    }

    /// <summary>
    /// The cast holds because Refresh fills the list with the hold's Hull group alone.
    /// </summary>
    private Hull? Spare => (Hull?)spares.Chosen;

    public void Open() => spares.Chosen = null;

    public void Refresh()
    {
        spares.Show(player.ship.storage.HoldContents(ToggleEquipGroups.Hull));
        own.Show(player.ship.propHull, player.ship);
        own.Title = ItemTexts.GetOwnName(player.ship.propHull);
        ShowChosen();
    }

    private void ShowChosen()
    {
        var ship = player.ship;
        if (Spare is not { } hull)
        {
            figures.Show(ship);
            panel.Show(ship.propHull, ship);
            panel.Actions.Replace(OwnActions.For(ship.propHull));
            return;
        }

        figures.Compare(ship, hull);
        panel.Compare(ship.propHull, hull, ship);
        panel.Actions.Replace(OwnActions.For(hull));
        // Comes after Replace, which would throw it out, and goes to the front by its index. The
        // price is blanked because whether the old hull gets packed is only settled in the window
        // that the click opens.
        panel.Actions.AddChild(new DeedButton("UI_Fitting_Fit".Translate(), Icon.Ship,
            () => Orders.ExchangingHull(hull, packsOld: true) with { Price = default }, () => AskForOld(hull),
            PennantKind.Gold) { Height = 58 }).SiblingIndex = 0;
    }

    /// <summary>The old one has to go somewhere.</summary>
    private void AskForOld(Hull hull) => UIManager.Instance.ShowUnpackHull(Orders.propHullCost,
        Orders.ExchangingHull(hull, packsOld: true).Price.Cubits, player.IsLanded(),
        packs => Orders.Do(Orders.ExchangingHull(hull, packs)));

    /// <summary>
    /// Null until a spare is chosen, so neither tie has its end at the fitted hull while there is
    /// nothing to compare.
    /// </summary>
    private Rect? OwnPlace() => Spare is null ? null : own.Bounds;
}
