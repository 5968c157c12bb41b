/*
 * Opens the hangar from the bottom bar and checks its guests, the repair of the own ship, scanning
 * by click and a visit to a settled character. Two tests share LandAmongOthers, which lands a
 * damaged ship with money on a busy planet, while the visit builds its own scene. Input goes
 * through the scripted hand, mostly by visible text, and the results are read from the texts on
 * screen, the current screen and the player's state.
 */
using Vexils.Game.Ui.Hangar;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Ui;

public sealed class HangarTests
{
    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void The_ships_that_landed_stand_there_and_the_worn_parts_have_their_prices(int height, Language language) =>
        GameFixture.InGame(game =>
        {
            var player = game.Player;
            TestHand.Click("UI_BottomBar_Hangar".Translate());
            GameFixture.Settle();
            TestScreen.Keep("hangar");
            // Looks at no more than the first four who landed. An empty list would pass, which is
            // why the setup picks the planet with the most of them.
            Assert.All(player.port!.GetLandedActors().Take(4),
                guest => Assert.Contains(guest.Name, TestHand.Texts()));

            // The price has to be asked before Enter, since it depends on damage that the repair
            // removes.
            int money = player.propMoney, price = game.Orders.RepairingAll().Price.Credits;
            TestHand.Strike(Key.Enter);
            Assert.Equal((money - price, false), (player.propMoney, player.ship.HasBrokenRepairableItems()));
            TestScreen.Keep("hangar-repaired");
        }, LandAmongOthers, height: height, language: language);

    [Fact]
    public void A_click_scans_a_ship_and_leads_back_but_a_pull_only_turns_the_own_one() => GameFixture.InGame(game =>
    {
        TestHand.Click("UI_BottomBar_Hangar".Translate());
        TestWindow.Step(2);
        // The own ship is expected in the last mooring, and its first button is the area to pull.
        var own = SceneObject.GetAll<Mooring>().Last().Children.OfType<Button>().First().Bounds.Centre;
        TestHand.Drag(own, own + new Vector2(120, 0));
        // A pull of 120 units begins and ends with the mouse button on or near the ship, yet
        // mustn't count as a click, which would open the scan.
        Assert.Equal(ScreenType.HANGAR, GameScreens.Instance.Current?.Type);

        // The player can be among the landed actors and is left out, so that the click falls on a
        // stranger.
        TestHand.Click(game.Player.port!.GetLandedActors().First(actor => actor != game.Player).Name);
        Assert.Equal(ScreenType.SCAN_SHIP, GameScreens.Instance.Current?.Type);
        TestHand.Strike(Key.Escape);
        GameFixture.Settle();
        Assert.Equal(ScreenType.HANGAR, GameScreens.Instance.Current?.Type);
        TestScreen.Keep("hangar-turned");
    }, LandAmongOthers);

    [Fact]
    public void A_steward_who_has_settled_can_be_visited() => GameFixture.InGame(
        game =>
        {
            TestHand.Click("UI_BottomBar_Hangar".Translate());
            TestWindow.Step(2);
            TestHand.Click(ServiceLocator.Get<IDominatorService>().ravuvu!.Name);
            GameFixture.Settle();
            TestHand.Strike(Key.Enter);
            GameFixture.Settle();
            TestScreen.Keep("talk-neighbour");
            Assert.Contains(TestHand.Texts(), text => text.Contains("a neighbour who snores"));
            Assert.DoesNotContain("UI_Talk_Scan".Translate(), TestHand.Texts());
            // Picks the first answer, after which the greeting has to be gone. That shows that the
            // talk really moved on.
            TestHand.Strike(Key.D1);
            GameFixture.Settle();
            Assert.DoesNotContain(TestHand.Texts(), text => text.Contains("a neighbour who snores"));
        },
        game =>
        {
            var ravuvu = ServiceLocator.Get<IDominatorService>().ravuvu!;
            var home = game.Player.CurrentStar.FirstResidentialPlanet()!;
            game.Player.SetProgram(ProgramType.Intercom, 1);
            ravuvu.SetPort(home);
            // The scenario's record of the landing place has to name the same planet as the port
            // set above, and the player lands there too so that both meet in one hangar.
            ServiceLocator.Get<IScenarioService>().Globals.MS_Ravuvu_Landing = home.id;
            game.Galaxy.ravuvuLanding = 1;
            game.Player.SetPort(home);
        });

    /// <summary>
    /// Among the planets whose owner comes no later than Vize in the enum, takes the one with the
    /// most landed actors. Worn parts and a hull short of 40 points give the repair something to
    /// cost, and 5000 credits are there to pay for it.
    /// </summary>
    private static void LandAmongOthers(TestGame game)
    {
        var (player, ship) = (game.Player, game.Player.ship);
        player.SetPort(player.CurrentStar.planetList.Where(planet => planet.owner <= OwnerType.Vize)
            .MaxBy(planet => planet.GetLandedActors().Length)!);
        player.propMoney = 5000;
        (ship.Engine!.propDuration, ship.Radar!.propDuration, ship.FuelTank!.propDuration) = (74, 30, 55);
        ship.propHull.hitPoints -= 40;
    }
}
