/*
 * Puts a few ships on a stage, gives them an enemy, an order, a demand or damage, and checks what
 * their brains choose next. xUnit builds a new instance for each case, so each one starts with its
 * own Stage and disposes of it afterwards. Tests set state directly, let a ship act through
 * stage.Decide or stage.Play, then read its order, its actions or its money. Order matters where
 * one ship depends on another: the first is left waiting, and RecalcDecision settles it once the
 * other has decided or answered. Some cases bypass the brain and drive AttackAction or
 * CollisionResolver themselves.
 */
using Vexils.World.Tests.Ships;

namespace Vexils.World.Tests.Ai;

public sealed class BrainTests : IDisposable
{
    private static readonly Vector2 Spot = new(15, 5);
    /// <summary>
    /// Half a unit from Spot, so ships at the two places are close neighbours without sharing a
    /// point.
    /// </summary>
    private static readonly Vector2 Beside = Spot + new Vector2(0.5f, 0);

    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void An_enmity_holds_through_its_fifth_day_or_until_the_enemy_dies()
    {
        Character victim = stage.Transport(Spot);
        Character pirate = stage.Pirate(Beside);
        // Being hit is what creates the enmity here, and its age counts from this day.
        victim.brain!.OnTakeDamage(pirate);

        // Days are added without playing turns, so ValidateEnemy must be called by hand to test
        // the age. At 5 days the enemy is kept; at 5 + 1 = 6 it is dropped.
        GameTimeController.Instance.AddDays(5);
        victim.brain.ValidateEnemy();
        Assert.Same(pirate, victim.GetEnemy());
        GameTimeController.Instance.AddDays(1);
        victim.brain.ValidateEnemy();
        Assert.False(victim.IsEnemy(pirate) || victim.IsInBattle());

        // The first enmity has lapsed, so a fresh one is set. No day passes after this, which
        // leaves death as the only reason for it to end.
        victim.SetEnemy(pirate);
        pirate.Die(0, false, null);
        victim.brain.ValidateEnemy();
        Assert.Null(victim.GetEnemy());
    }

    [Fact]
    public void A_chaser_waits_for_its_target_and_gives_its_draws_back()
    {
        Character target = stage.Transport(Spot);
        Character chaser = stage.Vexil(Beside);
        // The count after an ordinary decision is the baseline that the chaser has to return to.
        int drawsKept = stage.Decide(chaser).rndOut;
        chaser.brain!.SetAttackTask(target);
        // One draw too many is added by hand, so the later match with drawsKept shows that the
        // count was really put back.
        chaser.rndOut++;

        // The target has not decided yet, so the chaser cannot plan its pursuit: it must end up
        // waiting, with no half-made actions left in its day.
        chaser.TurnEnd();
        chaser.ClearTodayActions();
        chaser.GetTodayDecision(0, false);
        Assert.Equal((DecisionState.WAITING_ACTOR, drawsKept), (chaser.decisionState, chaser.rndOut));
        Assert.Empty(chaser.todayActions);

        // Now the target has a decision, and recalculating turns the wait into an attack. A second
        // FollowAction would mean that the waiting attempt had left one behind.
        stage.Decide(target);
        chaser.RecalcDecision(0, false);
        Assert.Equal(DecisionState.OK, chaser.decisionState);
        Assert.True(chaser.IsAttacking(target));
        Assert.Single(chaser.todayActions.OfType<FollowAction>());
    }

    /// <summary>
    /// The second weapon may fire from step 4 on. A stride of 1 visits step 4 itself, while a
    /// stride of 5 visits 0, 5, 10 and so on, so the first chance it gets is 5.
    /// </summary>
    [Theory]
    [InlineData(1, 4)]
    [InlineData(5, 5)]
    public void Weapons_fire_one_after_another_and_once_a_day(int stride, int secondShot)
    {
        Character target = stage.Transport(Beside);
        target.isGod = true;
        Character gunner = stage.Warrior(Spot);
        List<AttackAction> shots = [.. Enumerable.Range(0, 2).Select(_ =>
            new AttackAction(target, new Weapon(ItemType.LaserManufactured, 10, 1, OwnerType.People)))];
        shots.ForEach(shot => shot.Setup(gunner, false));

        // The set drops repeats and sorts, so two weapons firing once each leave exactly two
        // values. A weapon that fired again later in the day would add a third.
        SortedSet<int> fired = [];
        for (int step = 0; step < 50; step += stride)
        {
            shots.ForEach(shot => shot.Step(step, false));
            fired.Add(gunner.lastShot);
        }

        Assert.Equal([0, secondShot], fired);
    }

