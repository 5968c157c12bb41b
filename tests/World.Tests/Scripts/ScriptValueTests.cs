namespace Vexils.World.Tests.Scripts;

public sealed class ScriptValueTests
{
    [Fact]
    public void A_value_turns_only_into_its_own_kind()
    {
        ScriptVar number = 5, id = 0x1_0000_0002L, text = "yes";

        Assert.Equal((5L, 2), ((long)number, (int)id));
        Assert.Equal((0, "", 0), ((int)text, (string?)number, (int)(ScriptVar?)null));
        Assert.Equal((true, false, false), (number.Equals(5), number.Equals(5L), number.Equals((ScriptVar)5)));
    }

    [Fact]
    public void Reading_or_removing_outside_of_an_array_changes_nothing()
    {
        var array = new ScriptArray(1) { 3, 1, 2 };
        array.Remove(4);
        Assert.Null(array[4]);
        array.Remove(0);
        array.Sort();

        Assert.Equal([1, 2, 3], array.Select(item => (int)item));
    }

    [Fact]
    public void An_array_comes_back_from_a_save_with_its_gaps_and_kinds()
    {
        var saved = new ScriptArray(1) { 5, 7L, "seven", ItemType.Engine, 0.5f };
        var archive = SaveArchive.ForWriting();
        archive.Optional(saved);

        var array = SaveArchive.ForReading(archive.ToArray()).Optional<ScriptArray>(null!);

        Assert.Equal(saved.Select(item => item?.GetRawObject()), array.Select(item => item?.GetRawObject()));
    }
}
