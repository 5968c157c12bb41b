/*
 * Drives the market and shop screens through simulated clicks and key strikes, then checks the
 * player's money, goods, equipment and the texts on screen. Each test hands GameFixture.InGame a
 * body and a setup step; the setup is usually Land, which docks the player with known money and
 * goods, with Fill or extra stock added where a test needs it. The body opens a section with Open,
 * finds rows and buttons through SceneObject.GetAll, acts, and steps the window before reading
 * what changed. Settle brings the screen to rest before a picture is kept.
 */
using Vexils.Game.Ui.Market;
using Vexils.Game.Art.Models;
using Vexils.Game.Sound;
using Vexils.Game.Ui.GalaxyMap;
using Vexils.Game.Ui.Items;
using Vexils.Game.Ui.Kit;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Ui;

public sealed class MarketTests
{
    /// <summary>
    /// Medicine is already chosen when the market opens, so the test clicks no row before it sells.
    /// All 12 units that Land put aboard go in one deal.
    /// </summary>
    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void Three_clicks_sell_one_kind_of_goods(int height, Language language) => GameFixture.InGame(
        game =>
        {
            var player = game.Player;
            TestHand.Click("UI_BottomBar_Market".Translate());
            TestWindow.Step();
            var rows = SceneObject.GetAll<GoodsRow>().ToList();
            Assert.Equal(ItemType.Medicine, rows.Single(row => row.IsChosen).Goods.type);
            Settle();
            TestScreen.Keep("market");

            // Money and price are read before the click, because the sale changes the purse. With
            // a price of 30, for example, the purse must grow by 12 * 30 = 360.
            int money = player.propMoney, price = rows[1].Card.Sell;
            TestHand.Click(SceneObject.GetAll<DeedButton>().Single());
            TestWindow.Step();
            Assert.Equal((0, money + 12 * price), (player.ship.GetGoodsCount(ItemType.Medicine), player.propMoney));
        },
        Land, height: height, language: language);

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void A_ware_is_compared_with_what_it_would_replace(Language language) => GameFixture.InGame(
        game =>
        {
            Open(ToggleEquipGroups.Weapons);
            // Rows of the ship's own places are ItemRows too, so they are filtered out to get a
            // weapon that is for sale.
            TestHand.Click(SceneObject.GetAll<ItemRow>().First(row => row.Item is Weapon && row is not PlaceRow));
            Settle();
            TestScreen.Keep("shop");

            TestHand.Strike(Key.D1);
            TestWindow.Step();
            TestHand.Click(SceneObject.GetAll<ItemRow>().First(row => row.Item is Hull));
            // Checks three frames in a row, beginning right after the click and before Settle, so
            // a label that is cut only while the table is still being laid out also fails the
            // test.
            for (int frame = 0; frame < 3; frame++, TestWindow.Step())
                Assert.DoesNotContain(SceneObject.GetAll<ComparisonTable>().SelectMany(table =>
                    table.GetAllBelow<Label>()), label => label.IsCut);
            Settle();
            TestScreen.Keep("shop-hulls");

            TestHand.Click(SceneObject.GetAll<DeedButton>().First());
            Settle();
            TestScreen.Keep("shop-question");
        },
        Land, language: language);

