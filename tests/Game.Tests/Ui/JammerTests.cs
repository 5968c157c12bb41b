/*
 * Plays the way from a dead science station to a running jammer as a player would, by clicking
 * shown texts and striking keys, and checks the station's state between steps. Both tests hand
 * GameFixture.InGame a scene to play and a setup that puts money and station in their starting
 * state. A click needs its target on the screen, so Settle has to run after an input before the
 * next one looks for a text. Strike already does that for keys.
 */
using Vexils.Game.Art.Models;
using Vexils.Game.Space.Hand;
using Vexils.Game.Ui.Jammers;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Ui;

public sealed class JammerTests
{
    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void A_jammer_is_connected_in_space_and_brought_to_life_on_its_screen(int height, Language language) =>
        GameFixture.InGame(
            game =>
            {
                var station = game.Player.CurrentStar.techLevelStation!;
                SpaceSelection.Select(station);
                Settle();
                TestScreen.Keep("science-module-target");
                TestHand.Click("UI_Target_Connect".Translate());
                Settle();
                TestScreen.Keep("science-module-connect");
                Strike(Key.Enter);
                // The setup left isAlive false and platinum at 7. Enter must bring the station to
                // life without touching the platinum.
                Assert.Equal((true, 7), (station.isAlive, game.Player.propPlatinum));

                TestHand.Click("UI_Target_Enter".Translate());
                Settle();
                TestScreen.Keep("science-module-research");
                TestHand.Click("UI_Jammer_TabJammer".Translate());
                Settle();
                Assert.Equal(ScreenType.JAMMER, UIManager.Instance.CurrentScreen());
                TestScreen.Keep("science-module-broken");

                Strike(Key.Enter);
                Assert.True(station.IsJammerRepaired());
                TestScreen.Keep("science-module-empty");
                // These programs reach the storage behind the back of a screen that is already
                // open, so it's told to refresh and given time before a row is looked up. The
                // first row must then be a WeaponBlocking one, as the download below is checked
                // against it.
                game.Player.AddToStorage(new JammerProgram(ProgramType.WeaponBlocking));
                game.Player.AddToStorage(new JammerProgram(ProgramType.WeaponBlocking));
                game.Player.AddToStorage(new JammerProgram(ProgramType.Shock));
                GameScreens.Instance.Current!.RefreshSoon();
                Settle();
                TestHand.Click(SceneObject.GetAll<ProgramRow>().First());
                Settle();
                TestScreen.Keep("science-module");

                Strike(Key.Enter);
                Assert.Equal(ProgramType.WeaponBlocking, station.GetDownloadProgramType());
                TestScreen.Keep("science-module-running");
                TestHand.Click("UI_Jammer_UnloadShort".Translate());
                Settle();
                TestScreen.Keep("science-module-question");
                // Unloading only asks a question at first. This Enter answers it, and the jammer
                // is off after that.
                Strike(Key.Enter);
                Assert.False(station.IsJammerTurnedOn());
            },
            game =>
            {
                (game.Player.propMoney, game.Player.propPlatinum) = (100_000, 7);
                game.Player.CurrentStar.techLevelStation!.isAlive = false;
            },
            height: height, language: language);

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void Where_klings_rule_the_repair_is_told_of_before_the_connection(int height, Language language) =>
        GameFixture.InGame(
            game =>
            {
                string warning = "UI_Jammer_OnlyCubits".Translate();
                SpaceSelection.Select(game.Player.CurrentStar.techLevelStation!);
                Settle();
                TestHand.Click("UI_Target_Connect".Translate());
                Settle();
                TestScreen.Keep("science-module-connect-klings");
                // The expected price comes from the same order the game would carry out, so the
                // test holds when prices change. It's read before Enter, while the repair is still
                // to be done.
                int cubits = Orders.RepairingJammer(game.Player.CurrentStar.techLevelStation!, GameCurrency.CUBITS_REAL)
                    .Price.Cubits;
                string price = "UI_Jammer_RepairInCubits".Localize("<Count>", $"{cubits}");
                Assert.Contains(TestHand.Texts(), text => text.Contains(price));
                Strike(Key.Enter);
                TestHand.Click("UI_Target_Enter".Translate());
                Settle();
                TestHand.Click("UI_Jammer_TabJammer".Translate());
                Settle();
                TestScreen.Keep("science-module-broken-klings");
                // Here a whole shown text must equal the warning, while the price above may stand
                // inside a longer text.
                Assert.Contains(warning, TestHand.Texts());
            },
            game =>
            {
                game.Player.propMoney = 100_000;
                game.Player.CurrentStar.techLevelStation!.isAlive = false;
                game.Player.CurrentStar.status.owners = StarOwners.Klings;
            },
            height: height, language: language);

    private static void Strike(Key key)
    {
        TestHand.Strike(key);
        GameFixture.Settle();
        Settle();
    }

    /// <summary>
    /// Steps 30 times .05, which is 1.5 seconds of window time. Baking is finished ahead of each
    /// step, so that no step runs with baking left over from the one before.
    /// </summary>
    private static void Settle()
    {
        for (int i = 0; i < 30; i++)
        {
            Baking.Finish();
            TestWindow.StepSeconds(.05f);
        }
    }
}
