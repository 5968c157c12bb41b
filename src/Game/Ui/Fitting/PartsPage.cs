/*
 * Lets the player match a part in the hold with a place on the ship. Two choices drive it, one in
 * the hold's list and one on the chart; ClickPlace and ChooseItem drop the older one when their
 * kinds differ, and ShowChosen then fills the strip from what remains. Open clears both choices
 * when a tab is opened, and Refresh rereads the ship and the hold while keeping the chosen place
 * by kind and number. The strip's fitting buttons and a double click in the hold get their order
 * from Fitting.
 */
using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Items;
using Vexils.Game.Ui.Market;

namespace Vexils.Game.Ui.Fitting;

/// <summary>The ship on its hoop with its parts around it, and beside it what lies in the hold for them.</summary>
public sealed class PartsPage : Menu
{
    private const float StripHeight = 298, HoldWidth = 392, AboveChart = 70;

    private readonly Player player = GameController.Instance.player!;
    private readonly Action<ToggleEquipGroups> openTab;
    private readonly ShipChart chart = new() { Anchor = Anchor.Centre };
    private readonly Label hullName = new NoteLabel { Width = 205, Wraps = true };
    private readonly HoldPanel hold = new()
    {
        Anchor = Anchor.TopRight, Margin = (0, Sizes.AbovePanels, Sizes.Margin, 0),
    };
    private readonly ShipFiguresView figures = new() { Gap = 7 };
    private readonly DeedButton repair;
    private readonly Panel shipPanel;
    private readonly ItemStrip strip = new()
    {
        Width = Length.Fill, Height = StripHeight, Anchor = Anchor.BottomLeft, Rod = Palette.Gold,
        Margin = (Sizes.BesideTabs, 0, Sizes.Margin + HoldWidth + Sizes.Gap, Sizes.BelowPanels),
    };
    private ToggleEquipGroups group;

    /// <param name="openTab">For a click on a part that the open tab doesn't speak of.</param>
    public PartsPage(Action<ToggleEquipGroups> openTab)
    {
        this.openTab = openTab;
        repair = OfferButtons.New("UI_Fitting_RepairAll", Icon.Repair, Orders.RepairingAll,
            () => Orders.RepairAll()).AsSpot(SpotName.RepairAll);
        shipPanel = new Panel
        {
            Width = HoldWidth, Height = StripHeight, Anchor = Anchor.BottomRight, Rod = MarketController.OwnRod,
            Margin = (0, 0, Sizes.Margin, Sizes.BelowPanels), Padding = (22, 18, 22, 20),
            Items = [figures, new Spacer(), repair],
        };
        chart.Clicked = ClickPlace;
        hold.List.ChoiceChanged = _ => ChooseItem();
        hold.List.DoubleClicked = item =>
        {
            // Goods, bombs and the like have no slot, and Fitting would fail on them, so a double
            // click on those does nothing.
            if (item is Equipment part && KindOf(part) is not null)
                OwnActions.Fit(part, Fitting(part));
        };
        hullName.Style = hullName.Style with { LineHeight = 1.2f }; // above the engine's place there is room for two
        Add(new Widget
        {
            Width = Length.Fill, Height = Length.Fill, Items = [chart],
            Margin = strip.Margin with { Top = AboveChart, Bottom = Sizes.BelowPanels + StripHeight },
        }, new Column
        {
            Margin = (Sizes.BesideTabs + 28, Sizes.AbovePanels + 24, 0, 0), Gap = 2,
            Items = [new TitleLabel(player.Name, TitleSize.Panel), hullName],
        }, hold, shipPanel, strip, new Tie(hold.List.ChosenPlace, () => strip.Knot));
    }

    private Ship Ship => player.ship;

    private Item? Chosen => hold.List.Chosen;

    /// <summary>The group whose places are bright: with the whole hold, that of the chosen thing.</summary>
    private ToggleEquipGroups LitGroup => group == ToggleEquipGroups.Goods && Chosen is { } item
        ? Item.GetToggleEquipGroupByType(item.type) : group;