    /// <summary>
    /// Choosing a ware moves the choice among the places to the part it would replace, while
    /// choosing a place of another kind drops the ware.
    /// </summary>
    [Fact]
    public void Only_things_of_one_kind_are_compared_and_nothing_is_chosen_after_a_deal() => GameFixture.InGame(
        game =>
        {
            var (ship, items) = (game.Player.ship, ServiceLocator.Get<IItemService>());
            var tank = (Equipment)items.CreateItem(ItemType.FuelTank, 20, 3, OwnerType.People)!;
            // Selling the tank to the port puts it on the shelf. This happens before Open, so the
            // list already holds it when the screen is built.
            game.Player.port!.SellEquip(tank);
            Open(ToggleEquipGroups.Engine);
            var (wares, places) = (SceneObject.GetAll<ItemList>().Single(), SceneObject.GetAll<PlaceList>().Single());

            TestHand.Click(Row(ship.Engine!));
            TestHand.Click(Row(tank));
            // The engine's place was chosen a moment ago. Clicking the tank moves that choice to
            // the fuel tank, the only fitted part it can be compared with.
            Assert.Equal((tank, ship.FuelTank), (wares.Chosen, places.Chosen?.Item));
            TestHand.Click(Row(ship.Engine!));
            Assert.Equal((null, ship.Engine), (wares.Chosen, places.Chosen?.Item));
            // The arrow key moves on from the engine to the fuel tank among the places and leaves
            // the ware unchosen.
            TestHand.Strike(Key.Down);
            Assert.Equal((null, ship.FuelTank), (wares.Chosen, places.Chosen?.Item));

            TestHand.Click(Row(tank));
            TestHand.Strike(Key.Enter);
            TestHand.Strike(Key.Enter);
            TestWindow.Step();
            Assert.Equal(tank, ship.FuelTank);
            // Compares Chosen itself and not its Item, since an empty place that is still chosen
            // would also have a null Item.
            Assert.Equal((null, null), (wares.Chosen, places.Chosen));
        },
        Land);

    /// <summary>
    /// Enter must close the question about banned goods without a deal, so a habitual second key
    /// press cannot trade them.
    /// </summary>
    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void Banned_goods_are_asked_about_and_left_alone_by_Enter(Language language) => GameFixture.InGame(
        game =>
        {
            Open(ToggleEquipGroups.Goods);
            var arms = SceneObject.GetAll<GoodsRow>().Single(row => row.Goods.type == ItemType.Arms);
            Assert.True(arms.Card.IsBanned);
            TestHand.Click(arms);
            TestHand.Strike(Key.Left);
            TestHand.Click(SceneObject.GetAll<DeedButton>().Single());
            Settle();
            TestScreen.Keep("market-banned");
            // Read while the question is already open, so the comparison below covers just what
            // Enter does.
            int money = game.Player.propMoney;
            TestHand.Strike(Key.Enter);
            Assert.Equal((false, money), (UIManager.Instance.HasOpenWindow, game.Player.propMoney));
        },
        game =>
        {
            // Land comes first because it docks the player and sets the purse; Fill then adds
            // storage, a route and news on top.
            Land(game);
            Fill(game);
        }, language: language);

    /// <summary>
    /// Covers two cases in one game: goods that find no room, and a weapon for an empty mount,
    /// where buttons may be offered but none of them in gold.
    /// </summary>
    [Fact]
    public void With_a_full_hold_nothing_golden_makes_it_fuller() => GameFixture.InGame(
        game =>
        {
            Open(ToggleEquipGroups.Goods);
            TestHand.Click(SceneObject.GetAll<GoodsRow>().Single(row => row.Goods.type == ItemType.Food));
            TestWindow.Step();
            TestHand.Click(SceneObject.GetAll<DeedButton>().Single());
            TestWindow.Step(2);
            // The refusal has to be visible as text, and the count below shows that not even a
            // part of the amount was loaded.
            Assert.Contains("UI_CantTakeLoot_NoFreeSpace".Translate(), TestHand.Texts());
            Assert.Equal(0, game.Player.ship.GetGoodsCount(ItemType.Food));

            TestHand.Strike(Key.Escape);
            Open(ToggleEquipGroups.Weapons);
            // An empty mount is chosen first, so the weapon would replace nothing and free no
            // space.
            TestHand.Click(SceneObject.GetAll<PlaceRow>().First(row => row.Place.Item is null));
            TestHand.Click(SceneObject.GetAll<ItemRow>().First(row => row.Item is Weapon && row is not PlaceRow));
            TestWindow.Step(2);
            // Without this check the next one would also pass on a screen that has no buttons at
            // all.
            Assert.NotEmpty(SceneObject.GetAll<DeedButton>());
            Assert.DoesNotContain(SceneObject.GetAll<DeedButton>(), button => button.Face.Kind == PennantKind.Gold);
        },
        game =>
        {
            Land(game);
            game.Player.port!.SellGoods(new Goods(ItemType.Food, 200));
            // The amount is read after Land has loaded its medicine and luxury, so the minerals
            // take exactly the space that is left. Filling the hold before Land would leave its
            // goods without room.
            game.Player.AddGoods(ItemType.Minerals, game.Player.ship.FreeSpace(), 1);
        });

