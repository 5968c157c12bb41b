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
        TestHand.Type("hundred days");
        TestHand.Strike(Key.Enter);
        GameFixture.Settle();
        TestWindow.StepUntil(() => GameTimeController.Instance.totalDaysPast == day + 100);
        GameFixture.Settle();
        TestScreen.Keep("drawer-days-lived");

        TestHand.Strike(Key.F9);
        Assert.Empty(SceneObject.GetAll<DrawerWindow>());
        GameFixture.PlayDay();
        Assert.Equal(day + 101, GameTimeController.Instance.totalDaysPast);
    });
}
