namespace Vexils.World.Tests;

/// <summary>The bytes of a block as an earlier version wrote them, put together by hand.</summary>
internal sealed class OldRecord(int version, long? id = null)
{
    private readonly List<byte> bytes = id is { } known ? [.. BitConverter.GetBytes(known)] : [];

    public OldRecord Byte(byte value) => Append([value]);

    public OldRecord Numbers(params int[] values) => Append(values.SelectMany(BitConverter.GetBytes));

    public OldRecord Floats(params float[] values) => Append(values.SelectMany(BitConverter.GetBytes));

    public OldRecord Zeros(int count) => Append(new byte[count]);

    public OldRecord NoReference() => Numbers(-1, -1);

    public OldRecord Bool(bool value) => version < 50 ? Numbers(value ? 1 : 0) : Byte(value ? (byte)1 : (byte)0);

    /// <summary>The range with which an array that has a value for each of some keys begins.</summary>
    public OldRecord Keys(int first, int last) => Numbers(first, last)
        .Between(2, 33, record => record.Numbers(last - first + 1, first, last, last - first + 1));

    public OldRecord Text(string text) => Byte(0).Byte((byte)text.Length).Append(text.Select(letter => (byte)letter));

    public OldRecord Between(int first, int last, Func<OldRecord, OldRecord> part) =>
        version >= first && version <= last ? part(this) : this;

    public void ReadInto(ISerializable target)
    {
        var archive = SaveArchive.ForReading([.. bytes]);
        archive.Version = version;
        target.Serialize(archive);
        Assert.Equal(0, archive.Remaining);
    }

    private OldRecord Append(IEnumerable<byte> more)
    {
        bytes.AddRange(more);
        return this;
    }
}