    /// <summary>
    /// Prices seen on earlier visits must show up beside the goods in the market and again on the
    /// map. The setup makes those visits, so the player has something to remember.
    /// </summary>
    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void What_other_ports_paid_stands_with_the_goods_and_on_the_map(Language language) => GameFixture.InGame(
        game =>
        {
            Open(ToggleEquipGroups.Goods);
            // Holds what is known about medicine in other ports; the highest Pays among them is
            // the figure the market has to show.
            var known = KnownPrice.Elsewhere(game.Player).FindAll(price => price.Goods == ItemType.Medicine);
            string best = $"{known.Max(price => price.Pays)}";
            Settle();
            TestScreen.Keep("market-seen");
            string[] said = [.. SceneObject.GetAll<GoodsNewsList>().Single().GetAllBelow<Label>()
                .Select(label => label.Text)];
            Assert.Contains(best, said);
            Assert.Contains("UI_Market_Glut".Localize("<Count>", "50"), said);
            Assert.Contains("UI_Market_BoughtAt".Translate(), said);

            TestHand.Strike(Key.M);
            TestWindow.Step();
            ((MapScreen)GameScreens.Instance.Current!).Choose(known[^1].Port.GetStar());
            Settle();
            TestScreen.Keep("map-seen");
            // The non-breaking space before the number and the comma after it keep it from
            // matching inside a longer one: 34 is not found in 134 or 345.
            Assert.Contains(
                TestHand.Texts(), text => text.Contains($"\u00A0{known[^1].Pays}, "));
        },
        game =>
        {
            var home = game.Player.CurrentStar;
            // Home is appended last, so the fourth jump brings the player back and Land finds its
            // planet in the home star. The jumps charge no fuel, so the tank cannot cut the tour
            // short.
            foreach (var star in home.starDist.Take(3).Select(entry => entry.star).Append(home))
            {
                game.Player.JumpToStar(
                    IMovieService.STEP_NOW, star, default, default, wasVisible: false, chargeFuel: false);
            }

            Land(game);
            // The ref local writes into the element of shopGoods itself. The prices are set after
            // Land, because the port is known only then.
            ref var medicine = ref ((Planet)game.Player.port!).shopGoods[(int)ItemType.Medicine];
            (medicine.costSale, medicine.costBuy) = (40, 20);
        }, height: language == Language.Russian ? 720 : 1080, language: language);

