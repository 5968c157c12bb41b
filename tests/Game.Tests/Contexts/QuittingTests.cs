using Vexils.Game.Contexts;
using Vexils.Game.Tests.Ui;

namespace Vexils.Game.Tests.Contexts;

public sealed class QuittingTests
{
    [Fact]
    public void A_game_that_cannot_be_saved_keeps_the_window_open_once() => GameFixture.InGame(game =>
    {
        Directory.CreateDirectory(new SavePaths(game.Folder).TmpFilePath);
        GameFixture.StartDay(.5f);

        Assert.False(GameWindow.MayQuit!());
        TestWindow.StepSeconds(.5f);
        Assert.Contains("UI_Quit_SaveRefused".Translate(), TestHand.Texts());
        Assert.True(GameWindow.MayQuit!());
        Assert.Equal(2, game.TakeErrors().Count);
    });

    [Fact]
    public void Who_dies_in_the_last_day_still_chooses_how_to_come_back() => GameFixture.InGame(game =>
    {
        GameFixture.StartDay(.5f);
        game.Player.Die(GameTimeController.Instance.currentStep, true, null);
        Assert.True(GameWindow.MayQuit!());

        ContextManager.Instance.SwitchTo(GameContext.MAIN_MENU);
        GameFixture.Settle();
        Session.ResetGame();
        var load = new LoadGameCommand().Run();
        TestWindow.StepUntil(() => load.Finished);
        GameFixture.Settle();

        Assert.False(game.Player.isAlive);
        Assert.Contains("UI_GameOver_Text".Translate(), TestHand.Texts());
    });

    [Fact]
    public void The_settings_lead_back_to_the_menu_and_it_names_who_flies_where() => GameFixture.InGame(game =>
    {
        var (captain, star, day) = (game.Player.Name, game.Player.CurrentStar.name, game.Galaxy.turn);
        TestHand.Strike(Key.Escape);
        TestWindow.StepSeconds(.5f);
        TestHand.Click("Main menu");
        TestWindow.StepUntil(() => ContextManager.Instance.Current == GameContext.MAIN_MENU);
        GameFixture.Settle();
        TestWindow.StepSeconds(1);
        Assert.False(UIManager.Instance.WaitPanel.IsShown);
        TestScreen.Keep("menu-continue");
        Assert.Contains(TestHand.Texts(), text => text.StartsWith($"{captain}  ·  {star}"));

        TestHand.Click("Continue");
        TestWindow.StepUntil(() => ContextManager.Instance.Current == GameContext.SPACE);
        GameFixture.Settle();
        Assert.Equal((captain, day), (game.Player.Name, game.Galaxy.turn));
    });
}
