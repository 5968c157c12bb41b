namespace Vexils.World.Tests.Players;

public sealed class CaptainTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_cubit_comes_every_twenty_days_and_waits_until_it_is_taken()
    {
        int cubits = Player.propPlatinum;
        Assert.True(game.Orders.Do(game.Orders.TakingCubits(1)));
        Assert.False(game.Orders.Do(game.Orders.TakingCubits(1)));

        game.SaveAndLoad();
        game.PlayDays(19);
        Assert.False(Player.CubitWaits);
        game.PlayDays(1);
        Assert.True(game.Orders.Do(game.Orders.TakingCubits(1)));
        Assert.Equal(cubits + 2, Player.propPlatinum);

        game.PlayDays(41);
        Assert.Equal(2, Player.CubitsWaiting);
        Assert.False(game.Orders.Do(game.Orders.TakingCubits(3)));
        Assert.True(game.Orders.Do(game.Orders.TakingCubits(2)));
        Assert.False(Player.CubitWaits);
        Assert.Equal(cubits + 4, Player.propPlatinum);
    }

    [Fact]
    public void Skills_that_were_looked_at_are_not_marked_again_after_a_load()
    {
        Player.propFreePoints = 100_000;
        Assert.True(Player.CanIncAnySkill());
        Array.Fill(Player.skillViewed, true);
        game.SaveAndLoad();
        Assert.False(Player.CanIncAnySkill());
    }

    [Theory]
    [InlineData(ItemType.Engine, ToggleEquipGroups.Engine)]
    [InlineData(ItemType.Hull, ToggleEquipGroups.Hull)]
    public void The_best_that_the_purse_can_pay_for_is_worth_a_longer_way(ItemType type, ToggleEquipGroups group)
    {
        var ports = Player.CurrentStar.starDist.Where(entry => entry.star.VisibleOnMap)
            .SelectMany(entry => entry.star.GetAllPorts()).ToList();
        ports.ForEach(port => Array.ForEach(port.GetEquipmentList(), ware => port.BuyEquip(ware)));
        ports.RemoveAll(port => Player.IsDeadly(port.GetStar()));
        var nobodysPlanet = ports.Find(port => port is Planet { HasCouncil: false } && port.IsLandingAllowed(Player))!;
        ports.RemoveAll(port => port == Player.port || port is not Planet { HasCouncil: true });
        int purse = Player.propMoney + (type == ItemType.Hull ? game.Orders.propHullCost : 0);
        Offer(nobodysPlanet, level: 8, purse);
        Offer(ports[0], level: 5, purse);
        Offer(ports[^2], level: 6, purse);
        Offer(ports[^1], level: 7, 2 * purse);

        Assert.Equal(ports[^2], Player.NearestBetter(group));
        var seller = (Planet)ports[^2];
        seller.SetRelationTypeToActor(Player, RelationType.War);
        Assert.Equal(ports[0], Player.NearestBetter(group));
        seller.SetRelationTypeToActor(Player, RelationType.Good);
        Player.propMoney = 0;
        Assert.Equal(ports[0], Player.NearestBetter(group));

        void Offer(IHasSpaceport port, int level, int cost)
        {
            var ware = ServiceLocator.Get<IItemService>().CreateEqDontAdd(type, 500, level, OwnerType.People)!;
            ware.propCost = cost;
            port.SellEquip(ware);
        }
    }

    [Fact]
    public void A_skill_is_paid_with_free_points_or_not_raised()
    {
        int level = Player.SkillBase(SkillType.Trader).value, price = Player.NeedPointsToInkSkill(SkillType.Trader);
        Player.propFreePoints = price - 1;
        Assert.False(game.Orders.Do(game.Orders.RaisingSkill(SkillType.Trader)));

        Player.propFreePoints = price + 5;
        Assert.True(game.Orders.Do(game.Orders.RaisingSkill(SkillType.Trader)));
        Assert.Equal((level + 1, 5), (Player.SkillBase(SkillType.Trader).value, Player.propFreePoints));
    }

    [Fact]
    public void The_board_has_only_places_that_the_captain_can_fill_and_names_the_next_grade()
    {
        Player.owner = OwnerType.Duvivu;
        Assert.Equal(
            [MedalType.KillMilitary, MedalType.KillPacific], MedalBoard.Kills(Player).Select(place => place.Type));

        var (first, second) = Thresholds();
        Player.statistic.killWarrior = first - 1;
        Player.statistic.killVexils = 1;
        Assert.True(Player.CheckKillVexilMedal());
        var place = MedalBoard.Kills(Player)[0];
        Assert.Equal((MedalStatus.Bronze, first), (place.Held, place.Count));
        Assert.Equal((MedalStatus.Silver, second), place.Next);

        // Only the exact count wins a medal.
        Player.statistic.killWarrior = second;
        Assert.Equal(MedalStatus.Gold, MedalBoard.Kills(Player)[0].Next!.Value.Grade);

        static (int Bronze, int Silver) Thresholds()
        {
            var row = RewardConfig.Instance.killWarriors.First(row => row.owner == OwnerType.Duvivu);
            return (row.count[2], row.count[1]);
        }
    }

    [Fact]
    public void A_quest_leads_to_its_goal_and_then_to_whoever_pays()
    {
        var (host, target) = (game.Galaxy.planetList.First(planet => planet.inNormalOwner), game.Galaxy.starList[9]);
        var quest = new QuestInfo { type = QuestType.DefSystem, planet = host, obj = target };
        Assert.Equal($"{target.constellation.FName} > {target.name}", QuestGoals.Address(quest));

        quest.successful = true;
        Assert.True(QuestGoals.IsRewardWaiting(quest));
        Assert.StartsWith(host.Name, QuestGoals.Address(quest));
    }
}
