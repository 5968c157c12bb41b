namespace Vexils.World.Orders;

// The one door through which the player changes what is owned, fitted and agreed.
public sealed partial class PlayerController
{
    public string? WhyNot(Deed deed)
    {
        if (!deed.WaitsForDay && !CanSetDecision(verbose: false))
            return "UI_CantSetDecision_Text".Translate();
        if (deed.WhyNot() is { } reason)
            return reason;

        int missing = deed.Price.Credits - player.propMoney;
        if (deed.Price.Cubits > player.propPlatinum)
            return deed.WhenTooDear ?? IAPManager.WhyTooFewCubits();
        if (deed.Price.Nodes > 0 && deed.Price.Nodes > deed.Price.NodesAtHand(player))
        {
            return deed.WhenTooDear ?? (deed.Price.Source == LeavenSource.Account
                ? "UI_Port_TooLittleOnAccount" : "UI_Deed_TooLittleLeaven").Translate();
        }

        return deed.Price.Credits > 0 && missing > 0
            ? deed.WhenTooDear ?? "FormShop_NoMoney".Localize("<Money>", $"{missing}")
            : null;
    }

    public bool Do(Deed deed)
    {
        if (deed.WaitsForDay)
            GameController.Instance.WaitForOtherStars();
        if (WhyNot(deed) is { } reason)
            return RefuseFor(reason);

        var (credits, cubits) = (player.propMoney, player.propPlatinum);
        try
        {
            EventManager.FireAfter(() =>
            {
                deed.Happen();
                SetPurse(credits - deed.Price.Credits, cubits - deed.Price.Cubits);
                if (deed.Price.Nodes > 0)
                    TakeLeaven(deed.Price);
            });
        }
        catch (Exception error)
        {
            SetPurse(credits, cubits);
            Log.Error(LogCategoryType.GameLogic, "What the player wanted failed, and costs nothing. {0}", error);
            return false;
        }

        // A tank or a launcher that was fitted after the landing is filled as well.
        if (player.IsRepairedHere)
            Docking.RefuelAndRearm(player.ship);
        EventManager.FireEvent(new DeedDoneEvent(deed));
        if (deed.IsSaved)
            GameController.Instance.AutoSave(true);
        return true;
    }

    /// <summary>Something out of the shop for cubits, which is always saved together with what was bought.</summary>
    private static Deed Premium(string item, Action happen, GameCurrency currency = GameCurrency.CUBITS_REAL)
    {
        int price = IAPManager.GetPremiumItemPrice(item, currency);
        return new Deed(
            () => price >= 0 ? null : "PurchaseFailure_Unknown".Translate(),
            () =>
            {
                happen();
                ServiceLocator.Get<IAccountService>().GetAccountInfo().CountPurchase();
                Front.Telemetry.LogEvent("PURCHASE_FLOW_SUCCESS",
                    ("item", item), ("purchase_currency", currency), ("prurchase_price", price));
            },
            currency == GameCurrency.CREDITS ? new Price(price) : new Price(Cubits: price))
        {
            IsSaved = true,
        };
    }

    private void TakeLeaven(Price price)
    {
        int fromHold = price.Source == LeavenSource.Account ? 0 : Math.Min(price.Nodes, player.ship.NodesInStorage());
        player.DecreaseProtoplasmItems(fromHold);
        if (price.Nodes > fromHold)
            player.propNodCur -= price.Nodes - fromHold;
    }

    private void SetPurse(int credits, int cubits)
    {
        if (player.propMoney != credits)
            player.propMoney = credits;
        if (player.propPlatinum != cubits)
            player.propPlatinum = cubits;
    }
}
