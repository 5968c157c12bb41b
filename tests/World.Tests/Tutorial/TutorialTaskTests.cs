/*
 * Tests which small task is offered, where it leads, when it counts as done and what it pays. Two
 * theories run over every configured task: SetUp makes it fit and an ObedientCaptain follows it.
 * The other tests mostly start from a state that fits, change one thing and look at what Offered,
 * Led, Next or Completed say then. Each test starts its own game before it touches a service,
 * because the helpers all work on the game that is running.
 */
using Vexils.World.Tests.Characters;
using static Vexils.World.Tests.Tutorial.TaskStage;
using static Vexils.World.Tests.Tutorial.TaskStages;

namespace Vexils.World.Tests.Tutorial;

public sealed class TutorialTaskTests
{
    /// <summary>
    /// Ids come from the configuration, so a new task is tested without a change here, but it needs
    /// a stage in TaskStages.
    /// </summary>
    public static TheoryData<string> All => new(TutorialTaskConfig.Instance._tasks.Select(row => row.Id));

    [Theory]
    [MemberData(nameof(All))]
    public void Whoever_follows_a_task_gets_it_done(string id)
    {
        using var game = TestGame.Start();
        SetUp(id);
        new ObedientCaptain().Follow(id);
        // RewardOf checks that nothing stands against the reward, and Do that it is really handed
        // out.
        Assert.True(game.Orders.Do(RewardOf(id)));
    }

    [Theory]
    [InlineData(2, "KillDominator")]
    [InlineData(100, null)]
    public void A_kling_that_others_finish_is_shot_down_too_after_a_good_part_of_the_work(int part, string? done)
    {
        using var game = TestGame.InSpace();
        Character kling = game.Spawn(TShipType.Rurer), warrior = game.Spawn(TShipType.Warrior);
        // The player hits first and the warrior finishes. Of a hull of 1000, part 2 takes 500,
        // which earns the task, and part 100 takes 10, which doesn't.
        game.Player.Hit(kling, kling.HullHitPoints() / part);
        warrior.Kill(kling);
        Assert.Equal(done, Tasks.Completed?.Id);
    }

    [Theory]
    [MemberData(nameof(All))]
    public void What_is_within_the_means_of_the_poorest_costs_nothing(string id)
    {
        using var game = TestGame.Start();
        // The purses are emptied only afterwards, because many stages fill them.
        SetUp(id);
        (game.Player.propMoney, game.Player.propPlatinum, game.Player.propNodCur) = (0, 0, 0);
        // With nothing in any purse, a single step that costs something would be refused and fail
        // in Follow. A task that isn't offered or is beyond these means is not followed.
        if (Tasks.Offered?.IsWithinMeans() == true)
            new ObedientCaptain().Follow(id);
    }

    [Fact]
    public void A_work_that_nobody_can_pay_does_not_hide_all_others()
    {
        using var game = TestGame.InSpace();
        // Skipped so that it can't be the one on offer in place of the two looked for below.
        Tasks.Skip(Task("FlightToWarBase"));
        (game.Player.propMoney, game.Player.propPlatinum) = (3999, 0);
        // The station comes first once there is money, as the last line shows, but 3999 credits
        // don't pay for it and the landing moves up.
        Assert.Equal("PlanetLanding", Tasks.Offered?.Id);
        game.Player.propMoney = 1_000_000;
        Assert.Equal("ActivateTechLevelStation", Tasks.Offered?.Id);
    }

    [Fact]
    public void What_is_done_unasked_pays_once_and_keeps_its_reward_through_a_save()
    {
        using var game = TestGame.Start();
        Assert.Null(Tasks.Completed);
        game.Player.propMoney = 10_000;
        // Bought without any lead, so the task has to notice the deed by itself.
        Assert.True(game.Orders.BuyEquipment(Sell(game, ItemType.Blaster, 10)));
        game.SaveAndLoad();

        Assert.Equal("BuyWeapon", Tasks.Completed?.Id);
        Assert.NotEqual("BuyWeapon", Tasks.Offered?.Id);
        // Read after the purchase and the loading, so the difference below is the reward alone.
        int money = game.Player.propMoney;
        Assert.True(game.Orders.Do(RewardOf("BuyWeapon")));
        Assert.Equal(money + 300, game.Player.propMoney);
        Assert.Null(Tasks.Offered);

        game.SaveAndLoad();
        Assert.Null(Tasks.Completed);
        // The second try comes after another save, so it is the stored state that must remember
        // the payment.
        Assert.False(game.Orders.Do(Tasks.TakingReward(Task("BuyWeapon"))));
        Assert.Equal(money + 300, game.Player.propMoney);
    }

