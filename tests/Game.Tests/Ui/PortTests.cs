/*
 * Tests what a player meets after landing: greetings, talks, arrests, the way back to space and
 * the question asked before a risky landing. Most tests use GameFixture.InGame, whose setup picks
 * a port and calls SetPort, so the talk is already open when the body runs; Landed wraps this for
 * tests that need only a picture and the port's name. Relations, illness, money and scenario state
 * are set before SetPort, since they decide what the port says. The last test walks through all
 * ports on a bare screen and checks just their labels.
 */
using Vexils.Game.Contexts;
using Vexils.Game.Ui.Hud.Targets;
using Vexils.Game.Ui.Port;
using Vexils.Game.Ui.Settings;
using Vexils.World.Talks.Ports;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Ui;

public sealed class PortTests
{
    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void A_council_greets_the_player(int height, Language language) =>
        Landed("port-council", game => game.Player.CurrentStar.planetList.First(HasCouncil), height, language);

    [Fact]
    public void A_station_has_its_keeper() =>
        Landed("port-station", game => game.Galaxy.spaceBaseList.First(station => station.isAlive));

    /// <summary>
    /// Goes through the career talk twice, because each of the two answers at the price leads to a
    /// different page. A step after each click puts the next answers on screen before they are
    /// clicked.
    /// </summary>
    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void A_pirate_base_has_room_for_a_career(int height, Language language) => GameFixture.InGame(
        _ =>
        {
            TestScreen.Keep("port-clan");
            TestHand.Click("FormRuins_PB_Career_Buy".Translate());
            TestWindow.Step();
            TestScreen.Keep("port-clan-price");
            TestHand.Click("Script_PC_part1_124".Translate());
            TestWindow.Step();
            TestHand.Click("FormRuins_PB_Career_Buy".Translate());
            TestWindow.Step();
            TestHand.Click("Script_PC_part1_123".Translate());
            TestWindow.Step();
            TestScreen.Keep("port-clan-share");
        },
        game =>
        {
            ServiceLocator.Get<IScenarioService>().CreateScenario(game.Player.CurrentStar);
            game.Player.SetOwner(OwnerType.PirateClan);
            game.Player.propMoney = 1000;
            // Two days pass after the player has become a member and before the landing.
            game.PlayDays(2);
            game.Player.SetPort(
                game.Galaxy.spaceBaseList.First(station => station.shipType == TShipType.PirateBase));
        },
        height: height, language: language);

    /// <summary>
    /// Striking the same key again and again must not carry the player through the whole talk into
    /// the clan. Joining takes a click on Yes in a window of its own.
    /// </summary>
    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void Nobody_joins_the_clan_by_striking_one_key(int height, Language language) => GameFixture.InGame(
        game =>
        {
            TestHand.Click("FormRuins_PB_Career_Join".Translate());
            for (int strike = 0; strike < 5; strike++)
            {
                // The half-second pause lets each strike meet a page that is ready, so the test
                // does not pass merely because keys came too fast.
                TestWindow.StepSeconds(.5f);
                TestHand.Strike(Key.D1);
            }

            TestWindow.StepSeconds(.5f);
            TestScreen.Keep("port-clan-join");
            Assert.NotEqual(OwnerType.PirateClan, game.Player.owner);

            // Backing out must leave the player outside the clan as well, and the next D1 brings
            // the question up again.
            TestHand.Strike(Key.Escape);
            TestWindow.StepSeconds(.5f);
            Assert.NotEqual(OwnerType.PirateClan, game.Player.owner);
            TestHand.Strike(Key.D1);
            TestWindow.StepSeconds(.5f);
            TestHand.Click(UIManager.Instance.GetWindow<UIModalYesNo>()!.Yes);
            TestWindow.StepSeconds(.5f);
            Assert.Equal(OwnerType.PirateClan, game.Player.owner);
        },
        game =>
        {
            ServiceLocator.Get<IScenarioService>().CreateScenario(game.Player.CurrentStar);
            game.Player.SetPort(
                game.Galaxy.spaceBaseList.First(station => station.shipType == TShipType.PirateBase));
        },
        height: height, language: language);

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void Scientists_show_on_the_map_what_leads_to_a_steward(int height, Language language) => GameFixture.InGame(
        game =>
        {
            TestHand.Click(ScienceBaseDialog.WhereAreStewards.Translate());
            TestWindow.Step();
            TestScreen.Keep("port-stewards");
            TestHand.Click("UI_Talk_OpenMap".Translate());
            GameFixture.Settle();
            Assert.Equal(ScreenType.GALAXY_MAP, GameScreens.Instance.Current?.Type);
        },
        game =>
        {
            // Set before the landing, because the scientists offer this question only when the
            // scenario allows it.
            ServiceLocator.Get<IScenarioService>().Globals.MS_SB1_DialogOk = 1;
            game.Player.SetPort(
                game.Galaxy.spaceBaseList.First(station => station.shipType == TShipType.ScienceBase));
        },
        height: height, language: language);

