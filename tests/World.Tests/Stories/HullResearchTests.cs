/*
 * Follows PC_destroyer from a crystal found on an empty planet to three hulls built at a science
 * base. FindCrystal comes first in each test, as nothing can be ordered without the crystal. The
 * talks at the nearest science base then take the crystal and 500 nods, and the hulls are fetched
 * there after a wait of days. One test loses the base meanwhile, and another walks through the
 * pages of the talk.
 */
using Vexils.World.Tests.Scripts;

namespace Vexils.World.Tests.Stories;

public sealed class HullResearchTests : IDisposable
{
    private const string Text = "Script_PC_destroyer_";

    private readonly TestGame game = TestGame.Start();

    private static IScenarioService Stories => ServiceLocator.Get<IScenarioService>();

    private static GameScenario Story => Stories.GetScenario("PC_destroyer")!;

    /// <summary>
    /// Searched anew on each call from the player's present star, so it may return another station
    /// after a move, a load or a loss.
    /// </summary>
    private SpaceBase Scientists => game.Player.CurrentStar.starDist.SelectMany(near => near.star.spaceBases)
        .First(station => station.shipType == TShipType.ScienceBase);

    public void Dispose() => game.Dispose();

    [Fact]
    public void An_empty_planet_gives_a_crystal_and_the_crystal_three_hulls()
    {
        FindCrystal();
        Assert.Empty(KlingScrap.Aboard(game.Player.ship));

        // Older games took it for scrap.
        game.Player.ship.GetInventoryList().OfType<UselessItem>().Single().SetQuestFlag(false);
        // The quest flag was cleared just before, so this shows that the repair for that version
        // keeps the crystal from counting as scrap again.
        LoadRepairs.Run(version: 60);
        Assert.Empty(KlingScrap.Aboard(game.Player.ship));
        (game.Player.propNodCur, game.Player.propMoney) = (700, 10_000_000);
        var home = Scientists;

        StoryTalk.At(home).Say(Text + 61, Text + 8, Text + 9, Text + 12);
        // Of the 700 nods 500 are spent on the order.
        Assert.Equal(200, game.Player.propNodCur);
        Assert.DoesNotContain("crystal", Hold());
        game.PlayDays(20);
        // The work is not done after 20 days, but it is after 22.
        Assert.DoesNotContain(Text + 62, Answers(home));
        game.PlayDays(2);
        Assert.Contains(Text + 62, Answers(home));

        StoryTalk.At(home).Say(Text + 62, Text + 13, Text + 27);
        StoryTalk.At(home).Say(Text + 62, Text + 27);
        game.SaveAndLoad();
        // The load replaces the objects of the galaxy, so the station has to be looked up again.
        home = Scientists;
        StoryTalk.At(home).Say(Text + 62, Text + 27);

        // Each comes with a module that adds a little.
        Assert.Equal([7, 11, 15], Hulls().Select(hull => hull.size / 100).Order());
        Assert.DoesNotContain(Text + 62, Answers(home));
    }

    [Fact]
    public void Whose_science_base_is_lost_gets_half_of_the_leaven_back()
    {
        FindCrystal();
        // Exactly the price, so the order leaves 0 and the 250 below can only be the refund.
        game.Player.propNodCur = 500;
        var home = Scientists;
        StoryTalk.At(home).Say(Text + 61, Text + 8, Text + 9, Text + 12);

        game.Player.CheatTakeOff();
        home.autoDestroy = true;
        game.PlayDays(3);

        Assert.Equal(250, game.Player.propNodCur);
        // The old station is gone, so this asks the next nearest one, which must not hand out
        // hulls it never built.
        Assert.DoesNotContain(Text + 62, Answers(Scientists));
    }

    [Fact]
    public void Every_page_has_words_and_a_way_on()
    {
        FindCrystal();
        game.Player.propNodCur = 500;
        StoryTalk.At(Scientists).Say(Text + 61, Text + 8, Text + 9, Text + 12);
        StoryTalkTests.CheckPages("PC_destroyer");
    }

    private void FindCrystal()
    {
        game.Player.isGod = true;

        // They would speak of themselves first.
        Stories.Remove(Stories.GetScenario("MS_SB1")!);
        Stories.Globals.MS_SB1_DialogOk = 1;
        game.Orders.SwitchContextTo(game.Player.ship.homePlanet);
        var empty = game.Galaxy.starList.SelectMany(star => star.planetList)
            .Where(planet => planet.owner == OwnerType.None).ToList();
        Assert.True(empty.Count > 60, $"{empty.Count} empty planets");
        // The first 29 planets must not give the crystal, so the 30th is the earliest that may.
        // The loop goes on over all of them, more than 60, and by the end it must have been found.
        foreach (var (visited, planet) in empty.Index())
        {
            game.Player.CheatTakeOff();
            game.Player.CheatLand(planet);
            // The story's turn is called directly, which gives it one look at each landing without
            // playing a whole day.
            Story.CallNextTurn();
            Assert.False(visited < 29 && Hold().Contains("crystal"), $"found on planet {visited + 1}");
        }

        Assert.Contains("crystal", Hold());
        Assert.Contains(ClanMember.News, news => news.text == (Text + 60).Translate());
    }

    /// <summary>
    /// Names are put in lower case, so a search for a word doesn't depend on its capitals.
    /// </summary>
    private string Hold() => string.Join(' ',
        game.Player.ship.GetInventoryList().Select(item => item.propName.ToLowerInvariant()));

    /// <summary>
    /// The lower limit keeps out smaller hulls that are not from this story.
    /// </summary>
    private List<Hull> Hulls() => [.. game.Player.ship.GetAllItems().OfType<Hull>().Where(hull => hull.size >= 700)];

    private static IEnumerable<string> Answers(SpaceBase station) =>
        StoryTalk.At(station).GetAnswers().Select(answer => answer.key);
}
