/*
 * Plays the clan stories PC_part6 and PC_part7 from the clan's news to the new rank. Each test
 * joins the clan with the rank and points its story needs, talks at Base and, in the second, at
 * the capital, and lets days pass between the talks. At the end it checks that the scenario is
 * gone. xUnit builds a new instance for each test, so no game is shared, and Dispose ends it.
 */
using Vexils.World.Tests.Scripts;
using static Vexils.World.Tests.Stories.ClanMember;

namespace Vexils.World.Tests.Stories;

public sealed class LionsShareTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    private static IScenarioService Stories => ServiceLocator.Get<IScenarioService>();

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_rulers_thank_the_clan_in_advance_and_a_double_share_is_had_for_the_asking()
    {
        game.JoinClan(rank: 5, points: 1500);
        Assert.Contains(News, news => news.text == "Script_PC_part6_157".Translate());
        // Done is on offer at once and alone: this story sets no task between the news and the
        // thanks.
        Assert.Equal(["Done"], AnswersAtBase());

        var hall = StoryTalk.At(Base);
        hall.Say($"{Hall}Done");

        Assert.Equal(PirateRankType.Khan, Player.pirateRank);
        Assert.Matches("Double Share.*Lion's Share.*3000", hall.GetBigText().RemoveTags());
        hall.Say("Script_PC_part6_103");
        game.PlayDays(1);
        Assert.Null(Stories.GetScenario("PC_part6"));
    }

    [Fact]
    public void The_lions_share_is_given_at_the_capital_once_the_fortress_in_its_orbit_is_down()
    {
        game.JoinClan(rank: 6, points: 3000);
        Player.propMoney = 10_000;
        StoryTalk.At(Base).Say($"{Hall}Lion", "Script_PC_part7_95", "Script_PC_part7_108");
        Assert.Equal(1, Player.propMoney);
        Assert.Empty(AnswersAtBase());

        var capital = Assert.IsType<Planet>(NewsFrom);
        Assert.True(capital.star.VisibleOnMap);
        StoryTalk.At(capital).Say($"{Government}Invited", "Script_PC_part7_107", "Script_PC_part7_106");
        StoryTalk.At(capital).Say($"{Government}Invited", "Script_PC_part7_153");
        game.PlayDays(2);
        game.SaveAndLoad();
        // Loading builds the galaxy anew, so the planet is looked up by its id, and the fortress
        // is then taken from the loaded star.
        capital = game.Galaxy.IdToPlanet(capital.id)!;
        var fortress = capital.star.spaceBases.Single(station => station.shipType == TShipType.WarBase);
        Assert.False(fortress.IsLandingAllowed(Player));

        fortress.Die(0, visible: false, Player);
        game.PlayDays(2);

        // The present is larger than what room there is.
        Player.ship.AddGoods(ItemType.Food, Player.ship.FreeSpace(), 0);
        // Counted once the food has filled the hold, so the only difference left is the present:
        // one more item, and free space that stays at 0 instead of falling below it.
        int things = Player.ship.GetAllItems().Count;
        StoryTalk.At(capital).Say($"{Government}Orbit", "Script_PC_part7_131");
        Assert.Equal((things + 1, 0), (Player.ship.GetAllItems().Count, Player.ship.FreeSpace()));

        StoryTalk.At(capital).Say($"{Government}Left",
            "Script_PC_part7_174", "Script_PC_part7_177", "Script_PC_part7_180",
            "Script_PC_part7_183", "Script_PC_part7_186", "Script_PC_part7_221",
            "Script_PC_part7_222", "Script_PC_part7_200");
        Assert.Equal(PirateRankType.Baron, Player.pirateRank);
        game.PlayDays(1);
        Assert.Null(Stories.GetScenario("PC_part7"));
    }
}
