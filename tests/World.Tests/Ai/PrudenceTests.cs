/*
 * Sets up unequal fights, full or embattled stars and foes that slip away, then lets one ship
 * decide and checks its order. Stage.Arm and Stage.Cripple set the balance of strength, and
 * relations, fuel and star status are written directly. Several tests first assert that the ship
 * does have the goal or the marks in question, because their later absence would otherwise prove
 * nothing. Others question TradeTask or CalcFollowRadius without any decision being made.
 */
namespace Vexils.World.Tests.Ai;

/// <summary>Which fights and dangers ships keep out of.</summary>
public sealed class PrudenceTests : IDisposable
{
    private static readonly Vector2 Spot = new(15, 5);
    private static readonly Vector2 Beside = Spot + new Vector2(0.5f, 0);

    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_pirate_robs_only_those_it_can_beat(bool armed)
    {
        Character pirate = stage.Pirate(Spot);
        Character[] traders = [stage.Transport(-Spot), stage.Transport(-Beside)];
        Stage.Arm(pirate, armed);
        // One side is always armed and the other not, so the cases are exact opposites.
        traders.ForEach(trader => Stage.Arm(trader, !armed));

        // Whoever can't look into a hold takes his chances.
        if (pirate.ship.Scaner is { } scanner)
            pirate.ship.UnEquip(scanner);

        // Robbing is a matter of chance, so one robbery in 300 decisions is enough for the armed
        // pirate, while the unarmed one must not try even once. The order is cleared each time to
        // force a new choice.
        bool robs = Enumerable.Range(0, 300).Any(_ =>
        {
            pirate.SetOrderNone();
            stage.Decide(pirate);
            return pirate.OrderType == GlobalTaskType.Robbery;
        });

        Assert.Equal(armed, robs);
    }

    [Fact]
    public void A_trader_neither_buys_for_a_full_star_nor_waits_for_it()
    {
        Character trader = stage.Transport(Spot);
        trader.ship.AddGoods(ItemType.Food, 1, 1);
        // A long reach keeps distance from deciding which market the trader picks.
        trader.ship.Engine!.parsec = 100;
        // Neighbours start at index 1 of starDist, so the first entry is skipped.
        Planet market = stage.Star.starDist.Skip(1).Select(near => near.star)
            .First(star => star.status is { owners: StarOwners.Normals, battle: false })
            .FirstResidentialPlanet()!;
        // Such a price makes this market the best one for food, so being passed over later can
        // only be due to the crowd.
        market.shopGoods[(int)ItemType.Food].costBuy = 10_000;
        Assert.Same(market, stage.Star.PlanetInNearestStarForTrade(ItemType.Food, trader));
        var trip = new TradeTask(market);
        Assert.True(trip.Valid(trader));

        // Each purchase adds a ship to the star, until it counts as overpopulated.
        while (!market.star.Overpopulated)
            market.BuyTransport(HullType.Transport, 100);
        Assert.False(trip.Valid(trader));
        Assert.NotSame(market, stage.Star.PlanetInNearestStarForTrade(ItemType.Food, trader));

        // Those who have arrived are welcome, however full it is.
        market.star.AddCharacter(trader);
        Assert.True(trip.Valid(trader));
    }

