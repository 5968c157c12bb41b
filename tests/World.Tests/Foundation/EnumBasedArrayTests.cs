namespace Vexils.World.Tests.Foundation;

public class EnumBasedArrayTests
{
    [Fact]
    public void A_short_array_pulls_the_end_of_the_range_in()
    {
        var skills = new BonusItemIntSet([5, 0, 7, 8], BonusItem.Skill1, BonusItem.Skill6);
        Assert.Equal((4, BonusItem.Skill4, 7), (skills.Length, skills.GetEnumEnd(), skills[BonusItem.Skill3]));
        Assert.False(skills.Contains(BonusItem.Skill2));
        Assert.False(skills.CheckInRange(BonusItem.Skill5));
        Assert.False(skills.CheckInRange(BonusItem.Skill1 - 1));
    }

    [Fact]
    public void Flags_are_saved_as_the_range_and_one_byte_each()
    {
        var archive = SaveArchive.ForWriting();
        archive.Block(new RurerSeriesBoolSet { [RurerSeries.Zodire] = true });
        Assert.Equal("0000000002000000000100", Convert.ToHexString(archive.ToArray()));
    }

    [Theory]
    [InlineData(54, "00000000 02000000 00 01 00")]
    [InlineData(54, "00000000 01000000 00 01")]
    [InlineData(49, "00000000 02000000 00000000 01000000 00000000")]
    public void Shorter_ranges_and_wide_flags_are_read(int version, string hex)
    {
        var archive = SaveArchive.ForReading(Convert.FromHexString(hex.Replace(" ", "")));
        archive.Version = version;
        Assert.Equal([false, true, false], archive.Block(new RurerSeriesBoolSet()).ToList());
        Assert.Equal(0, archive.Remaining);
    }

    [Fact]
    public void An_impossible_range_is_refused()
    {
        var archive = SaveArchive.ForReading(Convert.FromHexString("00000000FFFFFF7F"));
        Assert.Throws<InvalidDataException>(() => archive.Block(new ShipTypeIntSet()));
    }
}
