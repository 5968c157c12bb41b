/*
 * Checks the bars and hints around the view in space and in port: readouts, news, fuel, warnings
 * before take-off, the afterburner and what Space and Escape do. The tests change the game's state
 * directly or by scripted input, step the window so that the interface can catch up, and then
 * compare the visible texts and the state. Where a test needs a special scene, a second function
 * passed to InGame prepares it. Expected texts mostly come from the same translation calls as the
 * interface, which lets one test run in two languages.
 */
using Vexils.Game.Contexts;
using Vexils.Game.Space.Hand;
using Vexils.Game.Ui.Hud.Bars;

namespace Vexils.Game.Tests.Ui.Hud;

public class BarTests
{
    private static GameTimeController Days => GameTimeController.Instance;

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void Bars_show_what_the_captain_has(int height, Language language) => GameFixture.InGame(
        game =>
        {
            game.Player.propMoney = 12_450;
            game.Player.ship.propHull.hitPoints = 123;
            // The money and hull points were set directly on the player and ship, so the readouts
            // are refreshed by hand before they are compared.
            Front.Readouts.UpdateStatsPanel();
            for (int day = 0; day < 12; day++)
            {
                // Spreads twelve messages over twelve turns, from the current one back to eleven
                // before it, to fill the news with different dates.
                ServiceLocator.Get<IPlayerMessageService>().AddNewsMessageWithTurn(
                    "StarInvaded_Key".Localize("<ToStar>", game.Galaxy.starList[day].name), game.Galaxy.turn - day);
            }

            var speaker = game.Player.CurrentStar.allActorsList.First(actor => !actor.isPlayer);
            ServiceLocator.Get<IPlayerMessageService>().AddNewsMessage("UI_Target_BeyondRadar".Translate(), speaker);
            TestWindow.StepSeconds(1);

            Assert.Contains(Numbers.Grouped(12_450), TestHand.Texts());
            Assert.Contains("123", TestHand.Texts());
            TestScreen.Keep("hud-space");

            TestHand.Strike(Key.N);
            TestWindow.StepSeconds(.5f);
            TestScreen.Keep("hud-news");

            TestHand.Strike(Key.Escape);
            var leaven = ServiceLocator.Get<IItemService>().CreateProtoplasm(17, natural: true);
            leaven.FDS = RurerSeries.Zodire;
            game.Player.AddToStorage(leaven);
            TestHand.Click(
                PanelTopController.Loaded!.Children.OfType<Row>().First().Children.OfType<Toggle>().Single());
            TestWindow.StepSeconds(.5f);
            // While the panel is open, the amount has to be on the screen twice, so a count of one
            // would mean that bar or panel lacks it.
            Assert.Equal(2, TestHand.Texts().Count(text => text == "17"));
            TestScreen.Keep("hud-leaven");
        },
        height: height,
        language: language);

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void An_empty_tank_is_told_above_the_main_button_which_leads_to_fuel_and_on(int height, Language language) =>
        GameFixture.InGame(
            game =>
            {
                var goal = game.Player.CurrentStar.starDist.Skip(1).First(way => way.star.VisibleOnMap).star;
                // Leaves almost nothing in the tank before the jump is ordered, so that the main
                // button has to offer a landing for fuel instead.
                game.Player.ship.FuelTank!.fuel = 1;
                game.Orders.SetJumpToStar(goal, verbose: false);
                TestScreen.Keep("hud-refuel");

                var port = Journey.NearestFuel(game.Player, game.Player.CurrentStar)!;
                Assert.Contains("UI_Flight_LandAt".Localize("<Port>", port.Name), TestHand.Texts());
                TestHand.Strike(Key.Space);
                // Space has to order the landing at the very port that the button named.
                Assert.Same(port, game.Player.GetOrderObject());
                GameFixture.Settle();
                // Skips the flight by landing at once. The context has to be switched separately,
                // so that the interface changes to the port as well.
                game.Player.CheatLand(port);
                game.Orders.SwitchContextTo(port);
                GameFixture.Settle();
                // The jump that was ordered first mustn't be forgotten over the landing: the
                // button names the old goal again.
                Assert.Contains("UI_Flight_GoOn".Localize("<Star>", goal.name), TestHand.Texts());
            },
            height: height,
            language: language);

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void Nobody_takes_off_into_an_ambush_without_being_asked(int height, Language language) =>
        GameFixture.InGame(
            game =>
            {
                TestHand.Strike(Key.Space);
                TestWindow.StepSeconds(1);
                TestScreen.Keep("hud-ambush");
                // Escape answers the question with no, and the ship has to stay in port. The
                // second round gives the other answer.
                TestHand.Strike(Key.Escape);
                GameFixture.Settle();
                Assert.True(game.Player.IsLanded());

                TestHand.Strike(Key.Space);
                TestWindow.StepSeconds(1);
                TestHand.Click("UI_TakeOff_Anyway".Translate());
                TestWindow.StepUntil(() => !game.Player.IsLanded());
            },
            game =>
            {
                game.Player.CheatLand(game.Player.ship.homePlanet);
                // Four foes at distances 1 to 4, with guns raised to a damage of 200, make the
                // take-off dangerous enough for the question.
                for (int i = 1; i <= 4; i++)
                    game.BringKling(distance: i).ship.GetEquipedWeapons().ForEach(gun => gun.maxDamage = 200);
            },
            height: height,
            language: language);

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void Whoever_waits_for_prey_in_port_reads_why(int height, Language language) => GameFixture.InGame(
        game =>
        {
            // Bases are left out, because the prey has to be able to land, and so is whoever isn't
            // in space now.
            var prey = game.Player.CurrentStar.allActorsList.First(actor =>
                actor is { isPlayer: false, inSpace: true } and not SpaceBase);
            game.Orders.SetOrderAttackAuto(prey);
            // The prey lands after the attack was ordered, so the order stays but can't be carried
            // out. The day played next is when the captain stops and the reason is set.
            prey.Land(game.Player.ship.homePlanet, 0, false);
            GameFixture.PlayDay();
            TestScreen.Keep("hud-await");
            // Compares with the reason that the player object holds, so the test checks that it is
            // shown and not how it is worded.
            Assert.Contains(game.Player.WhyStopped, TestHand.Texts());
        },
        game => game.Player.ship.position = game.Player.ship.homePlanet.Position + new Vector2(3, 1),
        height: height,
        language: language);

