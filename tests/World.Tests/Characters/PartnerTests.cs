/*
 * Tests the bond between a hired ship and its master: its price and term, the ways it ends, whom
 * the partner fights, what it picks up and where it lands. The constructor spawns a master and
 * hires one partner through the global brain; tests about the player hire a separate mate for
 * game.Player. Hire leaves the partner with a high liking, so that a parting comes from what the
 * test does. AssertLeftWith then checks both sides of the broken bond and the one request that
 * tells the master why.
 */
namespace Vexils.World.Tests.Characters;

public sealed class PartnerTests : IDisposable
{
    private const int Days = 30;

    private readonly TestGame game = TestGame.InSpace();
    private readonly Character master;
    private readonly Character partner;

    public PartnerTests()
    {
        master = game.Spawn(TShipType.Vexil);
        partner = Hire();
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// With a capital of 9000, 199 buys nothing and 200 buys 8 months. At that rate 5000 would buy
    /// 200 months, so the 36 shows that the term does not simply grow with the money.
    /// </summary>
    [Theory]
    [InlineData(199, 0)]
    [InlineData(200, 8)]
    [InlineData(5000, 36)]
    public void Money_buys_months_by_the_partners_own_wealth(int money, int months)
    {
        partner.capital = 9000;
        Assert.Equal(months, partner.PartnerMonthMoney(master, money));
    }

    [Fact]
    public void A_contract_ends_on_its_last_day_but_only_face_to_face()
    {
        partner.SetFollowShip(master, FollowType.Near);
        // On day 29 of 30 the first call must change nothing. The second comes a day later, when
        // the term is over but the master is 1000 away, and only the third, at his side, ends the
        // contract.
        game.Galaxy.turn += Days - 1;
        partner.LeaveMasterWithTime();
        game.Galaxy.turn++;
        partner.ship.position = master.Position + new Vector2(1000, 0);
        partner.LeaveMasterWithTime();
        Assert.Same(master, partner.masterPartner);

        partner.ship.position = master.Position;
        partner.LeaveMasterWithTime();

        AssertLeftWith<PartnerTheEndRequest>();
    }

    [Fact]
    public void A_partner_who_is_shot_at_too_often_walks_out()
    {
        // The recorded attack marks the shots as aimed at the partner. Without it the same hits
        // count as stray and are forgiven, as the next test shows.
        master.todayActions.Add(new AttackAction(partner, master.ship.GetEquipedWeapons()[0]));
        // Stops at the first break, so no further shots follow it, and gives up after 10, when the
        // check below fails.
        for (var shots = 0; shots < 10 && partner.masterPartner is not null; shots++)
        {
            master.Hit(partner, 1);
            partner.relations.CalculateToActor(master);
        }

        AssertLeftWith<BreakPartnerRequest>();
    }

    [Fact]
    public void Stray_shots_between_partners_and_their_master_are_forgiven()
    {
        var comrade = Hire();
        for (var shots = 0; shots < 10; shots++)
        {
            master.Hit(partner, 1);
            partner.Hit(master, 1);
            comrade.Hit(partner, 1);
        }

        // Still the 90 that Hire set, after ten hits in each direction.
        Assert.Equal(90, (int)partner.relations.CalculateToActor(master));
        Assert.Null(partner.GetEnemy());
        // Ends the bond only if there is a ground for it. Here there is none, so the partner
        // stays.
        partner.BreakPartner();
        Assert.Same(master, partner.masterPartner);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_is_hired_in_the_middle_of_a_quarrel_lets_it_rest(bool hasMasterShot)
    {
        var foe = game.Spawn(TShipType.Pirate);
        foe.relations.SetRelationToVexil(master, 90);
        // Runs the quarrel both ways, since either the master or the one to be hired may have
        // fired first.
        var (attacker, victim) = hasMasterShot ? (master, foe) : (foe, master);
        attacker.Hit(victim, 1);
        victim.SetAttackTask(attacker);
        // A liking of 90 does not help while they fight: the relation is 0 until the hiring
        // settles it.
        Assert.Equal(0, (int)foe.relations.CalculateToActor(master));

        ServiceLocator.Get<IGlobalBrainService>().SetPartner(master, foe, Days);

        Assert.True(foe.relations.CalculateToActor(master) >= Relation.Good);
        Assert.NotSame(attacker, victim.GetOrderObject());
    }

    [Fact]
    public void A_clan_pirate_who_is_paid_does_not_ask_the_clan_what_to_think()
    {
        var pirate = new Character();
        pirate.InitPirat(HullType.Pirate, game.Home(), 5000, PirateType.Flanker);
        pirate.TakeOff(-1);
        pirate.CalcCredo();
        master.CalcCredo();
        pirate.relations.SetRelationToVexil(master, 70);
        var capital = ServiceLocator.Get<IPirateGlobalBrain>().mainPlanet!;
        // The planet's opinion outweighs the pirate's own liking of 70, so the relation comes out
        // as 0 until he is hired.
        capital.SetRelationToVexil(master, 0);
        Assert.Equal(0, (int)pirate.relations.CalculateToActor(master));

        ServiceLocator.Get<IGlobalBrainService>().SetPartner(master, pirate, Days);

        Assert.True(pirate.relations.CalculateToActor(master) >= Relation.Good);
    }

    [Fact]
    public void A_partner_will_not_serve_beside_an_enemy()
    {
        // The enemy is a second partner of the same master, which is the ground BreakPartner needs
        // to end the bond.
        partner.SetEnemy(Hire());

        partner.BreakPartner();

        AssertLeftWith<PartnerAssaultRequest>();
    }

    /// <summary>
    /// A Rurer is attacked unprovoked and a pirate after he has fired. A transport is spared even
    /// when it has fired, as are the Vexil and the Warrior.
    /// </summary>
    [Theory]
    [InlineData(TShipType.Vexil, TShipType.Rurer, false, true)]
    [InlineData(TShipType.Pirate, TShipType.Rurer, false, true)]
    [InlineData(TShipType.Vexil, TShipType.Pirate, true, true)]
    [InlineData(TShipType.Pirate, TShipType.Pirate, true, true)]
    [InlineData(TShipType.Vexil, TShipType.Transport, false, false)]
    [InlineData(TShipType.Vexil, TShipType.Transport, true, false)]
    [InlineData(TShipType.Vexil, TShipType.Vexil, true, false)]
    [InlineData(TShipType.Pirate, TShipType.Warrior, true, false)]
    public void On_the_players_heels_a_partner_shoots_at_his_foes_but_not_unasked_at_peaceful_ships(
        TShipType kind, TShipType target, bool shootsBack, bool isJoined)
    {
        game.ClearSky();
        game.Player.ship.position = Stage.OpenSpace;
        var (mate, foe) = (game.Spawn(kind), game.Spawn(target));
        ServiceLocator.Get<IGlobalBrainService>().SetPartner(game.Player, mate, Days);
        mate.SetFollowShip(game.Player, FollowType.Near);
        foe.moral = StatusType.Trader;
        if (shootsBack)
            foe.Hit(game.Player, 1);
        game.Player.SetAutoAttack(foe);
        // Relations are worked out after the shot and the player's choice of target, and before
        // anyone takes a turn.
        mate.CurrentStar.CalculateRelations(game.Galaxy.turn, false);

        foe.Turn(game.Galaxy.turn, false);
        game.Player.Turn(game.Galaxy.turn, false);
        // The mate moves last, when the foe and the player have already acted this turn.
        mate.Turn(game.Galaxy.turn, false);

        // The order object stays the player in each case: the mate shoots while it follows and
        // does not go off to hunt.
        Assert.Equal((isJoined, game.Player), (mate.IsAttacking(foe), mate.GetOrderObject()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_partner_leaves_the_bombs_of_its_leader_where_they_lie(bool isOfLeader)
    {
        // A hook, an empty hold and a fresh speed make the partner able to fetch the bomb lying
        // 0.2 away, so only its owner decides.
        partner.ship.AddCargoHook(30, 8, OwnerType.People);
        partner.EmptyHold();
        partner.RecalculateFullState();
        partner.speed = partner.ship.dSpeed();
        var bomb = ServiceLocator.Get<IItemService>().CreateArtefact(ItemType.ArtefactBomb, OwnerType.People)!;
        var layer = isOfLeader ? master : game.Spawn(TShipType.Vexil);
        layer.AddToStorage(bomb);
        layer.DropLoot(0, bomb, false)!.SetDirectPosition(partner.Position + new Vector2(.2f, 0));

        var brain = Assert.IsAssignableFrom<NormalShipAI>(partner.brain);
        // Drops marks from earlier, so that the count below shows only what this one call chose.
        brain.pickUpMarks.Clear();

        brain.TakeNearbyItems();

        Assert.Equal(!isOfLeader, brain.pickUpMarks.Count > 0);
    }

    /// <summary>
    /// A crate the player has marked is left alone by both. One that cost 50 is left by a partner
    /// but taken by a drone, and one that cost nothing and is unmarked is taken by both.
    /// </summary>
    [Theory]
    [InlineData(false, true, 0, false)]
    [InlineData(false, false, 0, true)]
    [InlineData(false, false, 50, false)]
    [InlineData(true, true, 0, false)]
    [InlineData(true, false, 0, true)]
    [InlineData(true, false, 50, true)]
    public void Partners_and_drones_leave_to_the_player_what_is_his_or_going_to_be(
        bool isDrone, bool isMarked, int paid, bool isTaken)
    {
        Character mate = isDrone ? LaunchDrone() : game.Spawn(TShipType.Vexil);
        if (!isDrone)
            ServiceLocator.Get<IGlobalBrainService>().SetPartner(game.Player, mate, 30);
        mate.ship.AddCargoHook(30, 8, OwnerType.People);
        mate.EmptyHold();
        mate.RecalculateFullState();
        mate.speed = mate.ship.dSpeed();
        mate.AddGoodsTostorage(ItemType.Food, 2, 0);
        // The mate drops its own two units of food and so leaves its hold empty again, with room
        // for the crate.
        var crate = mate.DropGoods(-1, false, ItemType.Food, 2);
        crate.SetDirectPosition(mate.Position + new Vector2(.2f, 0));
        ((Goods)crate.item!).paid = paid;
        if (isMarked)
            game.Player.SetTakeDrop(crate, withMove: false);

        var brain = Assert.IsAssignableFrom<NormalShipAI>(mate.brain);
        brain.pickUpMarks.Clear();
        brain.TakeNearbyItems();

        Assert.Equal(isTaken, brain.pickUpMarks.Count > 0);
    }

    [Theory]
    [InlineData(RelationType.Normal, true)]
    [InlineData(RelationType.War, false)]
    public void A_partner_lands_with_the_player_but_not_where_he_would_be_arrested(RelationType relation, bool lands)
    {
        var mate = game.Spawn(TShipType.Vexil);
        ServiceLocator.Get<IGlobalBrainService>().SetPartner(game.Player, mate, Days);
        mate.ship.position = game.Player.Position;
        var port = game.Home();
        port.SetRelationTypeToActor(mate, relation);
        game.Orders.SetOrderLand(port);

        game.PlayUntil(game.Player.IsLanded, 20);
        // The mate lands after the player, so it gets six more days. In the War row they also give
        // it time to make the mistake of landing.
        game.PlayDays(6);

        Assert.Equal((lands, false), (mate.port == port, mate.GetInPrison()));
    }

    [Fact]
    public void A_leader_shares_in_the_kills_of_a_partner_nearby()
    {
        master.SetSkillValue(SkillType.Leadership, 6);

        partner.Kill(game.Spawn(TShipType.Rurer));

        // The master gets a share of at least 1, but no more than the partner who made the kill.
        Assert.InRange(master.propExp, 1, partner.propExp);
        Assert.True(master.rankPoints > 0);
        Assert.Equal(1, master.KillsHere[(int)StarOwners.Klings]);
    }

    /// <summary>
    /// Builds the drone directly, without artefact or orders, so the player's hull and hold stay as
    /// they are.
    /// </summary>
    private Zavudidozozi LaunchDrone()
    {
        var drone = new Zavudidozozi();
        drone.Init(OwnerType.People, game.Player.CurrentStar, small: false);
        drone.InitInSpace(game.Player);
        return drone;
    }

    private Character Hire()
    {
        var hired = game.Spawn(TShipType.Vexil);
        ServiceLocator.Get<IGlobalBrainService>().SetPartner(master, hired, Days);
        // Set after the hiring, so each test starts from a liking of exactly 90.
        hired.relations.SetRelationToVexil(master, 90);
        hired.relations.CalculateToActor(master);
        return hired;
    }

    private void AssertLeftWith<T>()
    {
        Assert.Null(partner.masterPartner);
        Assert.DoesNotContain(master.PartnersArray(), partnership => partnership.slave == partner);
        // Single fails on no request as well as on two, and IsType accepts no derived type.
        Assert.IsType<T>(Assert.Single(master.requestList));
    }
}
