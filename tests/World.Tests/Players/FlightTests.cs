/*
 * Exercises the player's flight orders, fights, looting and journeys against a game world that is
 * built afresh in space for each test. The test class is itself the receiver of popup messages, so
 * what the player is told gathers in one list that tests compare with exact texts. A typical test
 * gives an order through game.Orders, changes the world by hand, then plays whole days or calls a
 * single step such as Player.ValidateGlobalTask. It then reads the messages, the current order,
 * Player.WhyStopped or the clock's forced pause. The message receiver and the clock are reached
 * through static members, so the constructor has to run before any order is given.
 */
using Vexils.World.Shortcuts;
using Vexils.World.Tests.Characters;
using Vexils.World.Tests.Ships;

namespace Vexils.World.Tests.Players;

/// <summary>
/// xUnit creates one instance per test case, each row of a theory included, so no test sees
/// another's world or messages.
/// </summary>
public sealed class FlightTests : IDisposable, INotices
{
    private readonly TestGame game = TestGame.InSpace();
    /// <summary>
    /// Messages in order of arrival, duplicates kept. Comparing the whole list with one expected
    /// text therefore proves both the wording and that it was told only once.
    /// </summary>
    private readonly List<string> toasts = [];

    public FlightTests()
    {
        // The receiver is static, so each new instance takes over from the one before. Field
        // initialisers run first, which means messages raised while the world is being built don't
        // reach this list.
        Front.Notices = this;
        game.ClearSky();
    }

    private static GameTimeController Clock => GameTimeController.Instance;

    /// <summary>
    /// Looked up through game at each use, so a test that saves and loads doesn't go on with a
    /// player it fetched earlier.
    /// </summary>
    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Only the text is kept. A change of message kind or of centering goes unnoticed by these
    /// tests.
    /// </summary>
    void INotices.ShowPopupMessage(MessagePopup kind, string text, bool centered) => toasts.Add(text);

    [Fact]
    public void The_loss_of_a_partner_is_told_and_ends_the_days_in_a_row()
    {
        var partner = game.Spawn(TShipType.Vexil);
        ServiceLocator.Get<IGlobalBrainService>().SetPartner(Player, partner, 30);

        // A third ship does the killing, so the report can't come from an attack order of the
        // player.
        game.Spawn(TShipType.Pirate).Kill(partner);

        Assert.Equal([$"Your partner {partner.Name} is lost."], toasts);
        // The news entry has its own wording, "was lost", where the popup says "is lost", so the
        // two are checked apart.
        Assert.Contains(ServiceLocator.Get<IPlayerMessageService>().GetMessages()[PlayerMsgType.News],
            news => news.text.Contains($"partner {partner.Name} was lost"));
        Assert.True(Clock.IsForcePause());
    }

    [Fact]
    public void A_drone_is_missed_and_the_player_is_no_partner_of_his_own()
    {
        Player.AddToStorage(ServiceLocator.Get<IItemService>().CreateArtefact(
            ItemType.ArtefactZavudidozozi, OwnerType.People));
        Assert.True(game.Orders.ActivateZavudidozozi());
        var robber = game.Spawn(TShipType.Pirate);

        // Single also fails if the activation put no drone, or more than one, into the player's
        // star.
        robber.Kill(Player.CurrentStar.allActorsReadOnly.OfType<Zavudidozozi>().Single());
        robber.Kill(Player);

        // Two kills but one such message: the player's own death must not be reported as the loss
        // of a partner.
        Assert.Single(toasts, toast => toast.EndsWith("is lost."));
        Assert.Contains("Your zavu is lost.", toasts);
    }

