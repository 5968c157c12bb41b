using Vexils.Game.Contexts;
using Vexils.Game.Tests.Ui;
using Vexils.Game.Tests.Ui.Guidance;
using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Hud.Bars;

namespace Vexils.Game.Tests;

/// <summary>From 'New game' to the first reward, by somebody who only clicks where the needle points.</summary>
public sealed class FirstHourTests
{
    private static ITutorialService Tutorial => ServiceLocator.Get<ITutorialService>();

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void A_beginner_is_led_to_the_first_reward(int height, Language language) => GameFixture.AtTitle(game =>
    {
        int step = 0;
        void Keep(string name)
        {
            TestWindow.StepSeconds(.5f);
            TestScreen.Keep($"first-hour-{++step:00}-{name}");
        }

        Begin();
        int money = game.Player.propMoney;
        var captain = new LedCaptain
        {
            Sees = place =>
            {
                Keep($"{place.Spot.Name}");
                Assert.False(Guide.Instance.Lesson!.IsVeiled && IsMarketLit, "What the veil closes is lit.");
            },
        };
        captain.Follow(() => !Tutorial.IsTutorialActive());
        captain.Settle();
        captain.StepSeconds(3);
        Keep("home");
        var quest = ServiceLocator.Get<IQuestService>().GetActorQuests(game.Player).Single();
        Assert.Equal(money + 2000 + quest.summ, game.Player.propMoney);
        Assert.Single(SceneObject.GetAll<TaskSign>());
    }, height, language);

    [Fact]
    public void Whoever_knows_the_way_is_left_alone() => GameFixture.AtTitle(game =>
    {
        Begin();
        TestHand.Strike(Key.M);
        TestHand.Strike(Key.Escape);
        TestScreen.Keep("first-hour-settings");
        TestHand.Click("UI_Settings_FlyAlone".Translate());
        TestWindow.StepSeconds(1);
        TestScreen.Keep("first-hour-alone");
        TestHand.Click("FormRuins_RC_AboutNod_PlayerSend".Translate());
        TestHand.Strike(Key.Space);
        GameFixture.Arrive(GameContext.SPACE);
        GameFixture.Settle();
        Assert.Null(Guide.Instance.Lesson);
        Assert.True(Tutorial.WasDeclined);
        Assert.Equal(QuestType.KillShip,
            Assert.Single(ServiceLocator.Get<IQuestService>().GetActorQuests(game.Player)).type);
    });

    private static bool IsMarketLit =>
        PanelBottomController.Loaded?.ButtonOf(ScreenType.SHOP) is { } button
        && (button.Opacity == 1 || button.Face.HasNews);

    private static void Begin()
    {
        GameFixture.BeginNewGame();
        TestHand.Strike(Key.Space);
        GameFixture.SkipComic(GameContext.COMICS_MAIN);
        GameFixture.Arrive(GameContext.STATION);
        GameFixture.Settle();
    }
}