    [Fact]
    public void A_vexil_that_cannot_win_breaks_off_before_its_hull_is_gone()
    {
        Character vexil = stage.Vexil(Spot);
        Character pirate = stage.Pirate(Beside);
        Stage.Arm(vexil, false);
        Stage.Arm(pirate, true);
        // Both ships are committed to the fight and the vexil's hull is still whole, so the
        // difference in arms alone has to make it break off.
        pirate.SetAttackTask(vexil);
        vexil.SetAttackTask(pirate);
        vexil.brain!.OnTakeDamage(pirate);

        stage.Decide(vexil);

        Assert.Equal(GlobalTaskType.Land, vexil.OrderType);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_vexil_gives_up_a_foe_that_has_landed_or_left(bool landed)
    {
        Character vexil = stage.Vexil(Spot);
        Character foe = stage.Pirate(Beside);
        Stage.Arm(vexil, true);
        Stage.Arm(foe, false);
        vexil.brain!.lastAttackedChar = new ActorsAgreement(foe, 5);
        stage.Decide(vexil);
        // Shows that the foe really was the goal before it gets away.
        Assert.Same(foe, vexil.GetOrderObject());

        if (landed)
            foe.Land(stage.Home, 0, false);
        else
            foe.JumpToStar(0, stage.Star.starDist[1].star, default, Spot, false, false);

        stage.Decide(vexil);
        Assert.NotSame(foe, vexil.GetOrderObject());
    }

    [Fact]
    public void A_trader_in_a_fight_goes_back_to_business_once_the_foe_has_landed()
    {
        Character trader = stage.Transport(Spot);
        Character foe = stage.Pirate(Beside);
        Stage.Arm(trader, true);
        // The trader is well armed and already attacking, so it is the foe's landing that ends the
        // fight, not fear.
        trader.brain!.SetAttackTask(foe);
        stage.Decide(trader);
        Assert.Same(foe, trader.GetOrderObject());

        foe.Land(stage.Home, 0, false);
        stage.Decide(trader);
        Assert.NotSame(foe, trader.GetOrderObject());
    }

    [Fact]
    public void A_frightened_trader_leaves_a_battle_for_a_star_at_peace()
    {
        Character trader = stage.Transport(Spot);
        // Tank and engine are made ample, so that fuel does not limit the choice of refuge.
        trader.ship.FuelTank!.capacity = trader.ship.Engine!.parsec = 100;
        trader.prevPort = stage.Star.FindNearestLoyalPort(trader);
        // The nearest star is given to the Klings, so simply running to the closest neighbour
        // would be wrong.
        Star nearest = stage.Star.starDist[1].star;
        (stage.Star.status.battle, nearest.status.owners) = (true, StarOwners.Klings);
        Stage.Cripple(trader);

        stage.Decide(trader);

        Star refuge = Assert.IsType<Star>(trader.GetOrderObject());
        Assert.False(refuge.status.battle || refuge.status.owners == StarOwners.Klings);
    }

    [Fact]
    public void A_trader_whom_no_tank_takes_out_of_a_battle_lands_again()
    {
        Character trader = stage.Transport(Spot);
        // With a reach of 1 no neighbour can be got to, however much fuel there is, which leaves a
        // port in this star as the only way out of the battle.
        trader.ship.Engine!.parsec = 1;
        trader.prevPort = stage.Star.FindNearestLoyalPort(trader);
        stage.Star.status.battle = true;

        stage.Decide(trader);

        Assert.IsAssignableFrom<IHasSpaceport>(trader.GetOrderObject());
    }

    [Theory]
    [InlineData(230)]
    [InlineData(370)]
    public void A_hunter_comes_within_range_of_a_ship_that_stands_still(int range)
    {
        Character hunter = stage.Warrior(Spot);
        // All weapons get the same range, so the shortest is also the longest. The ship must come
        // strictly closer than that, or a target standing still would stay just out of reach.
        hunter.ship.GetEquipedWeapons().ForEach(weapon => weapon.radius = range);

        Assert.True(hunter.ship.CalcFollowRadius(FollowType.Min) < range * GameConst.elf2scene);
    }

    [Fact]
    public void Nobody_keeps_the_distance_of_a_gun_that_is_broken()
    {
        Character hunter = stage.Warrior(Spot);
        Weapon longest = hunter.ship.AddWeapon(ItemType.IMHO9000, 1, 1, OwnerType.People);
        // This loop also covers the gun just added, so its range of 500 has to be set afterwards.
        // If the broken gun counted, the distance would be based on 500 instead of 230.
        hunter.ship.GetEquipedWeapons().ForEach(static weapon => weapon.radius = 230);
        (longest.radius, longest.broken) = (500, true);

        Assert.True(hunter.ship.CalcFollowRadius(FollowType.Max) < 230 * GameConst.elf2scene);
    }

    [Fact]
    public void Weapons_are_free_again_once_the_ship_has_left_their_target_behind()
    {
        Character trader = stage.Transport(Spot);
        trader.brain!.OnTakeDamage(stage.Pirate(Beside));
        stage.Decide(trader);
        Assert.NotEmpty(trader.brain.attackMarks);

        trader.JumpToStar(0, stage.Star.starDist[1].star, default, Spot, false, false);
        // Six days also outlast the enmity, so neither the old target nor the old grudge is left
        // to hold a weapon.
        GameTimeController.Instance.AddDays(6);
        stage.Decide(trader);

        Assert.Empty(trader.brain.attackMarks);
    }
}
