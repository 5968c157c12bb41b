using Vexils.Game.Contexts;
using Vexils.Game.Tests.Ui;
using Vexils.Game.Tests.Ui.Guidance;
using Vexils.Game.Ui.Guidance;
using static Vexils.World.Tutorial.SpotName;

namespace Vexils.Game.Tests.Intro;

public sealed class IntroFilmTests
{
    private static GameContext Place => ContextManager.Instance.Current;

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void A_new_captain_clicks_through_the_battle_and_wakes_in_the_ward(int height, Language language) =>
        GameFixture.AtTitle(_ =>
        {
            TestHand.Strike(Key.Enter);
            Watch("Intro_Ravuvu", after: 4.3f, "intro-1");
            Watch("Intro_Tordag1", after: 1.5f, "intro-2");
            Click(InSpace, "intro-3a");
            Click(Approach, "intro-3b");
            Click(NextDay, "intro-3c");
            Watch("Intro_Sonira", after: 1.2f, "intro-3d");
            Watch("Intro_Zodire1", after: 1.5f, "intro-4a");
            Click(SpotName.Answer, "intro-4b");
            Click(InSpace, "intro-5a");
            Click(Attack, "intro-5b");
            Click(NextDay, "intro-5c");
            Watch("Intro_Tordag5", after: 1.3f, "intro-5d");
            Watch("Intro_Zodire2", after: 1.2f, "intro-6");
            Watch("Intro_Ruvaru", after: 3.2f, "intro-7");
            TestWindow.StepUntil(() => Place is GameContext.COMICS_REGEN_FIRST or GameContext.CREATE_PLAYER);
        }, height, language);

    /// <summary>Waits for a line and then watches on.</summary>
    private static void Watch(string line, float after, string picture)
    {
        string text = line.Translate();
        TestWindow.StepUntil(() => TestHand.Texts().Contains(text));
        TestWindow.StepSeconds(after);
        TestScreen.Keep(picture);
    }

    private static void Click(SpotName spot, string picture)
    {
        TestWindow.StepUntil(() => Guide.Instance.Place?.Spot.Name == spot);
        TestWindow.StepSeconds(1);
        TestScreen.Keep(picture);
        Assert.Equal(spot, LedHand.Click());
    }
}
