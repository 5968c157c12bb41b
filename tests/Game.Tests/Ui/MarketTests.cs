using Vexils.Game.Ui.Market;
using Vexils.Game.Art.Models;
using Vexils.Game.Ui.Items;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Ui;

public sealed class MarketTests
{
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
            TestHand.Click(SceneObject.GetAll<ItemRow>().First(row => row.Item is Weapon && row is not PlaceRow));
            Settle();
            TestScreen.Keep("shop");

            TestHand.Strike(Key.D1);
            TestWindow.Step();
            TestHand.Click(SceneObject.GetAll<ItemRow>().First(row => row.Item is Hull));
            Settle();
            TestScreen.Keep("shop-hulls");

            TestHand.Click(SceneObject.GetAll<DeedButton>().First());
            Settle();
            TestScreen.Keep("shop-question");
        },
        Land, language: language);

    private static void Open(ToggleEquipGroups group)
    {
        GameScreens.Instance.Toggle(ScreenType.SHOP, group);
        TestWindow.Step();
    }

    private static void Land(TestGame game)
    {
        var player = game.Player;
        player.SetPort(player.CurrentStar.planetList.First(planet => planet.owner <= OwnerType.Vize));
        player.propMoney = 12_450;
        player.AddGoods(ItemType.Medicine, 12, 12 * 34);
        player.AddGoods(ItemType.Luxury, 4, 4 * 203);
    }

    private static void Settle()
    {
        for (int i = 0; i < 40; i++)
        {
            Baking.Finish();
            TestWindow.StepSeconds(.05f);
        }
    }
}