    [Fact]
    public void Leaven_that_scientists_buy_was_not_handed_in()
    {
        using var game = TestGame.Start();
        SetUp("SellNodes");
        // The stage has moored at a VexilCenter. The same protoplasm is sold to scientists
        // instead, and that must not complete the task.
        ShortcutTable.Take($"To the nearest {TShipType.ScienceBase}");
        Assert.True(game.Orders.Do(game.Orders.Selling(game.Player.ship.FindInInventory(item => item is Protoplasm)!)));
        Assert.Null(Tasks.Completed);
    }

    [Fact]
    public void A_prison_sentence_is_no_work_for_a_government()
    {
        using var game = TestGame.Start();
        ShortcutTable.Take("To a council");
        ShortcutTable.Take("Sentenced to prison here");
        // The sentence is given at a council, yet it must not pass for a quest that was taken
        // there.
        Assert.Null(Tasks.Completed);
    }

    [Fact]
    public void Nobody_is_sent_against_his_own_clan_or_waits_for_that()
    {
        using var game = TestGame.InSpace();
        SetUp("KillAllPirates");
        Assert.Equal("KillAllPirates", Tasks.Offered?.Id);
        // Led before the change of clan, so the test covers a task that is already under way and
        // not only one on offer.
        Tasks.Lead(Task("KillAllPirates"));
        game.Player.SetOwner(OwnerType.PirateClan);
        game.PlayDays(1);
        Assert.Null(Tasks.Offered);
    }

    [Fact]
    public void It_leads_to_the_hardest_hitting_weapon_that_can_be_had()
    {
        using var game = TestGame.Start();
        var port = game.Player.port!;
        // Clears the port of its own weapons, so that only those put on sale below can be chosen.
        // The copy is needed because the list shrinks during the loop.
        foreach (var ware in port.GetEquipmentList().OfType<Weapon>().ToList())
            port.BuyEquip(ware);
        LeaveOnly("BuyWeapon");
        // With no weapon on sale there is nothing to lead to.
        Assert.Null(Tasks.Offered);

        var (weak, strong) = (Sell(game, ItemType.Blaster, 10), Sell(game, ItemType.Blaster, 30));
        var tooLarge = Sell(game, ItemType.Blaster, 60);
        tooLarge.size = 5000;
        var tooDear = Sell(game, ItemType.Blaster, 90);
        tooDear.cost *= 10;
        // The purse covers the first three, so size alone rules out the one with 60 damage and
        // price alone the one with 90. Of the 10 and the 30 that are left, the 30 must win.
        game.Player.propMoney = new[] { weak, strong, tooLarge }.Max(game.Orders.BuyCost);
        Assert.Equal(new Spot(SpotName.Buy, strong), Lead("BuyWeapon"));

        int money = game.Player.propMoney;
        // One credit short of the weaker blaster, so the lead is dropped. With the money back it
        // has to be led anew.
        game.Player.propMoney = game.Orders.BuyCost(weak) - 1;
        Assert.Null(Tasks.Led);
        game.Player.propMoney = money;
        Assert.Equal(SpotName.Buy, Lead("BuyWeapon")?.Name);
        // Fills the hold to the last unit: the money is there, but no weapon fits in any more.
        game.Player.AddGoods(ItemType.Food, game.Player.ship.FreeSpace(), 0);
        Assert.Null(Tasks.Led);
    }

