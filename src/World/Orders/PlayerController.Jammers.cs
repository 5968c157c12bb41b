namespace Vexils.World.Orders;

// The jammers of the stars, which keep klings busy as long as a program runs in them.
public sealed partial class PlayerController
{
    private const string ProgramBox = "lootbox_";

    private bool jammerTutorAfterFirstDisconnection;

    public bool SetOrderConnectToTechLevelStation(TechLevelStation station) =>
        MayActInSpace(verbose: true) && station.isAlive && station.star == player.CurrentStar
        && Front.Flow.OpenScreen(ScreenType.SCIENCE_MODULE, station);

    public Deed Activating(TechLevelStation station, GameCurrency currency)
    {
        string name = LocalizationManager.GetTechLevelStationPurchaseName(station.name);
        return Work(station, currency, IAPManager.GetTechlevelStationItemId(station.GetStoreID()),
            () => station.isAlive ? "UI_Jammer_AlreadyConnected".Translate() : null,
            () =>
            {
                station.StartBuild(Galaxy.Instance.turn);
                ReportPurchase(name);
                EventManager.FireEvent(new ActivateTechlevelStationEvent(station));
            }) with { WhenTooDear = $"{"InsufficientFunds".Translate()} {name}" };
    }

    public Deed RepairingJammer(TechLevelStation station, GameCurrency currency) =>
        Work(station, currency, IAPManager.GetJammerRepairRedisignName(Galaxy.Instance.JammersEverRepaired),
            () => station.IsJammerRepaired() ? "UI_Jammer_StateRepaired".Translate()
                : currency == GameCurrency.CREDITS && !station.TakesCreditsForRepair
                    ? "UI_Jammer_OnlyCubits".Translate()
                : null,
            () =>
            {
                station.RepairJammer();
                ReportPurchase("UI_RepairJammer".Translate());
                EventManager.FireEvent(
                    new JammerRepairEvent(station, station.GetStoreID(), station.GetJammerLevel()));
            }) with { WhenTooDear = "UI_RInsufficientFunds_RepairJammer".Translate() };

    public Deed UpgradingJammer(TechLevelStation station, GameCurrency currency) =>
        Work(station, currency,
            IAPManager.GetJammerUpgradeRedisignName(station.GetJammerLevel() + 1, Galaxy.Instance.JammersEverRepaired),
            () => !station.IsJammerRepaired() ? "UI_Jammer_StateBroken".Translate()
                : station.GetJammerLevel() >= TechLevelStation.MaxJammerLevel ? "UI_Jammer_HighestLevel".Translate()
                : currency == GameCurrency.CREDITS && station.IsJammerTurnedOn()
                    ? "UI_Popup_Jammer_CreditsUpgradeUnavaliable".Translate()
                : null,
            () =>
            {
                station.UpgradeLevel();
                EventManager.FireEvent(
                    new JammerUpgradeEvent(station, station.GetStoreID(), station.GetJammerLevel()));
            }) with { WhenTooDear = "UI_InsufficientFunds_UpgradeJammer".Translate() };

    public Deed LoadingProgram(TechLevelStation station, JammerProgram program) => new(
        () => !player.ship.Contains(program) ? NotAboard()
            : !station.IsJammerRepaired() ? "UI_Jammer_StateBroken".Translate()
            : station.IsJammerTurnedOn() ? "UI_Jammer_StateOn".Translate()
            : null,
        () =>
        {
            player.RemoveFromStorage(program, true);
            station.LoadJammerProgram(program.programType);
            Front.Movie.RefreshLook(station);
            if (program.programType == ProgramType.Disconnection && IsLearningOfJammers)
                ProveJammer(station);
            ServiceLocator.Get<IQuestService>().ActivateJammer();
            EventManager.FireEvent(new JammerActivateEvent(station, station.GetStoreID(), station.GetJammerLevel()));
        })
    {
        IsSaved = true,
    };

    public Deed UnloadingProgram(TechLevelStation station) =>
        Work(station, GameCurrency.CUBITS_REAL, IAPManager.OverweightPickUp,
            () => station.IsJammerTurnedOn() ? null : "UI_Jammer_StateRepaired".Translate(),
            () =>
            {
                station.UnloadJammerProgram();
                ServiceLocator.Get<IQuestService>().DeactivateJammer();
            });

    public Deed BuyingProgramLootbox(LootBoxProgramType box, Action<JammerProgram>? taken)
    {
        var deed = Premium($"{ProgramBox}{(int)box + 1}", () =>
        {
            var program = Galaxy.Instance.GenerateLootBoxProgram(box);
            taken?.Invoke(program);
        });
        return deed with { WhyNot = () => WhyNoRoom(ProgramSize) ?? deed.WhyNot() };
    }

    private static bool IsLearningOfJammers => ServiceLocator.Get<IAccountService>().GetAccountInfo().JammerQuestState
        == JammerQuestStartStates.ActivateJammers;

    /// <summary>Something that is done to a jammer, and can be seen on it.</summary>
    private static Deed Work(TechLevelStation station, GameCurrency currency, string itemId, Func<string?> whyNot,
        Action happen)
    {
        var deed = Premium(itemId, () =>
        {
            happen();
            Front.Movie.RefreshLook(station);
        }, currency);
        return deed with { WhyNot = () => whyNot() ?? deed.WhyNot() };
    }

    /// <summary>The first klings that a captain holds up come at once, to be looked at.</summary>
    private void ProveJammer(TechLevelStation station)
    {
        jammerTutorAfterFirstDisconnection = true;
        GameController.Instance.SpawnSmallKlingsToStar(Galaxy.Instance, station.star);
        ResetPlayerDecision();
        StartMovie();
    }

    /// <summary>
    /// Klings have come to the first constellation that the player charted, and a war base knows what helps.
    /// </summary>
    private void SendToLearnOfJammers()
    {
        var account = ServiceLocator.Get<IAccountService>().GetAccountInfo();
        if (account.JammerQuestState != JammerQuestStartStates.ShowRiredazDialog
            || !MayBeSpokenTo
            || player.CurrentStar.FindClosestStation(TShipType.WarBase) is null)
            return;

        account.JammerQuestState = JammerQuestStartStates.GoToWB;
        RiredazTalksPlayerSupressor();
        Front.Telemetry.LogEvent("JAMMER_TUTOR_RIREDAZ_DIALOG");
    }

    private void ShowFirstKling()
    {
        if (!jammerTutorAfterFirstDisconnection || player.CurrentStar.allActorsList.Find(actor => actor is Rurer)
            is not { } kling)
            return;

        jammerTutorAfterFirstDisconnection = false;
        Front.Movie.LookAt(kling);
    }
}
