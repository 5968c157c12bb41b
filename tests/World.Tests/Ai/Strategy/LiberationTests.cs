/*
 * Plays out the liberation of a star held by Klings in a running game and checks what the player
 * gets for his part in it. He earns that part either in Order, by paying for a squad at the war
 * base, or in FightAndLeave, by killing an enemy there and going home. The tests then hand the
 * star over with StarCaptured and read the outcome from talks, messages, rank points and the
 * reward list. Stars are kept by id across SaveAndLoad, because the loaded galaxy is searched
 * afresh.
 */
using Vexils.World.Tests.Characters;
using Vexils.World.Tests.Scripts;
using Vexils.World.Tests.Talks;

namespace Vexils.World.Tests.Ai.Strategy;

/// <summary>What a freed star gives back to the player who had a hand in it, wherever he is by then.</summary>
public sealed class LiberationTests : IDisposable
{
    /// <summary>
    /// Serves both as an index into the squad's orderList and as a value of orderNum; a member
    /// whose orderNum is higher has set out.
    /// </summary>
    private const int Muster = 2;

    private readonly TestGame game = TestGame.Start();

    private Player Player => game.Player;

    /// <summary>
    /// Searched anew at each access, so it follows the player and stays right after a load, but he
    /// must be in a star that has a war base.
    /// </summary>
    private SpaceBase WarBase => Player.CurrentStar.FindClosestStation(TShipType.WarBase)!;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_ordered_a_liberation_or_fought_for_it_is_told_and_thanked(bool hasOrdered)
    {
        long freed = (hasOrdered ? Order() : FightAndLeave()).id;
        game.SaveAndLoad();
        Star star = game.Galaxy.starList.Single(star => star.id == freed);
        // FindAll returns a list of its own, so the deaths may shorten allActorsList while the
        // loop runs.
        star.allActorsList.FindAll(actor => !actor.IsSpaceBase()).ForEach(enemy => enemy.Die(0, false, null));
        // Read after the deaths and just before the capture, so that the difference is due to the
        // liberation alone.
        int points = Player.rankPoints;

        star.StarCaptured(StarOwners.Normals, visible: false);

        Planet planet = star.FirstResidentialPlanet()!;
        Assert.Equal(points + RankConfig.Instance.RankPointsForLiberationSystem, Player.rankPoints);
        Assert.Equal(RelationType.Best, planet.RelationToActorType(Player));
        Assert.Contains($"reward is on planet {planet.Name}", StoryTalk.At(WarBase).GetBigText());
        // The news of the victory comes as a space chat, so he has to be in space when the day is
        // played.
        Player.CheatTakeOff();
        var talks = new TalkWindow();
        game.PlayDays(1);
        Assert.Contains($"the {star.name} system is ours", talks.Current.GetBigText());
        talks.Leave();
        // A second day shows that the chat, once left, does not come back.
        game.PlayDays(1);
        Assert.False(talks.IsSpaceChatActive);
        // Picks the news by the place its journal route leads to; Single then fails on a missing
        // entry as well as on a double one.
        var news = ServiceLocator.Get<IPlayerMessageService>().GetMessages()[PlayerMsgType.News]
            .Where(entry => JournalRoutes.GoalOf(entry) == planet);
        Assert.Contains(planet.Name, Assert.Single(news).text);

        // This talk hands the reward over, so the empty list and the war base's silence can only
        // be checked after it.
        Assert.Contains(star.name, StoryTalk.At(planet).GetBigText());
        Assert.Empty(Player.rewards);
        Assert.DoesNotContain("reward is on planet", StoryTalk.At(WarBase).GetBigText());
    }

    [Theory]
    [InlineData(StarOwners.Normals, StarOwners.Pirates)]
    [InlineData(StarOwners.Pirates, StarOwners.Normals)]
    public void A_side_that_has_taken_the_star_since_keeps_the_promise_and_claims_no_victory(
        StarOwners liberators, StarOwners holders)
    {
        // The player belongs to the liberating side up to the capture; below he is set to People
        // for both rows alike.
        if (liberators == StarOwners.Pirates)
            Player.SetOwner(OwnerType.PirateClan);
        long freed = FightAndLeave().id;
        Freed().allActorsList.FindAll(actor => !actor.IsSpaceBase()).ForEach(enemy => enemy.Die(0, false, null));
        Freed().StarCaptured(liberators, visible: false);
        // The star changes hands again before a day passes, so the promise is already made but the
        // victory has not yet been told.
        Freed().StarCaptured(holders, visible: false);
        game.SaveAndLoad();
        Player.SetOwner(OwnerType.People);
        Planet planet = Freed().FirstResidentialPlanet()!;
        planet.SetRelationTypeToActor(Player, RelationType.Best);
        // Exactly one promise has outlived the second capture and the load.
        RewardInfo promised = Assert.Single(Player.rewards);

        Assert.DoesNotContain("reward is on planet", StoryTalk.At(WarBase).GetBigText());
        Player.CheatTakeOff();
        var talks = new TalkWindow();
        game.PlayDays(1);
        Assert.False(talks.IsSpaceChatActive);

        // The promised reward itself is dropped, but its byClan and dialogText are reused below.
        // Each call fills in one kind of gift and puts -1 in programType or rewardMoney where that
        // kind is not given.
        Player.rewards.Clear();
        var items = ServiceLocator.Get<IItemService>();
        Promise(new RewardInfo { programType = -1, rewardMoney = 4321 }, "4321 cr");
        Promise(new RewardInfo { programType = 0, programCount = 77, rewardMoney = -1 }, "77");
        var artefact = items.CreateArtefact(ItemType.ArtefactZavudidozozi, OwnerType.People)!;
        Promise(new RewardInfo { programType = -1, rewardMoney = -1, item = artefact }, artefact.propName);
        var module = items.CreateMicroModule(0);
        Promise(new RewardInfo { programType = -1, rewardMoney = -1, item = module }, module.propName);

        Star Freed() => game.Galaxy.starList.Single(star => star.id == freed);

        // Adds the reward with the planet and text of the real promise, then checks that the
        // planet names the gift and the medal without repeating the first line of the promise.
        void Promise(RewardInfo reward, string gift)
        {
            (reward.planetId, reward.byClan, reward.dialogText) = (planet.id, promised.byClan, promised.dialogText);
            reward.medal = new MedalInfo(OwnerType.People, MedalType.System);
            Player.AddActorReward(reward);
            string said = StoryTalk.At(planet).GetBigText();
            Assert.Contains(gift, said);
            Assert.Contains($"you receive a medal: {reward.medal.propName}", said);
            Assert.DoesNotContain(promised.dialogText.Trim().Split('\n')[0], said);
            // Catches tags that were not filled in, such as "<Planet>", and text keys that were
            // shown untranslated.
            Assert.DoesNotMatch("<[A-Z]|PlanetCongratulations_|Quest_", said);
        }
    }

