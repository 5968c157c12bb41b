/*
 * Tests the comics: the endings of the war, the beginning of a new game, and the doctor's scenes
 * after a defeat. A comic is a context, so a test switches to it through ContextManager, turns the
 * frames by key or click, and then checks which context follows. Texts are gathered in sets to
 * show that each frame says something of its own. Other tests check that a landing asked for
 * during a comic waits for its end, and that a talk in flight can lead into one.
 */
using Vexils.Game.Contexts;
using Vexils.Game.Ui.Comics;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Ui;

public sealed class ComicsTests
{
    private static ContextManager Places => ContextManager.Instance;

    /// <summary>
    /// The name does more than label pictures: for the same context, "ravuvu-program" selects the
    /// version with three frames and "ravuvu-battle" the one with two.
    /// </summary>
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
            // The comic chooses its version by this value, so it has to be set before the switch
            // to the comic.
            game.Galaxy.ravuvuSelfDestruction = name == "ravuvu-program" ? 1 : 0;
            game.Orders.SwitchContextTo(game.Player.port);
            Places.SwitchTo(comic);
            GameFixture.Settle();

            // Equal texts fall together in the set. Its count matches the number of frames only if
            // no text came twice.
            HashSet<string> told = [];
            for (int frame = 1; frame <= frames; frame++)
            {
                Assert.Equal(comic, Places.Current);
                TestWindow.StepSeconds(.5f);
                TestScreen.Keep($"comics-{name}-{frame}");
                told.Add(Assert.Single(TestHand.Texts()));
                // Odd frames are turned by a click and even ones by Space, so even the shortest
                // comic, with two frames, tries both ways.
                if (frame % 2 == 0)
                    TestHand.Strike(Key.Space);
                else
                    TestHand.Click(UIManager.Instance.GetMenu(UIManager.comicsKey)!);
                GameFixture.Settle();
            }

            // The final comic is followed by a page of text that has to be closed with Enter
            // before the game goes on.
            if (comic == GameContext.COMICS_FINAL)
            {
                TestScreen.Keep("comics-what-became-of-all");
                Assert.Contains(TestHand.Texts(), text => text.Contains("Your medals wait"));
                TestHand.Strike(Key.Enter);
                GameFixture.Settle();
            }

