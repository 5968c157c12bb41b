namespace Vexils.World.Tests.Stories;

/// <summary>
/// A story as an early version wrote it: what all of them have, without ships, and then its own numbers.
/// </summary>
internal static class StoryRecord
{
    private const int SharedNumbersBeforeLongOne = 9;
    private const int SharedNumbersAfterLongOne = 19;
    private const int SharedArrays = 3;

    public static OldRecord Of(string story, int version) => new OldRecord(version)
        .Zeros(8)
        .Numbers(new int[SharedNumbersBeforeLongOne])
        .Between(2, 2, r => r.Numbers(99))
        .Zeros(8)
        .Numbers(new int[SharedNumbersAfterLongOne])
        .Bool(false).Bool(false)
        .Numbers(0, 0)
        .Between(2, 2, r => r.Numbers(99))
        .Numbers(0, 0, 0, 0, 0)
        .Numbers(new int[SharedArrays])
        .Text("Shu")
        .Numbers(new int[SharedArrays + 1])
        .Text("")
        .Text(story)
        .Numbers(0);
}
