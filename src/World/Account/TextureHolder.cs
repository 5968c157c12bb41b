namespace Vexils.World.Account;

/// <summary>The picture of a saved game as JPEG bytes, or no picture.</summary>
public sealed class TextureHolder
{
    public static readonly TextureHolder None = new(null);

    private readonly byte[]? jpgData;

    private TextureHolder(byte[]? jpgData) => this.jpgData = jpgData;

    public bool Empty => jpgData is null;

    public static TextureHolder FromJPG(byte[]? data) => data switch
    {
        null => None,
        _ when CheckJpgSignature(data) => new TextureHolder(data),
        _ => throw new ArgumentException("Data is not a JPEG"),
    };

    public static bool CheckJpgSignature(ReadOnlySpan<byte> data) => data is [0xFF, 0xD8, 0xFF, _, _, _, _, _, _, _, ..]
        && ((data[3] == 0xE0 && data[6..10].SequenceEqual("JFIF"u8))
            || (data[3] == 0xE1 && data[6..10].SequenceEqual("Exif"u8)));

    public byte[]? ToJPG() => jpgData;
}
