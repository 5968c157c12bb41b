/*
 * Checks the work done for the galaxy as a whole: sharing out flagships, partnerships, the turn of
 * stars without the player, thanks to liberators, liberator groups and the yearly module. Apart
 * from the sharing, which is plain arithmetic on arrays, each test starts its own game and calls
 * the services directly with a chosen day instead of playing up to it. After a load, services and
 * characters are fetched again, since the old ones belong to the game before.
 */
namespace Vexils.World.Tests.Ai.Strategy;

public sealed class GalaxyBrainTests
{
    private static IGlobalBrainService Brain => ServiceLocator.Get<IGlobalBrainService>();

    /// <summary>
    /// The results are what is still to build. In the third row 39 warriors earn two flagships, one
    /// each for the fleets of 20 and 14; the fleet of 5 earns none but has two, hence -2. In the
    /// second row two warriors are below the minimum of three, so all stays at zero, even with
    /// three flagships there.
    /// </summary>
    [Theory]
    [InlineData(new[] { 40, 0, 0, 0, 0 }, new[] { 0, 0, 0, 0, 0 }, new[] { 2, 0, 0, 0, 0 })]
    [InlineData(new[] { 1, 1, 0, 0, 0 }, new[] { 3, 0, 0, 0, 0 }, new[] { 0, 0, 0, 0, 0 })]
    [InlineData(new[] { 5, 20, 0, 14, 0 }, new[] { 2, 0, 0, 0, 0 }, new[] { -2, 1, 0, 1, 0 })]
    public void Flagships_are_shared_by_the_sizes_of_the_fleets(int[] warriors, int[] flagships, int[] expected)
    {
        // Filled with nines, so that an entry which Share leaves unwritten would not pass for a
        // zero.
        int[] toBuild = [9, 9, 9, 9, 9];
        FlagshipPlan.Share(warriors, flagships, perFlagship: 36, minWarriors: 3, toBuild);
        Assert.Equal(expected, toBuild);
    }

    [Fact]
    public void A_partnership_counts_from_its_first_day_and_survives_a_save()
    {
        using var game = TestGame.Start();
        Character partner = game.Galaxy.allVexils.First(vexil => !vexil.isPlayer);
        Brain.SetPartner(game.Player, partner, 30);
        game.Galaxy.turn += 5;
        // The second term replaces the first but counts from the first day: 10 days less the 5
        // gone leaves 5, not 10 or 25.
        Brain.SetPartner(game.Player, partner, 10);

        game.SaveAndLoad();

        // The partner from before the load is another object, so the loaded one is taken from the
        // partnership itself.
        partner = Assert.Single(Brain.GetPartners(game.Player)!).slave;
        Assert.Same(game.Player, partner.masterPartner);
        Assert.Equal(5, Brain.PartnerDayLeft(game.Player, partner));
        partner.LeavePartner();
        Assert.Equal(0, Brain.PartnerCount(game.Player));
    }

    [Fact]
    public void An_actor_that_fails_loses_its_own_day_and_nobody_elses()
    {
        using var game = TestGame.Start();
        // The player's star is left out, because the method under test works on the other stars.
        Star star = game.Galaxy.starList.First(star => star != game.Player.CurrentStar && star.allActorsList.Count > 5);
        Character broken = star.allActorsList.First(actor => actor.inSpace && !actor.IsSpaceBase());
        broken.brain = new BrokenAI(broken);
        // Holds the star of the broken ship, that ship included, and the last star in the list, so
        // the failure is shown to stop neither its neighbours nor a star elsewhere.
        List<Character> others = [.. star.allActorsList, .. game.Galaxy.starList[^1].allActorsList];

        Brain.CalculateNotPlayerStarNextTurn(
            game.Player.CurrentStar, game.Galaxy.turn, TestContext.Current.CancellationToken);

        // Exactly one error may have been logged, and taking it shows that it came from the broken
        // brain.
        Assert.IsType<NotSupportedException>(Assert.Single(game.TakeErrors()).Exception);
        Assert.All(others.Where(actor => actor.isAlive), actor =>
            Assert.NotEqual(DecisionState.NONE, actor.decisionState));
    }

