using Vexils.Game.Contexts;
using Vexils.Game.Start;
using Vexils.Game.Tests.Ui;
using Vexils.Game.Ui.Settings;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Contexts;

public sealed class ContextTests
{
    private static ContextManager Places => ContextManager.Instance;

    [Fact]
    public void Requests_in_a_burst_become_one_change_and_all_hear_of_it() => GameFixture.InGame(_ =>
    {
        List<bool> answers = [];
        int loads = 0;
        void Count(ContextLoadedEvent e) => loads++;
        EventManager.AddListener<ContextLoadedEvent>(Count);

        Places.SwitchTo(GameContext.SPACE, answers.Add);
        Places.SwitchTo(GameContext.SPACE, answers.Add);
        GameFixture.Settle();
        EventManager.RemoveListener<ContextLoadedEvent>(Count);

        Assert.Equal([true, true], answers);
        Assert.Equal(1, loads);
    });

    [Fact]
    public void A_place_that_does_not_exist_is_refused_and_the_game_goes_on() => GameFixture.InGame(game =>
    {
        List<bool> answers = [];
        Places.SwitchTo(GameContext.HANGAR_OPENED, answers.Add);
        GameFixture.Settle();

        Assert.Equal([false], answers);
        Assert.Single(game.TakeErrors());
        Assert.Equal(GameContext.SPACE, Places.Current);
        GameFixture.PlayDay();
    });

    [Fact]
    public void A_place_is_not_loaded_once_its_game_was_left() => GameFixture.InGame(_ =>
    {
        List<bool> answers = [];
        new ExitToMainMenuCommand().Run();
        Places.SwitchTo(GameContext.SPACE, answers.Add);
        TestWindow.StepUntil(() => Places.IsAtRest && answers.Count > 0);

        Assert.Equal([false], answers);
        Assert.Equal((GameContext.MAIN_MENU, 0), (Places.Current, UIManager.Instance.TransitionPanel.Depth));
    });

    [Fact]
    public void The_language_chosen_in_a_game_can_be_clicked_on_the_title_screen() => GameFixture.InGame(_ =>
    {
        LanguageChoice.Current = Language.Russian;
        new ExitToMainMenuCommand().Run();
        TestWindow.StepUntil(() => Places.Current == GameContext.MAIN_MENU);
        GameFixture.Settle();
        TestScreen.Keep("menu-after-game");

        TestHand.Click("Русский");
        TestWindow.Step();
        Assert.Contains("UI_MainMenu_Settings".Translate(), TestHand.Texts());
        Assert.Equal(Language.Russian, LocalizationManager.GetCurrentLang());
    });

    [Fact]
    public void The_curtain_rises_when_the_change_after_this_one_is_refused() => GameFixture.InGame(game =>
    {
        Places.SwitchTo(GameContext.SPACE);
        Places.SwitchTo(GameContext.HANGAR_OPENED);
        TestWindow.StepUntil(() => Places.IsAtRest);

        Assert.Single(game.TakeErrors());
        Assert.Equal(0, UIManager.Instance.TransitionPanel.Depth);
    });

    [Fact]
    public void A_change_of_place_waits_for_the_answer_to_an_open_question() => GameFixture.InGame(_ =>
    {
        List<string> heard = [];
        Front.Notices.ShowModalWindow("Ready?", () => heard.Add("answer"));
        Places.SwitchTo(GameContext.SPACE, _ => heard.Add("change"));
        TestWindow.StepSeconds(2);

        TestHand.Strike(Key.Enter);
        GameFixture.Settle();

        Assert.Equal(["answer", "change"], heard);
    });

    [Fact]
    public void Whoever_wakes_after_the_end_of_a_station_wakes_in_space() => GameFixture.InGame(game =>
    {
        var station = game.Player.CurrentStar.allActorsList.OfType<SpaceBase>().First();
        game.Player.CheatLand(station);
        Front.Notices.ShowModalWindow("You have died.", () => { });
        game.Orders.SwitchContextTo(station);
        station.Die(IMovieService.STEP_NOW, false, null);
        game.Player.RessurectInPlace();
        TestHand.Strike(Key.Enter);
        GameFixture.Settle();

        Assert.Equal(GameContext.SPACE, Places.Current);
    });

