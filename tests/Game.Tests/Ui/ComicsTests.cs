using Vexils.Game.Contexts;
using Vexils.Game.Ui.Comics;

namespace Vexils.Game.Tests.Ui;

public sealed class ComicsTests
{
    private static ContextManager Places => ContextManager.Instance;

    [Theory]
    [InlineData(GameContext.COMICS_WIN_RAVUVU_DEAD, "ravuvu-battle", 2)]
    [InlineData(GameContext.COMICS_WIN_RAVUVU_DEAD, "ravuvu-program", 3)]
    [InlineData(GameContext.COMICS_WIN_RAVUVU_LAND, "ravuvu-land", 3)]
    [InlineData(GameContext.COMICS_WIN_ZODIRE_DEAD, "zodire-dead", 2)]
    [InlineData(GameContext.COMICS_WIN_ZODIRE_DEAD, "zodire-dead", 2, Language.Russian, 720)]
    [InlineData(GameContext.COMICS_WIN_ZODIRE_WARP, "zodire-warp", 3)]
    [InlineData(GameContext.COMICS_WIN_RUVARU_DEAD, "ruvaru-dead", 2)]
    [InlineData(GameContext.COMICS_WIN_RUVARU_STAR, "ruvaru-star", 3)]
    [InlineData(GameContext.COMICS_FINAL, "final", 3)]
    public void An_ending_is_told_in_pictures_and_leads_back_into_the_game(GameContext comic, string name, int frames,
        Language language = Language.English, int height = Screen.DesignHeight) => GameFixture.InGame(
        game =>
        {
            game.Galaxy.ravuvuSelfDestruction = name == "ravuvu-program" ? 1 : 0;
            game.Orders.SwitchContextTo(game.Player.port);
            Places.SwitchTo(comic);
            GameFixture.Settle();

            HashSet<string> told = [];
            for (int frame = 1; frame <= frames; frame++)
            {
                Assert.Equal(comic, Places.Current);
                TestWindow.StepSeconds(.5f);
                TestScreen.Keep($"comics-{name}-{frame}");
                told.Add(Assert.Single(TestHand.Texts()));
                if (frame % 2 == 0)
                    TestHand.Strike(Key.Space);
                else
                    TestHand.Click(UIManager.Instance.GetMenu(UIManager.comicsKey)!);
                GameFixture.Settle();
            }

            Assert.Equal(frames, told.Count);
            Assert.Equal(GameContext.SPACE, Places.Current);
            Assert.Empty(SceneObject.Roots.OfType<ComicPage>());
        },
        height: height,
        language: language);

    [Fact]
    public void A_landing_waits_until_the_comic_has_been_seen() => GameFixture.InGame(game =>
    {
        game.Player.CheatLand(game.Player.CurrentStar.FirstResidentialPlanet()!);
        Places.SwitchTo(GameContext.COMICS_WIN_ZODIRE_DEAD);
        game.Orders.SwitchContextTo(game.Player.port);
        TestWindow.StepUntil(() =>
            Places.Current == GameContext.COMICS_WIN_ZODIRE_DEAD && UIManager.Instance.TransitionPanel.Depth == 0);
        TestWindow.StepSeconds(1);
        Assert.Equal(GameContext.COMICS_WIN_ZODIRE_DEAD, Places.Current);

        TestHand.Strike(Key.Escape);
        GameFixture.Settle();

        Assert.Equal(GameContext.PLANET, Places.Current);
    });

    [Fact]
    public void A_steward_is_called_and_talked_into_his_end_and_that_becomes_a_comic() => GameFixture.InGame(
        game =>
        {
            var ravuvu = ServiceLocator.Get<IDominatorService>().ravuvu!;
            Assert.True(game.Orders.SetOrderTalkToActor(ravuvu));
            TestWindow.StepSeconds(1);
            TestScreen.Keep("talk-steward");

            // All but one are the first on offer.
            foreach (var answer in (int[])[1, 1, 1, 1, 1, 1, 1, 1, 2, 1, 1, 1])
            {
                TestHand.Strike(Key.D0 + answer);
                TestWindow.StepSeconds(.3f);
            }

            Assert.Null(GameScreens.Instance.Current);
            Assert.True(ravuvu.autoDestroy);
            for (int day = 0; day < 3 && Places.Current == GameContext.SPACE; day++)
                GameFixture.PlayDay();

            Assert.Equal(GameContext.COMICS_WIN_RAVUVU_DEAD, Places.Current);
            Assert.Equal("Comics_Ravuvu_Dead_Program1".Translate(), Assert.Single(TestHand.Texts()));
            TestHand.Strike(Key.Escape);
            GameFixture.Settle();
            Assert.Equal(GameContext.SPACE, Places.Current);
        },
        prepare: game =>
        {
            var ravuvu = ServiceLocator.Get<IDominatorService>().ravuvu!;
            game.Player.isGod = true;
            game.Player.SetProgram(ProgramType.Intercom, 1);
            game.Player.SetProgram(ProgramType.LogicalNegation, 1);
            ravuvu.CurrentStar.constellation.FVisible = true;
            ServiceLocator.Get<IBoosterService>().AddCharges(BoosterType.Nanowarp, 1);
            Assert.True(game.Orders.PremiumJumpToStar(ravuvu.CurrentStar));
            game.PlayDays(1);
            game.Orders.ArriveAfterJump();
            game.Player.ship.SetPosition(ravuvu.Position + Vector2.UnitX * 2, 0);
        });
}