    [Theory]
    [InlineData(1000, 0)]
    [InlineData(0, 1000)]
    public void Nobody_with_all_mounts_full_is_led_to_a_weapon_with_less_damage_or_reach(int damage, int reach)
    {
        using var game = TestGame.Start();
        var ship = game.Player.ship;
        // An empty mount would make nearly any weapon worth buying, so all are filled first.
        while (ship.GetEquipedWeapons().Count < ship.SlotCount(SlotType.Weapon))
        {
            var weapon = ServiceLocator.Get<IItemService>().CreateWeapon(ItemType.Blaster, 5, 1, OwnerType.People);
            game.Player.AddToStorage(weapon);
            Assert.True(ship.EquipItem(weapon));
        }

        var ware = Sell(game, ItemType.Blaster, 90);
        // With equal reach the ware wins by its damage of 90 and is offered. Then the fitted
        // weapons gain 1000 in either damage or reach, and one of the two is enough to end the
        // offer.
        ship.GetEquipedWeapons().ForEach(weapon => weapon.radius = ware.radius);
        game.Player.propMoney = 50_000;
        LeaveOnly("BuyWeapon");
        Assert.NotNull(Tasks.Offered);
        foreach (var weapon in ship.GetEquipedWeapons())
            (weapon.maxDamage, weapon.radius) = (weapon.maxDamage + damage, weapon.radius + reach);
        game.Player.propMoney++;
        Assert.Null(Tasks.Offered);
    }

    [Fact]
    public void Equipment_that_beats_the_fitted_one_is_not_idle()
    {
        using var game = TestGame.Start();
        SetUp("SellUnusedEquipment");
        Assert.IsType<Engine>(Lead("SellUnusedEquipment")?.About);
        // The fitted engine is now slower than the spare one, so the spare is an improvement and
        // must not be sold as unused.
        game.Player.ship.Engine!.speed = 1;
        game.Player.propMoney++;
        Assert.Null(Tasks.Offered);
    }

    [Fact]
    public void Only_goods_below_the_usual_price_are_worth_buying_whatever_is_aboard()
    {
        using var game = TestGame.Start();
        SetUp("BuyGoods");
        // All goods are first dearer than usual. Food is then made the dearest while one unit is
        // aboard, which must not make more of it worth buying.
        foreach (var kind in ItemConfig.Instance.GoodsItemTypes)
            Price(kind, asks: 1.1f);
        Price(ItemType.Food, asks: 1.5f);
        game.Player.AddGoods(ItemType.Food, 1, 10);
        game.Player.propMoney++;
        Assert.Null(Tasks.Offered);
        Price(ItemType.Minerals, asks: .9f);
        Assert.Equal(new Spot(SpotName.Buy, ItemType.Minerals), Lead("BuyGoods"));

        void Price(ItemType kind, float asks)
        {
            // Sets what the port asks as a share of the average: at a usual 20, 1.1 gives 22 and
            // .9 gives 18, rounded to whole credits.
            int usual = game.Galaxy.GetGoodsInfo(kind).AverageCost;
            ((Planet)game.Player.port!).shopGoods[(int)kind] =
                new TShopGoods { count = 9, costSale = (int)MathF.Round(asks * usual), costBuy = 1 };
        }
    }

    [Fact]
    public void Nobody_is_led_to_sell_goods_at_a_loss_where_hardly_anybody_wants_them()
    {
        using var game = TestGame.Start();
        SetUp("SellGoods");
        Assert.Equal(new Spot(SpotName.Sell, ItemType.Food), Lead("SellGoods"));
        // One more unit booked at 100,000 drives up what the food has cost, so that selling it
        // here would be a loss.
        game.Player.AddGoods(ItemType.Food, 1, 100_000);
        Assert.Null(Tasks.Offered);
    }

    [Theory]
    [InlineData("BuyWeapon")]
    [InlineData("BuyGoods")]
    [InlineData("SellGoods")]
    public void No_convict_is_led_to_a_market(string id)
    {
        using var game = TestGame.Start();
        SetUp(id);
        // Shows that the market was on offer before the sentence, so that the sentence is what
        // ends it.
        Assert.Equal(id, Tasks.Offered?.Id);
        ShortcutTable.Take("Sentenced to prison here");
        Assert.Null(Tasks.Offered);
    }