    [Fact]
    public void A_pause_in_the_frame_between_two_days_is_not_lost() => GameFixture.InGame(game =>
    {
        var days = GameTimeController.Instance;
        game.Orders.SetOrderMoveTo(game.Player.Position + Vector2.Normalize(game.Player.Position) * 20);
        game.Orders.StartMovie();
        TestWindow.StepUntil(() => days is { dayFinished: true, PlayerDay: 2 });
        Assert.True(days.playerClickedStartNewDay);

        game.Orders.NextTurnStop();
        GameFixture.Settle();

        Assert.Equal(3, days.PlayerDay);
    });

    [Theory]
    [InlineData(null, false)]
    [InlineData(ScreenType.GALAXY_MAP, false)]
    [InlineData(null, true)]
    [InlineData(null, false, true)]
    public void A_pause_while_the_ship_still_vanishes_is_not_lost(
        ScreenType? open, bool isMinimised, bool isDark = false) => GameFixture.InGame(game =>
    {
        JumpToday(game);
        GameFixture.StartDay(1);
        if (open is { } screen)
            GameScreens.Instance.Toggle(screen);
        TestWindow.StepUntil(() => GameTimeController.Instance.dayFinished);
        if (isDark)
        {
            // The jump takes so long that a ring is shown over the dark.
            TestWindow.StepUntil(() => UIManager.Instance.TransitionPanel.Factor >= 1);
            UIManager.Instance.WaitPanel.Play();
            TestWindow.StepUntil(() => UIManager.Instance.WaitPanel.IsShown);
        }

        Assert.True(game.Player.inWarp);

        if (isMinimised)
            GameWindow.IsPaused = true;
        else
            TestHand.Strike(Key.Space);
        GameWindow.IsPaused = false;
        if (isDark)
            UIManager.Instance.WaitPanel.Stop();
        TestWindow.StepUntil(() => !game.Player.inWarp);
        GameFixture.Settle();

        Assert.Equal((2, open), (GameTimeController.Instance.PlayerDay, GameScreens.Instance.Current?.Type));
    });

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_journal_opened_on_the_day_of_a_jump_leads_on_in_the_new_star(bool isInTime) => GameFixture.InGame(
        game =>
        {
            JumpToday(game);
            var planet = game.Player.GetDestinationStar()!.planetList.First(planet => planet.HasCouncil);
            ServiceLocator.Get<IQuestService>().QuestAccept(game.Player, new QuestInfo
            {
                type = QuestType.SendLetter, planet = game.Player.ship.homePlanet, obj = planet,
                questNumber = 1, endTurn = game.Galaxy.turn + 40, summ = 700,
            }, questDifficultyLevel: 0);
            GameFixture.StartDay(1);
            if (!isInTime)
                TestWindow.StepUntil(() => GameTimeController.Instance.dayFinished);
            TestHand.Strike(Key.J);
            var journal = GameScreens.Instance.Current;
            Assert.NotNull(journal);

            TestWindow.StepUntil(() => game.Player.CurrentStar == planet.star && !game.Player.inWarp);
            GameFixture.Settle();
            Assert.Equal((journal, 2), (GameScreens.Instance.Current, GameTimeController.Instance.PlayerDay));
            TestHand.Strike(Key.Enter);
            Assert.Equal((GlobalTaskType.Land, planet), (game.Player.OrderType, game.Player.GetOrderObject()));

            TestHand.Strike(Key.Escape);
            Assert.True(UIManager.Instance.SpaceUI.IsActive);
        });