    /// <summary>
    /// Follows one purse through a refused deal, an accepted one and a last small one. With a price
    /// of p the purse starts at 10p, nine units leave p, and the tenth unit takes all of that
    /// without a question.
    /// </summary>
    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void Most_of_the_purse_goes_for_goods_only_after_a_yes_and_one_is_enough(Language language) =>
        GameFixture.InGame(
            game =>
            {
                var player = game.Player;
                // A local function, so the hold is counted anew at each assertion.
                int Bought() => player.ship.GetGoodsCount(ItemType.Food);
                void Buy()
                {
                    TestWindow.StepSeconds(.5f);
                    TestHand.Click(SceneObject.GetAll<DeedButton>().Single());
                }

                // Stock is added before Open, so food is sure to be listed and the purse, not the
                // shelf, sets the limit.
                game.Player.port!.SellGoods(new Goods(ItemType.Food, 200));
                Open(ToggleEquipGroups.Goods);
                var food = SceneObject.GetAll<GoodsRow>().Single(row => row.Goods.type == ItemType.Food);
                // The price comes from the row's card, so the screen has to be open before the
                // purse can be set to ten times that price.
                player.propMoney = food.Card.Buy * 10;
                TestHand.Click(food);
                // One step down from the ten units the purse can pay for, which gives the nine
                // expected below.
                TestHand.Strike(Key.Minus);
                Buy();
                Settle();
                TestScreen.Keep("market-purse");
                TestHand.Strike(Key.Escape);
                // Escape must close the question and leave the hold without food.
                Assert.Equal((false, 0), (UIManager.Instance.HasOpenWindow, Bought()));

                Buy();
                TestHand.Strike(Key.Enter);
                // Nine units at p each took 9p out of 10p, so exactly one more unit can be paid
                // for.
                Assert.Equal((9, food.Card.Buy), (Bought(), player.propMoney));
                TestWindow.Step();
                TestHand.Strike(Key.Plus);
                Buy();
                // No window may be open here: a single unit is bought at once, even though it
                // empties the purse.
                Assert.Equal((false, 10), (UIManager.Instance.HasOpenWindow, Bought()));
                TestWindow.StepSeconds(.5f);
                TestScreen.Keep("market-no-money");
            },
            Land, language: language);

    /// <summary>
    /// Choosing a weapon picks a mount for it. Clicking that same mount must confirm the choice and
    /// not toggle it off.
    /// </summary>
    [Fact]
    public void A_click_on_the_mount_that_a_weapon_would_take_keeps_it() => GameFixture.InGame(
        _ =>
        {
            Open(ToggleEquipGroups.Weapons);
            TestHand.Click(SceneObject.GetAll<ItemRow>().First(row => row.Item is Weapon && row is not PlaceRow));
            TestWindow.Step();
            var places = SceneObject.GetAll<PlaceList>().Single();
            int mount = places.Chosen!.Value.Number;
            // Number counts from zero and the caption from one, so mount 0 is shown as 1.
            string fits = "UI_Shop_BuyFitTo".Localize("<Number>", $"{mount + 1}");
            Assert.Contains(fits, TestHand.Texts());

            TestHand.Click(SceneObject.GetAll<PlaceRow>().Single(row => row.Place.Number == mount));
            TestWindow.Step();
            Assert.Equal(mount, places.Chosen?.Number);
            Assert.Contains(fits, TestHand.Texts());
        },
        Land);

    /// <summary>
    /// With nothing better on the shelf, the shop names a port that has it and can set the course
    /// there. One case leaves the shelf empty, the other puts a worse engine on it.
    /// </summary>
    [Theory]
    [InlineData(Language.English, false)]
    [InlineData(Language.Russian, true)]
    public void A_shelf_without_anything_better_leads_to_a_port_that_has_it(Language language, bool hasOld) =>
        GameFixture.InGame(
            game =>
            {
                var player = game.Player;
                // All shops in the current star are emptied, stations included; otherwise a better
                // engine close by could turn up and the result would depend on the generated
                // stock.
                player.CurrentStar.planetList.ForEach(planet => planet.equipmentShop.Clear());
                player.CurrentStar.spaceBases.ForEach(station => station.equipmentShop.Clear());
                if (hasOld)
                {
                    var engine = ServiceLocator.Get<IItemService>()
                        .CreateItem(ItemType.Engine, 20, 1, OwnerType.People)!;
                    ((World.Items.Devices.Engine)engine).speed = player.ship.Engine!.speed - 1;
                    player.port!.SellEquip((Equipment)engine);
                }

                Open(ToggleEquipGroups.Engine);
                // Asked after the shelves have been changed, so the test expects the same seller
                // that the screen works out.
                var seller = player.NearestBetter(ToggleEquipGroups.Engine)!;
                Settle();
                TestScreen.Keep("shop-elsewhere");
                Assert.Contains(TestHand.Texts(), text => text.Contains(seller.Name));

                TestHand.Click("UI_Journal_LayRoute".Translate());
                TestWindow.Step();
                Assert.Equal(seller.GetStar(), player.Goal);
            },
            Land, language: language);