    [Theory]
    [InlineData(OwnerType.People)]
    [InlineData(OwnerType.PirateClan)]
    public void A_pirate_leaves_port_without_the_booty_that_filled_its_hold(OwnerType ports)
    {
        Character pirate = stage.Pirate(Spot);
        Planet market = stage.Home;
        // Ship and port share an owner in both cases, so the pirate always lands among its own
        // side.
        market.owner = pirate.owner = ports;
        pirate.AddGoodsTostorage(ItemType.Minerals, pirate.ship.FreeSpace(), 0);
        Assert.True(pirate.IsHoldFull);

        pirate.Land(market, 0, false);
        // Ends on the first day in space. The limit of ten days turns a pirate that never leaves
        // into a failed assertion instead of an endless loop.
        for (int day = 0; pirate.IsLanded() && day < 10; day++)
            stage.Play(pirate);

        Assert.False(pirate.IsLanded());
        Assert.False(pirate.HasAnyGoods);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(3, false)]
    public void A_blast_that_would_hurt_more_friends_than_foes_is_held_back(int friends, bool fires)
    {
        Character gunner = stage.Warrior(Spot);
        Character foe = stage.Pirate(Beside);
        // Friends stand on the very point where the foe is, so a blast that reaches one reaches
        // them all. One friend against one foe is not a majority and the weapon fires; three
        // against one hold it back.
        for (int i = 0; i < friends; i++)
            stage.Transport(Beside);
        var bell = (Weapon)gunner.ship.Fit(Rig.WeaponThatShoots(ShotType.AreaDamage), level: 8);

        var shot = new AttackAction(foe, bell);
        shot.Setup(gunner, false);
        shot.Step(0, false);

        Assert.Equal(fires, bell.isShootToday);
    }

    [Fact]
    public void A_victim_that_pays_pays_once_and_is_left_alone()
    {
        Character victim = stage.Transport(Spot);
        Character pirate = stage.Pirate(Beside);
        victim.propMoney = 50000;
        // The money was set directly, so the capital has to be worked out again to match it.
        victim.CalcCapital();
        pirate.SetRobberyTask(victim);
        Assert.Equal(DecisionState.WAITING_RESPONSE, stage.Decide(pirate).state);

        // The pirate's own demand is thrown away for one of a known size, which makes the sums
        // exact: 50000 - 10 = 49990. Paying twice would leave 49980.
        victim.requestList.Clear();
        var demand = new MoneyRobberyRequest(pirate, 10);
        // The victim must be crippled before it handles the demand, as that is what makes it give
        // in.
        Stage.Cripple(victim);
        int before = pirate.money;
        demand.Handle(victim);
        pirate.RecalcDecision(0, false);

        Assert.Equal((49990, before + 10), (victim.money, pirate.money));
        Assert.False(pirate.IsAttacking(victim));
        Assert.True(pirate.IsAlly(victim));
    }

    [Fact]
    public void A_refused_robber_shoots_and_asks_again_on_the_third_day()
    {
        Character victim = stage.Warrior(Spot);
        Character pirate = stage.Pirate(Beside);
        pirate.SetRobberyTask(victim);
        stage.Decide(pirate);
        // The undamaged warrior refuses, and only then can the pirate's recalculation turn its
        // wait for an answer into an attack.
        victim.HandleRequests();
        pirate.RecalcDecision(0, false);
        Assert.True(pirate.IsAttacking(victim));

        // Two days after the refusal the pirate still shoots. One more makes three, and it goes
        // back to waiting for an answer to a new demand.
        GameTimeController.Instance.AddDays(2);
        Assert.True(stage.Decide(pirate).Has(ActionType.Attack));
        GameTimeController.Instance.AddDays(1);
        Assert.Equal(DecisionState.WAITING_RESPONSE, stage.Decide(pirate).state);
    }

