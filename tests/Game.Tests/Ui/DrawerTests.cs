/*
 * Tests the drawer, a window of shortcuts and tabs for looking into the running game. One test
 * runs a shortcut and checks that days still pass afterwards, the other goes through the tabs and
 * looks for their texts.
 */
using Vexils.Game.Online;
using Vexils.Game.Ui.Drawer;

namespace Vexils.Game.Tests.Ui;

public sealed class DrawerTests
{
    [Fact]
    public void A_shortcut_is_found_by_typing_and_the_game_goes_on_after_it() => GameFixture.InGame(game =>
    {
        new SceneObject("Drawer key").AddComponent<DrawerKey>();
        TestHand.Strike(Key.F9);
        TestScreen.Keep("drawer-shortcuts");

        int day = GameTimeController.Instance.totalDaysPast;
        // Typing narrows the list, and Enter takes what is left on top.
        TestHand.Type("hundred days");
        TestHand.Strike(Key.Enter);
        GameFixture.Settle();
        TestWindow.StepUntil(() => GameTimeController.Instance.totalDaysPast == day + 100);
        GameFixture.Settle();
        TestScreen.Keep("drawer-days-lived");

        TestHand.Strike(Key.F9);
        Assert.Empty(SceneObject.GetAll<DrawerWindow>());
        GameFixture.PlayDay();
        // One more day after the hundred shows that the shortcut has not left the game's time
        // standing still.
        Assert.Equal(day + 101, GameTimeController.Instance.totalDaysPast);
    });

    [Fact]
    public void Every_tab_can_be_looked_at() => GameFixture.InGame(game =>
    {
        // Listening has to begin before the line is logged, or the tab would not have it.
        LogTab.Listen();
        DrawerWindow.Toggle();
        TestHand.Click("Log");
        TestHand.Click("Info");
        Log.Info(LogCategoryType.UI, "A test was here");
        TestWindow.StepSeconds(.3f);
        Assert.Contains(TestHand.Texts(), text => text.Contains("A test was here"));
        TestScreen.Keep("drawer-log");
        TestHand.Click("Error");

        TestHand.Click("Timers");
        TestScreen.Keep("drawer-timers");

        TestHand.Click("Galaxy");
        TestScreen.Keep("drawer-galaxy");
        TestHand.Type(game.Player.CurrentStar.name);
        TestHand.Click($"Star '{game.Player.CurrentStar.name}'");
        TestWindow.Keep("drawer-galaxy-star");
        string opened = "";
        // Catches the path in place of opening it, so the test starts no other program and can
        // look for the same path on the screen.
        Contacts.Opener = path => opened = path;
        TestHand.Click("As a page");
        Assert.Contains(Path.Combine(opened, "GalaxyDump.html"), TestHand.Texts());

        TestHand.Click("Things");
        TestHand.Type("Torpedo");
        TestHand.Click("Torpedo");
        TestScreen.Keep("drawer-things");
        // Every model is made once, so one that throws fails the test even though it is never
        // shown.
        Assert.All(ThingsTab.Models, model => model.Make());
    });
}
