namespace Vexils.World.Tests.Characters;

public sealed class CareerTests : IDisposable
{
    private readonly TestGame game = TestGame.InSpace();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(50, 25, 25, 1, 51, 51)]
    [InlineData(50, 49, 1, 7, 54, 54)]
    [InlineData(50, 1, 49, 100, 54, 54)]
    [InlineData(98, 1, 1, 5, 100, 100)]
    [InlineData(60, 40, 0, 8, 64, 60)]
    [InlineData(0, 100, 0, 8, 4, 0)]
    public void Deeds_shift_the_standings_and_keep_their_sum_but_only_the_player_ever_begins_anew(
        int trader, int pirate, int warrior, byte deeds, int ofPlayer, int ofOthers)
    {
        foreach (var (pilot, after) in new[] { (game.Player, ofPlayer), (game.Spawn(TShipType.Vexil), ofOthers) })
        {
            pilot.status = [trader, pirate, warrior];
            pilot.AddStatusOperation(StatusType.Trader, deeds);

            pilot.SaveStatus();

            Assert.Equal(after, pilot.GetStatus(StatusType.Trader));
            Assert.Equal(100, pilot.status.Sum());
            Assert.All(pilot.status, standing => Assert.True(standing >= 0));
        }
    }

    [Fact]
    public void Rank_points_stop_at_the_next_rank_until_the_promotion()
    {
        var player = game.Player;
        var needed = player.NeedPointsForNewRank;
        Assert.False(player.GetNewRank());

        player.IncRankPoints(needed * 10);

        Assert.Equal(needed, player.rankPoints);
        var house = player.CurrentStar.FindClosestStation(TShipType.WarBase)!;
        var news = ServiceLocator.Get<IPlayerMessageService>().GetMessages().Values.SelectMany(kind => kind).Last();
        Assert.EndsWith($"The nearest is {house.Name}, in the {house.CurrentStar.name} system.", news.text);
        Assert.Equal(house, JournalRoutes.GoalOf(news));
        Assert.True(player.GetNewRank());
        Assert.Equal((RankType.Cadet, 0), (player.rank, player.rankPoints));
    }

    [Fact]
    public void A_member_of_the_clan_is_not_sent_for_a_rank_that_no_war_base_would_give()
    {
        var messages = ServiceLocator.Get<IPlayerMessageService>();
        int known = messages.GetMessages().Values.Sum(kind => kind.Count);
        game.Player.owner = OwnerType.PirateClan;

        game.Player.IncRankPoints(game.Player.NeedPointsForNewRank);

        Assert.Equal(known, messages.GetMessages().Values.Sum(kind => kind.Count));
    }

    [Fact]
    public void Skills_are_bought_with_free_points_up_to_the_top()
    {
        var player = game.Player;
        var price = SkillConfig.Instance.skillPointsToLevel[(int)SkillType.Charm].Sum();
        player.SetSkillValue(SkillType.Charm, 0);
        player.propFreePoints = price * 2;

        while (player.IncSkill(SkillType.Charm))
        {
        }

        Assert.Equal((6, price), (player.SkillCur(SkillType.Charm), player.propFreePoints));
    }

    [Fact]
    public void An_illness_acts_on_the_skills_until_it_has_run_its_course()
    {
        var player = game.Player;
        var row = IllnessConfig.Instance.illnesToSkills.First(row => row.influence is [{ Value: < 0 }, ..]);
        var skill = row.influence![0].Skill;
        player.SetSkillValue(skill, 4);

        player.SetInfection(row.illness, 2);
        Assert.True(player.SkillCur(skill) < 4);
        game.PlayUntil(() => !player.HasInfection(row.illness), 4);

        Assert.Equal(4, player.SkillCur(skill));
    }

    [Fact]
    public void Protoplasm_is_taken_stack_by_stack()
    {
        var player = game.Player;
        player.IncreaseProtoplasmItems(5);
        player.IncreaseProtoplasmItems(5);
        var free = player.ship.FreeSpace();

        player.DecreaseProtoplasmItems(8);

        Assert.Equal(2, player.ProtoplasmGetSize());
        Assert.Equal(free + 8, player.ship.FreeSpace());
        player.ProtoplasmToFreePoints();
        Assert.Equal((2, 0), (player.propExp, player.ProtoplasmItemsCount));
    }

    [Fact]
    public void Landing_at_a_hostile_planet_costs_a_hundred_days()
    {
        var vexil = game.Spawn(TShipType.Vexil);
        var planet = game.Home();
        planet.SetRelationTypeToActor(vexil, RelationType.War);
        planet.RecalculateRelation(vexil);

        vexil.Land(planet, 0, false);
        game.Galaxy.turn += 99;
        vexil.TakeOff(-1);
        Assert.True(vexil.IsLanded());
        game.Galaxy.turn++;
        vexil.TakeOff(-1);

        Assert.False(vexil.IsLanded());
        Assert.Equal(RelationType.Normal, planet.RelationToActorType(vexil));
    }

    [Fact]
    public void Nobody_lands_at_a_port_of_another_star()
    {
        var trader = game.Spawn(TShipType.Transport);
        var abroad = game.Galaxy.planetList.First(planet => planet.inNormalOwner && planet.star != trader.CurrentStar);
        trader.ship.position = abroad.Position;
        var landing = new LandAction(abroad);

        landing.Setup(trader, false);
        landing.Step(0, false);

        Assert.False(trader.IsLanded());
        Assert.False(new LandTask(abroad).Valid(trader));
    }

    [Fact]
    public void An_overfull_hold_is_emptied_into_space_until_it_fits()
    {
        var trader = game.Spawn(TShipType.Transport);
        trader.CurrentStar.itemsDrop.Clear();
        trader.AddGoodsTostorage(ItemType.Food, trader.ship.FreeSpace() + 7, 0);

        trader.DropWasteItems(false);

        Assert.Equal(0, trader.ship.FreeSpace());
        Assert.Equal(7, Assert.Single(trader.CurrentStar.itemsDrop).item!.GetSize());
    }

    [Fact]
    public void A_liberator_is_paid_once_and_thanked_in_finished_words()
    {
        var player = game.Player;
        foreach (var planet in game.Galaxy.planetList.Where(planet =>
            planet.inNormalOwner || planet.owner == OwnerType.PirateClan))
        {
            var thanks = player.CongratulationsLiberator(planet);
            Assert.True(thanks.rewardMoney > 0 || thanks.item is not null || thanks.programCount > 0);
            Assert.DoesNotMatch("<[A-Z]|PlanetCongratulations_", thanks.dialogText);
            player.AddActorReward(thanks);
        }

        player.CheatLand(game.Home());
        Assert.NotNull(player.GiveLiberationRewards());
        Assert.Null(player.GiveLiberationRewards());
    }

    [Fact]
    public void Every_ship_has_a_finished_greeting()
    {
        foreach (var actor in game.Galaxy.allActors.Where(actor => !actor.isPlayer && !actor.IsSpaceBase()))
            Assert.DoesNotMatch("<[A-Z]|ShipGreetings_|unavailable", actor.Greeting(game.Player));
    }

    [Theory]
    [InlineData(GovermentType.Anarchy, 60, true)]
    [InlineData(GovermentType.Anarchy, 2, false)]
    [InlineData(GovermentType.Democracy, 60, false)]
    public void Traders_praise_cheap_arms_where_there_are_some_and_they_may_be_had(
        GovermentType goverment, int stock, bool isPraised)
    {
        var planet = game.Home();
        (planet.race, planet.goverment) = (RaceType.Zur, goverment);
        int price = game.Galaxy.GetGoodsInfo(ItemType.Arms).MinCost;
        planet.shopGoods[(int)ItemType.Arms] = new TShopGoods { count = stock, costSale = price, costBuy = price };
        var trader = game.Spawn(TShipType.Transport);
        trader.relations.SetRelationToVexil(game.Player, Relation.TypeToPercent(RelationType.Best));
        trader.relations.CalculateToActor(game.Player);
        trader.SetOrderLanding(planet);

        HashSet<string> said = [];
        for (int mood = 0; mood < 300; mood++, game.Galaxy.turn += 20)
            said.Add(trader.Greeting(game.Player));

        string praise = "ShipGreetings_48_Text".Localize("<ToPlanet>", planet.name, "<ToPlanetGoodsSale>", $"{price}");
        Assert.Equal(isPraised, said.Contains(praise));
    }

    [Fact]
    public void Every_ship_of_a_new_galaxy_can_fly()
    {
        var stranded = game.Galaxy.allActors.Where(actor => !actor.IsSpaceBase() && actor.ship.dSpeed() < 1);
        Assert.Empty(stranded.Select(actor => $"{actor.shipType} {actor}"));
    }
}
