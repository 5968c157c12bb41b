/*
 * Checks the journal screen and the list of entries in flight against the quest, message, dialog
 * and probe services. Most tests call Fill first, which puts quests in different states, talks and
 * probes into a fresh game, then open the journal with J and compare the shown texts with what the
 * services hold. J and the entry list both toggle, so a step that leaves one of them open changes
 * what the next key or click does. Time is stepped by hand between input and check, to let the
 * panels finish moving.
 */
using Vexils.Game.Ui.Hud.Bars;
using Vexils.Game.Ui.Hud.Feed;
using Vexils.Game.Ui.Journal;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Ui;

public sealed class JournalTests
{
    /// <summary>
    /// Looked up at each use and not kept in a field, so a test gets the service that is registered
    /// while its own game runs.
    /// </summary>
    private static IQuestService Quests => ServiceLocator.Get<IQuestService>();

    private static IExplorerService Probes => ServiceLocator.Get<IExplorerService>();

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void The_journal_tells_of_quests_news_talks_and_probes(int height, Language language) => GameFixture.InGame(
        game =>
        {
            Fill(game);
            TestWindow.StepSeconds(1);
            TestHand.Strike(Key.J);
            // Fill takes one quest of this type, and its goal is a pirate in another star.
            var hunt = Quests.GetActorQuests(game.Player).First(quest => quest.type == QuestType.KillShip);
            TestWindow.StepSeconds(1);
            TestScreen.Keep("journal-quests");
            Assert.Contains("UI_Journal_Today".Translate(), TestHand.Texts());

            TestHand.Click(hunt.propName);
            TestScreen.Keep("journal-hunt");
            // Enter on the chosen quest lays a route to its goal. The last star of the route must
            // be the one the pirate is in, and as Fill picks a pirate outside the player's star,
            // there is a way to go.
            TestHand.Strike(Key.Enter);
            Assert.Equal(((Character)hunt.obj!).CurrentStar, game.Player.GetStarRouteArray()[^1]);

            // Showing the news is enough to mark them as read; none has to be clicked.
            TestHand.Strike(Key.D2);
            TestScreen.Keep("journal-news");
            Assert.All(ServiceLocator.Get<IPlayerMessageService>().GetMessages()[PlayerMsgType.News],
                message => Assert.True(message.isRead));

            TestHand.Strike(Key.D3);
            TestWindow.StepSeconds(1);
            TestScreen.Keep("journal-talks");

            TestHand.Strike(Key.D4);
            TestWindow.StepSeconds(1);
            TestScreen.Keep("journal-probes");

            TestHand.Strike(Key.Tab);
            // The key that opened the journal also closes it, whichever tab is shown by then.
            TestHand.Strike(Key.J);
            Assert.Null(GameScreens.Instance.Current);
        },
        height: height,
        language: language);

