/*
 * Reads hand-made records of old save versions into new objects and checks which fields come
 * through. The chain of calls on OldRecord gives the fields in the order the reader takes them,
 * and Between adds some only for versions from its first number to its second, both included. The
 * fillers 99 and 9 must not turn up in the results.
 */
namespace Vexils.World.Tests.Bodies;

public sealed class OldLayoutTests : IDisposable
{
    private readonly TestGame game = TestGame.Empty();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Versions 22 and 23 lie on either side of a change: before it the level falls back to 1 and
    /// the repair to false, after it the record supplies 5 and true. Only 53 also holds a program,
    /// which turns the jammer on.
    /// </summary>
    [Theory]
    [InlineData(2, 1, false, false)]
    [InlineData(22, 1, false, false)]
    [InlineData(23, 5, true, false)]
    [InlineData(53, 5, true, true)]
    public void A_jammer_is_read_as_far_as_its_version_goes(int version, int level, bool wasRepaired, bool isOn)
    {
        var station = new TechLevelStation();
        var record = new OldRecord(version, station.id).NoReference().NoReference().Numbers(1, 7, 3)
            .Between(2, 2, r => r.Numbers(99))
            .Text("Loom").Numbers(0, 0)
            .Between(4, 53, r => r.Bool(false))
            .Between(23, 53, r => r.Bool(true).Numbers(0, 5))
            .Between(53, 53, r => r.Numbers((int)ProgramType.Shock).Bool(false));

        record.ReadInto(station);

        Assert.Equal(("Loom", 7, true), (station.name, station.buildEndTurn, station.isAlive));
        Assert.Equal(
            (level, wasRepaired, isOn),
            (station.jammerLevel, station.jammerWasRepairedOnce, station.IsJammerTurnedOn()));
    }

    /// <summary>
    /// The record holds the same name each time; up to version 16 the part before the dot is cut
    /// off in these rows, at 32 and 53 it stays.
    /// </summary>
    [Theory]
    [InlineData(2, "07")]
    [InlineData(16, "07")]
    [InlineData(32, "Asteroid.07")]
    [InlineData(53, "Asteroid.07")]
    public void An_asteroid_forgets_the_paths_that_it_once_kept(int version, string name)
    {
        var asteroid = new Asteroid();
        // Each path block is a count followed by two numbers per entry. The position comes after
        // them, its 1.5 written as raw float bits, so a block skipped at the wrong length would
        // spoil it.
        var record = new OldRecord(version, asteroid.id).NoReference().Numbers(0, 0, 0, 42, 3)
            .Between(2, 32, r => r.Numbers(99))
            .Numbers(1)
            .Between(2, 2, r => r.Numbers(99))
            .Text("Asteroid.07").Numbers(0, 0, 0, 0, 0, 0)
            .Between(2, 32, r => r.Numbers(2, 9, 9, 9, 9))
            .Between(2, 16, r => r.Numbers(1, 9, 9))
            .Numbers(BitConverter.SingleToInt32Bits(1.5f), 0)
            .Between(4, 53, r => r.Bool(false));

        record.ReadInto(asteroid);

        Assert.Equal((name, 42, new Vector2(1.5f, 0)), (asteroid.name, asteroid.minerals, asteroid.Position));
    }
}