    [Fact]
    public void A_robbers_death_frees_the_player_for_others()
    {
        Character pirate = stage.Pirate(Spot);
        // Setting the task is enough to tie up the player, before any demand is made. If the
        // robber's death did not undo this, nobody else could approach the player.
        pirate.SetRobberyTask(stage.Game.Player);
        Assert.False(stage.Game.Player.MayInteract());
        pirate.Die(0, false, null);
        Assert.True(stage.Game.Player.MayInteract());
    }

    [Fact]
    public void A_long_fight_does_not_pile_up_marks()
    {
        Character transport = stage.Transport(Spot);
        transport.brain!.OnTakeDamage(stage.Pirate(Beside));
        // Each day's decision marks targets anew. With two weapons, for example, three days would
        // leave six marks if old ones stayed, where two are expected.
        for (int day = 0; day < 3; day++)
            stage.Decide(transport);

        Assert.NotEmpty(transport.brain.attackMarks);
        Assert.Equal(transport.ship.GetEquipedWeapons().Count, transport.brain.attackMarks.Count);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void A_ship_reaches_the_rim_jumps_and_pays_its_fuel(int stride)
    {
        Character ship = stage.Vexil(Spot);
        Star next = stage.Game.Galaxy.FindNearestStarForJump(stage.Star, ship)!;
        int fuel = ship.ship.FuelTankFuelLevel;
        ship.SetOrderJump(next);
        // Stops on the day the star changes, so nothing that happens later can alter the fuel
        // before it is compared.
        for (int day = 0; day < 30 && ship.CurrentStar == stage.Star; day++)
            stage.Play(ship, stride);

        Assert.Same(next, ship.CurrentStar);
        // The jump costs the distance between the stars, and the tank never goes below zero.
        Assert.Equal(Math.Max(0, fuel - Star.Distance(stage.Star, next)), ship.ship.FuelTankFuelLevel);
    }

    [Fact]
    public void A_damaged_pirate_lands_is_repaired_and_flies_again()
    {
        Character pirate = stage.Pirate(stage.Home.Position + Vector2.One);
        pirate.ship.propHull.hitPoints /= 3;
        bool landed = false;
        // The flag remembers that a landing took place. Without it the loop would end at once,
        // since the pirate starts in space and is not landed then either.
        for (int day = 0; day < 30 && (!landed || pirate.IsLanded()); day++)
        {
            stage.Game.PlayDays(1);
            landed |= pirate.IsLanded();
        }

        Assert.True(landed && pirate.inSpace && !pirate.NeedRepairHull());
    }

    [Theory]
    [InlineData(TShipType.Vexil)]
    [InlineData(TShipType.Warrior)]
    [InlineData(TShipType.Pirate)]
    public void A_beaten_ship_makes_for_a_port_instead_of_fighting_on(TShipType kind)
    {
        Character beaten = kind switch
        {
            TShipType.Vexil => stage.Vexil(Spot),
            TShipType.Warrior => stage.Warrior(Spot),
            _ => stage.Pirate(Spot),
        };
        Character winner = stage.Vexil(Beside);
        // An agreed target and a fresh hit both give the ship reasons to fight, so landing shows
        // that its bad state outweighs them.
        beaten.brain!.lastAttackedChar = new ActorsAgreement(winner, 5);
        beaten.brain.OnTakeDamage(winner);
        Stage.Cripple(beaten);

        stage.Decide(beaten);
        Assert.Equal(GlobalTaskType.Land, beaten.OrderType);
    }

    [Fact]
    public void Loot_beyond_the_rim_is_left_alone()
    {
        Character vexil = stage.Vexil(Spot);
        vexil.AddGoodsTostorage(ItemType.Food, 1, 0);
        SpaceContainer drop = vexil.DropGoods(-1, false, ItemType.Food, 1);
        // Measured from the centre of the star, this distance in scene units puts the drop past
        // the rim.
        drop.position = new Vector2(stage.Star.diametr * GameConst.elf2scene, 0);
        stage.Decide(vexil);
        Assert.NotEqual(GlobalTaskType.TakeLoot, vexil.OrderType);

        // On some days a captain would rather move on.
        drop.position = -Spot;
        // The choice involves chance, so up to 20 tries are allowed and the first success ends
        // them. CompleteTask clears the previous order so that each try decides afresh.
        Assert.Contains(Enumerable.Range(0, 20), _ =>
        {
            vexil.CompleteTask();
            stage.Decide(vexil);
            return vexil.OrderType == GlobalTaskType.TakeLoot;
        });
    }

    [Fact]
    public void A_partner_follows_its_master_into_port_and_to_another_star()
    {
        Character master = stage.Vexil(Spot);
        Character partner = stage.Vexil(Beside);
        ServiceLocator.Get<IGlobalBrainService>().SetPartner(master, partner, 100);
        master.brain!.SetMoveTask(-Spot);
        // The master decides first, because the partner's choice is drawn from what the master
        // does.
        stage.Decide(master);
        stage.Decide(partner);
        Assert.Same(master, partner.GetOrderObject());

        // With the master in port, the partner's order must point to the port and no longer to the
        // ship.
        master.Land(stage.Home, 0, false);
        stage.Decide(partner);
        Assert.Same(stage.Home, partner.GetOrderObject());

        Star next = stage.Game.Galaxy.FindNearestStarForJump(stage.Star, master)!;
        master.TakeOff(-1);
        master.CompleteTask();
        // The master is put into the other star directly, without playing a jump. Both old orders
        // are cleared, so the partner's new goal cannot be a leftover.
        next.AddCharacter(master);
        partner.CompleteTask();
        stage.Decide(partner);
        Assert.Same(next, partner.GetOrderObject());

        // The places are swapped: the partner is already in the star that its master is about to
        // jump to. Following blindly would make it leave just as the master arrives.
        next.AddCharacter(partner);
        stage.Star.AddCharacter(master);
        master.SetOrderJump(next);
        partner.CompleteTask();
        stage.Decide(partner);
        Assert.NotEqual(GlobalTaskType.JumpToStar, partner.OrderType);
    }

    [Fact]
    public void Goals_memory_and_open_demands_survive_a_save()
    {
        Character pirate = stage.Pirate(Spot);
        Character[] foes = [stage.Transport(Beside), stage.Transport(-Spot)];
        foes.ForEach(pirate.SetEnemy);
        pirate.SetRobberyTask(foes[0]);
        foes[0].PutRequest(new MoneyRobberyRequest(pirate, 123));
        // Taken once everything has been created. If loading did not restore this counter, new
        // objects could receive ids that are already in use.
        int lastId = SuperClass.GetLastId();

        stage.Game.SaveAndLoad();
        // Loading builds new objects, so the old references are of no use and ships have to be
        // matched by id.
        Character loaded = stage.Game.Galaxy.allActors.Single(actor => actor.id == pirate.id);
        Character victim = Assert.IsType<RobberyTask>(loaded.brain!.globalTask).target;
        Assert.NotSame(foes[0], victim);
        Assert.True(victim.id == foes[0].id && loaded.IsEnemy(victim));
        Assert.Equal(123, Assert.IsType<MoneyRobberyRequest>(Assert.Single(victim.requestList)).money);
        Assert.Equal(lastId, SuperClass.GetLastId());
    }

    [Fact]
    public void An_end_point_is_pushed_just_clear_of_a_taken_one()
    {
        // The resolver is static, so points left by earlier work would push the new one about.
        CollisionResolver.Flush();
        CollisionResolver.AddPoint(Vector2.Zero);
        // A point 0.3 away is too close and is moved out along its own direction to 0.502. One
        // that lies exactly on the taken point has no direction to move in, and has to come back
        // unchanged.
        Assert.Equal(0.502f, CollisionResolver.FixPoint(new Vector2(0.3f, 0)).X, 1e-5f);
        Assert.Equal(Vector2.Zero, CollisionResolver.FixPoint(Vector2.Zero));
    }
}
