namespace Vexils.World.Tests.Items;

public sealed class OldItemLayoutTests : IDisposable
{
    private readonly TestGame game = TestGame.Empty();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(2, false, false, 1f, 0)]
    [InlineData(6, false, false, 2f, 0)]
    [InlineData(9, true, false, 2f, 0)]
    [InlineData(10, true, true, 2f, 0)]
    [InlineData(12, true, true, 2f, 180)]
    [InlineData(53, true, true, 2f, 180)]
    public void A_hull_is_read_as_far_as_its_version_goes(
        int version, bool premium, bool packed, float fragility, int mass)
    {
        var hull = new Hull();

        EquipmentRecord(version, hull).Numbers(250, Hull.NoSeries).Bool(false).Numbers(0).Bool(false).Bool(false)
            .Numbers(0, 0, 4, (int)HullType.Liner)
            .Between(6, 53, r => r.Numbers(3).Floats(2, 2, 2))
            .Between(12, 53, r => r.Numbers(180))
            .ReadInto(hull);

        Assert.Equal((300, 250, HullType.Liner), (hull.size, hull.hitPoints, hull.shipType));
        Assert.Equal((premium, packed, fragility, mass), (hull.premium, hull.packed, hull.GetFragility(), hull.mass));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(5)]
    public void A_probe_once_ended_in_another_order(int version)
    {
        var probe = new Explorer();

        EquipmentRecord(version, probe).Numbers(1).Between(2, 2, r => r.Numbers(99))
            .NoReference().Zeros(20).Floats(2.5f)
            .Between(2, 4, r => r.Floats(9, 9).Numbers(7).Bool(true).NoReference().Numbers((int)ExplorerType.Tecton))
            .Between(5, 53, r => r.Bool(true).Numbers((int)ExplorerType.Tecton, 7).NoReference())
            .ReadInto(probe);

        Assert.Equal((2.5f, 7, true, ExplorerType.Tecton), (probe.brokFactor, probe.speed, probe.idle, probe.propType));
    }

    [Theory]
    [InlineData(2, false, ItemType.Food)]
    [InlineData(3, false, ItemType.Food)]
    [InlineData(12, true, ItemType.Food)]
    [InlineData(32, true, ItemType.Torpedo)]
    [InlineData(53, true, ItemType.Torpedo)]
    public void A_missile_forgets_the_path_that_it_once_kept(int version, bool noTarget, ItemType weapon)
    {
        var missile = new Missile();

        new OldRecord(version, missile.id).NoReference().NoReference().Zeros(44).Numbers(1).Floats(3, 4)
            .Between(2, 32, r => r.Numbers(1).Floats(9, 9, 9))
            .Floats(0, 0).Numbers((int)ShotType.Torpedo)
            .Between(3, 53, r => r.NoReference())
            .Between(4, 53, r => r.Bool(true))
            .Between(13, 53, r => r.Numbers((int)ItemType.Torpedo))
            .ReadInto(missile);

        Assert.Equal((true, new Vector2(3, 4), ShotType.Torpedo),
            (missile.isAlive, missile.position, missile.shotType));
        Assert.Equal((noTarget, weapon), (missile.noTarget, missile.weaponType));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Loot_keeps_its_place_and_days_in_every_layout(int version)
    {
        var loot = new SpaceContainer();

        new OldRecord(version, loot.id).NoReference()
            .Between(2, 2, r => r.Zeros(24).NoReference().NoReference().Zeros(8).Numbers(20, 6, 1)
                .Numbers(17).Floats(0, 0, 3, 4).Numbers(0))
            .Between(3, 53, r => r.Numbers(17).Floats(0, 0).NoReference().NoReference().Floats(3, 4)
                .Numbers(0, 20, 6, 1))
            .Between(4, 53, r => r.Bool(true))
            .ReadInto(loot);

        Assert.Equal((17, new Vector2(3, 4), 6, true), (loot.life, loot.position, loot.stepsLeft, loot.isAlive));
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(12, 0)]
    [InlineData(13, 410)]
    [InlineData(32, 410)]
    [InlineData(33, 410)]
    public void A_ship_is_read_with_its_hold_and_path(int version, int mass)
    {
        var ship = new Ship();
        var record = new OldRecord(version).Zeros(48).Bool(true)
            .Between(2, 2, r => r.Numbers(99)).Between(2, 13, r => r.Numbers(99, 99))
            .Zeros(52).Between(2, 2, r => r.Numbers(99));
        AddStorage(record.Numbers(1)).Floats(3, 4).Zeros(32)
            .Numbers(1, 50).Floats(0.1f, 2).Between(2, 32, r => r.Numbers(0))
            .Between(2, 32, r => r.Numbers(99, 0, 1, 99)).Numbers(1).Floats(90, 5, 6)
            .Between(2, 32, r => r.Numbers(0, 1, 99, 0)).Between(33, 53, r => r.Zeros(12))
            .Between(2, 12, r => r.Numbers(1, 99, 99)).Between(13, 53, r => r.Numbers(410));

        record.ReadInto(ship);

        Assert.Equal((true, new Vector2(3, 4), mass), (ship.forsage, ship.position, ship.mass));
        Assert.Equal(new PathPoint(90, new Vector2(5, 6)), Assert.Single(ship.GetTodayPath().pathPointList));
        Assert.Equal(3, ship.SlotCount(SlotType.Weapon));
    }

    private static OldRecord AddStorage(OldRecord record) => record.Zeros(12).Between(2, 2, r => r.Numbers(99))
        .Zeros(16).Numbers(8).Zeros(8 * 16).Zeros(16)
        .Keys((int)ItemType.Hull, (int)ItemType.DefGenerator).Zeros(8 * 8)
        .Between(2, 32, r => r.Numbers(1, (int)SlotType.Weapon, 3))
        .Between(33, 53, r => r.Keys(0, 10).Numbers(0, 0, 0, 0, 0, 0, 0, 3, 0, 0, 0))
        .Zeros(8).Between(13, 53, r => r.Numbers(0, 40).Zeros(40 * 4).Numbers(-1));

    private static OldRecord EquipmentRecord(int version, Equipment item) => new OldRecord(version, item.id)
        .Numbers(300, 1000, 0).Bool(false).Numbers((int)item.type).Zeros(16).NoReference()
        .Between(9, 53, r => r.Bool(true))
        .Bool(false).Bool(false).Numbers(0, -1, -1).Bool(false).Numbers(2, -1).Floats(100).Numbers(0)
        .Text("").Numbers(-1, 0)
        .Between(6, 53, r => r.Floats(1))
        .Between(10, 53, r => r.Bool(true));
}