    [Theory]
    [InlineData(Key.J)]
    [InlineData(Key.I)]
    public void A_screen_opened_on_the_day_of_a_landing_is_read_before_the_place_changes(Key key) =>
        GameFixture.InGame(game =>
        {
            var home = game.Player.ship.homePlanet;
            game.Player.ship.position = home.Position + new Vector2(0, game.Player.ship.Speed() / 2);
            game.Orders.SetOrderLand(home);
            GameFixture.StartDay(1);
            TestHand.Strike(key);
            var screen = GameScreens.Instance.Current;
            Assert.NotNull(screen);
            TestWindow.StepSeconds(5);
            TestScreen.Keep($"screen-before-landing-{key}");
            Assert.Same(screen, GameScreens.Instance.Current);
            Assert.True(game.Player.IsLanded());

            TestHand.Strike(Key.Escape);
            GameFixture.Settle();
            Assert.Equal((GameContext.PLANET, 2), (Places.Current, GameTimeController.Instance.PlayerDay));
        });

    [Fact]
    public void Nobody_can_empty_the_ship_before_an_arrest() => GameFixture.InGame(game =>
    {
        var home = game.Player.ship.homePlanet;
        home.SetRelationTypeToActor(game.Player, RelationType.War);
        Assert.True(game.Player.IsWantedAt(home));
        game.Player.ship.position = home.Position + new Vector2(0, game.Player.ship.Speed() / 2);
        game.Orders.SetOrderLand(home);
        GameFixture.StartDay(1);
        TestHand.Strike(Key.I);
        GameFixture.Arrive(GameContext.PLANET);
        Assert.Null(GameScreens.Instance.Current);
    });

    [Fact]
    public void A_screen_left_open_by_the_dead_does_not_hold_up_the_tow() => GameFixture.InGame(game =>
    {
        GameFixture.StartDay(1);
        TestHand.Strike(Key.J);
        game.Player.Die(GameTimeController.Instance.currentStep, true, null);
        TestWindow.StepUntil(() => UIManager.Instance.HasOpenWindow);
        TestHand.Click("UI_ResurrectionWindow_Free".Translate());
        GameFixture.Settle();

        Assert.True(game.Player.IsLanded());
        Assert.Equal((GameContext.STATION, null), (Places.Current, GameScreens.Instance.Current));
    });

    [Fact]
    public void A_save_folder_that_cannot_be_written_is_named_until_it_can() => GameFixture.AtTitle(game =>
    {
        string obstacle = Directory.CreateDirectory(Path.Combine(UserFolders.Saves, "check")).FullName;
        var check = Routines.Start(Launcher.CheckSaveFolder());
        TestWindow.StepSeconds(.5f);
        Assert.Contains(TestHand.Texts(), text => text.Contains(UserFolders.Saves));

        Directory.Delete(obstacle);
        TestHand.Strike(Key.Enter);
        TestWindow.StepUntil(() => !check.IsRunning);
        Assert.Single(game.TakeErrors());
    });

    [Fact]
    public void After_a_crash_the_player_can_have_a_report_of_it_then_or_later() => GameFixture.AtTitle(game =>
    {
        CrashDumps.Write(new InvalidOperationException("on purpose"));
        Assert.Single(game.TakeErrors());

        CrashDumps.AskAboutCrashDumps();
        TestHand.Click(UIManager.Instance.GetWindow<UIModalYesNo>()!.Yes);
        TestHand.Strike(Key.Escape);
        SettingsController.Open(SettingsController.SettingsPanelState.Support);
        TestHand.Click("Make the report");
        TestHand.Click("Make the report");
        TestWindow.StepUntil(() => File.Exists(Path.Combine(game.Folder, "report.zip")));

        using var report = System.IO.Compression.ZipFile.OpenRead(Path.Combine(game.Folder, "report.zip"));
        Assert.Contains(report.Entries, entry => entry.Name.EndsWith(".crash"));
        Assert.False(CrashDumps.HasNewCrashDumps);
    });

    /// <summary>The first of several jumps, so late in the day that the ship still vanishes at its end.</summary>
    private static void JumpToday(TestGame game)
    {
        var player = game.Player;
        var goal = game.Galaxy.starList.First(star =>
            player.ship.FindStarRoute(player.CurrentStar, star, verbose: false).Count > 2);
        game.Orders.SetJumpToStar(goal, verbose: false);
        player.ship.SetPosition(player.GetDestinationPoint() - new Vector2(0, .8f * player.ship.Speed()), 0);
    }
}
