using Vexils.World.Tests.Scripts;

namespace Vexils.World.Tests.Orders;

public sealed class JammerTests : IDisposable, INotices
{
    private readonly TestGame game = TestGame.InSpace();
    private readonly List<string> toasts = [];

    public JammerTests()
    {
        Front.Notices = this;
        (Player.propMoney, Player.propPlatinum) = (1_000_000, 100);
        Station.isAlive = false;
    }

    private Player Player => game.Player;

    private IPlayerControllerService Orders => game.Orders;

    private TechLevelStation Station => Player.CurrentStar.techLevelStation!;

    public void Dispose() => game.Dispose();

    void INotices.ShowPopupMessage(MessagePopup kind, string text, bool centered) => toasts.Add(text);

    [Fact]
    public void A_jammer_is_connected_repaired_raised_and_brought_to_life()
    {
        Pay(Orders.Activating(Station, GameCurrency.CREDITS));
        Refused(Orders.Activating(Station, GameCurrency.CREDITS));
        Refused(Orders.LoadingProgram(Station, Aboard()));
        Pay(Orders.RepairingJammer(Station, GameCurrency.CREDITS));
        Pay(Orders.UpgradingJammer(Station, GameCurrency.CREDITS));
        Assert.Equal((true, true, 2), (Station.isAlive, Station.IsJammerRepaired(), Station.GetJammerLevel()));

        var program = Player.ship.GetAllProgram()[0];
        Pay(Orders.LoadingProgram(Station, program));
        Assert.Equal((true, false), (Station.IsJammerTurnedOn(), Player.ship.Contains(program)));

        Refused(Orders.UpgradingJammer(Station, GameCurrency.CREDITS));
        Assert.Equal("UI_Popup_Jammer_CreditsUpgradeUnavaliable".Translate(), toasts[^1]);
        Pay(Orders.UpgradingJammer(Station, GameCurrency.CUBITS_REAL));

        var unloading = Orders.UnloadingProgram(Station);
        Assert.True(unloading.Price.Cubits > 0);
        Pay(unloading);
        Assert.Equal((false, 0), (Station.IsJammerTurnedOn(), Player.ship.GetAllProgram().Count));
    }

    [Fact]
    public void What_would_bring_nothing_is_not_paid()
    {
        (Station.isAlive, Station.jammerLevel) = (true, TechLevelStation.MaxJammerLevel);
        Station.RepairJammer();
        Refused(Orders.UpgradingJammer(Station, GameCurrency.CUBITS_REAL));
        Refused(Orders.RepairingJammer(Station, GameCurrency.CUBITS_REAL));
        Refused(Orders.UnloadingProgram(Station));
    }

    [Fact]
    public void Nobody_works_for_credits_where_klings_rule()
    {
        Player.CurrentStar.status.owners = StarOwners.Klings;
        Refused(Orders.RepairingJammer(Station, GameCurrency.CREDITS));
        Pay(Orders.RepairingJammer(Station, GameCurrency.CUBITS_REAL));
    }

    [Theory]
    [InlineData(0, 10, 10)]
    [InlineData(10, 10, 10)]
    [InlineData(11, 20, 20)]
    [InlineData(70, 70, 70)]
    [InlineData(73, 73, 80)]
    public void Every_jammer_that_ever_worked_makes_the_next_dearer(int everRepaired, int repair, int upgrade)
    {
        Assert.Equal($"jammer_repair_limit_{repair}", IAPManager.GetJammerRepairRedisignName(everRepaired));
        if (everRepaired > 0)
            Assert.Equal(
                $"jammer_upgrade_level_3_limit_{upgrade}", IAPManager.GetJammerUpgradeRedisignName(3, everRepaired));
    }

    [Fact]
    public void A_program_box_holds_a_program_for_which_there_must_be_room()
    {
        Player.AddGoods(ItemType.Food, Player.ship.FreeSpace(), 0);
        Refused(Orders.BuyingProgramLootbox(LootBoxProgramType.better_disk));
        Player.RemoveGoodsFromStorage(ItemType.Food, 1);

        List<JammerProgram> taken = [];
        Pay(Orders.BuyingProgramLootbox(LootBoxProgramType.better_disk, taken.Add));
        Assert.Equal(taken, Player.ship.GetAllProgram());
    }

    [Fact]
    public void After_a_load_boxes_hold_the_next_programs_and_not_the_last_again()
    {
        Open(1);
        Assert.True(Session.Instance.SaveBeforeLeaving());
        var next = Open(20);

        game.LoadAgain();
        Assert.Equal(next, Open(20));

        List<ProgramType> Open(int boxes) => [.. Enumerable.Range(0, boxes)
            .Select(_ => game.Galaxy.GenerateLootBoxProgram(LootBoxProgramType.better_disk).programType)];
    }

