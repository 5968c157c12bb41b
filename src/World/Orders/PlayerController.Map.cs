namespace Vexils.World.Orders;

// What the galaxy map sells: jumps that take no way, and the constellations that are not charted yet.
public sealed partial class PlayerController
{
    public bool BuyInstantJump(Star star)
    {
        if (!MayJumpAtOnce(star)
            || !Do(Premium(IAPManager.InstantJump, static () => Boosters.AddCharges(BoosterType.Nanowarp, 1))))
            return false;

        ReportPurchase("BoosterName_2".Translate());
        PremiumJumpToStar(star);
        return true;
    }

    public bool PremiumJumpToStar(Star star)
    {
        if (!MayJumpAtOnce(star))
            return false;

        ResetPlayerDecision();
        Clock.StopAutoStartNewDay();
        if (!Boosters.HasCharges(BoosterType.Nanowarp))
            return false;

        player.GiveUpGoal();
        player.SetPremiumJumpToStar(star);
        StartMovie();
        return true;
    }

    public bool BuyMapSector(Constellation constellation, GameCurrency currency)
    {
        GameController.Instance.WaitForOtherStars();
        if (!constellation.CanBePurchased() || !FreeSky.Count().AllowsCharting)
            return false;

        string name = LocalizationManager.GetMapSectorPurchaseName(constellation.FName);
        var chart = Premium(
            IAPManager.GetMapSectorItemId(constellation.storeId), () => UnlockConstellation(constellation), currency);
        if (!Do(chart with { WaitsForDay = true, WhenTooDear = $"{"InsufficientFunds".Translate()} {name}" }))
            return false;

        ReportPurchase(name);
        return true;
    }

    private static void ReportPurchase(string name) =>
        Front.Notices.ShowPopupMessage(MessagePopup.POSITIVE, $"{"UI_SuccessfullBuy".Translate()} {name}");

    private bool MayJumpAtOnce(Star star) =>
        CanSetDecision(true) && player is { isAlive: true, inWarp: false }
        && star != player.CurrentStar && star.VisibleOnMap
        && (!player.ship.IsOverloaded() || Refuse("UI_OverloadJumpFailed", MessagePopup.HIGHLIGHT))
        && (!player.IsLanded() || CanTakeOff());

    private void UnlockConstellation(Constellation constellation)
    {
        constellation.FVisible = true;
        EventManager.FireEvent(new UnlockMapSectorEvent(constellation));

        var account = ServiceLocator.Get<IAccountService>().GetAccountInfo();
        if (account.JammerQuestState != JammerQuestStartStates.NotActive)
            return;

        // The story of the jammers begins with klings in the first constellation that the player charts.
        account.JammerQuestState = JammerQuestStartStates.ShowRiredazDialog;
        if (constellation.Stars.Exists(star => star.GetOwner() == StarOwners.Klings))
            return;

        var victim = constellation.Stars.Find(star => star != player.CurrentStar) ?? constellation.Stars[0];
        foreach (var actor in victim.allActorsList)
            actor.autoDestroy |= !actor.IsSpaceBase() && !actor.Leader.isPlayer;
        GameController.Instance.SpawnSmallKlingsToStar(Galaxy.Instance, victim);

        // In port no day follows, and until one does the map would show the star as safe.
        victim.status.battle = true;
        ToldNews.Tell(
            ToldNews.KlingsOnFirstChart, "GalaxyNews_FirstChart".Localize("<Star>", victim.name), victim);

        // In space the ship's voice speaks of them the next morning. In port it is silent, and the day would be lost.
        if (!player.IsLanded())
        {
            StartMovie();
            NextTurnStop();
        }
    }
}
