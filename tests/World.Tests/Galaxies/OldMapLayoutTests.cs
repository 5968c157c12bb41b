namespace Vexils.World.Tests.Galaxies;

public sealed class OldMapLayoutTests : IDisposable
{
    private readonly TestGame game = TestGame.Empty();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(2, 0, false, 0, 0)]
    [InlineData(14, 0, true, 0, 0)]
    [InlineData(28, 40, true, 7, 0)]
    [InlineData(34, 40, true, 7, 0)]
    [InlineData(51, 40, true, 7, 120)]
    public void A_star_is_read_as_far_as_its_version_goes(
        int version, int safety, bool sheltered, int damage, int attackDay)
    {
        var star = new Star("");
        var record = new OldRecord(version, star.id).Zeros(24).Bool(false).Zeros(12)
            .Between(2, 2, r => r.Numbers(99)).Numbers(0, 300, 250, 0).Between(2, 2, r => r.Numbers(99))
            .NoReference().Text("Awl").Floats(3, 4)
            .Numbers(1, 40, 0).Bool(true).Numbers(0, (int)StarOwners.Pirates, 0, 0, 3).Zeros(12)
            .Numbers(0, 0);
        AddCounts(record, star.shipTypeCount).Zeros(24).Between(2, 33, r => r.Numbers(0, 0))
            .Between(14, 53, r => r.Bool(true))
            .Between(28, 53, r => r.Numbers(3, 0, 7, 0, 3, 0, 0, 0, 3, 0, 0, 0))
            .Between(51, 53, r => r.Bool(true).Numbers(120));

        record.ReadInto(star);

        Assert.Equal(("Awl", 300, StarOwners.Pirates), (star.name, star.safeRadius, star.status.owners));
        Assert.Equal(
            (safety, sheltered, damage, attackDay),
            ((int)star.status.safety, star.noComeRurer, star._totalDamageAgainstNormals[1], star.attackTargetDate));
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(49, 0)]
    [InlineData(52, 0)]
    [InlineData(53, 25)]
    public void The_galaxy_is_read_whatever_the_width_of_its_bytes(int version, int programMaterial)
    {
        var galaxy = new Galaxy();
        var record = new OldRecord(version).Zeros(28).Numbers(900, 0).Between(2, 2, r => r.Numbers(99))
            .Zeros(12).Bool(true).Zeros(8).Byte(5).Between(2, 2, r => r.Zeros(3))
            .Zeros(24).Between(2, 2, r => r.Numbers(99))
            .Zeros(36).Bool(false).Bool(false).Numbers(20).Bool(false).Bool(true)
            .Zeros(version is 2 or >= 50 ? 18 : 18 * 4)
            .Between(2, 2, r => r.Byte(7).Byte(0)).Between(3, 49, r => r.Numbers(7)).Between(50, 53, r => r.Byte(7))
            .Zeros(version >= 50 ? 14 : 14 * 4).Numbers(0).Bool(false).Bool(false).Numbers(0)
            .Between(2, 2, r => r.Numbers(99))
            .Zeros(16).Numbers(80_000).Zeros(12).Numbers(0, 0);
        AddCounts(record, galaxy.warDeltaWin).Numbers(0).Text("").Zeros(16);
        AddCounts(record, galaxy.shipTypeCount).Numbers(0, 0);
        AddCounts(AddCounts(record, galaxy.starOwnersCount), galaxy.goodsCountList).Between(53, 53, r => r.Numbers(25));

        record.ReadInto(galaxy);

        Assert.Equal(
            (900, 5, 7, 80_000, programMaterial),
            (galaxy.turn, (int)galaxy.techLevel, (int)galaxy.customAITolerateJunk, galaxy.vexilMaxCapital,
                galaxy.rurerJammerProgramInScienceBaseStorage));
    }

    private static OldRecord AddCounts<TCount, TKey>(OldRecord record, EnumBasedArray<TCount, TKey> counts)
        where TKey : unmanaged, Enum => record
        .Keys(Convert.ToInt32(counts.GetEnumStart()), Convert.ToInt32(counts.GetEnumEnd())).Zeros(4 * counts.Length);
}
