/*
 * Checks how a player joins the clan at a pirate base and how he gains his first rank there, by
 * doing the first job or by paying for the share. Joining is played from the home planet with a
 * chosen moral, while the other tests start from JoinClan with a rank and points. Talks are driven
 * by the keys of the answers, and the outcome is read from the player's rank, money and hold and
 * from what the base offers next. A finished chapter disappears from the scenario service only
 * after another day is played.
 */
using Vexils.World.Tests.Scripts;
using static Vexils.World.Tests.Stories.ClanMember;

namespace Vexils.World.Tests.Stories;

public sealed class ClanCareerTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    private static IScenarioService Stories => ServiceLocator.Get<IScenarioService>();

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(StatusType.Trader, "32", "35", "37", "39", "40", "41")]
    [InlineData(StatusType.Pirate, "47", "52", "40", "41")]
    public void Whoever_joins_at_a_pirate_base_gets_a_hull_to_fly_and_not_to_sell(
        StatusType moral, params string[] words)
    {
        game.Orders.SwitchContextTo(Player.ship.homePlanet);
        (Player.moral, Player.propMoney) = (moral, 2000);
        Array.ForEach(Player.killInCurSystem, kills => kills[(int)StarOwners.Normals] = 1);
        Assert.Empty(Hulls());

        var hall = StoryTalk.At(Base);
        hall.Say([$"{Hall}Join", .. words.Select(word => $"Script_PC_part0_{word}")]);

        Player.CalcCredo();
        Assert.Equal((OwnerType.PirateClan, CredoType.PiratePassive), (Player.owner, Player.credo));
        var hull = Assert.IsType<Hull>(Assert.Single(Hulls()));
        // The hull has to be bigger than the one in use, yet sell for less than half of the
        // player's money: if the talk leaves the 2000 untouched, for less than 1000.
        Assert.True(hull.size > Player.ship.HullSize && game.Orders.SellCost(hull) < Player.propMoney / 2);
        Assert.Contains(Base.Name, hall.GetBigText());
        game.PlayDays(2);
        Assert.Null(Stories.GetScenario("PC_part0"));
        Assert.Equal(["Points", "Stars", "Buy"], AnswersAtBase());

        // The storage is read anew on each call, so the same helper shows no hull before the talk
        // and exactly one after it.
        List<Item> Hulls() => Player.ship.storage.HoldContents(ToggleEquipGroups.Hull);
    }

    [Theory]
    [InlineData(StatusType.Trader, "37", "32", "35")]
    [InlineData(StatusType.Pirate, "47")]
    public void Only_the_answer_that_joins_has_to_be_confirmed(StatusType moral, string join, params string[] words)
    {
        game.Orders.SwitchContextTo(Player.ship.homePlanet);
        Player.moral = moral;
        var hall = StoryTalk.At(Base);
        hall.Say([$"{Hall}Join", .. words.Select(word => $"Script_PC_part0_{word}")]);
        // Of the answers on this page exactly one may carry a question, and it must be the one
        // that joins; a second one fails the test just as none would.
        Assert.Equal($"Script_PC_part0_{join}",
            Assert.Single(hall.GetAnswers(), answer => answer.Question is not null).key);
    }

    [Fact]
    public void The_first_job_brings_an_eighth_share()
    {
        game.JoinClan(rank: 0, points: 100);
        Assert.Contains(News, news => news.text == "Script_PC_part1_107".Translate());
        Assert.Equal(["Job", "Buy"], AnswersAtBase());
        StoryTalk.At(Base).Say($"{Hall}Job", "Script_PC_part1_44", "Script_PC_part1_95", "Script_PC_part1_87");
        Assert.Equal(["Again", "Buy"], AnswersAtBase());
        game.SaveAndLoad();

        // The briefing in the news leads the journal to the archive.
        var archive = Assert.IsType<Planet>(NewsFrom);
        // The planet was taken from the news after the load, so it belongs to the galaxy now in
        // play.
        StoryTalk.At(archive).Say("FormGov_Career_Archive", "Script_PC_part1_50", "Script_PC_part1_21");
        int things = Player.ship.GetAllItems().Count;
        StoryTalk.At(Base).Say($"{Hall}Done", "Script_PC_part1_64", "Script_PC_part1_96", "Script_PC_part1_67");

        // The items were counted after the visit to the archive, so the two are the net gain of
        // the talk at the base alone.
        Assert.Equal((1, things + 2), ((int)Player.pirateRank, Player.ship.GetAllItems().Count));
        game.PlayDays(1);
        Assert.Null(Stories.GetScenario("PC_part1"));
    }

    [Theory]
    [InlineData("Script_PC_part1_49", "Script_PC_part1_90", 1)]
    [InlineData("Script_PC_part1_50", "Script_PC_part1_21", 0)]
    public void The_tax_return_is_sold_as_a_copy_or_seized(string answer, string farewell, int copies)
    {
        game.JoinClan(rank: 0, points: 100);
        StoryTalk.At(Base).Say($"{Hall}Job", "Script_PC_part1_68");
        var archive = (Planet)NewsFrom;

        StoryTalk.At(archive).Say("FormGov_Career_Archive", answer, farewell);

        // The counter and the modules in the hold must agree: one of each for the first answer,
        // none for the second.
        Assert.Equal(copies, Stories.Globals.agent_counter);
        Assert.Equal(copies, Player.ship.GetAllItems()
            .Count(item => item is UselessItem { sysName: "Usl_MemoryModule" }));
        StoryTalk.At(Base).Say($"{Hall}Done", copies == 1 ? "Script_PC_part1_91" : "Script_PC_part1_65");
        // With one copy this shows that the base took it; with none, that the base didn't hand one
        // out.
        Assert.DoesNotContain(Player.ship.GetAllItems(), item => item is UselessItem { sysName: "Usl_MemoryModule" });
    }

    /// <summary>In such a star no battle ever begins, so nobody would ever drive them out.</summary>
    [Fact]
    public void Nobody_is_asked_to_call_klings_to_where_they_are_barred()
    {
        game.Galaxy.constellationList.ForEach(sector => sector.FVisible = true);
        game.JoinClan(rank: 2, points: 450);
        Assert.Equal(["Job", "Buy"], AnswersAtBase());

        // Nothing but the bar changes between the two checks, so it alone takes the job off the
        // list, while the share stays for sale.
        game.Galaxy.starList.ForEach(star => star.SetNoComeRurer(true));

        Assert.Equal(["Buy"], AnswersAtBase());
    }

    [Fact]
    public void A_share_can_be_bought()
    {
        game.JoinClan(rank: 0, points: 0);
        // One short of the price of 1000, which the purchase below confirms by leaving 500 of
        // 1500.
        Player.propMoney = 999;
        var hall = StoryTalk.At(Base);
        hall.Say($"{Hall}Buy");
        Assert.DoesNotContain(hall.GetAnswers(), answer => answer.key == "Script_PC_part1_123");

        Player.propMoney = 1500;
        StoryTalk.At(Base).Say($"{Hall}Buy", "Script_PC_part1_123", "Script_PC_part1_125");

        Assert.Equal((500, 1), (Player.propMoney, (int)Player.pirateRank));
        // After a purchase the base offers nothing of the clan's for the rest of the day, neither
        // a job nor another share.
        Assert.Empty(AnswersAtBase());
        Assert.Contains(game.Galaxy.planetList, planet => planet.owner == OwnerType.PirateClan
            && planet.RecalculateRelation(Player) >= Relation.Good);

        // One a day.
        game.PlayDays(1);
        Assert.NotEmpty(AnswersAtBase());
    }

    /// <summary>
    /// The player gets exactly the expected price, so a balance of 0 proves it. Without further
    /// deeds he stands at 100 points and pays 1000; with 150 more he stands at 250 and pays 10. The
    /// points themselves are not spent.
    /// </summary>
    [Theory]
    [InlineData(0, 1000)]
    [InlineData(150, 10)]
    public void Whoever_is_stuck_in_a_job_buys_the_share_and_deeds_done_meanwhile_make_it_cheap(int points, int price)
    {
        game.JoinClan(rank: 0, points: 100);
        StoryTalk.At(Base).Say($"{Hall}Job", "Script_PC_part1_68");
        Player.IncPirateRankPoints(points);
        Player.propMoney = price;

        StoryTalk.At(Base).Say($"{Hall}Buy", "Script_PC_part1_123", "Script_PC_part1_125");

        Assert.Equal((1, 100 + points, 0), ((int)Player.pirateRank, Player.pirateRankPoints, Player.propMoney));
    }
}