    [Theory]
    [InlineData(Language.English, Screen.DesignHeight)]
    [InlineData(Language.Russian, 720)]
    public void A_quest_that_ends_before_the_ship_can_arrive_says_so(Language language, int height) =>
        GameFixture.InGame(
            game =>
            {
                // A goal two stops away on the visible map makes the journey take days, so that a
                // deadline can be set just before the arrival.
                var goal = game.Galaxy.planetList.First(planet => planet.HasCouncil && planet.star.VisibleOnMap
                    && Journey.To(game.Player, planet.star).Stops.Count == 2);
                // The deadline is counted from the journey itself. If it takes 6 days, the spare
                // values 0, -1 and -7 put the end at turn + 6, turn + 5 and turn - 1: just in
                // time, one day short, and already over.
                int days = Journey.DaysTo(game.Player, goal.star, goal.Position);
                foreach (var (number, spare, told) in ((int, int, string)[])
                    [(1, 0, "UI_Journal_Journey"), (2, -1, "UI_Journal_TooFar"), (3, -days - 1, "UI_Journal_Overdue")])
                {
                    Quests.QuestAccept(game.Player, new QuestInfo
                    {
                        type = QuestType.SendLetter, planet = game.Player.ship.homePlanet, obj = goal,
                        questNumber = number, endTurn = game.Galaxy.turn + days + spare, summ = 1700,
                    }, questDifficultyLevel: 0);
                    TestHand.Strike(Key.J);
                    TestWindow.StepSeconds(.5f);
                    // The quest accepted last stands at the end of the list, so [^1] is the one
                    // from this round.
                    TestHand.Click(Quests.GetActorQuests(game.Player)[^1].propName);
                    TestWindow.StepSeconds(.5f);
                    TestScreen.Keep($"journal-journey-{number}");
                    Assert.Contains(told.Localize("<Count>", $"{days}"), TestHand.Texts());
                    // Closes the journal, as J in the next round would otherwise shut it and not
                    // open it.
                    TestHand.Strike(Key.Escape);
                }
            },
            height: height,
            language: language);

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void Every_order_can_be_read_without_scrolling(Language language) => GameFixture.InGame(
        game =>
        {
            Fill(game);
            TestHand.Strike(Key.J);
            TestWindow.StepSeconds(.5f);
            var panel = SceneObject.GetAll<QuestPanel>().Single();
            var words = panel.GetAllBelow<ScrollView>().Single();
            // One ship serves as the goal for both ship orders and its star as the goal for the
            // system order. Space bases are passed over because they are in the actor list too.
            var ship = game.Galaxy.starList.First(star => Journey.To(game.Player, star).Stops.Count == 2)
                .allActorsList.First(ship => ship is not SpaceBase);
            var (tables, cut) = (QuestConfig.Instance, new List<string>());
            // The number of texts for each type is taken from the quest tables, so an order added
            // there is checked without a change here.
            foreach (var (type, count, goal) in ((QuestType, int, SuperClass)[])
            [
                (QuestType.SendLetter, tables.sendLetterDataList.Length,
                    game.Galaxy.planetList.First(planet => planet.HasCouncil)),
                (QuestType.KillShip, tables.killShipDataList.Length, ship),
                (QuestType.DefShip, tables.defShipDataList.Length, ship),
                (QuestType.DefSystem, tables.defSystemDataList.Length, ship.CurrentStar),
            ])
            {
                for (int number = 0; number < count; number++)
                {
                    // This quest is never accepted. Its text is made by the service and put
                    // straight into the open panel, which leaves the player's quest list as Fill
                    // made it.
                    var quest = new QuestInfo
                    {
                        type = type, planet = game.Player.ship.homePlanet, obj = goal, questNumber = number,
                        endTurn = game.Galaxy.turn + 40, summ = 12400,
                    };
                    quest.text = Quests.QuestText(game.Player, quest, 0);
                    panel.SetData(quest);
                    // The new text has to be laid out before MostOffset tells anything about it.
                    TestWindow.Step(2);
                    // Any offset above 0 means that part of the text lies out of view. Such orders
                    // are collected and not asserted one by one, so a single run names them all
                    // with their sizes.
                    if (words.MostOffset > 0)
                        cut.Add($"{type} {number}: {words.MostOffset} of {words.ViewLength}");
                }
            }

            TestScreen.Keep("journal-order");
            Assert.Empty(cut);
        },
        language: language);

    [Fact]
    public void Entries_in_flight_are_counted_read_opened_and_taken_off() => GameFixture.InGame(game =>
    {
        Fill(game);
        TestWindow.StepSeconds(1);
        var groups = PanelBottomController.Loaded!.MessageGroups;
        var entries = ServiceLocator.Get<IPlayerMessageService>();
        // Makes sure there is something unread, or the check after the click would prove nothing.
        Assert.Contains(entries.GetMessages()[PlayerMsgType.Quest], message => !message.isRead);

        TestHand.Click(groups.Children.OfType<UIGroupParent>().First());
        TestWindow.StepSeconds(.5f);
        // The last message is left out of this check, and [^2] below is the newest of those that
        // were checked. With five messages, 0 to 3 must be read, and number 3 is the one that gets
        // deleted.
        Assert.All(entries.GetMessages()[PlayerMsgType.Quest].SkipLast(1), message => Assert.True(message.isRead));
        var first = (QuestMessage)entries.GetMessages()[PlayerMsgType.Quest][^2];
        var row = RowOf(first);
        TestHand.Hover(row);
        TestScreen.Keep("journal-entries");

        // Delete acts on the row under the pointer, hence the hover before it. Only the entry
        // goes; the quest is still found by its number, deadline and type.
        TestHand.Strike(Key.Delete);
        Assert.DoesNotContain(first, entries.GetMessages()[PlayerMsgType.Quest]);
        Assert.NotNull(Quests.GetPlayerQuestInfo(first.questNumber, first.deadline, first.typeQuest));

        // A click beside the list closes it and must go no further: had it reached space, the
        // player would have been given an order to fly.
        TestHand.Click(new Vector2(1200, 700));
        Assert.False(groups.IsOpen);
        Assert.Equal(GlobalTaskType.None, game.Player.OrderType);

        TestHand.Click(groups.Children.OfType<UIGroupParent>().Last());
        TestWindow.StepSeconds(.5f);
        TestScreen.Keep("journal-news-entries");

        // The other group is still open here, so this click goes straight from one group to the
        // other.
        TestHand.Click(groups.Children.OfType<UIGroupParent>().First());
        // Read anew after the deletion, so [^2] is now a different message from the first one.
        var second = (QuestMessage)entries.GetMessages()[PlayerMsgType.Quest][^2];
        TestHand.Click(RowOf(second).Children.OfType<Button>().First());
        TestWindow.StepSeconds(.5f);
        Assert.IsType<UIJournalPanel>(GameScreens.Instance.Current);
        var opened = Quests.GetPlayerQuestInfo(second.questNumber, second.deadline, second.typeQuest)!;
        // The quest's text carries markup, which the shown texts don't, so it's stripped before
        // the two are compared.
        Assert.Contains(Markup.Strip(opened.text), TestHand.Texts());
        Assert.False(groups.IsOpen);
    });