    /// <summary>Begins with nothing chosen.</summary>
    public void Open(ToggleEquipGroups opened)
    {
        (group, hold.List.Chosen, chart.Chosen) = (opened, null, null);
        // With the whole hold open the ship's figures make way, and Update gives their room to the
        // list.
        shipPanel.IsActive = opened != ToggleEquipGroups.Goods;
        chart.Turn = opened switch
        {
            ToggleEquipGroups.Engine => 1.75f,
            ToggleEquipGroups.MiscEquip => 1.4f,
            _ => ShipChart.UsualTurn,
        };
        strip.Close();
    }

    /// <summary>Something in the hold.</summary>
    public void Choose(Item item)
    {
        // The list has to be filled before it is searched, because this may be called straight
        // after Open, before the first Refresh. A thing that the open group doesn't list leaves
        // the choice as it was.
        hold.Show(group);
        if (!hold.List.Listed.Contains(item))
            return;
        hold.List.Chosen = item;
        hold.List.Reveal(item);
        ChooseItem();
    }

    /// <summary>
    /// The chosen place is looked up anew by kind and number, after the chart has been filled. The
    /// cast to a nullable makes a place that is gone come out as null, not as a blank one with
    /// number 0. ShowChosen goes last so that the strip speaks of the renewed place.
    /// </summary>
    public void Refresh()
    {
        hullName.Text = Ship.propHull.propName;
        hold.Show(group);
        chart.Show(Ship);
        figures.Show(Ship);
        repair.IsActive = Orders.WornPartsToRepair().Count > 0;

        // What was chosen may sit elsewhere now.
        if (chart.Chosen is { } place)
            chart.Chosen = Ship.storage.Places(place.Kind).Select(now => (ShipPlace?)now)
                .FirstOrDefault(now => now!.Value.Number == place.Number);
        ShowChosen();
    }

    protected override void Update()
    {
        chart.Lit = LitGroup;
        // The hold panel takes this as the upper limit of its own height. While the ship panel
        // stands below it, that panel's 298 and a gap are taken off as well.
        hold.MostHeight = Bounds.Height - Sizes.AbovePanels - Sizes.BelowPanels
            - (shipPanel.IsActive ? StripHeight + Sizes.Gap : 0);
    }

    /// <summary>None for what isn't fitted anywhere: goods, bombs, probes.</summary>
    private static SlotType? KindOf(Item item) =>
        Item.GetToggleEquipGroupByType(item.type) is ToggleEquipGroups.Goods or ToggleEquipGroups.Hull
            ? null : ItemConfig.Instance.ItemTypeToSlotType(item.type);

    /// <summary>A second click lets go. Of two that don't belong together, the newer one stays.</summary>
    private void ClickPlace(ShipPlace place)
    {
        // Must be worked out before openTab, which leads back to Open and clears the chosen place;
        // afterwards a second click would look like a first one.
        bool lets = (chart.Chosen?.Kind, chart.Chosen?.Number) == (place.Kind, place.Number);
        // With the whole hold open and nothing chosen, the lit group is Goods, so a click on a
        // weapon's place goes over to the weapons' tab. The place is set only after this, or Open
        // would wipe it out again.
        if (ShipChart.GroupOf(place.Kind) is var owner && owner != LitGroup)
            openTab(owner);
        chart.Chosen = lets ? null : place;
        // The place is the newer choice here, so a part of another kind is let go. This also runs
        // when the click has just released the place.
        if (Chosen is { } item && KindOf(item) != place.Kind)
            hold.List.Chosen = null;
        ShowChosen();
    }

    private void ChooseItem()
    {
        // The part is the newer choice here, so a place of another kind is let go. For goods
        // KindOf is null, which differs from the kind of any chosen place.
        if (Chosen is { } item && KindOf(item) != chart.Chosen?.Kind)
            chart.Chosen = null;
        ShowChosen();
    }