    [Fact]
    public void The_order_says_what_a_jammer_costs_and_its_advance_pays_for_the_one_it_leads_to()
    {
        var account = ServiceLocator.Get<IAccountService>().GetAccountInfo();
        account.JammerQuestState = JammerQuestStartStates.GoToWB;
        var station = Player.CurrentStar.FindClosestStation(TShipType.WarBase)!;
        var talk = StoryTalk.At(station);
        talk.Say("FormRuins_I_Continue", "FormRuins_I_Continue", "UI_Shop_CountablePanel_No");
        string terms = talk.GetBigText();
        int purse = Player.propMoney;
        talk.Say("Script_MS_Begin_11");

        var jammer = Player.CurrentStar.ClosestStarWithInactiveJammer()!.techLevelStation!;
        int[] costs = [.. new[] { Orders.Activating(jammer, GameCurrency.CREDITS),
            Orders.RepairingJammer(jammer, GameCurrency.CREDITS) }.Select(work => work.Price.Credits)];
        Assert.All(costs, cost => Assert.Contains($"{cost} cr", terms));
        Assert.True(Player.propMoney - purse >= costs.Sum());
        var note = Assert.Single(
            ServiceLocator.Get<IPlayerMessageService>().GetMessages()[PlayerMsgType.Quest]);
        Assert.Equal($"{station.CurrentStar.name} > {station.Name}", note.GetAddress());
    }

    [Fact]
    public void Whoever_has_no_room_for_the_programs_may_trade_before_taking_the_order()
    {
        ServiceLocator.Get<IAccountService>().GetAccountInfo().JammerQuestState = JammerQuestStartStates.GoToWB;
        Player.AddGoods(ItemType.Food, Player.ship.FreeSpace() - 9, 0);
        var talk = StoryTalk.At(Player.CurrentStar.FindClosestStation(TShipType.WarBase)!);
        talk.Say("FormRuins_I_Continue", "FormRuins_I_Continue");
        Assert.True(DialogContext.propMandatoryDialog);
        talk.Say("UI_Shop_CountablePanel_No");
        Assert.NotNull(talk.GetAnswers().Single().WhyNot());
        Assert.False(DialogContext.propMandatoryDialog);

        Assert.True(Orders.Do(Orders.SellingGoods(ItemType.Food, 1)));
        talk.Say("Script_MS_Begin_11");
        Assert.Equal((10, 0), (Player.ship.GetAllProgram().Count, Player.ship.FreeSpace()));
    }

    [Fact]
    public void A_jammer_that_is_turned_off_and_on_again_counts_once()
    {
        var quests = ServiceLocator.Get<IQuestService>();
        Player.CheatLand(Player.ship.homePlanet);
        quests.AcceptJammerActivateQuest(Player);
        Player.CheatTakeOff();
        Station.isAlive = true;
        Station.RepairJammer();

        Pay(Orders.LoadingProgram(Station, Aboard()));
        Pay(Orders.UnloadingProgram(Station));
        Pay(Orders.LoadingProgram(Station, Aboard()));

        var quest = Assert.Single(quests.GetActorQuests(Player));
        Assert.Equal((1, false), (quest.targetsCounter, quest.successful));
    }

    [Fact]
    public void The_first_klings_to_be_held_up_come_at_once_to_be_looked_at()
    {
        ServiceLocator.Get<IQuestService>().AcceptJammerActivateQuest(Player);
        var account = ServiceLocator.Get<IAccountService>().GetAccountInfo();
        account.JammerQuestState = JammerQuestStartStates.ActivateJammers;
        Station.isAlive = true;
        Station.RepairJammer();

        Pay(Orders.LoadingProgram(Station, Aboard(ProgramType.Disconnection)));

        Assert.True(GameTimeController.Instance.IsDayRunning);
        Assert.Contains(Player.CurrentStar.allActorsList, actor => actor is Rurer);
        var film = new RecordedFilm();
        Front.Movie = film;
        GameTimeController.RunPlayerTurnStart(game.Galaxy.turn + 1);
        Assert.IsType<Rurer>(film.Seen);
    }

    private JammerProgram Aboard(ProgramType kind = ProgramType.Shock)
    {
        var program = new JammerProgram(kind);
        Player.AddToStorage(program);
        return program;
    }

    private void Refused(Deed deed)
    {
        var purse = (Player.propMoney, Player.propPlatinum);
        Assert.False(Orders.Do(deed));
        Assert.Equal(purse, (Player.propMoney, Player.propPlatinum));
    }

    private void Pay(Deed deed)
    {
        var (credits, cubits) = (Player.propMoney, Player.propPlatinum);
        Assert.True(Orders.Do(deed), toasts.LastOrDefault());
        Assert.Equal(
            (credits - deed.Price.Credits, cubits - deed.Price.Cubits), (Player.propMoney, Player.propPlatinum));
    }
}