    [Fact]
    public void The_first_hull_with_an_afterburner_is_told_until_its_panel_was_open() => GameFixture.InGame(game =>
    {
        string hint = "UI_Hint_Afterburner".Translate(), name = "UI_ShortcutPanel_Speed".Translate();
        var speed = Vexils.Game.Ui.Hud.Shortcuts.ShortcutPanelController.Instance!.overdrivePanel;
        GameTimeController.Instance.AddDays(60);
        game.Player.SetForsage(true);
        TestWindow.StepSeconds(1);
        Assert.Contains(hint, TestHand.Texts());
        // As long as the hint is up, the pennant carries its name too. Both have to go once the
        // panel was opened by the click.
        Assert.Equal(name, speed.Pennant.Caption);

        TestHand.Click(speed.Pennant);
        TestWindow.StepSeconds(1);
        Assert.DoesNotContain(hint, TestHand.Texts());
        Assert.Equal("", speed.Pennant.Caption);
    });

    [Fact]
    public void Space_starts_a_long_flight_and_stops_it() => GameFixture.InGame(game =>
    {
        ServiceLocator.Get<ITutorialService>().SetPlayerAgreed(true);
        TestWindow.StepSeconds(.5f);
        Assert.Contains("UI_Hint_Course".Translate(), TestHand.Texts());
        // Aims at the far side of the origin, to make the flight last longer than a day. From (4,
        // 2), for example, the goal is (-6, -3), two and a half times as far away as the origin.
        game.Orders.SetOrderMoveTo(-game.Player.Position * 1.5f);
        TestWindow.StepSeconds(.5f);
        Assert.Contains("UI_Hint_Play".Translate(), TestHand.Texts());
        int start = Days.totalDaysPast;

        TestHand.Strike(Key.Space);
        // Waits for the moment when one day is over and the second is already running, since Space
        // is to be struck in the middle of a flight.
        TestWindow.StepUntil(() => Days.totalDaysPast == start + 1 && !Days.dayFinished);
        TestWindow.StepSeconds(.5f);
        Assert.Contains("UI_BottomBar_Pause".Translate(), TestHand.Texts());
        TestScreen.Keep("hud-day");
        TestHand.Strike(Key.Space);
        GameFixture.Settle();
        TestWindow.Step(2);

        // The second Space doesn't break off the running day. That one is played to its end and no
        // third begins, which makes two in all.
        Assert.Equal(start + 2, Days.totalDaysPast);
        Assert.Contains("Space · day 4", TestHand.Texts());
    });

    [Fact]
    public void The_open_leaven_panel_keeps_up_with_the_account() => GameFixture.InGame(game =>
    {
        TestHand.Click(SceneObject.GetAll<PanelTopController>().Single().GetAllBelow<Toggle>().Single());
        TestWindow.StepSeconds(.5f);
        // Changes the account while the panel is open, without telling the panel. Within a second
        // both places that show the amount have to follow.
        game.Player.propNodCur = 4711;
        TestWindow.StepSeconds(1);
        TestScreen.Keep("hud-leaven-changed");
        Assert.Equal(2, TestHand.Texts().Count(text => text == Numbers.Grouped(4711)));
    });

    [Fact]
    public void The_mark_beside_the_cubits_takes_the_click_that_it_asks_for() => GameFixture.InGame(game =>
    {
        TestWindow.Step(2);
        int cubits = game.Player.propPlatinum;
        var purse = SceneObject.GetAll<CubitPurse>().Single();
        // Six units below the purse there is nothing to collect. The click mustn't pay anything,
        // nor fall through to space and become an order to fly.
        TestHand.Click(purse.Bounds.At(Anchor.Bottom) + new Vector2(0, 6));
        Assert.Equal((cubits, GlobalTaskType.None), (game.Player.propPlatinum, game.Player.OrderType));

        var mark = purse.GetAllBelow<NewsMark>().Single();
        // Two units inside the right edge of the mark, to prove that its rim takes the click as
        // well. It pays one cubit and again gives no order.
        TestHand.Click(mark.Bounds.At(Anchor.Right) - new Vector2(2, 0));
        Assert.Equal((cubits + 1, GlobalTaskType.None), (game.Player.propPlatinum, game.Player.OrderType));
    });

