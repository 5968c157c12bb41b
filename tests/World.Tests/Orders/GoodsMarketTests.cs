/*
 * Checks what the player is told about goods: the price paid for those aboard, the prices known at
 * other ports, the routes last bought and the news that concerns them. The tests write shop
 * prices, messages and the turn directly into the game, move or land the player, and then read
 * GoodsCard, KnownPrice, TradeRoute or GoodsNews. Time passes only where a test raises the turn,
 * and that is how knowledge is made to grow old.
 */
using Vexils.World.Bodies.News;
using Vexils.World.Items.Cards;
using Vexils.World.Tests.Characters;

namespace Vexils.World.Tests.Orders;

/// <summary>What the market knows, so that nobody has to note it down.</summary>
public sealed class GoodsMarketTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    private Player Player => game.Player;

    /// <summary>
    /// Made anew at each use, so it tells the state of the hold and the port at that moment.
    /// </summary>
    private GoodsCard Food => GoodsCard.Of(ItemType.Food, Player);

    /// <summary>
    /// Searched again at each use. A test that changes owners or what is visible may get another
    /// planet from the next call.
    /// </summary>
    private Planet Abroad => game.Galaxy.planetList.First(planet =>
        planet is { inNormalOwner: true, star.VisibleOnMap: true } && planet.star != game.Home().star);

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_price_paid_is_the_average_of_what_is_still_aboard()
    {
        Player.AddGoods(ItemType.Food, 10, 100);
        // The last number is the sum paid for the whole lot: 100 and 300 for 20 units make 20
        // apiece. Selling some leaves that average alone.
        Player.AddGoods(ItemType.Food, 10, 300);
        Assert.Equal((20, 20), (Food.Paid, Food.InHold));

        Player.SellGoods(ItemType.Food, 5);
        Assert.Equal(20, Food.Paid);
        Player.DropGoods(IMovieService.STEP_NOW, false, ItemType.Food, 15);
        Assert.Null(Food.Paid);
        // The hold was emptied before, so the old average of 20 must not be mixed into the new
        // price of 70.
        Player.AddGoods(ItemType.Food, 1, 70);
        Assert.Equal(70, Food.Paid);
    }

    /// <summary>
    /// The first two numbers are shares of the usual cost, for what the port asks and what it pays.
    /// At 1.2 and 1 the goods are neither wanted nor plentiful. At 1.2 and .6 the low payment alone
    /// makes them plentiful.
    /// </summary>
    [Theory]
    [InlineData(2, 1.5f, true, false)]
    [InlineData(1.2f, 1, false, false)]
    [InlineData(1.2f, .6f, false, true)]
    [InlineData(.5f, .4f, false, true)]
    public void Goods_are_wanted_where_the_port_pays_much_and_plentiful_where_it_asks_or_pays_little(
        float asks, float pays, bool isWanted, bool isPlentiful)
    {
        int usual = game.Galaxy.GetGoodsInfo(ItemType.Food).AverageCost;
        game.Home().shopGoods[(int)ItemType.Food] =
            new TShopGoods { count = 9, costSale = (int)(asks * usual), costBuy = (int)(pays * usual) };
        Player.CheatLand(game.Home());
        Assert.Equal((isWanted, isPlentiful), (Food.IsWanted, Food.IsPlentiful));
    }

    [Fact]
    public void Nobody_buys_more_goods_than_the_hold_has_room_for()
    {
        Player.EmptyHold();
        Player.CheatLand(game.Home());
        Player.propMoney = 1_000_000;
        int room = Player.ship.FreeSpace();
        // Stock and money are more than enough, so only the room can be the reason for the
        // refusal.
        game.Home().shopGoods[(int)ItemType.Food].count = room + 1;

        Assert.False(game.Orders.Do(game.Orders.BuyingGoods(ItemType.Food, room + 1)));
        Assert.True(game.Orders.Do(game.Orders.BuyingGoods(ItemType.Food, room)));
        Assert.NotNull(game.Orders.WhyNot(game.Orders.BuyingGoods(ItemType.Food, 1)));
    }

    [Fact]
    public void What_a_star_paid_is_known_elsewhere_as_it_was_when_the_player_left_until_it_is_too_old()
    {
        var home = game.Home();
        // The second price is lower than the first and must still replace it, since the latest
        // visit counts and not the best price.
        foreach (int price in new[] { 36, 19 })
        {
            game.Galaxy.turn++;
            home.shopGoods[(int)ItemType.Food] = new TShopGoods { count = 9, costSale = price, costBuy = price };
            Assert.Equal((game.Galaxy.turn, price), FoodAt(home));
            Player.MoveToStar(Abroad.star);
            // The port changes its price once the player is away, and what the player knows must
            // stay at the price seen on leaving.
            home.shopGoods[(int)ItemType.Food].costBuy = 50;
            Assert.Equal((game.Galaxy.turn, price), FoodAt(home));
            Player.MoveToStar(home.star);
        }

        Player.MoveToStar(Abroad.star);
        game.Galaxy.turn++;
        // A payment remembered with a route and a price merely heard both replace what a visit
        // told, if they are newer. FoodAt demands a single entry, so the older ones must not be
        // listed beside them.
        TradeRoute.Remember(ItemType.Food, Abroad, 30, home, 41);
        Assert.Equal((game.Galaxy.turn, 41), FoodAt(home));
        game.Galaxy.turn++;
        new KnownPrice(game.Galaxy.turn, home, ItemType.Food, 36).Hear();
        Assert.Equal((game.Galaxy.turn, 36), FoodAt(home));
        game.Galaxy.turn += KnownPrice.DaysOfUse + 1;
        Assert.DoesNotContain(KnownPrice.Elsewhere(Player), price => price.Port == home);

        (int, int) FoodAt(Planet port) => Assert.Single(
            KnownPrice.Elsewhere(Player).Where(price => price.Port == port && price.Goods == ItemType.Food)
                .Select(price => (price.Day, price.Pays)));
    }

    [Fact]
    public void Only_other_markets_have_prices()
    {
        // The port where the player stands is left out, and so are planets without a council.
        // Ports that are not planets may appear.
        Player.CheatLand(game.Home());
        Assert.All(KnownPrice.Elsewhere(Player), price => Assert.True(
            price.Port != game.Home() && price.Port is not Planet { HasCouncil: false }));
    }

    [Fact]
    public void No_price_leads_to_a_ban_an_arrest_or_death()
    {
        (Abroad.goverment, Abroad.race) = (GovermentType.Democracy, RaceType.Zur);
        new KnownPrice(game.Galaxy.turn, Abroad, ItemType.Arms, 120).Hear();
        new KnownPrice(game.Galaxy.turn, Abroad, ItemType.Food, 36).Hear();
        Assert.Contains(ItemType.Food, GoodsBought());
        Assert.DoesNotContain(ItemType.Arms, GoodsBought());
        // War hides the prices of the port but does not wipe them out: they are back as soon as
        // relations are good.
        Abroad.SetRelationTypeToActor(Player, RelationType.War);
        Assert.Empty(GoodsBought());
        Abroad.SetRelationTypeToActor(Player, RelationType.Good);
        Assert.NotEmpty(GoodsBought());

        var klings = game.Galaxy.starList.First(star => star.status.owners == StarOwners.Klings);
        // Kept in variables, because Abroad may lead to another planet once the star has changed
        // hands.
        var (place, deadly) = (Abroad, Abroad.star);
        deadly.status.owners = klings.status.owners;
        Assert.Contains(deadly, Player.DeadlyStars());
        Assert.DoesNotContain(KnownPrice.Elsewhere(Player), price => price.Port == place);

        IEnumerable<ItemType> GoodsBought() =>
            KnownPrice.Elsewhere(Player).Where(price => price.Port == Abroad).Select(price => price.Goods);
    }

    [Fact]
    public void The_best_buyer_pays_clearly_more_than_the_goods_cost_here()
    {
        Player.CheatLand(game.Home());
        game.Home().shopGoods[(int)ItemType.Arms] = new TShopGoods { count = 9, costSale = 100, costBuy = 60 };
        var arms = GoodsCard.Of(ItemType.Arms, Player);
        // The port here asks 100, and one credit more is too little to be worth the trip, while
        // 110 is enough.
        Assert.Null(Best(Offer(101)));
        Assert.Equal(110, Best(Offer(80), Offer(110), Offer(106))?.Pays);
        var neighbour = Abroad.star.planetList.First(planet => planet != Abroad);
        var near = Offer(110) with { Port = neighbour };
        // The offer of 115 is at a port rated 10, the one of 110 at a port rated 4. The lower
        // rating outweighs the 5 credits.
        Assert.Equal(near, Best(Offer(115), near));

        KnownPrice? Best(params KnownPrice[] known) => arms.BestBuyer(known, port => port == Abroad ? 10 : 4);

        KnownPrice Offer(int pays) => new(game.Galaxy.turn, Abroad, ItemType.Arms, pays);
    }

    [Fact]
    public void The_prices_of_an_old_haunt_are_forgotten_no_sooner_than_others()
    {
        for (int visit = 0; visit < 2; visit++)
        {
            Player.MoveToStar(game.Home().star);
            Player.MoveToStar(Abroad.star);
            // Buries the visit under many later events, so the price at home must survive a long
            // journal.
            for (int deed = 0; deed < 600; deed++)
                ServiceLocator.Get<IPlayerEventService>().NewEvent("TakeLoot");
        }

        Assert.Contains(KnownPrice.Elsewhere(Player), price => price.Port == game.Home());
    }

    [Fact]
    public void The_last_payment_at_a_business_centre_is_remembered_with_all_its_routes_for_a_while()
    {
        var (from, to) = (game.Galaxy.planetList[0], game.Galaxy.planetList[1]);
        Assert.Empty(TradeRoute.LastBought());
        Buy(ItemType.Arms);
        game.Galaxy.turn++;
        Buy(ItemType.Food);
        Buy(ItemType.Luxury);

        // Only the routes of the latest day of buying are given, in the order they were bought.
        // The arms of the day before are left out.
        Assert.Equal(
            [
                new TradeRoute(game.Galaxy.turn, ItemType.Food, from, 30, to, 45),
                new TradeRoute(game.Galaxy.turn, ItemType.Luxury, from, 30, to, 45),
            ],
            TradeRoute.LastBought());

        game.Galaxy.turn += TradeRoute.DaysOfUse + 1;
        Assert.Empty(TradeRoute.LastBought());

        void Buy(ItemType goods) => TradeRoute.Remember(goods, from, 30, to, 45);
    }

    [Fact]
    public void News_of_a_shortage_stands_with_the_goods_that_it_makes_dear()
    {
        var journal = ServiceLocator.Get<IPlayerMessageService>();
        // The news the game began with is removed, as the lists below are compared in full.
        foreach (var old in journal.GetMessages().GetValueOrDefault(PlayerMsgType.News, []))
            journal.DeleteMessage(old);
        int today = game.Galaxy.turn;
        // One day older than news may be, so it is missing below although its key fits.
        journal.AddNewsMessageWithTurn("hungry once", today - PlanetNewsService.DaysInTheNews - 1, key: "NeedFood");
        journal.AddNewsMessageWithTurn("hungry", today - 2, key: "NeedFood");
        journal.AddNewsMessageWithTurn("thirsty", today - 1, key: "NeedAlcohol");
        journal.AddNewsMessageWithTurn("a harvest", today, key: "ManyFoodNeedTechnics");

        // The newest comes first. The key decides which goods a message belongs to, and one key
        // can serve several: the hunger stands with medicine too.
        Assert.Equal(["a harvest", "hungry"], GoodsNews.Of(ItemType.Food).Select(news => news.text));
        Assert.Equal(["hungry"], GoodsNews.Of(ItemType.Medicine).Select(news => news.text));
    }

    [Fact]
    public void News_of_a_revolution_stands_with_all_goods_whose_prices_it_names()
    {
        game.Home().Revolution();
        string news = ServiceLocator.Get<IPlayerMessageService>().GetMessages()[PlayerMsgType.News][^1].text;
        // Makes sure that the news names prices at all, or the loop could pass with no goods in
        // it.
        Assert.Contains(" cr", news);
        for (var goods = ItemType.Food; goods <= ItemType.Narcotics; goods++)
        {
            // GetGoodsName counts from one higher than the enum. The check goes both ways: goods
            // named in the text must have the news, and others must not.
            Assert.Equal(news.Contains($" {ItemTexts.GetGoodsName((int)goods + 1)}: "),
                GoodsNews.Of(goods).Any(told => told.text == news));
        }
    }
}