    [Fact]
    public void Who_had_no_part_in_it_is_not_thanked()
    {
        game.Galaxy.starList.First(star => star.status.owners == StarOwners.Klings)
            .StarCaptured(StarOwners.Normals, visible: false);

        Assert.Empty(Player.rewards);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hired_squad_that_never_sets_out_is_paid_back_once(bool setsOut)
    {
        long target = Order().id;
        // Order starts from exactly 100,000, so whatever is missing now is the price: with 70,000
        // left it would be 30,000.
        int price = 100_000 - Player.propMoney;
        game.SaveAndLoad();
        var squad = ServiceLocator.Get<ILiberatorService>().GetLiberationGroupList()
            .Single(group => group.enemyStar!.id == target);
        // Goes straight to the day of the jump; the days between are not played, so the squad
        // stands only where this test puts it.
        game.Galaxy.turn = squad.JumpDate();
        // Gathered at the rim with the enemies dead, the members move past Muster in one turn. If
        // the target already belongs to Normals, none of them does.
        if (setsOut)
            GatherAtRim(squad);
        else
            squad.enemyStar!.status.owners = StarOwners.Normals;

        squad.Turn(game.Galaxy.turn);
        Assert.Equal(setsOut, squad.actors.Exists(member => member.orderNum > Muster));
        // Disbanding settles the money: a squad that set out has used it, while one that did not
        // gives it back, takes it off the day's investment and reports it in one news entry.
        squad.Disband();

        Assert.Equal(setsOut ? 100_000 - price : 100_000, Player.propMoney);
        Assert.Equal(setsOut, Player.InvestmentDay[Investment.WarOperation] > 0);
        var news = ServiceLocator.Get<IPlayerMessageService>().GetMessages()[PlayerMsgType.News];
        Assert.Equal(setsOut ? 0 : 1, news.Count(entry => entry.text.Contains($"returned your {price} cr")));
    }

    [Fact]
    public void Nothing_is_paid_for_a_liberation_while_no_star_needs_one()
    {
        // Ample money, so that the lack of a target is the only reason left for a refusal.
        Player.propMoney = 100_000;
        game.Galaxy.starList.ForEach(star => star.status.owners = StarOwners.Normals);
        var talk = StoryTalk.At(WarBase);
        talk.Say("FormRuins_WB_WarOperation_PlayerSend");

        // The answer is still offered but carries its reason; it is looked up and not chosen.
        Assert.Equal("UI_Port_NoTarget".Translate(), talk.Answers.Find("FormRuins_WB_WarOperation_PlayerOk")!.WhyNot());
    }

    /// <summary>
    /// Puts the squad where its Muster order would have brought it, without playing the flight.
    /// </summary>
    private static void GatherAtRim(LiberatorGroupAI squad)
    {
        squad.enemyStar!.allActorsList.FindAll(static actor => !actor.IsSpaceBase())
            .ForEach(static enemy => enemy.Die(0, false, null));
        // Order destinations use another scale than places in a star, hence the factor.
        Vector2 rim = squad.orderList[Muster].destination * GameConst.elf2scene;
        foreach (var member in squad.actors)
        {
            // Members may still be landed, so they take off before they are moved.
            member.TakeOff(-1);
            member.JumpToStar(0, squad.normalStar!, default, rim, false, false);
            member.orderNum = Muster;
        }
    }

    /// <summary>
    /// Sets the money to 100,000 before paying, which the refund test relies on, and returns the
    /// target of the newest group, the last in the list.
    /// </summary>
    private Star Order()
    {
        Player.propMoney = 100_000;
        StoryTalk.At(WarBase).Say("FormRuins_WB_WarOperation_PlayerSend", "FormRuins_WB_WarOperation_PlayerOk");
        return ServiceLocator.Get<ILiberatorService>().GetLiberationGroupList()[^1].enemyStar!;
    }

    /// <summary>
    /// One kill of an ordinary Rurer ship is the player's whole part. He ends in the star he came
    /// from, so he is away when the star is freed and WarBase finds the station at home.
    /// </summary>
    private Star FightAndLeave()
    {
        Star home = Player.CurrentStar;
        Star star = game.Galaxy.starList.First(star => star.status.owners == StarOwners.Klings);
        Player.CheatTakeOff();
        Player.MoveToStar(star);
        Player.Kill(star.allActorsList.First(actor => actor.shipType == TShipType.Rurer && !actor.IsRurerBoss()));
        Player.MoveToStar(home);
        return star;
    }
}