    [Fact]
    public void Whoever_chases_prey_that_others_shoot_down_is_told_once()
    {
        var prey = game.Spawn(TShipType.Transport);
        var hunt = new QuestInfo
        {
            type = QuestType.KillShip, planet = game.Home(), obj = prey, endTurn = game.Galaxy.turn + 30,
        };
        ServiceLocator.Get<IQuestService>().QuestAccept(Player, hunt, 0);
        // The prey is now both the quest's target and the object of the order, so its death gives
        // two reasons for a message. The quest's text alone may appear, and the follow order has
        // to end silently.
        game.Orders.SetOrderFollow(prey, FollowType.Near);

        game.Spawn(TShipType.Warrior).Kill(prey);
        Player.ValidateGlobalTask();

        Assert.Equal([$"Quest done. {hunt.propName}."], toasts);
        Assert.Equal((GlobalTaskType.None, true), (Player.OrderType, Clock.IsForcePause()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_guarded_ship_that_leaves_is_told_of_once(bool isFollowed)
    {
        Character ward = game.Spawn(TShipType.Transport), stranger = game.Spawn(TShipType.Transport);
        ServiceLocator.Get<IQuestService>().QuestAccept(Player, new QuestInfo
        {
            type = QuestType.DefShip, planet = game.Home(), obj = ward, endTurn = game.Galaxy.turn + 30,
        }, 0);
        if (isFollowed)
            game.Orders.SetOrderFollow(ward, FollowType.Near);
        Star next = Player.CurrentStar.starDist[1].star;

        // The stranger leaves first and is bound to no quest, so its departure must add nothing to
        // the messages.
        stranger.MoveToStar(next);
        ward.MoveToStar(next);
        // In the followed case the order has lost its target as well. Validating it here would
        // bring out a second message if the order reported the same departure again.
        Player.ValidateGlobalTask();

        Assert.Equal([$"{ward.Name} has left for the {next.name} system. Days apart aren't paid."], toasts);
        // The pause is demanded only when the ward isn't followed. With isFollowed true this line
        // passes whatever the clock says.
        Assert.True(isFollowed || Clock.IsForcePause());
    }

    [Fact]
    public void The_course_leads_from_one_marked_crate_to_the_next_and_can_be_taken_back()
    {
        Player.EmptyHold();
        Player.ship.position = Stage.OpenSpace;
        // The crates lie on opposite sides of the ship, 3 and about 4.1 units away, so a single
        // destination can't serve both.
        SpaceContainer near = Crate(new(3, 0)), far = Crate(new(-4, 1));
        game.Orders.SetOrderTakeDrop(far, withMove: true);
        game.Orders.SetOrderTakeDrop(near, withMove: true);
        // The same order given twice takes the mark back. The course then falls back to the far
        // crate, which is still marked.
        game.Orders.SetOrderTakeDrop(near, withMove: true);
        Assert.False(Player.GoingToTakeItem(near));
        Assert.True(Vector2.Distance(Player.GetDestinationPoint(), far.Position) < 1);

        game.Orders.SetOrderTakeDrop(near, withMove: true);
        int days = 0;
        // The cap of 15 days keeps a course that never arrives from looping for ever. The closing
        // assertion then fails because a crate is still alive.
        for (; (near.isAlive || far.isAlive) && days < 15; days++)
        {
            game.PlayDays(1);
            // While a crate is left, the game must be willing to start the next day by itself.
            // Once both are gone the condition holds without asking.
            Assert.True(
                !(near.isAlive || far.isAlive) || GameController.Instance.MayAutoStartNewDay(),
                "One key press fetches both.");
        }

        Assert.Equal((false, false, GlobalTaskType.None), (near.isAlive, far.isAlive, Player.OrderType));
    }

    [Fact]
    public void All_loot_is_marked_at_once_as_far_as_radar_hook_and_hold_go()
    {
        Player.EmptyHold();
        Player.ship.position = Stage.OpenSpace;
        // Other drops in the star would turn up in FindLoot and spoil the exact comparison.
        Player.CurrentStar.itemsDrop.Clear();
        SpaceContainer near = Crate(new(3, 0)), far = Crate(new(-4, 1)),
            heavy = Crate(new(2, 2)), lost = Crate(new(900, 0));
        // One more than the hook can lift, so this crate fails on weight alone though it lies
        // within 3 units. The lost crate is light but 900 units off.
        heavy.item!.size = Player.ship.CalculateCargohookPowerSelf() + 1;
        // False sorts before true, so the far crate comes last and the comparison doesn't depend
        // on the order in which FindLoot returns its finds.
        Assert.Equal([near, far], game.Orders.FindLoot().OrderBy(crate => crate == far));

        Assert.True(game.Orders.SetOrderTakeAll());
        Assert.Equal((true, true, false, false), (Player.GoingToTakeItem(near), Player.GoingToTakeItem(far),
            Player.GoingToTakeItem(heavy), Player.GoingToTakeItem(lost)));
        Assert.True(Vector2.Distance(Player.GetDestinationPoint(), near.Position) < 1);
    }

    [Fact]
    public void The_remains_of_a_kling_are_worth_adrift_what_a_port_pays()
    {
        var crate = Crate(new(3, 0));
        crate.item = ServiceLocator.Get<IItemService>().CreateUselessItem("Remains", RurerSeries.Zodire, 7);
        // Both values are read before the ship is in port and before the sale, so the price
        // promised in space is held against the money really paid.
        int worth = crate.WorthTo(Player), purse = Player.propMoney;
        Player.SetPort(game.Home());
        Player.AddToStorage(crate.item);

        Assert.True(game.Orders.Do(game.Orders.Selling(crate.item)));
        Assert.Equal(purse + worth, Player.propMoney);
    }

    [Fact]
    public void Past_the_rim_the_course_leads_on_to_the_next_crate_as_far_as_the_hook_reaches()
    {
        Player.EmptyHold();
        Player.ship.position = Stage.OpenSpace;
        // Both crates are about 16 units from the ship but only some 2.5 apart, so whoever has
        // reached the first has the second close by.
        SpaceContainer near = Crate(new(11.3f, 11.3f)), far = Crate(new(13, 9.5f));
        Player.TakeDrops([near, far]);
        game.PlayDays(1);

        // Naming the player as looter before the crate dies makes it count as fetched by him, and
        // the course should go on to the other crate instead of ending.
        near.looter = Player;
        near.Die();
        for (int day = 0; day < 8 && far.isAlive; day++)
            game.PlayDays(1);
        Assert.False(far.isAlive);

        // This crate is less than 3 units from the ship, yet it isn't offered as loot out here.
        // Crates marked by hand, as above, are still fetched.
        Crate(new(2, 2));
        Assert.Empty(game.Orders.FindLoot());
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(9, true)]
    public void A_hold_too_small_for_all_loot_takes_what_is_worth_most(int luxuries, bool areTaken)
    {
        const int Room = 10;
        Player.EmptyHold();
        // Minerals fill the hold until exactly Room units are free. Either crate then fits alone,
        // but both together need 11 or 19 units, so FindLoot has to choose.
        Player.AddGoods(ItemType.Minerals, Player.ship.FreeSpace() - Room, 1);
        Player.CurrentStar.itemsDrop.Clear();
        SpaceContainer small = Crate(new(3, 0), count: luxuries), large = Crate(new(2, 0), ItemType.Technics, Room);

        // One luxury is worth less than ten technics, nine are worth more. The technics lie nearer
        // in both cases, so in the second one value has to win over distance.
        Assert.Equal([areTaken ? small : large], game.Orders.FindLoot());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Loot_that_is_lost_on_the_way_is_told_of(bool isTaken)
    {
        Player.EmptyHold();
        Player.ship.position = Stage.OpenSpace;
        var crate = Crate(new(4, 0));
        game.Orders.SetOrderTakeDrop(crate, withMove: true);
        var rival = game.Spawn(TShipType.Pirate);

        // The looter decides the message: a rival is named as the quicker one, while null leaves
        // only the news that the loot is gone.
        crate.looter = isTaken ? rival : null;
        crate.Die();
        Player.ValidateGlobalTask();

        Assert.Equal([isTaken ? $"{rival.Name} was quicker and took the loot." : "The loot is gone."], toasts);
        Assert.Equal(GlobalTaskType.None, Player.OrderType);
    }

    [Fact]
    public void Who_shoots_the_loot_is_named()
    {
        Player.EmptyHold();
        Player.ship.position = Stage.OpenSpace;
        var crate = Crate(new(4, 0));
        game.Orders.SetOrderTakeDrop(crate, withMove: true);
        var warrior = game.Spawn(TShipType.Warrior);

        // The crate is lost to a shot here instead of through Die, so the expected text names the
        // attacker and not a looter.
        crate.TakeDamage(new ShotDamage { attacker = warrior }, visible: false, out _);
        Player.ValidateGlobalTask();

        Assert.Equal([$"{warrior.Name} shot the loot."], toasts);
    }

    /// <summary>
    /// The first row is the case to be spared. Each of the others changes one thing, the age of the
    /// crate or the relation, and either is enough for the warrior to shoot.
    /// </summary>
    [Theory]
    [InlineData(RelationType.Normal, 0, true)]
    [InlineData(RelationType.Normal, 10, false)]
    [InlineData(RelationType.Bad, 0, false)]
    public void Warriors_without_a_quarrel_leave_fresh_loot_to_the_player(
        RelationType relation, int age, bool isSpared)
    {
        Player.ship.position = Stage.OpenSpace;
        var crate = Crate(new(1, 0));
        // Age is imitated by lowering the crate's remaining life, which saves playing the days.
        crate.life -= age;
        var warrior = game.Spawn(TShipType.Warrior);
        warrior.relations.SetRelationToVexil(Player, (int)Relation.TypeToPercent(relation));
        warrior.relations.CalculateToActor(Player);

        // The brain's step is called directly, so the result depends on this one choice and not on
        // a whole day of movement and fire. The relation has to be set before it.
        warrior.brain!.SetSecondaryActions(warrior.todayActions);

        Assert.Equal(isSpared, !warrior.IsAttacking(crate));
    }

    /// <summary>
    /// The first hit stops the days, then the hits that take the hull from .6 to .45 and from .4 to
    /// .2. Shares without a stop show that further hits within the same band are let pass.
    /// </summary>
    [Fact]
    public void Days_in_a_row_stop_at_the_first_hit_and_when_little_is_left_of_the_hull()
    {
        int size = Player.hullSize;
        var foe = game.Spawn(TShipType.Pirate);
        // A laser without damage keeps the foe's own fire from moving the hull between the
        // measured hits.
        foe.ArmWithLaser(damage: 0);
        List<bool> stops = [];
        foreach (var share in new[] { .95f, .9f, .6f, .45f, .4f, .2f, .1f })
        {
            // Each round starts a running day of its own, so the pause read below belongs to this
            // round's hit and not to an earlier one.
            Player.ship.position = Stage.OpenSpace;
            game.Orders.SetOrderMoveTo(2 * Player.Position);
            game.Orders.StartMovie();
            WorldStart.Tick(.01f);
            GameController.Instance.WaitForOtherStars();
            // Keeps the hull at least one point above the target, so that the hit is never empty.
            // With a hull size of 200 and a share of .6 the target is 120: a hull of 180 loses 60,
            // while one already down to 110 is raised to 121 and loses 1.
            Player.ship.propHull.hitPoints = Math.Max(Player.ship.propHull.hitPoints, (int)(share * size) + 1);
            Player.HandleDamage(0, Player.ship.propHull.hitPoints - (int)(share * size), foe);
            stops.Add(Clock.IsForcePause());
            // The day has to be closed before the next round can start another.
            Clock.FinishRunningDay();
        }

        Assert.Equal([true, false, false, true, false, true, false], stops);
    }

    [Fact]
    public void Every_asteroid_is_told_of_but_only_a_shot_stops_the_days()
    {
        game.Orders.SetOrderMoveTo(-Player.Position);
        game.Orders.StartMovie();
        WorldStart.Tick(.01f);
        GameController.Instance.WaitForOtherStars();
        // The same asteroid strikes twice without damage. Each strike is told, and neither may
        // pause the clock.
        for (int hit = 0; hit < 2; hit++)
            Player.HitByAsteroid(Player.CurrentStar.allAsteroids[0], 0, false);
        Assert.Equal(Enumerable.Repeat("An asteroid has hit your ship.", 2), toasts);
        Assert.False(Clock.IsForcePause());

        Player.HandleDamage(0, 1, game.Spawn(TShipType.Pirate));
        Assert.True(Clock.IsForcePause());
        // The clock is shared through a static instance, so the running day is ended here and not
        // left to the next test.
        Clock.FinishRunningDay();
    }

    /// <summary>
    /// A lone quarry may hit hard without stopping the fight, and a second pirate with weak guns
    /// doesn't stop it either. Only two pirates at 60 each, 120 against a hull of 100, turn the
    /// odds.
    /// </summary>
    [Theory]
    [InlineData(false, 60, false)]
    [InlineData(true, 5, false)]
    [InlineData(true, 60, true)]
    public void A_fight_that_goes_on_by_itself_stops_once_others_have_turned_the_odds(
        bool isJoined, int damage, bool stops)
    {
        Player.ship.position = Stage.OpenSpace;
        Player.ship.propHull.hitPoints = 100;
        Player.RecalculateState();
        var quarry = game.Spawn(TShipType.Pirate);
        Assert.True(game.Orders.SetOrderAttackAuto(quarry));
        foreach (var foe in isJoined ? [quarry, game.Spawn(TShipType.Pirate)] : new[] { quarry })
        {
            foe.SetAttackTask(Player);
            foe.ArmWithLaser(damage);
        }

        // Saving between the order and the judging shows that the fight can still be judged from
        // the loaded state.
        game.SaveAndLoad();
        Player.JudgeFight();
        // The second call must stay silent, which is why the count below is 1 and not 2.
        Player.JudgeFight();
        Assert.Equal(stops ? 1 : 0, toasts.Count);
        // This passes on an empty list too, so the count above is what proves that a message came
        // or didn't.
        Assert.All(toasts, text => Assert.Matches("^Ships after you: 2. Days left under their fire: [123].$", text));
        Assert.Equal(stops, Clock.IsForcePause());
    }

    [Fact]
    public void A_gun_that_breaks_in_the_middle_of_a_fight_ends_it()
    {
        var gun = Player.ship.GetEquipedWeapons()[0];
        gun.propDuration = 1;
        game.Orders.StartMovie();
        // Rules out a pause left from the start of the day, so the one found at the end comes from
        // the broken gun.
        Assert.False(Clock.IsForcePause());
        Player.ReduceEquip(gun, 50, ItemReduce.InBattle);
        Assert.Equal([gun.BrokenInBattleText], toasts);
        Assert.True(Clock.IsForcePause());
    }

    [Fact]
    public void A_chase_ends_with_the_last_salvo()
    {
        // The rocket launcher must be the only weapon, or the chase would go on with the others.
        // The list is copied first because the loop removes what it walks over.
        Player.ship.GetEquipedWeapons().ToList().ForEach(gun => Player.RemoveFromStorage(gun, destroy: true));
        var launcher = (Weapon)Player.ship.Fit(Rig.WeaponThatShoots(ShotType.Rocket));
        launcher.ammunition = 1;
        var prey = game.Spawn(TShipType.Pirate);
        Assert.True(game.Orders.SetOrderAttackAuto(prey));

        // The only round is spent here. The attack has to end within the shot itself, since no day
        // is played and no order validated afterwards.
        launcher.Shot(prey, Player, 0, false);

        Assert.False(Player.IsAttacking(prey));
        Assert.Equal(["UI_Warning_NoAmmo".Translate()], toasts);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_chase_ends_with_the_last_gun_but_a_landing_does_not(bool isChase)
    {
        var prey = game.Spawn(TShipType.Pirate);
        Assert.True(game.Orders.SetOrderAttackAuto(prey));
        // Landing replaces the order but leaves the attack running, as the first check in the loop
        // requires. Losing the guns must then end the attack and keep the landing.
        if (!isChase)
            Player.SetLand(game.Home());
        var guns = Player.ship.GetEquipedWeapons();
        foreach (var gun in guns)
        {
            // Checked before each gun breaks, so the attack has to last until the final one is
            // gone.
            Assert.True(Player.IsAttacking(prey));
            gun.propDuration = 1;
            Player.ReduceEquip(gun, 10_000, ItemReduce.InBattle);
        }

        Assert.False(Player.IsAttacking(prey));
        Assert.Equal(isChase ? GlobalTaskType.None : GlobalTaskType.Land, Player.OrderType);
    }

    [Fact]
    public void A_star_that_melts_the_hull_is_named_every_day()
    {
        Player.ship.position = Vector2.Zero;
        for (int day = 1; day <= 2; day++)
        {
            // The hull is refilled and the last hit forgotten, so each round counts as the first
            // melting of a new day and the ship survives both.
            Player.ship.propHull.hitPoints = Player.hullSize;
            Player.lastStarHit = -1;
            Player.StarHit(30, false);
            Assert.Equal(Enumerable.Repeat("Your hull is melting. Keep away from the star.", day), toasts);
        }
    }

    [Fact]
    public void A_shot_and_an_asteroid_are_told_apart()
    {
        var robber = game.Spawn(TShipType.Pirate);
        Player.HandleDamage(0, 1, robber);
        Assert.Equal($"You are under fire from {robber.Name}.", Player.WhyStopped);

        // Ten turns pass so that the shot is old news by the time the asteroid strikes. The later
        // event must then be the reason given.
        game.Galaxy.turn += 10;
        Player.HitByAsteroid(Player.CurrentStar.allAsteroids[0], 0, false);
        Assert.Equal("An asteroid has hit your ship.", Player.WhyStopped);
    }

    [Fact]
    public void A_chase_that_ends_says_why()
    {
        var ship = game.Spawn(TShipType.Transport);
        ship.ship.position = Player.Position + Vector2.One;
        game.Orders.SetOrderFollow(ship, FollowType.Min);
        ship.Land(game.Home(), 0, false);
        Player.ValidateGlobalTask();
        Assert.Equal($"{ship.Name} has landed at {game.Home().name}.", toasts[^1]);

        // The ship has to be back in space before it can be followed again and shot down.
        ship.TakeOff(-1);
        game.Orders.SetOrderFollow(ship, FollowType.Min);
        // Read before the kill, so that the loss named in the message is checked against the real
        // drop and not against a fixed number.
        int liking = Relation.GetRelationToVexil(game.Home(), Player);
        Player.Kill(ship);
        Player.ValidateGlobalTask();
        int loss = liking - Relation.GetRelationToVexil(game.Home(), Player);
        Assert.True(loss > 0);
        // The sign before the loss is a true minus, not a hyphen. Only the last message is
        // compared, since the landing was told in the same list.
        Assert.Equal($"You shot down {ship.Name}. Friendship with planet {game.Home().name}: −{loss}.", toasts[^1]);
    }

    [Fact]
    public void A_faster_ship_is_chased_until_it_draws_away()
    {
        var ship = game.Spawn(TShipType.Transport);
        ship.ship.Engine!.speed = 5000;
        Player.ship.Engine!.speed = 100;
        ship.ship.position = Player.Position + new Vector2(12, 0);
        game.Orders.SetOrderFollow(ship, FollowType.Min);
        Player.ValidateGlobalTask();
        Assert.Empty(toasts);

        // At 12 units the chase is silent, at 13 it is reported. The second validation must not
        // repeat the message, and the order stays in force though the prey is faster.
        ship.ship.position += Vector2.UnitX;
        Player.ValidateGlobalTask();
        Player.ValidateGlobalTask();
        Assert.Equal([$"{ship.Name} is getting away: its speed is {ship.ship.dSpeed()}, yours {Player.ship.dSpeed()}."],
            toasts);
        Assert.Equal(GlobalTaskType.Follow, Player.OrderType);
    }

    [Fact]
    public void An_attack_begins_beyond_the_radar_and_the_afterburner_ends_with_it()
    {
        var victim = game.Spawn(TShipType.Pirate);
        // The mirrored position puts the victim beyond the radar, which the next line makes sure
        // of before the attack is ordered.
        victim.ship.position = -Player.Position;
        Assert.False(Player.IsEnoughRadar(victim));

        Assert.True(game.Orders.SetOrderAttackAuto(victim));
        Assert.Same(victim, Player.GetOrderObject());
        Player.SetForsage(true);
        Player.Kill(victim);
        Player.ValidateGlobalTask();
        Assert.False(Player.IsForsageEnabled());
    }

    [Fact]
    public void An_open_black_hole_leads_to_its_other_end_without_fuel_and_a_guarded_one_stays_closed()
    {
        var (star, fuel) = (Player.CurrentStar, Player.ship.FuelTankFuelLevel);
        var hole = game.Galaxy.CreateBlackHole(star)!;
        hole.Type = BlackHole.TakenByZodire;
        Assert.False(game.Orders.SetOrderJumpBlackhole(hole));

        hole.Type = BlackHole.Ordinary;
        Player.SetGodMode(true);
        Assert.True(game.Orders.SetOrderJumpBlackhole(hole));
        game.PlayUntil(() => Player.CurrentStar != star, 20);

        // The starting star can be either end of the hole, so the far end is worked out instead of
        // assumed.
        var other = hole.Star1 == star ? hole.Star2 : hole.Star1;
        Assert.Equal((other, fuel, GlobalTaskType.None),
            (Player.CurrentStar, Player.ship.FuelTankFuelLevel, Player.OrderType));
        game.Orders.ArriveAfterJump();
        game.PlayDays(1);
        game.SaveAndLoad();
        // Compared by name because the other star was fetched before the load.
        Assert.Equal(other.name, Player.CurrentStar.name);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_landing_ends_the_afterburner_and_so_does_a_tow(bool isTowed)
    {
        Player.SetForsage(true);
        if (isTowed)
        {
            Player.Die(0, visible: false, null);
            Player.RessurectInPort(game.Home());
        }
        else
        {
            Player.Land(game.Home(), 0, false);
        }

        Assert.False(Player.IsForsageEnabled());
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(10_000, false)]
    public void Whoever_can_only_come_back_through_the_hole_is_told(int parsec, bool isTold)
    {
        game.Galaxy.constellationList.ForEach(constellation => constellation.FVisible = true);
        // Range and tank get the same value, so neither limits the other. With 1 no jump leads
        // back, with 10,000 the engine can do without the hole and the message must stay away.
        Player.ship.Engine!.parsec = Player.ship.FuelTank!.capacity = parsec;
        var hole = game.Galaxy.CreateBlackHole(Player.CurrentStar)!;
        hole.Type = BlackHole.Ordinary;
        Assert.True(game.Orders.SetOrderJumpBlackhole(hole));

        string other = hole.BeyondFrom(Player.CurrentStar).name;
        Assert.Equal(isTold, toasts.Contains(
            $"With this engine the only way back from the {other} system is the hole itself. It stays open."));
    }

    /// <summary>
    /// Flies six journeys of one, one, two, two, three and three jumps and compares the days flown
    /// with the forecast. Odd flights begin in a port, so the take-off is covered as well.
    /// </summary>
    [Fact]
    public void The_day_of_arrival_is_told_with_turns_the_way_round_each_sun_and_landings_for_fuel()
    {
        Player.SetGodMode(true);
        ShortcutTable.Take("Open the whole map");
        List<int> missed = [];
        int landings = 0;
        for (int flight = 0; flight < 6; flight++)
        {
            Player.ship.Refuel();
            if (flight % 2 == 1)
                Player.CheatLand(Player.CurrentStar.planetList.First(planet => planet.HasCouncil));
            // Only goals without risk and with a usable port at each refuelling stop are taken, as
            // the forecast could not be kept otherwise.
            var goals = game.Galaxy.starList.Where(star => star.VisibleOnMap && star.planetList.Any(p => p.HasCouncil)
                && Journey.To(Player, star) is { Risk: JourneyRisk.None } way && way.Stops.Count == 1 + flight / 2
                && way.Refuels.All(stop => Journey.CanRefuel(Player, stop))).ToList();
            var goal = goals[flight % goals.Count];
            // The forecast is taken before the order is given, from the same state in which the
            // flight begins.
            int told = Journey.To(Player, goal).Days, days = 0;
            for (Player.SetJumpTo(goal, false); Player.CurrentStar != goal && days < 60; days++)
            {
                // Landings count from the second round on, which leaves out the port a flight may
                // have started from. What remains are stops for fuel.
                landings += Player.IsLanded() && days > 0 ? 1 : 0;
                game.Orders.TakeOff();
                game.PlayDays(1);
                if (Player.inWarp)
                    game.Orders.ArriveAfterJump();
            }

            missed.Add(days - told);
        }

        Assert.InRange(landings, 3, 10);
        Assert.All(missed, days => Assert.InRange(days, -1, 1));
        // One day off is allowed for any flight, but at least four of the six must be exact. On
        // failure the message lists all the differences.
        Assert.True(missed.Count(days => days == 0) >= 4, string.Join(' ', missed));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_parcel_s_offer_says_how_long_the_way_to_its_planet_is(int jumps)
    {
        Player.SetGodMode(true);
        var planet = game.Galaxy.planetList.First(planet => planet.HasCouncil && planet != game.Home()
            && planet.star.VisibleOnMap && Journey.To(Player, planet.star).Stops.Count == jumps);
        Player.CheatLand(game.Home());
        game.Home().SetRelationTypeToActor(Player, RelationType.Good);
        game.Home().isQuestGivenAtThisDay = true;
        // The quest is put in place by hand so that the offer concerns exactly the chosen planet,
        // either in this star or two jumps away.
        game.Home().currentQuest = new QuestInfo { type = QuestType.SendLetter, planet = game.Home(), obj = planet };
        var talk = PortDialog.Of(game.Home())!;
        talk.Init();
        talk.Choose(talk.GetAnswers().Single(answer => answer.key == "FormGov_I_QueryQuest"));
        int told = int.Parse(talk.Facts.Single(fact => fact.Key == "UI_Port_Journey").Value), days = 0;
        for (JournalRoutes.ToPort(planet); Player.port != planet && days < 90; days++)
        {
            // Ordered every round because the route may land for fuel on its way, and the flight
            // has to go on from there.
            game.Orders.TakeOff();
            game.PlayDays(1);
            if (Player.inWarp)
                game.Orders.ArriveAfterJump();
        }

        Assert.InRange(days, told - 1, told + 1);
    }

    [Fact]
    public void A_port_is_as_many_days_away_as_it_says_also_behind_the_ship()
    {
        Player.SetGodMode(true);
        foreach (var port in Player.CurrentStar.GetAllPorts().Where(port => port.IsLandingAllowed(Player)))
        {
            Player.CheatTakeOff();
            // The heading is derived from the line between port and ship, so each port is tried at
            // the same relative bearing and the time for turning is part of what is checked.
            Player.ship.SetPosition(Player.Position, GameUtils.AngleCalc(port.Position, Player.Position));
            int told = Journey.DaysTo(Player, port), flown = 0;
            // Twice the forecast is the limit, so a port that is never reached fails the range
            // check instead of looping on.
            for (game.Orders.SetOrderLand(port); Player.port != port && flown < 2 * told; flown++)
                game.PlayDays(1);
            Assert.InRange(flown, told - 1, told + 1);
        }
    }

    [Fact]
    public void A_route_leads_out_of_a_star_that_no_map_shows()
    {
        var ship = Player.ship;
        ship.Engine!.parsec = ship.FuelTank!.capacity = 60;
        var start = game.Galaxy.starList.First(star =>
            !star.VisibleOnMap && Star.Distance(star, Player.CurrentStar) <= ship.JumpReach);
        var route = ship.FindStarRoute(start, Player.CurrentStar, verbose: false);
        // The route is a stack with the start on top. The tuple is evaluated from left to right,
        // so the first Pop gives the start and the second the goal.
        Assert.Equal((start, Player.CurrentStar), (route.Pop(), route.Pop()));
        Assert.Empty(ship.FindStarRoute(start, start, verbose: false));
    }

    [Fact]
    public void A_route_takes_jumps_as_long_as_a_shortcut_and_a_found_engine_allow()
    {
        var ship = Player.ship;
        ship.Fit(ItemType.ArtGiperJump, size: 1);
        ship.Engine!.owner = OwnerType.None;
        ship.FuelTank!.fuel = ship.FuelTank.capacity = 1000;
        // The distance is beyond the shortcut's own range but within the ship's full reach, so a
        // route that counted the shortcut alone would need more jumps.
        var far = game.Galaxy.starList.First(star =>
            Star.Distance(star, Player.CurrentStar) is var parsecs && parsecs <= ship.JumpReach
            && parsecs > ArtefactConfig.Instance.kArtGiperJump);
        // Two entries are the start and the goal, which means a single jump.
        Assert.Equal(2, ship.FindStarRoute(far, Player.CurrentStar, verbose: false).Count);
    }

    [Fact]
    public void A_goal_outlives_an_empty_tank_a_landing_and_a_save_until_it_is_taken_back()
    {
        var goal = game.Galaxy.starList.First(star =>
            star.VisibleOnMap && Journey.To(Player, star).Stops.Count == 2);
        var film = new RecordedFilm();
        Front.Movie = film;
        game.Orders.SetJumpToStar(Player.CurrentStar.starDist[1].star, false);
        Assert.Equal((GlobalTaskType.JumpToStar, true), (Player.OrderType, film.Course?.HasPathPoints));
        // Too little fuel for any jump. The order and the drawn course are dropped, while the goal
        // is kept and the pilot is told to land and fill the tank.
        Player.ship.FuelTank!.fuel = 1;
        Assert.Equal(LayRouteResult.NoJump, game.Orders.SetJumpToStar(goal, false));
        Assert.Equal(
            (GlobalTaskType.None, false, false, goal),
            (Player.OrderType, Player.ship.GetTodayPath().HasPathPoints, film.Course?.HasPathPoints, Player.Goal));
        Assert.Equal(Player.CurrentStar, Journey.To(Player, goal).Refuels[0]);
        Assert.Matches("^1 of .* Land at .* to fill the tank.$", Player.WhyStopped);

        Assert.True(game.Orders.SetOrderLand(game.Home()));
        Assert.Null(Player.WhyStopped);
        Player.SetGodMode(true);
        game.PlayUntil(Player.IsLanded, 12);
        game.SaveAndLoad();
        game.Orders.TakeOff();
        game.PlayDays(1);
        // Taking off resumes the journey by itself. Ids are compared because the goal was fetched
        // before the load.
        Assert.Equal((GlobalTaskType.JumpToStar, goal.id), (Player.OrderType, Player.GetStarRouteArray()[^1].id));

        // Flying elsewhere within the star leaves the goal alone. Only taking back the course,
        // after it has been resumed, clears it.
        Assert.True(game.Orders.SetOrderMoveTo(-Player.Position));
        Assert.Equal(goal.id, Player.Goal?.id);
        Assert.True(game.Orders.GoOnToGoal());
        Assert.True(game.Orders.TakeBackCourse());
        Assert.Null(Player.Goal);
    }

    [Fact]
    public void What_stopped_a_flight_is_still_told_after_a_jump_on_the_way_and_a_load()
    {
        var goal = game.Galaxy.starList.First(star =>
            star.VisibleOnMap && Journey.To(Player, star).Stops.Count == 2);
        Player.ship.FuelTank!.fuel = Player.ship.FuelTank.capacity = 1000;
        game.Orders.SetJumpToStar(goal, false);
        var radar = Player.ship.Radar!;
        Player.ReduceEquip(radar, 10_000, ItemReduce.InBattle);
        Assert.Equal(radar.BrokenInBattleText, Player.WhyStopped);

        // The route's last entry is the goal, so entry 1 is a star on the way and a jump is still
        // left afterwards. That is why the order is expected to stay.
        Player.JumpToStar(0, Player.GetStarRouteArray()[1], default, Stage.OpenSpace, false, false);
        game.Orders.ArriveAfterJump();
        game.SaveAndLoad();
        Assert.Equal((GlobalTaskType.JumpToStar, radar.BrokenInBattleText), (Player.OrderType, Player.WhyStopped));
    }

    [Fact]
    public void A_chase_that_leads_nowhere_is_told_of_once()
    {
        var quarry = game.Spawn(TShipType.Pirate);
        Player.ship.Engine!.speed = 1;
        Assert.True(game.Orders.SetOrderFollow(quarry, FollowType.Near));

        for (int day = 0; day < 6; day++)
        {
            quarry.ship.position = new Vector2(20 + 10 * day, 0);
            Player.ValidateGlobalTask();
            // Saving in the middle of the chase shows that neither the count of lost days nor the
            // fact of having told the player may restart with a load.
            if (day == 2)
                game.SaveAndLoad();
            // Fetched again from the order, since after a load the old reference would move a ship
            // that is no longer part of the game.
            quarry = (Character)Player.GetOrderObject()!;
        }

        Assert.Contains($"{quarry.Name} is getting away", Assert.Single(toasts));
    }

    [Fact]
    public void The_map_warns_of_klings_and_of_a_tank_that_is_empty_at_a_star_without_ports()
    {
        var star = Player.CurrentStar.starDist[1].star;
        Assert.Equal(JourneyRisk.None, Journey.RiskAt(Player, star, 0));
        // With neither bases nor owned planets the star offers no fuel, so an empty tank becomes a
        // trap while 100 left in it is still harmless.
        star.spaceBases.Clear();
        star.planetList.ForEach(planet => planet.owner = OwnerType.None);
        Assert.Equal(JourneyRisk.NoWayBack, Journey.RiskAt(Player, star, 0));
        Assert.Equal(JourneyRisk.None, Journey.RiskAt(Player, star, 100));
        star.status.owners = StarOwners.Klings;
        // The klings are reported even with fuel to spare, so this risk doesn't depend on the
        // tank.
        Assert.Equal(JourneyRisk.Klings, Journey.RiskAt(Player, star, 100));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_flight_stops_once_when_a_star_on_its_way_falls_to_the_klings(int stop)
    {
        var goal = game.Galaxy.starList.First(star =>
            star.VisibleOnMap && Journey.To(Player, star).Stops.Count == 2);
        Player.ship.FuelTank!.fuel = Player.ship.FuelTank.capacity = 1000;
        Player.SetGodMode(true);
        var way = Journey.To(Player, goal).Stops;
        Assert.True(game.Orders.SetJumpToStar(goal, false) != LayRouteResult.NoJump);
        game.PlayDays(1);
        Assert.Null(Player.WhyStopped);

        game.SaveAndLoad();
        // The way was read before the load, so the star is looked up by id in the loaded galaxy.
        // Stop 0 is the star in between, stop 1 the goal itself.
        Star fallen = game.Galaxy.starList.Single(star => star.id == way[stop].id);
        fallen.StarCaptured(StarOwners.Klings, visible: false);
        Player.TurnEnd();
        string told = $"The {fallen.name} system on your way has fallen to the klings.";
        Assert.Equal((told, true), (Player.WhyStopped, Clock.IsForcePause()));
        Assert.Equal(GlobalTaskType.JumpToStar, Player.OrderType);
        // The star is still in enemy hands at the next turn's end, but the warning must not be
        // repeated.
        Player.TurnEnd();
        Assert.Single(toasts, told);
    }

    [Fact]
    public void A_lost_ship_ends_its_route()
    {
        game.Orders.SetJumpToStar(Player.CurrentStar.starDist[1].star, false, game.Home());
        Player.Die(0, visible: false, null);
        Player.RessurectInPort(game.Home());
        // Take-off is the moment at which a kept goal would be resumed, so the route has to be
        // gone for good and not merely paused by the loss.
        game.Orders.TakeOff();
        game.PlayDays(1);
        Assert.Equal((null, null, GlobalTaskType.None), (Player.Goal, Player.GoalInStar, Player.OrderType));
    }

    /// <summary>
    /// Puts a crate of goods into the player's star at an offset from where the ship is now. Tests
    /// that move the ship must do so first, or the distances they rely on no longer hold.
    /// </summary>
    private SpaceContainer Crate(Vector2 offset, ItemType type = ItemType.Luxury, int count = 3)
    {
        var goods = ServiceLocator.Get<IItemService>().CreateGoods(type, count);
        var crate = new SpaceContainer(Player.CurrentStar, goods);
        crate.SetDirectPosition(Player.Position + offset);
        Player.CurrentStar.AddDropItem(crate);
        return crate;
    }
}
