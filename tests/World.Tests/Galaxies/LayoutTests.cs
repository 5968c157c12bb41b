namespace Vexils.World.Tests.Galaxies;

public sealed class LayoutTests : IDisposable
{
    private readonly TestGame game = TestGame.Empty();

    public void Dispose() => game.Dispose();

    /// <summary>The bench "layouts" asks the same of ten thousand seeds.</summary>
    [Fact]
    public void Layouts_are_valid_and_can_be_travelled()
    {
        int[] withACrampedTerritory = [2926, 4257, 6103, 8067];
        foreach (var seed in Enumerable.Range(0, 30).Concat(withACrampedTerritory))
        {
            var race = (RaceType)(seed % 5);
            Galaxy galaxy = LayoutAudit.LayOut(seed, race);

            Assert.Empty(LayoutAudit.Faults(galaxy, race));
        }
    }

    [Fact]
    public void A_seed_always_gives_the_same_layout()
    {
        static Vector2[] Positions(int seed) =>
            [.. LayoutAudit.LayOut(seed, RaceType.Zur).starList.Select(star => star.position)];

        Assert.Equal(Positions(7), Positions(7));
        Assert.NotEqual(Positions(7), Positions(8));
    }

    [Fact]
    public void A_ring_can_be_bought_once_the_ring_before_is_open()
    {
        Galaxy galaxy = LayoutAudit.LayOut(1, RaceType.People);
        Galaxy.SetInstance(galaxy);
        IEnumerable<int> ForSale() =>
            galaxy.constellationList.Where(one => one.CanBePurchased()).Select(one => one.storeId).Order();
        void Open(int storeId) => galaxy.constellationList.Single(one => one.storeId == storeId).FVisible = true;

        Open(1);
        Assert.Equal([2, 3], ForSale());

        Open(2);
        Open(3);
        Assert.Equal([4, 5, 6, 7], ForSale());
    }

    [Fact]
    public void The_fixed_layout_places_every_star_once_and_joins_each_constellation()
    {
        Galaxy galaxy = LayoutAudit.LayOut(1, RaceType.People);

        galaxy.SetDebugStarCoordinates();

        Assert.Equal(galaxy.starList, galaxy.constellationList.SelectMany(one => one.Stars).OrderBy(star => star.id));
        Assert.All(galaxy.constellationList, one => Assert.Equal(one.Stars.Count - 1, one.FLines.Count));
    }
}
