using Vexils.World.Talks.Ports;
using Vexils.World.Talks.Ships;
using Vexils.World.Tests.Characters;
using Vexils.World.Tests.Scripts;

namespace Vexils.World.Tests.Talks;

/// <summary>Where to go on once klings have been seen.</summary>
public sealed class StewardAdviceTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    private Player Player => game.Player;

    private SpaceBase Scientists => Player.CurrentStar.FindClosestStation(TShipType.ScienceBase)!;

    private static Rurer[] Stewards
    {
        get
        {
            var bosses = ServiceLocator.Get<IDominatorService>();
            return [bosses.ravuvu!, bosses.zodire!, bosses.ruvaru!];
        }
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Whoever_does_what_the_scientists_say_gets_to_one_steward_after_the_other()
    {
        const int MostSteps = 100;
        var scientists = Scientists;
        ServiceLocator.Get<IScenarioService>().Globals.MS_SB1_DialogOk = 1;
        ServiceLocator.Get<IAccountService>().GetAccountInfo().JammerQuestState = JammerQuestStartStates.Finished;
        (Player.propMoney, Player.ship.FuelTank!.capacity, Player.ship.Engine!.parsec) = (int.MaxValue / 2, 999, 999);

        int steps = 0;
        for (var talk = StoryTalk.At(scientists); talk.Answers.Find(ScienceBaseDialog.WhereAreStewards) is { } question;
            talk = StoryTalk.At(scientists))
        {
            Assert.InRange(++steps, 1, MostSteps);
            talk.Choose(question);
            string said = talk.GetBigText();
            var steward = Stewards.Single(boss => said.Contains($"nearest steward is {boss.series}"));
            var noted = ServiceLocator.Get<IPlayerMessageService>().GetMessages()[PlayerMsgType.News][^1];
            Assert.Contains($"{steward.series}", noted.text);
            Assert.DoesNotMatch("<[A-Z]", said + noted.text);
            if (talk.Answers.Find("UI_Talk_OpenMap") is not null)
            {
                Assert.Null(JournalRoutes.GoalOf(noted));
                Assert.True(game.Orders.BuyMapSector(SectorIn(said), GameCurrency.CREDITS));
                continue;
            }

            talk.Say("FormGalaxy_HelpButCreate");
            Assert.Contains(Player.Goal!.name, said);
            Assert.Same(Player.Goal, JournalRoutes.GoalOf(noted));
            if (steward.CurrentStar == Player.Goal)
                MakePeace(steward.series);
            else
                Player.Goal.status.owners = StarOwners.Normals;
        }

        Assert.False(game.Galaxy.DominatorBossInWar());

        void MakePeace(RurerSeries series) => _ = series switch
        {
            RurerSeries.Ravuvu => game.Galaxy.ravuvuTurnWin = 1,
            RurerSeries.Zodire => game.Galaxy.zodireTurnWin = 1,
            _ => game.Galaxy.ruvaruTurnWin = 1,
        };
    }

    [Fact]
    public void Each_talk_about_the_stewards_ends_with_where_they_are()
    {
        var talk = StoryTalk.At(Scientists);
        talk.Say(6, 22, 8, 9, 23, 21, 11);
        CheckEnd();

        talk = StoryTalk.At(Scientists);
        talk.Say("FormRuinsSB_History_PlayerOk");
        for (int chapter = 0; chapter < 4; chapter++)
            talk.Say("FormRuinsSB_Continue");
        CheckEnd();

        void CheckEnd()
        {
            talk.Say(ScienceBaseDialog.WhereAreStewards);
            Assert.Matches("nearest steward is (Ravuvu|Zodire|Ruvaru)", talk.GetBigText());
            talk.Say("FormRuins_I_Continue");
            Assert.NotNull(talk.Answers.Find("FormRuins_SB_Satellite_PlayerSend"));
        }
    }

    /// <summary>A black hole also leads to stars that are on no map.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_is_sent_to_where_he_is(bool isCharted)
    {
        Player.isGod = true;
        Player.CheatTakeOff();
        game.PlayUntil(() => HomeRaid.Target is not null, RurerConfig.Instance.DaysBetweenHomeRaids);
        Player.MoveToStar(HomeRaid.Target!);
        var call = new CharacterDialog(new Call(null, TalkType.RiredazRaid));
        call.Init();
        Assert.Contains("on their way here", call.GetBigText());
        Assert.Equal(["Riredaz_Raid_Stay", "Riredaz_Raid_Later"], call.Answers.Select(answer => answer.key));

        foreach (var steward in Stewards)
            steward.MoveToStar(Scientists.CurrentStar);
        ServiceLocator.Get<IScenarioService>().Globals.MS_SB1_DialogOk = 1;
        var scientists = Scientists;
        scientists.CurrentStar.constellation.FVisible = isCharted;
        var talk = StoryTalk.At(scientists);
        talk.Say(ScienceBaseDialog.WhereAreStewards);
        Assert.Contains("our own system", talk.GetBigText());
        Assert.Null(talk.Answers.Find("FormGalaxy_HelpButCreate"));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(-1, false)]
    public void Only_work_that_can_be_done_in_time_speaks_against_a_raid(int daysToSpare, bool isNamed)
    {
        Player.isGod = true;
        Player.CheatTakeOff();
        game.PlayUntil(() => HomeRaid.Target is not null, RurerConfig.Instance.DaysBetweenHomeRaids);
        var port = Player.CurrentStar.starDist[1].star.planetList[0];
        ServiceLocator.Get<IQuestService>().QuestAccept(Player, new QuestInfo
        {
            type = QuestType.SendLetter, planet = game.Home(), obj = port,
            endTurn = game.Galaxy.turn + Journey.DaysTo(Player, port) + daysToSpare,
        }, 0);

        var call = new CharacterDialog(new Call(null, TalkType.RiredazRaid));
        call.Init();
        Assert.Equal(isNamed, call.GetBigText().Contains("work in your journal"));
    }

    [Fact]
    public void After_the_first_raid_the_ship_shows_the_way_to_the_scientists_once()
    {
        var talks = new TalkWindow();
        Player.isGod = true;
        Player.CheatTakeOff();
        List<int> days = [];
        for (int day = 0; day < 2 * RurerConfig.Instance.DaysBetweenHomeRaids; day++)
        {
            game.PlayDays(1);
            while (talks.IsSpaceChatActive)
            {
                if (talks.Current.propTalkType != TalkType.RiredazScientists)
                {
                    talks.Leave();
                    continue;
                }

                days.Add(game.Galaxy.turn);
                Assert.True(game.Galaxy.turn > HomeRaid.Arrival);
                Assert.False(Player.CurrentStar.RurerInSystem());
                Assert.Contains(Scientists.Name, talks.Current.GetBigText());
                talks.Say("FormGalaxy_HelpButCreate");
                Assert.Same(Scientists, Player.GetOrderObject());
                game.SaveAndLoad();
                game.Player.CheatTakeOff();
            }
        }

        Assert.Single(days);
    }

    [Fact]
    public void Without_scientists_on_the_map_the_ship_names_what_leads_to_some()
    {
        Player.CheatTakeOff();
        foreach (var star in game.Galaxy.starList.Where(star => star.VisibleOnMap))
            star.shipTypeCount[TShipType.ScienceBase] = 0;
        var talks = new TalkWindow();
        talks.OpenTalk(new Call(null, TalkType.RiredazScientists));

        Assert.NotNull(SectorIn(talks.Current.GetBigText()));
        Assert.Equal(["UI_Talk_OpenMap", "UI_Window_NotNow"], talks.Current.GetAnswers().Select(answer => answer.key));
    }

    /// <summary>The one that is named and can be charted today.</summary>
    private Constellation SectorIn(string text) => game.Galaxy.constellationList.Single(
        sector => sector.CanBePurchased() && text.Contains($" {sector.FName} constellation"));
}