    [Fact]
    public void A_liberator_is_thanked_once_however_many_games_were_loaded()
    {
        using var game = TestGame.Start();
        // A second game is loaded before anything happens, so that a listener left over from the
        // first would show up as a second announcement.
        game.SaveAndLoad();
        Star star = game.Galaxy.starList.First(star => star.status.owners == StarOwners.Klings);
        Planet planet = star.FirstResidentialPlanet()!;
        Character hero = game.Galaxy.allVexils.First(vexil =>
            vexil is { isPlayer: false, inSpace: true, inWarp: false });
        hero.JumpToStar(0, star, default, star.CalcJumpPoint(hero.CurrentStar) * GameConst.elf2scene, false, false);
        // The kills are kept by star index and by the former owner, and they are what makes this
        // ship the liberator.
        hero.killInCurSystem[game.Galaxy.GetStarIndex(star)][(int)StarOwners.Klings] = 4;
        // Starting from 0, the relation of 100 checked below can come only from the planet's
        // thanks.
        planet.SetRelationToVexil(hero, 0);
        int announcements = ServiceLocator.Get<IPlanetNewsService>().Count();
        star.constellation.FVisible = true;

        star.StarCaptured(StarOwners.Normals, false);

        Assert.Same(planet, hero.liberationPlanet);
        Assert.NotEmpty(hero.rewards);
        Assert.Equal(100, (int)Relation.GetRelationToVexil(planet, hero));
        Assert.Equal(GlobalTaskType.Land, hero.OrderType);
        Assert.Equal(announcements + 1, ServiceLocator.Get<IPlanetNewsService>().Count());
    }

    [Fact]
    public void A_liberator_group_gathers_within_a_jump_of_its_target_and_goes_home_after_150_days()
    {
        using var game = TestGame.Start();
        var service = ServiceLocator.Get<ILiberatorService>();
        // Groups from the start of the game are dissolved, so that GroupCount speaks of the new
        // one alone.
        service.GetLiberationGroupList().ForEach(group => group.Disband());

        // Creation may give null, so it is tried up to 100 times and stops at the first group.
        // Only its id is kept, because the load makes a new object.
        long id = Enumerable.Range(0, 100).Select(_ => service.CreateLiberatorGroup(game.Galaxy))
            .First(group => group is not null)!.id;
        game.SaveAndLoad();

        service = ServiceLocator.Get<ILiberatorService>();
        LiberatorGroupAI group = service.Find(id);
        List<Character> members = [.. group.actors];
        Assert.InRange(members.Count, 5, 60);
        Assert.All(members, member => Assert.Same(group, member.liberatorGroup));
        Assert.NotEqual(StarOwners.Normals, group.enemyStar!.status.owners);
        Assert.InRange(Star.Distance(group.normalStar!, group.enemyStar), 1, 28);
        // The limit is tested from both sides: on day 150 the group still stands, on day 151 it is
        // gone and its members are released.
        service.Turn(group.day + 150);
        Assert.Equal(1, service.GroupCount());
        service.Turn(group.day + 151);
        Assert.Equal(0, service.GroupCount());
        Assert.All(members, member => Assert.Null(member.liberatorGroup));
    }

    [Fact]
    public void A_hired_squad_flies_to_a_star_on_the_map_that_it_can_beat()
    {
        using var game = TestGame.Start();
        var service = ServiceLocator.Get<ILiberatorService>();
        service.GetLiberationGroupList().ForEach(group => group.Disband());
        Star home = game.Player.CurrentStar;
        var occupied = game.Galaxy.starList.FindAll(star => star.status.owners != StarOwners.Normals);

        // While there is a battle in each occupied star no target is left, and a failed hiring
        // must not leave a group behind.
        occupied.ForEach(star => star.status.battle = true);
        Assert.Null(service.HireSquad(home));
        Assert.Equal(0, service.GroupCount());

        occupied.ForEach(star => (star.status.battle, star.constellation.FVisible) = (false, true));
        LiberatorGroupAI squad = service.HireSquad(home)!;
        float occupiers = squad.enemyStar!.allActorsList
            .Where(ship => ship.shipType == TShipType.Rurer || ship.owner == OwnerType.PirateClan)
            .Sum(ship => ship.strength);
        Assert.True(squad.enemyStar.VisibleOnMap);
        // A squad may stop growing for two reasons: it has 30 ships, or it is more than twice as
        // strong as the occupiers. Against a strength of 100 it needs more than 200 unless it is
        // full.
        Assert.True(squad.actors.Count == 30 || squad.actors.Sum(ship => ship.strength) > 2 * occupiers);
    }

    [Fact]
    public void On_the_last_day_of_the_year_the_player_gets_a_module()
    {
        using var game = TestGame.Start();
        // The same call on an ordinary day must give nothing, or the module found later would
        // prove little.
        Brain.VexilCenterWork(game.Galaxy);
        Assert.Empty(game.Player.ship.GetAllItems().OfType<MicroModule>());

        // Day 1 is the one after DayBeforeStart, so adding 365 gives the last day of the first
        // year.
        game.Galaxy.turn = GameTimeConfig.Instance.DayBeforeStart + 365;
        Brain.VexilCenterWork(game.Galaxy);

        Assert.Single(game.Player.ship.GetAllItems().OfType<MicroModule>());
    }

    /// <summary>
    /// Throws while the ship chooses its task, and so stands for any fault within a single actor's
    /// decision.
    /// </summary>
    private sealed class BrokenAI(Character actor) : DominatorAI(actor)
    {
        public override void SetGlobalTask() => throw new NotSupportedException();
    }
}
