namespace Vexils.World.Tests.Characters;

public sealed class TravelTests : IDisposable
{
    private readonly TestGame game = TestGame.InSpace();

    private Star Here => game.Player.CurrentStar;

    private Star Neighbour => Here.starDist[1].star;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_jump_costs_its_distance_in_fuel_and_happens_once_a_day()
    {
        var trader = game.Spawn(TShipType.Transport);
        trader.ship.FuelTank!.fuel = Star.Distance(Here, Neighbour) + 2;

        trader.JumpToStar(0, Neighbour, default, Stage.OpenSpace, false, chargeFuel: true);
        trader.JumpToStar(1, Here, default, Stage.OpenSpace, false, chargeFuel: true);

        Assert.Equal((Neighbour, Here, 2), (trader.CurrentStar, trader.PrevStar, trader.ship.FuelTank.fuel));
        Assert.DoesNotContain(trader, Here.allActorsList);
    }

    [Theory]
    [InlineData(BlackHole.Ordinary, true)]
    [InlineData(BlackHole.ZodireFinal, false)]
    public void A_black_hole_leads_both_ways_for_nothing_but_the_last_one_kills(int type, bool survives)
    {
        var trader = game.Spawn(TShipType.Transport);
        var fuel = trader.ship.FuelTank!.fuel;
        var hole = new BlackHole(Neighbour, default, Here, default) { Type = type };

        trader.JumpBlackhole(0, hole, Stage.OpenSpace, false);
        Assert.Same(Neighbour, trader.CurrentStar);
        trader.JumpBlackhole(1, hole, Stage.OpenSpace, false);
        Assert.Equal((Here, fuel), (trader.CurrentStar, trader.ship.FuelTank.fuel));

        trader.Turn(game.Galaxy.turn, false);
        Assert.Equal(survives, trader.isAlive);
    }

    [Fact]
    public void A_flagship_that_moves_house_is_listed_and_counted_at_one_home_only()
    {
        var flagships = game.Galaxy.planetList.Where(planet => planet.inNormalOwner).TakeLast(5)
            .Select(planet => (Born: planet, Ship: planet.BuyBigWarrior(100))).ToList();

        flagships.ForEach(flagship => flagship.Ship.Rebasing());

        Assert.Contains(flagships, flagship => flagship.Ship.ship.homePlanet != flagship.Born);
        foreach (var (_, flagship) in flagships)
        {
            var home = Assert.Single(game.Galaxy.planetList, planet => planet.warriors.Contains(flagship));
            Assert.Equal((home, home.race), (flagship.ship.homePlanet, flagship.pilotRace));
        }

        Assert.All(game.Galaxy.planetList, planet => Assert.Equal(planet.warriors.Count, planet.warriorCnt));
    }
}