    [Theory]
    [InlineData("PlanetLanding")]
    [InlineData("RepairAll")]
    public void Nobody_is_led_into_an_arrest(string id)
    {
        using var game = TestGame.InSpace();
        SetUp(id);
        // With the stations closed, only a planet is left to lead to.
        game.Player.CurrentStar.spaceBases.ForEach(station => station.SetNoLand(true));
        var town = Assert.IsType<Planet>(Lead(id)?.About);
        town.SetRelationTypeToActor(game.Player, RelationType.War);
        game.Player.propMoney++;
        // Another port or none at all will do, as long as it isn't the hostile one.
        Assert.NotSame(town, Tasks.Next?.About);
    }

    [Theory]
    [InlineData("KillDominator")]
    [InlineData("KillAllPirates")]
    public void Nobody_is_led_into_a_fight_that_the_others_would_win(string id)
    {
        using var game = TestGame.InSpace();
        SetUp(id);
        Assert.Equal(id, Tasks.Offered?.Id);
        // The stage has set the damage to 5000. Weapon and hull are both cut to 1, so that the
        // fight can't be won.
        game.Player.ship.GetEquipedWeapons().ForEach(weapon => weapon.minDamage = weapon.maxDamage = 1);
        game.Player.ship.propHull!.hitPoints = 1;
        game.Player.propMoney++;
        Assert.Null(Tasks.Offered);
    }

    [Theory]
    [InlineData("Jump")]
    [InlineData("PremiumJump")]
    public void Nobody_is_led_into_a_star_where_the_ship_would_not_last_a_day(string id)
    {
        using var game = TestGame.InSpace();
        SetUp(id);
        var star = Assert.IsType<Star>(Lead(id)?.About);
        star.status.owners = StarOwners.Pirates;
        game.Player.ship.propHull!.hitPoints = 1;
        game.Player.propMoney++;
        // Here letting go isn't enough: the lead has to turn to a different star.
        Assert.True(Tasks.Next?.About is Star other && other != star);
    }

    /// <param name="portion">Of the partner's worth: a 45th is the least that buys a contract.</param>
    [Theory]
    [InlineData(8, false)]
    [InlineData(40, true)]
    public void A_partner_gets_more_than_half_the_purse_only_if_less_buys_no_contract(int portion, bool getsAll)
    {
        using var game = TestGame.Start();
        SetUp("HirePartner");
        // With a worth of 80,000, portion 8 gives a purse of 10,000. Half of it is above the 45th,
        // 1777, so 5000 stay. Portion 40 gives 2000, whose half is too little, so all of it goes.
        int purse = game.Player.propMoney = ((Character)Lead("HirePartner")!.About!).capital / portion;
        new ObedientCaptain().Follow("HirePartner");
        // Written as a difference because of odd purses: of 10,001 the partner gets 5000 and 5001
        // stay.
        Assert.Equal(getsAll ? 0 : purse - purse / 2, game.Player.propMoney);
    }

    [Theory]
    [InlineData("OpenSector")]
    [InlineData("PremiumJump")]
    public void Nobody_is_led_to_what_neither_purse_can_pay(string id)
    {
        using var game = TestGame.InSpace();
        SetUp(id);
        Assert.Equal(id, Tasks.Offered?.Id);
        (game.Player.propMoney, game.Player.propPlatinum) = (0, 0);
        Assert.Null(Tasks.Offered);
    }

    [Fact]
    public void Nobody_is_led_back_to_the_planet_just_left_as_long_as_there_is_another()
    {
        using var game = TestGame.InSpace();
        var left = game.Player.ship.homePlanet;
        game.Player.prevPort = left;
        // Right at the planet just left, so nearness alone would choose it again.
        game.Player.ship.position = left.Position;
        Assert.True(Lead("PlanetLanding")?.About is Planet next && next != left);
    }

    [Fact]
    public void A_jump_is_a_route_and_then_the_next_day()
    {
        using var game = TestGame.InSpace();
        var spot = Lead("Jump")!;
        Assert.Equal(SpotName.Route, spot.Name);
        Assert.NotEqual(LayRouteResult.NoJump, game.Orders.SetJumpToStar((Star)spot.About!, verbose: false));
        // Once the route is laid there is nothing more to order, and only days have to pass.
        Assert.Equal(new Spot(SpotName.NextDay), Lead("Jump"));

        // At most 20 days, so a jump that never ends fails below instead of hanging.
        for (int day = 0; Tasks.Completed is null && day < 20; day++)
            game.PlayDays(1);
        Assert.Equal("Jump", Tasks.Completed?.Id);
        Assert.Null(Tasks.Led);
    }

