/*
 * Tests planets in a started game: their orbits, shops and markets, research, government, the
 * council's talk, and the ships and finds they hand out. Most tests pick a planet by its
 * properties, force its state through fields such as stock, turn or days without the player, and
 * call a single daily step many times in place of playing whole days. Where chance has a part,
 * they repeat over many days, seeds or planets, so that one lucky draw cannot decide the result.
 */
using Vexils.World.Tests.Characters;

namespace Vexils.World.Tests.Bodies;

public sealed class PlanetTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    /// <summary>
    /// Searched at each access, so a test that changes the planet keeps the result in a local. The
    /// conditions leave out the player's own star and any star in battle, and First throws if no
    /// planet meets them.
    /// </summary>
    private Planet Peaceful => game.Galaxy.planetList.First(planet =>
        planet.inNormalOwner && planet.star != game.Player.CurrentStar && planet.star.VisibleOnMap
            && !planet.star.status.battle);

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_star_has_named_planets_on_orbits_that_do_not_cross_and_somebody_living_there()
    {
        foreach (var star in game.Galaxy.starList)
        {
            Assert.Contains(star.planetList, planet => planet.owner != OwnerType.None);
            Assert.All(star.planetList, planet => Assert.True(float.IsFinite(planet.Position.Length())));
            Assert.All(star.planetList, planet => Assert.DoesNotContain("PlanetName_", planet.name));
            // Each planet is paired with the next in the list, so the list must run outwards. At
            // radius 100 and size 10, a neighbour of size 15 at 130 passes, since 110 < 115.
            Assert.All(star.planetList.Zip(star.planetList.Skip(1)), pair => Assert.True(
                pair.First.polarPos.Radius + pair.First.radius < pair.Second.polarPos.Radius - pair.Second.radius));
        }

        Planet capital = Assert.Single(game.Galaxy.planetList, planet => planet.isMainPiratePlanet);
        // The galaxy's flag and the pirate brain's reference must mean the same object.
        Assert.Same(capital, ServiceLocator.Get<IPirateGlobalBrain>().mainPlanet);
    }

    [Fact]
    public void A_planet_ends_the_day_where_it_said_it_would()
    {
        Planet near = game.Player.CurrentStar.planetList[0];
        Planet far = game.Galaxy.planetList.First(planet => planet.star != near.star);
        // Takes one planet in the player's star and one in another, as both have to keep to the
        // forecast. The positions are compared exactly, without a tolerance.
        Vector2[] promised = [near.GetDaysLastPos(), far.GetDaysLastPos()];
        Assert.Equal(promised[0], near.GetTodayPath()[^1]);

        game.PlayDays(1);

        Assert.Equal((promised[0], promised[1]), (near.Position, far.Position));
    }

    [Theory]
    [InlineData(90, true)]
    [InlineData(91, false)]
    public void A_hull_on_the_shelf_waits_for_a_player_who_was_there_lately(int daysAway, bool waits)
    {
        Planet planet = Peaceful;
        // Days are not played below, so this value holds for the whole loop; 90 is the last day on
        // which the hull is kept.
        planet.star.dayWithoutPlayer = daysAway;
        var seen = planet.GetEquipmentList().OfType<Hull>().First();
        // With the other hulls bought up every day, only the hull seen first has the time to be
        // dropped from the shelf.
        for (int day = 0; day < 2000; day++)
        {
            game.Galaxy.turn++;
            planet.ChangeEquipmentsInEquipmentShop();
            foreach (var other in planet.GetEquipmentList().OfType<Hull>().Where(hull => hull != seen))
                planet.BuyEquip(other);
        }

        Assert.Equal(waits, planet.GetEquipmentList().Contains(seen));
    }

    [Fact]
    public void Captains_set_out_from_a_map_without_any_though_the_galaxy_has_enough()
    {
        // This is the galaxy's own list, so the counts below include captains as they are bought;
        // the loop would not end with a copy.
        var vexils = game.Galaxy.allVexils;
        vexils.FindAll(IsOnMap).ForEach(vexil => vexil.Die(0, false, null));
        Planet beyond = game.Galaxy.planetList.First(planet => planet.inNormalOwner && !planet.star.VisibleOnMap);
        // Fills the galaxy beyond the map up to one and a half captains per star of Normals, 30
        // for 20 stars. The total then gives no reason to send more, only the empty map does.
        while (vexils.Count < 1.5f * game.Galaxy.CntOwnersSystem(StarOwners.Normals))
            beyond.BuyVexil(100);
        // Checks the starting point: without it, captains bought onto the map could pass for
        // newcomers.
        Assert.DoesNotContain(vexils, IsOnMap);

        game.PlayDays(1);

        Assert.True(vexils.Count(IsOnMap) >= 2);

        static bool IsOnMap(Character vexil) => vexil is { isPlayer: false, CurrentStar.VisibleOnMap: true };
    }

    [Fact]
    public void A_shortage_holds_the_price_up_even_after_years_of_inflation_and_then_the_market_recovers()
    {
        Planet planet = Peaceful;
        game.Galaxy.turn = 3650;
        game.Galaxy.GoodsInflation();
        // Fetched after the inflation, so the limits used below are those of the inflated market.
        GoodsInfo food = game.Galaxy.GetGoodsInfo(ItemType.Food);

        planet.DecayGoods(isNew: true, ItemType.Food);
        // The length of the shortage is read once at the start, since the daily step may change it
        // while the loop runs.
        for (int days = planet.shopGoodsDecay[(int)ItemType.Food]; days > 0; days--)
            planet.GoodsCostCnt();
        // Has to be a snapshot of the shortage: compared with itself, a stock could not be more
        // than twice as large further down.
        TShopGoods scarce = planet.GetGoods(ItemType.Food);
        for (int day = 0; day < 1000; day++)
            planet.GoodsCostCnt();

        Assert.InRange(scarce.costReal, food.MaxCost * 0.98f, food.MaxCost * 1.02f);
        Assert.InRange(scarce.count, 0, food.MaxCnt / 8);
        Assert.True(planet.GetGoods(ItemType.Food).count > 2 * scarce.count);
        // The buying price stays above half of the selling price: for a sale at 100 it lies
        // between 51 and 100.
        Assert.All(planet.shopGoods, line => Assert.InRange(line.costBuy, line.costSale / 2 + 1, line.costSale));
    }

    [Fact]
    public void Nobody_buys_more_than_there_is()
    {
        Planet planet = Peaceful;
        planet.shopGoods[(int)ItemType.Arms].count = 7;

        // A refused purchase must take nothing; otherwise the next one could not get all 7.
        Assert.False(planet.BuyGoods(new Goods(ItemType.Arms, 8)));
        Assert.True(planet.BuyGoods(new Goods(ItemType.Arms, 7)));
        Assert.Equal(0, planet.GetGoods(ItemType.Arms).count);
    }

    [Fact]
    public void A_merchant_leaves_half_of_a_shelf_and_all_that_has_no_use_or_room()
    {
        Planet planet = Peaceful;
        // Landed, emptied and rich, the merchant is limited only by stock, use and room.
        var merchant = game.Spawn(TShipType.Transport);
        merchant.Land(planet, IMovieService.STEP_NOW, visible: false);
        merchant.EmptyHold();
        merchant.propMoney = 1_000_000;
        int room = merchant.ship.FreeSpace();
        // Half of 8 is 4, a use of 3 lowers that to 3, and a negative use gives 0. The hold is not
        // emptied between rows, so the last one finds it filled with 1 + 4 + 3 = 8, and only room
        // - 8 fits although half the shelf is twice the room.
        foreach (var (stock, use, taken) in new[]
            { (1, 99, 1), (8, 99, 4), (8, 3, 3), (8, -2, 0), (4 * room, 4 * room, room - 8) })
        {
            planet.shopGoods[(int)ItemType.Food].count = stock;
            Assert.Equal(taken, merchant.BuyGoodsForTrade(ItemType.Food, use));
            Assert.Equal(stock - taken, planet.GetGoods(ItemType.Food).count);
        }
    }

    [Fact]
    public void Research_reaches_the_top_without_any_invention_running_ahead_of_the_tech_level()
    {
        foreach (var planet in game.Galaxy.planetList.Take(40))
        {
            ScientificProgress science = planet.scientificProgress;
            for (int level = 0; level < 20 * 8; level++)
            {
                // One point more than needed in each round, so that lack of points never holds an
                // invention back.
                science.OpenPointsInvention = GameConst.Instance.NecessaryPointsForInvention + 1;
                planet.OpenInventions();
                // Checked in each round, because the end state, with each invention at 8, would
                // not show one that ran ahead on the way.
                Assert.True(science.mOpenInvention.Max() <= science.TechLevel + 1);
            }

            Assert.All(science.mOpenInvention, level => Assert.Equal(8, level));
        }
    }

    [Fact]
    public void A_revolution_changes_the_government_empties_the_shelves_and_is_news_for_a_month()
    {
        Planet planet = Peaceful;
        var news = ServiceLocator.Get<IPlanetNewsService>();
        // Clears out earlier news, so that the single entry found below is that of the revolution.
        news.ForgetOld(int.MaxValue);
        GovermentType before = planet.goverment;

        planet.Revolution();

        Assert.NotEqual(before, planet.goverment);
        Assert.NotEqual(0, planet.shopGoodsDecay[(int)ItemType.Arms]);
        string told = Assert.Single(news.GetAllNews()).messege;
        Assert.Contains(planet.name, told);
        Assert.Contains($"Food: {planet.GetGoods(ItemType.Food).costBuy} cr.", told);
        // Worked out under the new government, since the ban, and with it the note in the news,
        // depends on who rules now.
        bool hasBan = !GoodsConfig.Instance.GoodsPermit(planet.goverment, planet.race, ItemType.Arms);
        string note = hasBan ? ", but banned there" : "";
        Assert.Contains($"Arms: {planet.GetGoods(ItemType.Arms).costBuy} cr{note}.", told);

        game.SaveAndLoad();
        news = ServiceLocator.Get<IPlanetNewsService>();
        // The news is still there when exactly DaysInTheNews have passed and gone one day later.
        // The service is fetched again because the game was loaded.
        news.ForgetOld(game.Galaxy.turn + PlanetNewsService.DaysInTheNews);
        Assert.Equal(1, news.Count(DifferentSituationInPlanet.RevoltAnarchy));
        news.ForgetOld(game.Galaxy.turn + PlanetNewsService.DaysInTheNews + 1);
        Assert.Equal(0, news.Count());
    }

    [Fact]
    public void The_same_joke_is_not_made_of_two_planets_in_a_row()
    {
        const string Key = "GalaxyNews.Planet.NeedLuxury";
        for (int seed = 1; seed <= 20; seed++)
        {
            string told = Phrases.RandomNews(Key, seed, last: null);
            // The same seed would pick the same text again. The last news is passed with its
            // planet's name filled in, so the joke has to be recognised in spite of the name.
            Assert.NotEqual(told, Phrases.RandomNews(Key, seed, told.ReplaceTags("<Planet>", "Kironne")));
        }
    }

    [Fact]
    public void Every_government_has_a_greeting_without_blanks()
    {
        foreach (var planet in game.Galaxy.planetList.Where(planet => planet.inNormalOwner))
        {
            string greeting = planet.GovGreeting();
            Assert.NotEmpty(greeting);
            // Looks for tags left unfilled, by the beginnings of their names.
            Assert.DoesNotMatch("<(Cur|To|PlayerRank)", greeting);
        }
    }

    [Fact]
    public void While_klings_are_overhead_no_council_speaks_of_anything_else()
    {
        game.Player.CheatTakeOff();
        game.BringKling();
        var planet = game.Player.ship.homePlanet;
        planet.star.status.battle = true;
        // Both texts are allowed, so each day's greeting has to be one of the two.
        string[] calls = [.. new[] { 27, 28 }.Select(row => $"GovGreetings_{row}_Text".Translate())];

        for (int day = 0; day < 60; day++)
        {
            Assert.Contains(planet.GovGreeting(), calls);
            GameTimeController.Instance.AddDays(1);
        }
    }

    [Fact]
    public void Councils_speak_of_a_neighbouring_star_that_klings_hold()
    {
        var planet = game.Home();
        var fallen = planet.star.starDist[1].star;
        fallen.StarCaptured(StarOwners.Klings, visible: false);
        string warning = "GovGreetings_52_Text".Localize("<ToStar>", fallen.name);

        HashSet<string> said = [];
        // The fallen star is only one of the subjects a council may choose, so the greetings of
        // 200 days are collected and one warning among them is enough.
        for (int day = 0; day < 200; day++)
        {
            said.Add(planet.GovGreeting());
            GameTimeController.Instance.AddDays(1);
        }

        Assert.Contains(warning, said);
    }

    [Fact]
    public void Some_councils_speak_of_one_kind_of_goods_and_the_market_repeats_it()
    {
        var goods = ItemConfig.Instance.GoodsItemTypes;
        var tips = game.Galaxy.planetList.Where(planet => planet.inNormalOwner)
            .Select(planet => (planet, About: goods.Where(kind => planet.GovTipOn(kind) is not null).ToList()))
            .ToList();

        // A council may give no tip at all, but never tips on two kinds of goods.
        Assert.All(tips, tip => Assert.InRange(tip.About.Count, 0, 1));
        var (planet, about) = tips.First(tip => tip.About.Count == 1);
        // The market's tip is the very text of the greeting, so the two cannot disagree.
        Assert.Equal(planet.GovGreeting(), planet.GovTipOn(about[0]));
    }

    [Fact]
    public void What_a_council_says_of_another_planets_price_is_known_to_whoever_buys_all_the_goods_and_leaves()
    {
        ShortcutTable.Take("Open the whole map");
        // The price has to be that of a port in another star.
        var planet = game.Galaxy.planetList.First(planet => planet.inNormalOwner
            && planet.GovTipOnPrice() is { } price && price.Port.GetStar() != planet.star);
        var quests = ServiceLocator.Get<IQuestService>();
        // The letter is addressed to this planet, so the first talk after landing is about the
        // quest and leaves out the tip on the price.
        quests.QuestAccept(game.Player, new QuestInfo
        {
            type = QuestType.SendLetter,
            planet = game.Galaxy.planetList.First(other => other.HasCouncil && other != planet),
            obj = planet,
            endTurn = game.Galaxy.turn + 40,
        }, questDifficultyLevel: 0);
        game.Player.CheatLand(planet);
        quests.PlanetLand(game.Player, planet);
        var told = planet.GovTipOnPrice()!;
        var before = KnownPrice.Elsewhere(game.Player);
        var talk = PortDialog.Of(planet)!;
        talk.Init();
        Assert.DoesNotContain($"{told.Pays}", talk.GetBigText());
        // The tip exists already, but the player has not heard it, so he knows nothing new.
        Assert.Equal(before, KnownPrice.Elsewhere(game.Player));
        talk.Restart();
        Assert.Contains($"{told.Pays}", talk.GetBigText());
        // Buying up the goods changes the council's tip. The player must still leave with the
        // price he was told, not with one worked out at take-off.
        planet.BuyGoods(new Goods(told.Goods, planet.GetGoods(told.Goods).count));
        Assert.NotEqual(told, planet.GovTipOnPrice());
        game.Orders.TakeOff();

        Assert.Equal([told], KnownPrice.Elsewhere(game.Player).Except(before));
    }

    [Fact]
    public void Nobody_is_sent_for_two_sacks_to_where_there_are_never_more()
    {
        // Finds a council whose greeting names another planet for a kind of goods, without quoting
        // a price, where that planet's usual stock is more than 3 below the galaxy's maximum.
        var (planet, goods, seller) = (
            from council in game.Galaxy.planetList
            from kind in ItemConfig.Instance.GoodsItemTypes
            where council.HasCouncil && council.GovTipOn(kind) is not null && council.GovTipOnPrice() is null
            from other in game.Galaxy.planetList
            where other != council && council.GovGreeting().Contains(other.name)
                && other.UsualStock(kind) < game.Galaxy.GetGoodsInfo(kind).MaxCnt - 3
            select (council, kind, other)).First();

        // With a third of its usual stock left, the seller is no longer worth the trip.
        seller.shopGoods[(int)goods].count = seller.UsualStock(goods) / 3;

        // The council may drop the tip altogether, hence the empty text in place of null.
        Assert.DoesNotContain(seller.name, planet.GovTipOn(goods) ?? "");
    }

    [Theory]
    [InlineData(HullType.Warrior, OwnerType.Vize)]
    [InlineData(HullType.Transport, OwnerType.Duvivu)]
    [InlineData(HullType.Pirate, OwnerType.PirateClan)]
    public void A_story_gets_the_ship_it_asks_for_and_the_planet_stays_as_it_was(HullType kind, OwnerType owner)
    {
        // The planet belongs to People while each row asks for another owner, so the purchase has
        // to bridge the difference.
        Planet planet = game.Galaxy.planetList.First(planet => planet.owner == OwnerType.People);

        Character ship =
            planet.BuyForScript(new ScenarioGroup { owner = [owner], type = [kind], weapon = 2, emptySpace = 300 })!;

        Assert.Equal((kind, owner), (ship.characterType, ship.owner));
        // The group asks for weapon = 2, yet the ship is handed over with none fitted.
        Assert.Equal(0, ship.ship.WeaponCount);
        Assert.True(ship.ship.FreeSpace() >= 300);
        Assert.Equal(owner, ship.ship.homePlanet!.owner);
        // Owner and race must be as before, or the one ship would have turned the planet over to
        // another people.
        Assert.Equal((OwnerType.People, RaceType.People), (planet.owner, planet.race));
        Assert.Contains(ship, planet.landedActors);
    }

    [Fact]
    public void A_story_gets_no_station_from_a_planet()
    {
        Planet planet = Peaceful;
        OwnerType owner = planet.owner;

        Assert.Null(planet.BuyForScript(new ScenarioGroup { owner = [OwnerType.Rurer], type = [HullType.SpaceBase] }));
        // A refusal must leave the owner alone too, although the group named another one.
        Assert.Equal(owner, planet.owner);
    }

    [Fact]
    public void A_ship_is_offered_only_hulls_of_its_own_kind_and_make()
    {
        Character warrior = game.Galaxy.allActors.First(
            actor => actor is { shipType: TShipType.Warrior, warriorType: WarriorType.Fighter,
                owner: OwnerType.People });
        Hull own = warrior.ship.propHull!;
        List<Equipment> offers = [];
        // Five visits to each such planet pass the same list, to gather a wide choice of offers.
        foreach (var planet in game.Galaxy.planetList.Where(planet => planet.inNormalOwner))
        {
            for (int visit = 0; visit < 5; visit++)
                planet.CreateEqListForAI(offers, warrior.ship, false, 1);
        }

        // Assert.All passes on an empty list, so this and the next check make sure that there is
        // something to compare.
        Assert.NotEmpty(offers.OfType<Weapon>());
        Assert.NotEmpty(offers.OfType<Hull>());
        Assert.All(offers.OfType<Hull>(), hull => Assert.Equal((own.shipType, own.owner), (hull.shipType, hull.owner)));
    }

    [Fact]
    public void Only_uninhabited_planets_hide_things()
    {
        Assert.Empty(Peaceful.GenerateGoneItem());
        // The result may contain nulls, which are not counted as finds.
        foreach (var planet in game.Galaxy.planetList.Where(planet => planet.owner == OwnerType.None))
            Assert.InRange(planet.GenerateGoneItem().Count(item => item is not null), 2, 9);
    }
}