    /// <summary>
    /// Gathers the height of each button by its caption over three kinds of equipment. A caption
    /// that turns up at two heights has moved and fails the test.
    /// </summary>
    [Fact]
    public void Buttons_that_mean_the_same_keep_their_place() => GameFixture.InGame(
        game =>
        {
            var port = game.Player.port!;
            var items = ServiceLocator.Get<IItemService>();
            Dictionary<string, HashSet<int>> places = [];
            foreach (var type in (ItemType[])[ItemType.Engine, ItemType.Radar, ItemType.DefGenerator])
            {
                var ware = (Equipment)items.CreateItem(type, 20, 3, OwnerType.People)!;
                port.SellEquip(ware);
                Open(Item.GetToggleEquipGroupByType(type));
                SceneObject.GetAll<ItemList>().Single().Choose(ware);
                TestWindow.Step(3);
                foreach (var button in SceneObject.GetAll<DeedButton>())
                {
                    // TryAdd keeps a set that is already there, so heights from earlier rounds are
                    // not lost. The cast drops fractions: 812.0 and 812.6 both count as 812.
                    places.TryAdd(button.Face.Text, []);
                    places[button.Face.Text].Add((int)button.Bounds.Y);
                }

                // Closes the screen, so that Open in the next round starts from none.
                TestHand.Strike(Key.Escape);
            }

            // At least four different captions must have been met, or the check below would prove
            // little.
            Assert.True(places.Count > 3);
            Assert.All(places, place => Assert.Single(place.Value));
        },
        Land);

    /// <summary>
    /// Compares a hash of the galaxy before and after walking through each section, so a screen
    /// that alters the world merely by being shown or browsed is caught.
    /// </summary>
    [Fact]
    public void Looking_around_changes_nothing() => GameFixture.InGame(
        game =>
        {
            ulong before = WorldHash.Of(game.Galaxy);
            foreach (var group in Enum.GetValues<ToggleEquipGroups>())
            {
                Open(group);
                TestHand.Strike(Key.Down);
                TestWindow.Step(2);
                TestHand.Strike(Key.Down);
                TestWindow.Step(2);
                TestHand.Strike(Key.Escape);
            }
            // Shows that the last Escape really closed the screen, so the hash is taken with
            // nothing open.
            Assert.Null(GameScreens.Instance.Current);
            Assert.Equal(before, WorldHash.Of(game.Galaxy));
        },
        game =>
        {
            Land(game);
            Fill(game);
        });

    /// <summary>
    /// Calls the orders directly, without a screen. Buying a weapon, fitting it and selling the old
    /// one is a single deed and must ask for one sound, not three.
    /// </summary>
    [Fact]
    public void Each_deed_is_heard_once() => GameFixture.InGame(
        game =>
        {
            List<SFXType> heard = [];
            // Asked is static and outlives this test, so the handler has to be removed in the
            // finally block even when an assertion throws. Removal works because both method
            // groups name the same list and method.
            SoundManager.Asked += heard.Add;
            try
            {
                var (orders, ship) = (game.Orders, game.Player.ship);
                var ware = orders.GetEquipShopList()!.OfType<Weapon>().First();
                orders.Do(orders.BuyingAndFitting(ware, ship.GetEquipedWeapons()[0], fate: OldItem.IsSold));
                orders.Do(orders.SellingGoods(ItemType.Medicine, 3));
                Assert.Equal([SFXType.Buy, SFXType.Sell], heard);
            }
            finally
            {
                SoundManager.Asked -= heard.Add;
            }
        },
        Land);

