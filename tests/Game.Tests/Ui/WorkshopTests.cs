using Vexils.Game.Art.Models;
using Vexils.Game.Ui.Items;
using Vexils.Game.Ui.Workshop;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Ui;

public sealed class WorkshopTests
{
    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void A_specialist_makes_a_laser_better_for_the_price_on_the_button(int height, Language language) =>
        GameFixture.InGame(
            game =>
            {
                TestHand.Click("UI_BottomBar_Workshop".Translate());
                Settle();
                TestScreen.Keep("armory-opened");

                var laser = game.Player.ship.GetEquipedWeapons()[0];
                Choose(laser);
                TestHand.Strike(Key.Right);
                TestHand.Click(SceneObject.GetAll<FeaturePlate>().First());
                Settle();
                TestScreen.Keep("armory");

                int money = game.Player.propMoney, damage = laser.maxDamage;
                int price = game.Orders.Upgrading(laser, UpgradeItemFeature.WeaponDamage, SpecialistLevel.Mid)
                    .Price.Credits;
                TestHand.Strike(Key.Enter);
                TestWindow.StepSeconds(.2f);
                TestWindow.Keep("armory-sparks");
                Assert.Equal((1, money - price), (laser.researchLevel, game.Player.propMoney));
                Assert.True(laser.maxDamage > damage);
                Assert.Empty(SceneObject.GetAll<DeedButton>());
            },
            game => Land(game, game.Player.CurrentStar.planetList.First(planet => planet.owner <= OwnerType.Vize)),
            height: height, language: language);

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void A_module_and_a_thing_find_each_other(Language language) => GameFixture.InGame(
        game =>
        {
            GameScreens.Instance.Toggle(ScreenType.ARMORY, ArmoryTab.SetMicromodule);
            Settle();
            var laser = game.Player.ship.GetEquipedWeapons()[0];
            Choose(laser);
            Settle();
            TestScreen.Keep("micromodules-none");
            var lists = SceneObject.GetAll<ItemList>().ToList();
            Assert.All(lists[1].Listed.Cast<MicroModule>(), module =>
                Assert.True(MicroModule.MayAddToItem(module.GetMicromodule(), laser)));

            var module = lists[1].Listed.Cast<MicroModule>()
                .First(module => !MicroModule.MayAddToItem(module.GetMicromodule(), game.Player.ship.propHull));
            Choose(module);
            Settle();
            TestScreen.Keep("micromodules");
            Choose(module);
            TestWindow.Step(2);
            Choose(module); // in the middle of rolling up
            Settle();
            Assert.True(SceneObject.GetAll<ModulePanel>().Single().IsActive);
            TestHand.Strike(Key.Enter);
            TestWindow.StepSeconds(.1f);
            TestWindow.Keep("micromodules-joining");
            Settle();
            Assert.Equal((true, false), (laser.HasMicromodule(), game.Player.ship.Contains(module)));
            Assert.Equal(
                game.Player.ship.GetEquipmentList().Count(item =>
                    ItemKinds.IsShipEquipments(item.type, true) && !item.HasMicromodule()),
                lists[0].Listed.Count);
            Assert.Contains(SceneObject.GetAll<ThingCard>().Single().GetAllBelow<Label>(),
                label => label.Text.EndsWith(module.propName));
            TestScreen.Keep("micromodules-fitted");
        },
        game =>
        {
            Land(game, game.Player.CurrentStar.planetList.First(planet => planet.owner <= OwnerType.Vize));
            var laser = game.Player.ship.GetEquipedWeapons()[0];
            var numbers = Enumerable.Range(0, MicromoduleConfig.Instance.mMicroModuls.Length)
                .Where(number => !Equipment.ModuleInfo(number).special)
                .GroupBy(number => MicroModule.MayAddToItem(number, laser)).SelectMany(kind => kind.Take(4));
            foreach (var number in numbers)
                game.Player.AddToStorage(ServiceLocator.Get<IItemService>().CreateMicroModule(number));
        },
        language: language);