    [Fact]
    public void An_uninhabited_planet_is_seen_from_close_by() => Landed("port-uninhabited",
        game => AllPlanets(game).First(planet => planet.owner == OwnerType.None));

    [Fact]
    public void Space_takes_off() => GameFixture.InGame(
        game =>
        {
            TestHand.Strike(Key.Space);
            // Take-off runs over many frames, so the test steps until the context changes and only
            // then looks at the player.
            TestWindow.StepUntil(() => ContextManager.Instance.Current == GameContext.SPACE);
            GameFixture.Settle();
            Assert.False(game.Player.IsLanded());
            Assert.Empty(SceneObject.GetAll<PortScreen>());
        },
        game => game.Player.SetPort(game.Player.CurrentStar.planetList.First(HasCouncil)));

    /// <summary>
    /// Escape goes back one page at a time. On the second page it returns to the first, and just
    /// from there does it open the settings.
    /// </summary>
    [Fact]
    public void Escape_leads_from_a_second_page_to_the_first_and_only_then_to_the_settings() => GameFixture.InGame(
        _ =>
        {
            TestHand.Click("I need a loan.");
            TestHand.Strike(Key.Escape);
            TestWindow.Step();
            // Seeing the first page's answer again shows that Escape went back and did not close
            // the talk.
            Assert.Contains("I need a loan.", TestHand.Texts());
            Assert.Empty(SceneObject.GetAll<SettingsController>());
            TestHand.Strike(Key.Escape);
            TestWindow.Step();
            Assert.NotEmpty(SceneObject.GetAll<SettingsController>());
        },
        game => game.Player.SetPort(
            game.Galaxy.spaceBaseList.First(station => station.shipType == TShipType.BusinessCenter)));

    /// <summary>
    /// The same answer is clicked twice without leaving the page. It does nothing with an empty
    /// purse and heals once money has come in, so the page must not hold on to the earlier refusal.
    /// </summary>
    [Fact]
    public void What_was_too_dear_can_be_had_once_there_is_money() => GameFixture.InGame(
        game =>
        {
            TestHand.Click("FormRuins_MC_Illnes_PlayerSend".Translate());
            string cure = "FormRuins_MC_Illnes_PlayerIllAll".Translate();
            TestHand.Click(cure);
            Assert.True(game.Player.IllAndVirus());
            // A negative price pays the player: 0 - (-5,000) leaves 5,000 in the purse.
            game.Orders.Do(new Deed(() => { }, new Price(-5_000)));
            TestHand.Click(cure);
            Assert.False(game.Player.IllAndVirus());
        },
        game =>
        {
            game.Player.propMoney = 0;
            // Two illnesses are given, so the cure for all has to remove both before IllAndVirus
            // turns false.
            game.Player.SetInfection(Illness.Narco, 50);
            game.Player.SetInfection(Illness.Kontuz, 50);
            game.Player.SetPort(
                game.Galaxy.spaceBaseList.First(station => station.shipType == TShipType.MedicalCenter));
        });

    /// <summary>
    /// While the arrest waits for an answer, neither take-off nor the map may work, and a text
    /// tells the player why.
    /// </summary>
    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void Whoever_is_arrested_answers_first(Language language) => GameFixture.InGame(
        game =>
        {
            TestScreen.Keep("port-arrest");
            TestHand.Strike(Key.Space);
            TestHand.Strike(GameKeys.Map);
            GameFixture.Settle();
            Assert.True(game.Player.IsLanded());
            Assert.Null(GameScreens.Instance.Current);
            Assert.Contains("UI_TopPanel_MandatoryDialog".Translate(), TestHand.Texts());
        },
        game =>
        {
            var planet = game.Player.CurrentStar.planetList.First(HasCouncil);
            // War has to be declared before SetPort, or the council would greet the player instead
            // of arresting him.
            planet.SetRelationTypeToActor(game.Player, RelationType.War);
            game.Player.SetPort(planet);
        },
        language: language);