    /// <summary>
    /// Digits go into the amount and are held to the 12 units aboard. Typing 7 gives 7, adding 5
    /// would make 75 and is cut to 12, and Backspace then takes the last digit of 12, leaving 1.
    /// </summary>
    [Fact]
    public void An_amount_can_be_typed_and_turned() => GameFixture.InGame(
        game =>
        {
            Open(ToggleEquipGroups.Goods);
            var amount = SceneObject.GetAll<AmountChoice>().Single();
            Assert.Equal(12, amount.Count);
            TestHand.Click(amount.Subtree().OfType<Label>().First(label => label.Text == "12"));
            TestHand.Type("7");
            Assert.Equal(7, amount.Count);
            TestHand.Type("5");
            Assert.Equal(12, amount.Count);
            TestHand.Strike(Key.Backspace);
            Assert.Equal(1, amount.Count);
            // Digit keys can also switch sections, as D1 does in the comparison test, so this
            // makes sure that typing a number did not leave the goods.
            Assert.Equal(ToggleEquipGroups.Goods, SceneObject.GetAll<MarketController>().Single().propState);
        },
        Land);

    /// <summary>
    /// After a deal the amount must be set again before Enter trades. Five of 12 units are sold and
    /// 7 stay; the second Enter sells nothing; Plus then makes it one unit, and 6 stay.
    /// </summary>
    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void Enter_pressed_again_after_a_deal_trades_nothing_more(Language language) => GameFixture.InGame(
        game =>
        {
            // Half a second passes after the key, so a late or repeated sale would still show in
            // the count.
            int SellAndCount()
            {
                TestHand.Strike(Key.Enter);
                TestWindow.StepSeconds(.5f);
                return game.Player.ship.GetGoodsCount(ItemType.Medicine);
            }

            Open(ToggleEquipGroups.Goods);
            TestHand.Click(SceneObject.GetAll<AmountChoice>().Single().Subtree().OfType<Label>()
                .First(label => label.Text == "12"));
            TestHand.Type("5");
            Assert.Equal(7, SellAndCount());
            Assert.Equal(7, SellAndCount());
            TestScreen.Keep("market-after-deal");
            TestHand.Strike(Key.Plus);
            Assert.Equal(6, SellAndCount());
        },
        Land, language: language);

    /// <summary>
    /// Rockets set against a fitted weapon make a tall comparison, and the buttons below it must
    /// still fit, even at a height of 720.
    /// </summary>
    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void The_longest_comparison_leaves_room_for_all_that_can_be_done(int height, Language language) =>
        GameFixture.InGame(
            game =>
            {
                var rockets = (Equipment)ServiceLocator.Get<IItemService>().CreateItem(
                    ItemType.Rocket, 30, 1, OwnerType.Zur)!;
                game.Player.port!.SellEquip(rockets);
                game.Player.ship.GetEquipedWeapons()[0].propDuration = 90;
                Open(ToggleEquipGroups.Weapons);
                TestHand.Click(SceneObject.GetAll<PlaceRow>().First(row => row.Place.Item is Weapon));
                TestHand.Click(Row(rockets));
                Settle();
                TestScreen.Keep("shop-rockets");
                // Panels that are hidden are left out, and exactly one visible panel is expected.
                var panel = SceneObject.GetAll<ItemPanel>().Single(panel => panel.IsActiveInHierarchy);
                // Buttons may reach into the lower half of the padding at most. With the panel's
                // bottom at 700 and a padding of 20, the limit is 690.
                Assert.All(panel.GetAllBelow<DeedButton>(), button =>
                    Assert.True(button.Bounds.Bottom <= panel.Bounds.Bottom - panel.Padding.Bottom / 2));
            },
            Land, height: height, language: language);