    [Fact]
    public void An_old_entry_that_is_opened_from_the_list_in_flight_is_in_sight() => GameFixture.InGame(game =>
    {
        var entries = ServiceLocator.Get<IPlayerMessageService>();
        // Forty entries, one for each turn back, each 20 letters longer than the one before, up to
        // 780. The rows thus differ in height, and the place of an entry can't be had by
        // multiplying its index by one row height. Entry 30 is 600 letters long and 30 turns old.
        var news = Enumerable.Range(0, 40)
            .Select(age => entries.AddNewsMessageWithTurn(new string('a', 20 * age), game.Galaxy.turn - age)).ToList();
        GameScreens.Instance.Toggle(ScreenType.LOG, news[30]);
        TestWindow.StepSeconds(1);
        TestScreen.Keep("journal-old-news");
        var opened = SceneObject.GetAll<NewsRow>().Single(row => row.IsChosen);
        var view = opened.GetAbove<ScrollList>()!.Bounds;
        // The whole row must lie in the view, with 1 unit to spare at either end. In a view from
        // 200 to 800, a row 150 high may start anywhere from 199 to 651.
        Assert.InRange(opened.Bounds.Y, view.Y - 1, view.Bottom - opened.Bounds.Height + 1);
    });

    /// <summary>
    /// The setup lands the player on a planet of the star the game starts in, as the mark is looked
    /// at in port here. It must be absent before there are quests, and opening the journal once
    /// must take it away, without any quest being clicked.
    /// </summary>
    [Fact]
    public void In_port_a_new_quest_marks_the_journal_until_it_was_open() => GameFixture.InGame(
        game =>
        {
            Assert.False(UIJournalPanel.HasNewQuest());
            Fill(game);
            Assert.True(UIJournalPanel.HasNewQuest());
            TestHand.Strike(Key.J);
            TestWindow.StepSeconds(.5f);
            TestScreen.Keep("journal-port");
            TestHand.Strike(Key.Escape);
            Assert.Null(GameScreens.Instance.Current);
            Assert.False(UIJournalPanel.HasNewQuest());
        },
        game => game.Player.CheatLand(
            game.Player.CurrentStar.planetList.First(planet => planet.owner <= OwnerType.Vize)));

    /// <summary>
    /// The player starts landed, and the goal is a station in the same star, so the route has no
    /// jump in it: it's a take-off, a flight and a landing. The quest is given by the planet in
    /// port, which is why the port can be cast to Planet.
    /// </summary>
    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void A_route_laid_in_port_begins_with_the_take_off_and_ends_at_the_goal(Language language) =>
        GameFixture.InGame(
            game =>
            {
                var goal = game.Player.CurrentStar.spaceBases.First(station => station.IsLandingAllowed(game.Player));
                Quests.QuestAccept(game.Player, new QuestInfo
                {
                    type = QuestType.SendLetter, planet = (Planet)game.Player.port!, obj = goal, questNumber = 1,
                    endTurn = game.Galaxy.turn + 20, summ = 1700,
                }, questDifficultyLevel: 0);
                TestHand.Strike(Key.J);
                TestWindow.StepSeconds(.5f);
                TestHand.Strike(Key.Enter);
                TestWindow.StepSeconds(.5f);
                TestScreen.Keep("journal-route-in-port");
                // The route was laid while still in port, and the text that offers to go on must
                // name the station, although its placeholder is called Star.
                Assert.Contains("UI_Flight_GoOn".Localize("<Star>", goal.Name), TestHand.Texts());

                TestHand.Strike(Key.Escape);
                TestHand.Strike(Key.Space);
                // Gives the flight at most 200 seconds. If the ship never arrives, the loop ends
                // and the assertion below fails, where an open loop would hang.
                for (int second = 0; second < 200 && game.Player.port != goal; second++)
                    TestWindow.StepSeconds(1);
                Assert.Equal(goal, game.Player.port);
            },
            game => game.Player.CheatLand(
                game.Player.CurrentStar.planetList.First(planet => planet.owner <= OwnerType.Vize)),
            language: language);

