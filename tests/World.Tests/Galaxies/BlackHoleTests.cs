namespace Vexils.World.Tests.Galaxies;

public sealed class BlackHoleTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    [Fact]
    public void At_most_three_holes_open_by_themselves_and_only_in_free_stars_away_from_the_player()
    {
        var galaxy = game.Galaxy;
        galaxy.constellationList.ForEach(constellation => constellation.FVisible = true);
        galaxy.blackHoleList.Clear();

        WaitForHoles(day: GameTimeConfig.Instance.DayBeforeStart);
        Assert.Empty(galaxy.blackHoleList);
        WaitForHoles(day: GameTimeConfig.Instance.DayBeforeStart + 1);

        Assert.Equal(3, galaxy.blackHoleList.Count);
        var ends = galaxy.blackHoleList.SelectMany(hole => new[] { (hole.Star1, hole.Pos1), (hole.Star2, hole.Pos2) });
        foreach (var (star, mouth) in ends)
        {
            Assert.NotEqual(game.Player.CurrentStar, star);
            Assert.NotEqual(StarOwners.Klings, star.status.owners);
            Assert.InRange(mouth.Length() / (star.diametr * GameConst.elf2scene), 0.349f, 0.451f);
        }
    }

    private void WaitForHoles(int day)
    {
        game.Galaxy.turn = day;
        for (var draw = 0; draw < 10_000; draw++)
            game.Galaxy.CreateBlackHoles(game.Player);
    }
}