    [Fact]
    public void Escape_closes_the_selection_before_it_opens_the_settings() => GameFixture.InGame(game =>
    {
        SpaceSelection.Select(game.Player);

        TestHand.Strike(Key.Escape);
        // The first Escape is used up by the selection and opens no window. Only the second, with
        // nothing selected, reaches the settings.
        Assert.Null(SpaceSelection.Selected);
        Assert.False(UIManager.Instance.HasOpenWindow);

        TestHand.Strike(Key.Escape);
        Assert.NotNull(UIManager.Instance.GetWindow<SettingsController>());
    });

    [Fact]
    public void News_from_any_thread_fades_and_can_be_called_up_again() => GameFixture.InGame(_ =>
    {
        const string news = "The harvest failed.";
        var poster = new Thread(() => ServiceLocator.Get<IPlayerMessageService>().AddNewsMessage(news));
        poster.Start();
        // Join makes sure that the message has been posted before the game steps on, so the test
        // doesn't depend on how the threads are scheduled.
        poster.Join();

        TestWindow.StepUntil(() => TestHand.Texts().Contains(news));
        TestWindow.StepSeconds(8);
        // Eight seconds after it appeared the message has faded, but it is kept: N has to show it
        // again.
        Assert.DoesNotContain(news, TestHand.Texts());

        TestHand.Strike(Key.N);
        TestWindow.StepSeconds(.5f);
        Assert.Contains(news, TestHand.Texts());
    });

    [Fact]
    public void The_end_of_a_quest_is_told_once() => GameFixture.InGame(game =>
    {
        var journal = ServiceLocator.Get<IPlayerMessageService>();
        var planets = game.Galaxy.planetList;
        string[] words = ["The honey was late.", "The pirate is gone.", "The star is calm.", "Nobody came."];
        End(0, isLost: true);
        End(1);
        End(2);
        journal.AddNewsMessage(words[3], planets[2]);
        TestWindow.StepSeconds(2);
        // The lost quest isn't shown, the second is. The third shares its planet with the news
        // that follows, and only that news remains. The filter runs through the array, so the
        // order on screen isn't checked.
        Assert.Equal([words[1], words[3]], words.Where(TestHand.Texts().Contains));

        // Accepts a letter quest from the planet of that number and reports its end at once. A
        // lost one is marked complete but not successful and reported as Cancel, the others the
        // other way round and as Done.
        void End(int number, bool isLost = false)
        {
            var quest = new QuestInfo
            {
                type = QuestType.SendLetter, questNumber = number + 1, planet = planets[number], obj = planets[^1],
                endTurn = game.Galaxy.turn + 9,
            };
            ServiceLocator.Get<IQuestService>().QuestAccept(game.Player, quest, 0);
            (quest.complete, quest.successful) = (isLost, !isLost);
            journal.AddQuestMessage(isLost ? QuestState.Cancel : QuestState.Done, words[number], quest);
        }
    });

    [Fact]
    public void Take_off_is_refused_while_overloaded_and_asks_about_broken_equipment() => GameFixture.InGame(
        game =>
        {
            var ship = game.Player.ship;
            // One unit more than fits, the smallest load that has to be refused. With 50 free, it
            // would be 51.
            int load = ship.FreeSpace() + 1;
            game.Player.AddGoodsTostorage(ItemType.Food, load, 0);
            TestHand.Strike(Key.Space);
            TestWindow.StepSeconds(1);
            Assert.Contains("UI_OverloadTakeOffFailed".Translate(), TestHand.Texts());
            TestScreen.Keep("hud-port");

            // Takes the same load out again, so that the second attempt meets the broken radar
            // alone and not the overload.
            game.Player.RemoveGoodsFromStorage(ItemType.Food, load);
            (ship.Radar!.duration, ship.Radar.broken) = (0, true);
            GameSettings.SetBrokenNotification(true);
            TestHand.Strike(Key.Space);
            TestWindow.StepSeconds(.5f);
            // The question about broken equipment comes up over the hangar, and the ship is still
            // in port until it is answered.
            Assert.Equal((true, ScreenType.HANGAR), (game.Player.IsLanded(), GameScreens.Instance.Current?.Type));

            TestHand.Click(UIManager.Instance.GetWindow<UIModalYesNo>()!.Yes);
            // The take-off takes a while, so the context has to reach space before the scene can
            // settle and the landing be checked.
            TestWindow.StepUntil(() => ContextManager.Instance.Current == GameContext.SPACE);
            GameFixture.Settle();
            Assert.False(game.Player.IsLanded());
        },
        game => game.Player.CheatLand(
            game.Player.CurrentStar.planetList.First(planet => planet.owner <= OwnerType.Vize)));
}