    /// <summary>
    /// Gives the game something for each tab but the news. It needs at least seven planets with an
    /// owner up to Vize on visible stars, as planets[0] to planets[6] are used, and two planets
    /// without an owner for the probes. Tests rely on what is taken here, such as the single
    /// KillShip quest and at least two quest messages, so change them with care.
    /// </summary>
    private static void Fill(TestGame game)
    {
        var player = game.Player;
        var planets = game.Galaxy.planetList
            .Where(planet => planet.owner <= OwnerType.Vize && planet.star.VisibleOnMap).ToList();
        int today = game.Galaxy.turn;
        // Kept out of the player's own star, so that a route to it has at least one star to go to,
        // and on the visible map.
        var prey = game.Galaxy.allActors.First(actor => actor.shipType == TShipType.Pirate
            && actor.CurrentStar != player.CurrentStar && actor.CurrentStar.VisibleOnMap);
        var ward = game.Galaxy.allActors.First(actor => actor.shipType == TShipType.Transport);
        Take(new QuestInfo
        {
            type = QuestType.KillShip, planet = planets[0], obj = prey, endTurn = today + 9, summ = 4800,
            questNumber = 1,
            shipName = prey.Name, shipPrefabType = MyPrefabType.Ship_Vize_Pirate, shipColor = default,
        });
        // Ends on the current turn, while the hunt above has 9 turns left.
        Take(new QuestInfo
        {
            type = QuestType.SendLetter, planet = planets[1], obj = planets[2], endTurn = today, summ = 1700,
            questNumber = 1,
        });
        Take(new QuestInfo
        {
            type = QuestType.DefShip, planet = planets[3], obj = ward, endTurn = today + 3, summ = 900,
            questNumber = 1,
            shipName = ward.Name,
        });
        // Already successful but not complete, unlike the next one, which is complete and whose
        // deadline passed two turns ago.
        Take(new QuestInfo
        {
            type = QuestType.DefSystem, planet = planets[4], obj = planets[4].star, endTurn = today, summ = 2600,
            questNumber = 1,
            successful = true,
        });
        Take(new QuestInfo
        {
            type = QuestType.SendLetter, planet = planets[5], obj = planets[6], endTurn = today - 2, summ = 1900,
            questNumber = 2,
            complete = true,
        });

        var log = ServiceLocator.Get<IDialogLogService>();
        // Each round is a question from the player and the planet's answer, so the same two actors
        // swap places between the calls.
        foreach (var text in (string[])["FormGov_DontQuest_Distrust1", "FormGov_DontQuest_WeDontHaveQuest4"])
        {
            log.AddMessage("QuorlQuest_Planet_GetQuest".Translate(), player, planets[0]);
            log.AddMessage(text.Translate(), planets[0], player);
        }

        log.AddMessage("FormGov_DontQuest_YouHaveQuest2".Translate(), prey, player);
        // A talk the player has no part in, between the pirate and the transport.
        log.AddMessage("UI_Target_BeyondRadar".Translate(), prey, ward);
        log.AddMessage("Talk_Partner_OrderForYou".Translate(), player.CurrentStar.spaceBases[0], player);

        player.SetSkillValue(SkillType.Technical, 5);
        var wild = game.Galaxy.planetList.Where(planet => planet.owner == OwnerType.None).Take(2).ToList();
        // The index sets the number of probes: the first planet gets one, numbered 0, and the
        // second gets two, numbered 0 and 1. Each must be accepted, or the probes tab would have
        // less to show than expected.
        foreach (var (i, planet) in wild.Index())
        {
            for (int number = 0; number <= i; number++)
            {
                var probe = new Explorer();
                probe.Init(number, OwnerType.People, 7, default);
                Assert.True(Probes.AddExplorer(planet, probe));
            }

            // A third explored, so the planet is neither untouched nor done.
            planet.propPlanetExploredSpace = planet.planetSpace / 3;
        }

        void Take(QuestInfo quest) => Quests.QuestAccept(player, quest, 0);
    }

    /// <summary>
    /// Finds the row by the message it shows. It throws if there is none, so the group has to be
    /// open when this is called.
    /// </summary>
    private static MessageRow RowOf(PlayerMessage entry) =>
        SceneObject.GetAll<MessageRow>().Single(row => row.Message == entry);
}