    private void ShowChosen()
    {
        // The pair is tested first, since either half alone would also match a later case. Both
        // are of one kind by then, as the click handlers see to that. An empty place chosen alone
        // has nothing to show and ends in closing the strip.
        if (Chosen is Equipment part && chart.Chosen is { } place)
        {
            strip.Compare(place, part);
            strip.Answers.Replace(AnswersFor(part, place));
        }
        else if (Chosen is { } item)
        {
            strip.Show(item, "UI_Item_InHold".Translate(), Ship);
            strip.Actions.Replace(OwnActions.For(item));
            if (item is Equipment spare && KindOf(spare) is not null)
                strip.Actions.AddChild(FitButton(spare, "UI_Fitting_Fit".Translate())).SiblingIndex = 0;
        }
        else if (chart.Chosen?.Item is { } fitted)
        {
            strip.Show(fitted, "UI_Fitting_OnShip".Translate(), Ship);
            strip.Actions.Replace(OwnActions.For(fitted));
        }
        else
        {
            strip.Close();
        }
    }

    /// <summary>
    /// An empty place gets one answer, to fit the part. A filled one gets three: take the old part
    /// out, fit the new one in its stead, or fit it and sell or drop the old one.
    /// </summary>
    private IEnumerable<Widget> AnswersFor(Equipment part, ShipPlace place)
    {
        if (place.Item is { } old)
            yield return OfferButtons.New("UI_Fitting_Remove", Icon.Minus, () => Orders.Removing(old),
                () => Orders.UnequipItem(old));
        // Weapons and artefacts are told apart by number, counted from 1 for the player: place 0
        // reads as 1.
        yield return FitButton(part, place.Kind is SlotType.Weapon or SlotType.Artefact
            ? "UI_Fitting_FitTo".Localize("<Number>", $"{place.Number + 1}") : "UI_Fitting_Fit".Translate());
        if (place.Item is not { } gone)
            yield break;
        // The old part is sold only in a port that has an owner, and dropped anywhere else.
        bool isSold = player.port is { Owner: not OwnerType.None };
        yield return OfferButtons.New(isSold ? "UI_Fitting_FitSellOld" : "UI_Fitting_FitDropOld",
            isSold ? Icon.Credits : Icon.Exit, () => Orders.FittingForGood(part, gone), () =>
            {
                // Made anew at the click, so that the question and the order that follows it use
                // the same deed.
                var deed = Orders.FittingForGood(part, gone);
                if (isSold)
                    Questions.AskToSell(gone, deed);
                else
                    OwnActions.AskToDrop(gone, deed);
            });
    }

    private DeedButton FitButton(Equipment part, string text) =>
        new DeedButton(
            text, Icon.Ship, () => Fitting(part), () => OwnActions.Fit(part, Fitting(part)), PennantKind.Gold)
        {
            Height = 46, Anchor = Anchor.Left,
        }.AsSpot(SpotName.Fit, part);

    /// <summary>Into the chosen place, or else into a free one.</summary>
    private Deed Fitting(Equipment part)
    {
        // Needs a part that has a slot, since the Value of a null kind would throw. Callers check
        // KindOf first, or come with a place of the same kind.
        var places = Ship.storage.Places(KindOf(part)!.Value).ToList();
        int free = places.FindIndex(place => place.Item is null);
        // A chosen place wins, and what sits in it is handed over as the part to replace.
        // Otherwise the first empty place is taken: with the first of three filled and the second
        // empty, free is 1. If all three are filled, free is -1 and the deed does nothing but tell
        // the player to choose a place. A ship with no such places passes the -1 on to the order.
        return chart.Chosen is { } chosen ? Orders.Fitting(part, chosen.Item, chosen.Number)
            : free >= 0 || places.Count == 0 ? Orders.Fitting(part, place: free)
            : new Deed(() => "UI_Fitting_ChoosePlace".Translate(), () => { });
    }
}
