namespace Vexils.World.Tests.Players;

public sealed class NewPlayerTests
{
    [Fact]
    public void Prices_at_home_differ_from_the_first_day()
    {
        using var game = TestGame.New();
        var home = game.Player.CurrentStar.planetList.Where(planet => planet.inNormalOwner);
        Assert.All(home, planet => Assert.Contains(game.Galaxy.StaticGoods, goods =>
            Math.Abs((float)planet.GetGoods(goods.type).costSale / goods.AverageCost - 1) > 0.1f));
    }

    [Fact]
    public void Every_race_and_calling_starts_with_a_ship_that_flies_fights_and_carries()
    {
        using var game = TestGame.Start();
        var home = game.Player.ship.homePlanet;
        foreach (var race in Enum.GetValues<RaceType>())
        {
            home.race = race;
            foreach (var calling in Enum.GetValues<CharacterType>())
            {
                var player = new Player("Tess", calling, [SkillType.Charm, SkillType.Charm]);
                player.InitShip(home, 2000, calling, default);

                var ship = player.ship;
                Assert.True(ship.dSpeed() > 0 && ship.WeaponCount > 0 && ship.FreeSpace() > 0, $"{race} {calling}");
                Assert.Equal((100, 2), (player.status.Sum(), player.SkillCur(SkillType.Charm)));
            }
        }
    }
}
