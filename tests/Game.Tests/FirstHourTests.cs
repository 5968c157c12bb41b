using Vexils.Game.Contexts;
using Vexils.Game.Tests.Ui;
using Vexils.Game.Tests.Ui.Guidance;
using Vexils.Game.Ui.Guidance;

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
        GameFixture.BeginNewGame();
        TestHand.Strike(Key.Space);
        GameFixture.SkipComic(GameContext.COMICS_MAIN);
        GameFixture.Arrive(GameContext.STATION);
        GameFixture.Settle();
        int step = 0;
        var captain = new LedCaptain
        {
            Sees = place =>
            {
                TestWindow.StepSeconds(.5f);
                TestScreen.Keep($"first-hour-{++step:00}-{place.Spot.Name}");
            },
        };
        captain.Follow(() => !Tutorial.IsTutorialActive() || ContextManager.Instance.Current == GameContext.COMICS_REGEN_SECOND);
        GameFixture.SkipComic(GameContext.COMICS_REGEN_SECOND);
        GameFixture.Arrive(GameContext.STATION);
        captain.Follow(() => !Tutorial.IsTutorialActive());
        GameFixture.Settle();
        TestWindow.StepSeconds(3);
        TestScreen.Keep($"first-hour-{++step:00}-home");
    }, height, language);
}