    /// <summary>
    /// Buys food through the screen with two lists, where Enter first asks for a count and then
    /// confirms it. The count offered is as much as the purse can pay for.
    /// </summary>
    [Fact]
    public void Everything_can_also_be_seen_in_two_long_lists() => GameFixture.InGame(
        game =>
        {
            game.Player.propMoney = 950;
            game.Player.port!.SellGoods(new Goods(ItemType.Food, 200));
            GameScreens.Instance.Show(new ShopController());
            TestWindow.Step();
            var wares = SceneObject.GetAll<ItemList>().First();
            var food = wares.Listed.Single(item => item.type == ItemType.Food);
            // The row has to be scrolled into view and given time to arrive, or the click could
            // miss it.
            wares.Reveal(food);
            TestWindow.StepSeconds(.5f);
            TestHand.Click(Row(food));
            Settle();
            TestScreen.Keep("shop-lists");
            TestHand.Strike(Key.Enter);
            TestWindow.Step();
            int price = game.Orders.BuyCost(food);
            int count = UIManager.Instance.GetWindow<UIModalCountable>()!.currentCount;
            // Integer division drops the rest: at a price of 30 the offer is 31 units, which cost
            // 930 and leave 20. The 200 units added to the stock keep the shelf from being the
            // limit at any price from 5 upwards.
            Assert.Equal(950 / price, count);
            Settle();
            TestHand.Strike(Key.Enter);
            Assert.Equal((count, 950 - count * price),
                (game.Player.ship.GetGoodsCount(ItemType.Food), game.Player.propMoney));
        },
        Land);

    /// <summary>
    /// Finds rows on the shelf and among the ship's places alike. Single throws when the item is
    /// not shown or is shown twice, so call it only with the right section open.
    /// </summary>
    private static ItemRow Row(Item item) => SceneObject.GetAll<ItemRow>().Single(row => row.Item == item);

    /// <summary>
    /// The step gives the screen a frame to build its rows before a test looks for them. Tests that
    /// call this more than once strike Escape in between.
    /// </summary>
    private static void Open(ToggleEquipGroups group)
    {
        GameScreens.Instance.Toggle(ScreenType.SHOP, group);
        TestWindow.Step();
    }

    /// <summary>
    /// Docks at the first planet of the current star whose owner is at or below Vize in the enum's
    /// order, and throws if there is none. Tests count on the figures: 12 medicine and a purse of
    /// 12,450.
    /// </summary>
    private static void Land(TestGame game)
    {
        var player = game.Player;
        player.SetPort(player.CurrentStar.planetList.First(planet => planet.owner <= OwnerType.Vize));
        player.propMoney = 12_450;
        // The last argument is the cost of the whole lot, here 12 * 34 = 408, not the price of one
        // unit.
        player.AddGoods(ItemType.Medicine, 12, 12 * 34);
        player.AddGoods(ItemType.Luxury, 4, 4 * 203);
    }

    /// <summary>Spare things of every kind, a bought route and some news.</summary>
    private static void Fill(TestGame game)
    {
        var player = game.Player;
        var items = ServiceLocator.Get<IItemService>();
        ItemType[] types = [ItemType.Radar, ItemType.LaserManufactured, ItemType.Engine, ItemType.CargoHook];
        foreach (var type in types)
            player.AddToStorage(items.CreateItem(type, 20, 1, OwnerType.People));
        player.AddToStorage(items.CreateMicroModule(0));
        // Taken from the whole galaxy by index, so the route and the news do not depend on where
        // the player has landed.
        var (from, to) = (game.Galaxy.planetList[0], game.Galaxy.planetList[1]);
        TradeRoute.Remember(ItemType.Arms, from, 84, to, 161);
        // The same key picks the text and is passed along with the news, so each entry needs a
        // matching GalaxyNews.Planet line.
        foreach (var key in (string[])["NeedArms", "ManyArms", "NeedArmsForRevolution", "ManyTechnics"])
            ServiceLocator.Get<IPlayerMessageService>().AddNewsMessage(
                $"GalaxyNews.Planet.{key}".Localize("<Star>", to.star.name, "<Planet>", to.Name), to, key);
    }

    /// <summary>
    /// Runs 40 steps of 0.05 seconds, two seconds in all, which lets movements end. Baking is
    /// finished before each step, since an earlier step may have asked for more of it.
    /// </summary>
    private static void Settle()
    {
        for (int i = 0; i < 40; i++)
        {
            Baking.Finish();
            TestWindow.StepSeconds(.05f);
        }
    }
}