    [Fact]
    public void A_quest_gives_the_jump_its_direction()
    {
        using var game = TestGame.InSpace();
        var near = (Star)Lead("Jump")!.About!;
        // The last star in the list that has a planet to deliver to and can be reached in one
        // jump.
        var far = game.Player.CurrentStar.starDist.Select(entry => entry.star)
            .Last(star => star.planetList.Count > 0 && game.Player.CanJumpTo(star, verbose: false));
        // Without a difference between the two, the quest's effect couldn't be seen.
        Assert.NotEqual(near, far);
        ServiceLocator.Get<IQuestService>().QuestAccept(game.Player, new QuestInfo
        {
            type = QuestType.SendLetter, planet = game.Player.CurrentStar.planetList[0], obj = far.planetList[0],
            endTurn = game.Galaxy.turn + 100,
        }, 0);
        Assert.Equal(new Spot(SpotName.Route, far), Lead("Jump"));
    }

    [Fact]
    public void The_only_yard_of_a_star_repairs_whoever_was_led_there()
    {
        using var game = TestGame.Start();
        var star = game.Player.CurrentStar;
        SetUp("RepairAll");
        star.spaceBases.ForEach(station => station.SetNoLand(true));
        // Keeps the first inhabited planet and takes the owner from the rest, so that the captain
        // has one place left for repairs.
        foreach (var planet in star.planetList.Where(planet => planet.inNormalOwner).Skip(1))
            planet.owner = OwnerType.None;
        new ObedientCaptain().Follow("RepairAll");
    }

    [Fact]
    public void A_long_way_goes_on_after_a_landing_for_fuel()
    {
        using var game = TestGame.InSpace();
        SetUp("FlightToWarBase");
        // An empty tank rules out a jump at first, so the way has to include a landing and the
        // task must outlast it.
        game.Player.ship.FuelTank!.fuel = 0;
        new ObedientCaptain().Follow("FlightToWarBase");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_sets_off_from_a_port_for_the_war_base_has_been_there(bool wasMissed)
    {
        using var game = TestGame.Start();
        SetUp("FlightToWarBase");
        game.Player.CheatLand(game.Player.ship.homePlanet);
        // In port the task isn't offered, yet the test below expects it to be remembered after
        // take-off.
        Assert.Null(Tasks.Offered);
        game.Player.CheatTakeOff();
        // Either the quest moves on without the player, or he lands at the war base. Both must
        // count as done a day later, without any lead.
        if (wasMissed)
            ServiceLocator.Get<IAccountService>().GetAccountInfo().JammerQuestState++;
        else
            game.Player.Land(game.Player.CurrentStar.FindClosestStation(TShipType.WarBase)!, step: 0, visible: false);
        game.PlayDays(1);
        Assert.Null(Tasks.Offered);
        Assert.Equal("FlightToWarBase", Tasks.Completed?.Id);
    }

    [Fact]
    public void Whoever_has_no_program_for_a_jammer_is_led_to_where_scrap_becomes_one()
    {
        using var game = TestGame.InSpace();
        SetUp("ActivateJammer");
        // Takes away the program that the stage has given, so that one has to be got first.
        game.Player.ship.GetAllProgram().ForEach(program => game.Player.RemoveFromStorage(program, true));
        Assert.IsType<SpaceBase>(Lead("ActivateJammer")?.About);

        ShortcutTable.Take("A find of kling make");
        // The shortcut is taken directly and not through Moor, which would leave the station
        // again.
        ShortcutTable.Take("To the nearest ScienceBase");
        Assert.Equal(SpotName.HandIn, Tasks.Next?.Name);
    }

    /// <summary>
    /// Puts a weapon on sale in the port where the player stands, so it can't be used in space.
    /// Tests go on changing the returned weapon to make it too large or too dear.
    /// </summary>
    private static Weapon Sell(TestGame game, ItemType kind, int damage)
    {
        var weapon = ServiceLocator.Get<IItemService>().CreateWeapon(kind, 20, 1, OwnerType.People);
        weapon.maxDamage = damage;
        game.Player.port!.SellEquip(weapon);
        return weapon;
    }
}