    /// <summary>
    /// The third answer is a gamble, so the setup picks a random seed with which it succeeds.
    /// </summary>
    [Fact]
    public void A_lucky_escape_leaves_the_arrest_behind() => GameFixture.InGame(
        game =>
        {
            TestHand.Strike(Key.D3);
            TestWindow.StepUntil(() => ContextManager.Instance.Current == GameContext.SPACE);
            GameFixture.Settle();
            Assert.False(game.Player.IsLanded());
            // This flag is static. If it stayed set, later talks would still count as ones that
            // must be answered.
            Assert.False(DialogContext.propMandatoryDialog);
        },
        game =>
        {
            var planet = game.Player.CurrentStar.planetList.First(HasCouncil);
            planet.SetRelationTypeToActor(game.Player, RelationType.War);
            game.Player.SetPort(planet);
            // Finds a seed whose second draw is above .99; the first draw, from 60 to 140, is made
            // only to move the seed on as the game does. The ref calls change the lambda's own
            // copy, so First returns the seed as it was before both draws. It is assigned after
            // SetPort, so nothing in the setup can use it up.
            game.Player.rndOut = Enumerable.Range(1, 10_000).First(seed =>
            {
                MyRnd.RndOut(60, 140, ref seed);
                return MyRnd.RndOut01(ref seed) > .99f;
            });
        });

    [Fact]
    public void A_landing_that_ends_in_an_arrest_is_asked_about() => GameFixture.InGame(game =>
    {
        var planet = game.Player.CurrentStar.planetList.First(HasCouncil);
        planet.SetRelationTypeToActor(game.Player, RelationType.War);
        // False means that no landing was ordered yet: the question is open and OrderType stays
        // None until the player insists.
        Assert.False(LandingQuestion.Land(planet));
        TestScreen.Keep("land-question");
        Assert.Equal(GlobalTaskType.None, game.Player.OrderType);
        TestHand.Click("Land anyway");
        Assert.Equal(GlobalTaskType.Land, game.Player.OrderType);
    });

    /// <summary>
    /// Shows each planet and station in turn and looks for labels that are cut or not fully
    /// translated.
    /// </summary>
    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void Every_port_can_be_shown(Language language) => TestScreen.Run(
        ui =>
        {
            var (galaxy, player) = (Galaxy.Instance, GameController.Instance.player!);
            IHasSpaceport[] ports = [.. galaxy.starList.SelectMany(star => star.planetList), .. galaxy.spaceBaseList];
            foreach (var port in ports)
            {
                player.SetPort(port);
                var screen = ui.LoadMenu(UIManager.landChatKey, new PortScreen(port, player));
                // Layout has to run first, because whether a label is cut is known only once it
                // has a size.
                ui.Root.LayOut();
                Assert.All(screen.Subtree().OfType<Label>(), label =>
                {
                    Assert.False(label.IsCut, label.Text);
                    // The first half of the pattern catches raw keys such as UI_Market_Glut, the
                    // second catches placeholders left unfilled, such as <Count>.
                    Assert.DoesNotMatch(@"\w_\w|<[A-Z]\w+>", label.Text);
                });
            }
        },
        start: () => TestGame.Start(), language: language);

    /// <summary>
    /// Relies on the order of OwnerType: owners up to and including Vize count as having a council.
    /// </summary>
    private static bool HasCouncil(Planet planet) => planet.owner <= OwnerType.Vize;

    private static IEnumerable<Planet> AllPlanets(TestGame game) =>
        game.Galaxy.starList.SelectMany(star => star.planetList);

    /// <summary>
    /// The port is searched for during the setup, when the galaxy exists but the body has not
    /// begun. The body keeps a picture and expects the port's name somewhere in the texts.
    /// </summary>
    private static void Landed(string picture, Func<TestGame, IHasSpaceport> find, int height = 1080,
        Language language = Language.English) => GameFixture.InGame(
        game =>
        {
            TestScreen.Keep(picture);
            Assert.Contains(TestHand.Texts(), text => text.Contains(game.Player.port!.Name));
        },
        game => game.Player.SetPort(find(game)), height: height, language: language);
}