            Assert.Equal(frames, told.Count);
            Assert.Equal(GameContext.SPACE, Places.Current);
            Assert.Empty(SceneObject.Roots.OfType<ComicPage>());
        },
        height: height,
        language: language);

    [Theory]
    [InlineData(Language.English, 1080)]
    [InlineData(Language.Russian, 720)]
    public void The_beginning_is_told_while_a_galaxy_is_made(Language language, int height) => GameFixture.AtTitle(
        game =>
        {
            var counting = new Analytics();
            // Set before the new game starts, so that the steps of the beginning are counted from
            // the first.
            Front.Telemetry = counting;
            Session.StartNewGame(TestGame.Captain);
            HashSet<string> told = [];
            GameFixture.Arrive(GameContext.COMICS_MAIN);
            // The hint on how to go on comes only to someone who waits, so the first frame is left
            // standing for seven seconds.
            TestWindow.StepSeconds(7);
            TestScreen.Keep("comics-intro-help");
            Assert.Contains("Comics_GoOn".Translate(), TestHand.Texts());
            TestHand.Strike(Key.Space);
            // The first frame was turned above while the hint stood beside its text, so the check
            // for a single text begins with the second. Frames 2 to 6 give the five texts expected
            // below.
            for (int frame = 2; frame <= 6; frame++)
            {
                TestWindow.StepSeconds(1);
                TestScreen.Keep($"comics-intro-{frame}");
                told.Add(Assert.Single(TestHand.Texts()));
                Assert.Equal(GameContext.COMICS_MAIN, Places.Current);
                TestHand.Strike(Key.Space);
            }

            // How long the galaxy takes is not known beforehand, so the test waits for the context
            // and not for a number of seconds.
            TestWindow.StepUntil(() => Places.Current == GameContext.SPACE);
            GameFixture.Settle();
            Assert.Equal(5, told.Count);
            // Disposed before the file is read, so that the events are written out and the file is
            // free.
            counting.Dispose();
            string counted = File.ReadAllText(UserFolders.EventsFile);
            Assert.Contains("Step2930_TV_Comics5_Shown\t{\"tap_time\":", counted);
            Assert.Contains("Step2990_SimulationFinished", counted);
        },
        height,
        language);

    [Fact]
    public void Where_no_galaxy_comes_of_it_the_captain_is_back_at_name_and_face() => GameFixture.AtTitle(game =>
    {
        // No galaxy can be made with this type. The failure has to end in a window on the page for
        // name and face, and leave an error behind.
        Session.StartNewGame(TestGame.Captain with { Type = (CharacterType)99 });
        TestWindow.StepUntil(() => Places.Current == GameContext.CREATE_PLAYER && UIManager.Instance.HasOpenWindow);
        Assert.Contains("UI_NewGame_Failed".Translate(), TestHand.Texts());
        Assert.NotEmpty(game.TakeErrors());
    });

    [Theory]
    [InlineData(Language.English, 1080)]
    [InlineData(Language.Russian, 720)]
    public void Whoever_was_shot_down_hears_three_things_and_is_asked_for_a_name(Language language, int height) =>
        GameFixture.AtTitle(_ =>
        {
            Places.SwitchTo(GameContext.COMICS_REGEN_FIRST);
            HearTheDoctor("comics-regen-first");
            Assert.Equal(GameContext.CREATE_PLAYER, Places.Current);
        }, height, language);

    [Theory]
    [InlineData(Language.English, 1080)]
    [InlineData(Language.Russian, 720)]
    public void The_second_time_the_way_on_is_the_station(Language language, int height) => GameFixture.InGame(
        game =>
        {
            // The landing comes before the comic, because the place where the player stands
            // decides where the comic leads: here to the station.
            game.Player.CheatLand(game.Player.CurrentStar.spaceBases.First());
            Places.SwitchTo(GameContext.COMICS_REGEN_SECOND);
            HearTheDoctor("comics-regen-second");
            Assert.Equal(GameContext.STATION, Places.Current);
        },
        height: height,
        language: language);

    [Fact]
    public void A_landing_waits_until_the_comic_has_been_seen() => GameFixture.InGame(game =>
    {
        game.Player.CheatLand(game.Player.CurrentStar.FirstResidentialPlanet()!);
        Places.SwitchTo(GameContext.COMICS_WIN_ZODIRE_DEAD);
        // The landing asks for its own context while the comic is still running. The request has
        // to be kept, not dropped, since the planet must appear once the comic ends.
        game.Orders.SwitchContextTo(game.Player.port);
        // A depth of 0 means that no transition is under way. Only then does the further second
        // show that the comic really stays.
        TestWindow.StepUntil(() =>
            Places.Current == GameContext.COMICS_WIN_ZODIRE_DEAD && UIManager.Instance.TransitionPanel.Depth == 0);
        TestWindow.StepSeconds(1);
        Assert.Equal(GameContext.COMICS_WIN_ZODIRE_DEAD, Places.Current);

        TestHand.Strike(Key.Escape);
        GameFixture.Settle();

        Assert.Equal(GameContext.PLANET, Places.Current);
    });

    [Fact]
    public void A_landing_waits_until_the_end_of_the_war_has_been_read() => GameFixture.InGame(game =>
    {
        game.Player.CheatLand(game.Player.CurrentStar.FirstResidentialPlanet()!);
        Places.SwitchTo(GameContext.COMICS_FINAL);
        game.Orders.SwitchContextTo(game.Player.port);
        // Skipping the pictures must not release the landing yet: the closing page still stands,
        // and only Enter leads on to the planet.
        GameFixture.SkipComic(GameContext.COMICS_FINAL);
        TestWindow.StepSeconds(2);
        Assert.Contains(TestHand.Texts(), text => text.Contains("Your medals wait"));

        TestHand.Strike(Key.Enter);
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
                // The answer's number is added to the key for 0, so 1 strikes the first digit key
                // and 2 the second. The order matters, as the ninth answer is the one that
                // differs.
                TestHand.Strike(Key.D0 + answer);
                TestWindow.StepSeconds(.3f);
            }

            Assert.Null(GameScreens.Instance.Current);
            Assert.True(ravuvu.autoDestroy);
            // The end comes with the passing of days, not with the talk. The loop stops as soon as
            // the context changes and gives up after three days.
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
            // The star is made visible and a charge is given before the jump is ordered, and the
            // order must be accepted. The day, the arrival and the place beside the steward follow
            // in that order, so that he can be called at once when the test begins.
            ravuvu.CurrentStar.constellation.FVisible = true;
            ServiceLocator.Get<IBoosterService>().AddCharges(BoosterType.Nanowarp, 1);
            Assert.True(game.Orders.PremiumJumpToStar(ravuvu.CurrentStar));
            game.PlayDays(1);
            game.Orders.ArriveAfterJump();
            game.Player.ship.SetPosition(ravuvu.Position + Vector2.UnitX * 2, 0);
        });

    /// <summary>A pause, and then one cloud at a time.</summary>
    private static void HearTheDoctor(string picture)
    {
        GameFixture.Settle();
        Assert.Empty(TestHand.Texts());
        TestWindow.StepSeconds(2);
        HashSet<string> told = [];
        for (int cloud = 1; cloud <= 3; cloud++)
        {
            TestScreen.Keep($"{picture}-{cloud}");
            told.Add(Assert.Single(TestHand.Texts()));
            TestHand.Click(UIManager.Instance.GetMenu(UIManager.comicsKey)!);
        }

        Assert.Equal(3, told.Count);
        GameFixture.Settle();
    }
}