    [Theory]
    [InlineData(Language.English, 1080)]
    [InlineData(Language.Russian, 720)]
    public void Scientists_take_what_klings_leave_behind(Language language, int height) => GameFixture.InGame(
        game =>
        {
            // Whoever is about to sell one hears of their price.
            var find = KlingScrap.Aboard(game.Player.ship).First();
            Front.Flow.OpenScreen(ScreenType.FIT, find);
            Settle();
            TestHand.Click("UI_Fitting_Sell".Translate());
            Settle();
            TestScreen.Keep("armory-research-pays-more");
            string question = string.Join('\n', TestHand.Texts());
            TestHand.Strike(Key.Escape);
            Settle();

            GameScreens.Instance.Toggle(ScreenType.ARMORY, ArmoryTab.Research);
            Settle();
            Choose(find);
            Settle();
            TestScreen.Keep("armory-research");
            int purse = game.Player.propMoney;
            TestHand.Strike(Key.Enter);
            TestWindow.StepSeconds(.1f);
            TestWindow.Keep("armory-research-handing");
            Assert.False(game.Player.ship.Contains(find));
            Assert.Contains("UI_Market_ResearchPays".Localize(
                "<Money>", Numbers.Grouped(game.Player.propMoney - purse)), question);

            TestHand.Click("UI_Workshop_TabPrograms".Translate());
            Settle();
            foreach (var row in SceneObject.GetAll<ItemRow>().Take(2).ToList())
                TestHand.Click(row);
            Settle();
            TestScreen.Keep("armory-programs");

            game.Galaxy.GiveRurerToJammerProgramReserch(game.Galaxy.GetNeedRurerToJammerProgramReserchCount());
            TestHand.Strike(Key.Enter);
            TestWindow.Step();
            TestHand.Strike(Key.Enter);
            Settle();
            TestScreen.Keep("armory-programs-reward");
            TestHand.Click(Screen.Size / 2);
            TestWindow.StepSeconds(.2f);
            TestWindow.Keep("armory-programs-flight");
            Settle();
            Assert.Single(game.Player.ship.GetAllProgram());
            Assert.Equal(ScreenType.ARMORY, GameScreens.Instance.Current?.Type);

            game.Player.propPlatinum = 20;
            TestWindow.Step();
            TestHand.Click("UI_Workshop_Disk4".Translate());
            Settle();
            TestHand.Click(Screen.Size / 2);
            GameFixture.Settle();
            TestScreen.Keep("armory-programs-disk");
            Assert.Equal(2, game.Player.ship.GetAllProgram().Count);
            Assert.Equal(4, game.Player.propPlatinum);
        },
        game =>
        {
            Land(game, game.Galaxy.allActors.OfType<SpaceBase>().First(port => port.shipType == TShipType.ScienceBase));
            foreach (var number in Enumerable.Range(0, 6))
                game.Player.AddToStorage(ServiceLocator.Get<IItemService>()
                    .CreateUselessItem("Remains", (RurerSeries)(number % 3), number * 7));
        },
        height: height, language: language);

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void Whoever_is_dearer_and_no_better_offers_no_gain(int height, Language language) => GameFixture.InGame(
        game =>
        {
            TestHand.Click("UI_BottomBar_Workshop".Translate());
            TestWindow.Step();
            Choose(game.Player.ship.propHull);
            TestHand.Click(SceneObject.GetAll<FeaturePlate>().Single());
            Settle();
            TestScreen.Keep("armory-no-better");
            Assert.Single(TestHand.Texts(), text => text == "+1");
            Assert.Equal(2, TestHand.Texts().Count(text => text == "UI_Workshop_NoBetter".Translate()));
        },
        game => Land(game, game.Player.CurrentStar.planetList.First(planet => planet.owner <= OwnerType.Vize)),
        height: height, language: language);

    [Fact]
    public void A_small_workshop_raises_all_figures_of_a_part_at_once() => GameFixture.InGame(
        game =>
        {
            UIManager.Instance.LoadMenu("Research", new ResearchPanel());
            Settle();
            var engine = game.Player.ship.Engine!;
            Choose(engine);
            foreach (var plate in SceneObject.GetAll<FeaturePlate>().ToList())
                TestHand.Click(plate);
            TestHand.Strike(Key.Enter);
            Assert.Equal(2, engine.researchLevel);
        },
        game => Land(game, game.Player.CurrentStar.planetList.First(planet => planet.owner <= OwnerType.Vize)));

    private static void Land(TestGame game, IHasSpaceport port)
    {
        game.Player.SetPort(port);
        game.Player.propMoney = 12_450;
    }

    private static void Choose(Item item) =>
        TestHand.Click(SceneObject.GetAll<ItemRow>().Single(row => row.Item == item));

    private static void Settle()
    {
        for (int i = 0; i < 30; i++)
        {
            Baking.Finish();
            TestWindow.StepSeconds(.05f);
        }
    }
}
