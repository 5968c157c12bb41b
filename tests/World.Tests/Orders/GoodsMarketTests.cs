using Vexils.World.Bodies.News;
using Vexils.World.Items.Cards;

namespace Vexils.World.Tests.Orders;

/// <summary>What the market knows, so that nobody has to note it down.</summary>
public sealed class GoodsMarketTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    private Player Player => game.Player;

    private GoodsCard Food => GoodsCard.Of(ItemType.Food, Player);

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_price_paid_is_the_average_of_what_is_still_aboard()
    {
        Player.AddGoods(ItemType.Food, 10, 100);
        Player.AddGoods(ItemType.Food, 10, 300);
        Assert.Equal((20, 20), (Food.Paid, Food.InHold));

        Player.SellGoods(ItemType.Food, 5);
        Assert.Equal(20, Food.Paid);
        Player.DropGoods(IMovieService.STEP_NOW, false, ItemType.Food, 15);
        Assert.Null(Food.Paid);
        Player.AddGoods(ItemType.Food, 1, 70);
        Assert.Equal(70, Food.Paid);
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
        foreach (var old in journal.GetMessages().GetValueOrDefault(PlayerMsgType.News, []))
            journal.DeleteMessage(old);
        int today = game.Galaxy.turn;
        journal.AddNewsMessageWithTurn("hungry once", today - PlanetNewsService.DaysInTheNews - 1, key: "NeedFood");
        journal.AddNewsMessageWithTurn("hungry", today - 2, key: "NeedFood");
        journal.AddNewsMessageWithTurn("thirsty", today - 1, key: "NeedAlcohol");
        journal.AddNewsMessageWithTurn("a harvest", today, key: "ManyFoodNeedTechnics");

        Assert.Equal(["a harvest", "hungry"], GoodsNews.Of(ItemType.Food).Select(news => news.text));
        Assert.Equal(["hungry"], GoodsNews.Of(ItemType.Medicine).Select(news => news.text));
    }
}
