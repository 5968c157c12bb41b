/*
 * Plays the errands that a ruler gives, one story per test, from the first talk to the thanks.
 * Begin sets up the shared story globals and creates the errand at the home planet; the test then
 * speaks the answers by key, does or fakes the deed and returns to the ruler. Where an errand
 * leads elsewhere, the place is mostly taken from ClanMember.NewsFrom, so it must be read before
 * later news replace it. AssertDone reads the result from the same globals, which the tests see
 * through Memory.
 */
using Vexils.World.Tests.Characters;
using Vexils.World.Tests.Scripts;

namespace Vexils.World.Tests.Stories;

public sealed class ErrandTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    private static IScenarioService Stories => ServiceLocator.Get<IScenarioService>();

    private static StoryGlobals Memory => Stories.Globals;

    private Planet Ruler => game.Player.ship.homePlanet;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Thanks_are_for_sale()
    {
        Begin("PC_pla01");
        game.Player.propMoney = 300_000;

        var talk = StoryTalk.At(Ruler);
        talk.Say("Script_PC_pla01_51", "Script_PC_pla01_53");

        Assert.True(talk.finished);
        // The price is 300,000, so the exact sum leaves nothing.
        Assert.Equal((0, 1), (game.Player.propMoney, Memory.khan_counter));
        // The middle entry also ends at 2 here, unlike in the other errands, so AssertDone would
        // not fit.
        Assert.Equal([0, 2, 2], Memory.array_quest_statuses!.Select(status => (int)status));
        Assert.DoesNotContain("Script_PC_pla01_51", Answers());
        game.PlayDays(1);
        Assert.Null(Stories.GetScenario("PC_pla01"));
    }

    [Fact]
    public void Whoever_can_t_pay_or_takes_off_has_declined()
    {
        Begin("PC_pla01");
        // One short of the price: the answer that pays is gone and a single one is left.
        game.Player.propMoney = 299_999;
        Assert.Equal(["Script_PC_pla01_52"], Answers());

        // The player leaves without giving any answer, and a day later the errand must be over
        // with all statuses still as Begin set them.
        game.Player.SetTakeOff();
        game.PlayDays(1);

        Assert.Null(Stories.GetScenario("PC_pla01"));
        Assert.Equal([0, 0, 0], Memory.array_quest_statuses!.Select(status => (int)status));
    }

    [Fact]
    public void Traders_pay_for_protection_if_one_finds_their_weakness()
    {
        Begin("PC_pla02");
        game.Player.propMoney = 1_000_000;
        StoryTalk.At(Ruler).Say("Script_PC_pla02_99", "Script_PC_pla02_102");
        var transports = Cast("PC_pla02");
        Assert.Equal(7, transports.Count);

        foreach (var transport in transports)
            Persuade(transport);
        game.PlayDays(3);

        AssertDone();
    }

    [Fact]
    public void A_ruler_thanks_for_a_science_base_that_is_gone()
    {
        Begin("PC_pla04");
        StoryTalk.At(Ruler).Say("Script_PC_pla04_74");
        var station = Assert.Single(Cast("PC_pla04"));

        game.Player.CheatTakeOff();
        // The mark alone removes nothing; the days played after it let the station go and the
        // errand notice.
        station.autoDestroy = true;
        game.PlayDays(3);

        StoryTalk.At(Ruler).Say("Script_PC_pla04_75");
        AssertDone();
    }

    [Fact]
    public void Faked_records_are_paid_for_at_the_school()
    {
        Begin("PC_pla07");
        StoryTalk.At(Ruler).Say("Script_PC_pla07_77");
        // Taken after the talk with the ruler, so that only what the school pays is measured.
        int money = game.Player.propMoney;

        StoryTalk.At((Planet)ClanMember.NewsFrom).Say("Script_PC_pla07_79");

        Assert.True(game.Player.propMoney > money);
        AssertDone();
    }

    [Fact]
    public void Captains_can_be_hired_for_a_ruler()
    {
        Begin("PC_pla08");
        game.Player.propMoney = 10_000_000;
        StoryTalk.At(Ruler).Say("Script_PC_pla08_93");
        // Only captains in space who neither follow nor lead anyone and have no part in a story
        // will do. ToList fixes the five now: a lazy query would run again for the last check,
        // when other captains may match.
        var captains = game.Galaxy.allVexils.Where(captain => captain is { isPlayer: false, masterPartner: null }
            && captain.propPartnerCount == 0 && !captain.IsLanded() && !Stories.IsInScenario(captain)).Take(5).ToList();

        foreach (var captain in captains)
        {
            StoryTalk.With(captain).Say("Script_PC_pla08_142", "Script_PC_pla08_138", "Script_PC_pla08_114",
                "Script_PC_pla08_117", "Script_PC_pla08_159");
        }

        StoryTalk.At(Ruler).Say("Script_PC_pla08_137");
        AssertDone();
        game.PlayDays(2);
        // The errand has to let go of its captains once it is over, or they would stay bound to
        // it.
        Assert.DoesNotContain(captains, Stories.IsInScenario);
    }

    [Fact]
    public void A_case_becomes_a_statue_at_a_pirate_base()
    {
        Begin("PC_pla11");
        StoryTalk.At(Ruler).Say("Script_PC_pla11_74");
        var pirates = (SpaceBase)ClanMember.NewsFrom;
        // The pirate base belongs to the cast as well, so it is left out to find the one
        // transport.
        var transport = Cast("PC_pla11").Single(ship => ship != pirates);
        var animal = transport.ship.GetInventoryList().OfType<UselessItem>().Single();
        // The case is moved by hand instead of being won in a fight; it leaves one hold before it
        // enters the other.
        transport.RemoveFromStorage(animal, false);
        game.Player.AddToStorage(animal);

        StoryTalk.At(pirates).Say("Script_PC_pla11_110");
        StoryTalk.At(Ruler).Say("Script_PC_pla11_75");

        AssertDone();
    }

    [Fact]
    public void Food_and_electronics_may_come_in_several_deliveries()
    {
        const string Story = "Script_PC_pla12_";
        Begin("PC_pla12");
        StoryTalk.At(Ruler).Say(Story + 85);
        // The two loads make 1100, and the errand takes 1000 of them, so the check below finds 100
        // left over.
        foreach (int food in new[] { 400, 700 })
        {
            game.Player.ship.AddGoods(ItemType.Food, food, 0);
            StoryTalk.At(Ruler).Say(Story + 102);
        }

        Assert.Equal(100, game.Player.ship.GetGoodsCount(ItemType.Food));
        game.Player.ship.AddGoods(ItemType.Technics, 1000, 0);
        StoryTalk.At(Ruler).Say(Story + 101, Story + 86);

        AssertDone();
    }

    [Fact]
    public void A_battle_is_fought_over_again_until_real_pirates_come()
    {
        Begin("PC_pla15");
        StoryTalk.At(Ruler).Say("Script_PC_pla15_99", "Script_PC_pla15_120");
        game.Player.CheatTakeOff();

        // Nobody thinks well enough of the player yet to be persuaded, so the captains are told what they would hear.
        int[] agreements = [16, 25, 36, 47, 53];
        var story = Stories.GetScenario("PC_pla15")!;
        Array.ForEach(agreements, story.AnswerCode);
        // Collected while the errand runs, since its list of ships changes on the way and is out
        // of reach once the story is gone. The set counts a captain once however often he is seen.
        HashSet<Character> guests = [];
        // The condition does work besides testing: each time it is asked it notes the actors
        // present and marks the ships to be destroyed, and it ends the wait as soon as the counter
        // rises.
        game.PlayUntil(() =>
        {
            guests.UnionWith(story.ships.Select(role => role.actor).Where(actor => !actor.isPlayer));

            // The player helps the captain of the People with his pirate, and then the ruler with his.
            foreach (var role in story.ships.Where(role => role.state?.name is "StateEvilPirate" or "StateKill"))
                role.actor.autoDestroy = true;
            return Memory.khan_counter > 0;
        }, 200);

        AssertDone();
        game.PlayDays(2);
        Assert.Equal(11, guests.Count);
        // Whoever survives must be open to attack again; a forgotten noTarget would outlast the
        // errand.
        Assert.DoesNotContain(guests, guest => guest.isAlive && guest.noTarget);
    }

    [Fact]
    public void A_star_that_stands_through_three_waves_is_saved()
    {
        StoryWalk.Fortify(Ruler);
        Begin("PC_pla17");
        StoryTalk.At(Ruler).Say("Script_PC_pla17_73", "Script_PC_pla17_84");
        var star = (Star)ClanMember.NewsFrom;
        game.Player.CheatTakeOff();
        game.PlayDays(92);
        // Proves that the attackers have really arrived, or else clearing the star below would
        // show nothing.
        Assert.True(star.allActorsList.OfType<Rurer>().Count() > 20);

        // The stations alone can't always do it.
        for (int day = 0; day < 6; day++)
        {
            // Repeated for six days, because a mark reaches only those present and others may come
            // later.
            star.allActorsList.OfType<Rurer>().ToList().ForEach(kling => kling.autoDestroy = true);
            game.PlayDays(1);
        }

        StoryTalk.At(Ruler).Say("Script_PC_pla17_83");
        AssertDone();
    }

    [Fact]
    public void Behind_a_black_hole_lies_what_was_thrown_in()
    {
        Begin("PC_pla18");
        StoryTalk.At(Ruler).Say("Script_PC_pla18_73");
        var near = (Star)ClanMember.NewsFrom;
        // The test relies on the errand's black hole being the last in the list; its second star
        // is where the thrown things are expected.
        var hole = game.Galaxy.blackHoleList.Last();
        var far = hole.Star2;
        Assert.NotEqual(near, far);

        game.Player.CheatTakeOff();
        game.Player.MoveToStar(near);
        Assert.True(game.Orders.SetOrderJumpBlackhole(hole));
        game.PlayDays(1);
        // After a single day the jump is not yet made, and the ruler must not give thanks for an
        // order alone.
        Assert.Equal(near, game.Player.CurrentStar);
        Assert.DoesNotContain("Script_PC_pla18_97", Answers());

        // The talk with the ruler came in between, so take-off, move and jump order are all given
        // again.
        game.Player.CheatTakeOff();
        game.Player.MoveToStar(near);
        Assert.True(game.Orders.SetOrderJumpBlackhole(hole));
        game.PlayUntil(() => game.Player.CurrentStar == far, 20);
        game.PlayDays(1);
        Assert.True(far.itemsDrop.Count >= 25);
        Assert.Equal(3, Cast("PC_pla18").Count);

        StoryTalk.At(Ruler).Say("Script_PC_pla18_97");
        AssertDone();
    }

    /// <summary>
    /// The record is laid out in the order in which the story reads it. The parts within Between(2,
    /// 2) belong to version 2 alone, so the record of version 3 is shorter.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void An_errand_of_an_early_save_is_read_to_its_end(int version) => StoryRecord.Of("PC_pla01", version)
        .Numbers(7)
        .Between(2, 2, r => r.Numbers(99).Zeros(8))
        .Numbers(0, 0, 0)
        .Between(2, 2, r => r.Numbers(99))
        .Zeros(8)
        .Numbers(300_000)
        .Between(2, 2, r => r.Numbers(99))
        .Zeros(8)
        .ReadInto(new PC_pla01());

    /// <summary>Tries one thing after the other, as a player would.</summary>
    private void Persuade(Character transport)
    {
        // Three approaches are tried in turn, and the answers that follow each one decide. Either
        // a deal is on offer and is taken, or a reply brings in another ship, which is then
        // destroyed. If none of the three works, the transport is made an enemy and damaged, and a
        // new talk is opened to demand the money.
        const string Story = "Script_PC_pla02_";
        var talk = StoryTalk.With(transport);
        talk.Say(Story + 109, Story + 70, Story + 71);
        foreach (int approach in new[] { 73, 74, 75 })
        {
            talk.Say(Story + approach);
            string[] answers = Array.ConvertAll(talk.GetAnswers(), answer => answer.key);
            if (answers.FirstOrDefault(key => key == Story + 77 || key == Story + 78) is { } deal)
            {
                talk.Say(deal);
                return;
            }

            if (answers.Contains(Story + 86))
            {
                talk.Say(Story + 86, Story + 89);
                // The cast is read again here, and the last in it is taken to be the newcomer, so
                // this depends on the order of the story's ships.
                Cast("PC_pla02").Last().autoDestroy = true;
                return;
            }
        }

        transport.SetEnemy(game.Player);
        // A quarter of the full hull, rounded down: a size of 450 leaves 112 points.
        transport.ship.propHull.hitPoints = transport.ship.propHull.size / 4;
        StoryTalk.With(transport).Say(Story + 88);
    }

    /// <summary>
    /// The actors come in the story's own order, without the player. The errand must still be
    /// running, as a missing one throws here.
    /// </summary>
    private List<Character> Cast(string errand) =>
        [.. Stories.GetScenario(errand)!.ships.Select(role => role.actor).Where(actor => !actor.isPlayer)];

    private static void AssertDone()
    {
        // Begin leaves all three statuses at 0, so a finished errand shows as a 2 in the last one
        // only.
        Assert.Equal(1, Memory.khan_counter);
        Assert.Equal([0, 0, 2], Memory.array_quest_statuses!.Select(status => (int)status));
    }

    /// <summary>
    /// Each call opens a new talk, so the answers reflect the state of the moment.
    /// </summary>
    private string[] Answers() => Array.ConvertAll(StoryTalk.At(Ruler).GetAnswers(), answer => answer.key);

    /// <summary>As the clan's chapter would: the planet has two errands, and the ruler speaks of this one.</summary>
    private void Begin(string errand)
    {
        game.Player.isGod = true;
        game.Galaxy.constellationList.ForEach(sector => sector.FVisible = true);
        // This story is expected to run in a new game; it is removed so that its own talk doesn't
        // get in the way.
        Stories.Remove(Stories.GetScenario("MS_SB1")!);
        // Planets and statuses are filled in before the errand is created, so that it finds them
        // from its first step. They are matched by position, three of each.
        Memory.array_chosen_planets = new ScriptArray(0) { 7L, Ruler.id, Ruler.id };
        Memory.array_quest_statuses = new ScriptArray(0) { 0, 0, 0 };
        Assert.True(Stories.CreateScenarioByName(Ruler.star, Ruler, errand));
        Memory.request_dialog = 1;
    }
}
