using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Vexils.World.Saves.Files;

/// <summary>
/// A save file, held whole in memory: a header of 64 bytes, four small sections of fixed size and the game, which runs
/// to the end. The header and each section have a checksum of their own, so a spoilt picture costs no game. A file from
/// before there were checksums is sealed with them as it is opened.
/// </summary>
public sealed class SolidSavedGameFile
{
    private const int FormatVersion = 2;
    private const int FirstFormat = 1;
    private const int HeaderLength = 64;
    private const int MagicLength = 16;
    private const int MagicOffset = 1;
    private const int FormatOffset = 17;
    private const int FlagsOffset = 21;
    private const int ChecksumsOffset = 26;
    private const int GameHadNoChecksumOffset = 46;
    private const int HeaderChecksumOffset = 60;
    private const int FirstScreenshotLength = 40960;

    private static readonly Guid HeaderMagic = new("83AC6CBA-FAC4-47B9-82DA-CCD0468317B1");
    private static readonly Guid SectionMagic = new("C080922C-0E76-410C-90D1-EACEACE89E69");

    private static readonly Place Meta = new(Slot: 0, Bgn: HeaderLength, Length: 256);
    private static readonly Place Screenshot = Meta.Next(81920);
    private static readonly Place AccountInfo = Screenshot.Next(528);
    private static readonly Place RateGame = AccountInfo.Next(528);
    private static readonly Place Game = RateGame.Next(int.MaxValue);

    private byte[] bytes;

    /// <summary>A file without sections.</summary>
    public SolidSavedGameFile()
    {
        bytes = new byte[Game.Bgn];
        bytes[0] = BitConverter.IsLittleEndian ? (byte)1 : (byte)0;
        HeaderMagic.TryWriteBytes(bytes.AsSpan(MagicOffset));
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(FormatOffset), FormatVersion);
        SealHeader();
    }

    /// <summary>Takes the bytes over and checks their header.</summary>
    public SolidSavedGameFile(byte[] bytes, string path = "<stream>")
    {
        this.bytes = bytes;
        Path = path;
        CheckStart();
        if (bytes.AsSpan(ChecksumsOffset..HeaderLength).ContainsAnyExcept((byte)0))
            CheckHeader();
        else if (bytes.AsSpan(FlagsOffset..ChecksumsOffset).ContainsAnyExcept((byte)0))
            this.bytes = Seal(bytes);
        else
            throw new InvalidDataException("Save file header was wiped");
    }

    public string Path { get; } = "<stream>";

    public byte[] Bytes => bytes;

    /// <summary>
    /// True for a game that was first written without a checksum; its layouts have numbers of their own.
    /// </summary>
    public bool GameHadNoChecksum => bytes[GameHadNoChecksumOffset] != 0;

    public bool IsGameDamaged => SectionExists(SavedGameFileSection.Game) && !IsIntact(SavedGameFileSection.Game);

    public static SolidSavedGameFile OpenForRead(string path) => new(SafeFile.Read(path), path);

    public static int Capacity(SavedGameFileSection section) => PlaceOf(section).Length - MagicLength;

    public bool SectionExists(SavedGameFileSection section) => bytes[FlagsOffset + PlaceOf(section).Slot] != 0;

    public bool IsIntact(SavedGameFileSection section) => FaultOf(section) is null;

    /// <summary>The content of a section; a small one comes padded with zeros.</summary>
    public byte[] ReadSection(SavedGameFileSection section) => FaultOf(section) is { } fault
        ? throw new InvalidDataException(fault)
        : Window(PlaceOf(section))[MagicLength..].ToArray();

    /// <summary>Content that does not fit is refused, and the section stays as it was.</summary>
    public void WriteSection(SavedGameFileSection section, ReadOnlySpan<byte> content)
    {
        if (content.Length > Capacity(section))
            throw new EndOfStreamException($"{section} is too big ({content.Length / 1024} Kb) to fit into section");

        var place = PlaceOf(section);
        Array.Resize(ref bytes, place == Game ? Game.Bgn + MagicLength + content.Length
            : Math.Max(bytes.Length, Game.Bgn));
        var window = Window(place);
        window.Clear();
        SectionMagic.TryWriteBytes(window);
        content.CopyTo(window[MagicLength..]);
        if (place == Game)
            bytes[GameHadNoChecksumOffset] = 0;

        Record(place, present: true, Checksum(window));
    }

    public void RemoveSection(SavedGameFileSection section)
    {
        var place = PlaceOf(section);
        if (place == Game)
            Array.Resize(ref bytes, Game.Bgn);
        Record(place, present: false, checksum: 0);
    }

    private static Place PlaceOf(SavedGameFileSection section) => section switch
    {
        SavedGameFileSection.Meta => Meta,
        SavedGameFileSection.Screenshot => Screenshot,
        SavedGameFileSection.AccountInfo => AccountInfo,
        SavedGameFileSection.RateGame => RateGame,
        SavedGameFileSection.Game => Game,
        _ => throw new ArgumentOutOfRangeException(nameof(section)),
    };

    private static uint Checksum(ReadOnlySpan<byte> data)
    {
        uint sum = uint.MaxValue;
        foreach (var word in MemoryMarshal.Cast<byte, ulong>(data))
            sum = BitOperations.Crc32C(sum, word);

        foreach (var rest in data[(data.Length & ~7)..])
            sum = BitOperations.Crc32C(sum, rest);

        return ~sum;
    }

    // The first format had less room for the picture; else the sections lie where they do today.
    private static byte[] Seal(byte[] old)
    {
        int format = BinaryPrimitives.ReadInt32LittleEndian(old.AsSpan(FormatOffset));
        int shift = format <= FirstFormat ? Screenshot.Length - FirstScreenshotLength : 0;
        var file = new SolidSavedGameFile();
        Array.Resize(ref file.bytes, Math.Max(Game.Bgn, old.Length + shift));
        foreach (var place in (Place[])[Meta, Screenshot, AccountInfo, RateGame, Game])
        {
            int start = Math.Min(place.Bgn - (place.Slot > Screenshot.Slot ? shift : 0), old.Length);
            int length = place == Screenshot ? place.Length - shift : place.Length;
            old.AsSpan(start, Math.Min(length, old.Length - start)).CopyTo(file.bytes.AsSpan(place.Bgn));
            if (old[FlagsOffset + place.Slot] != 0)
                file.Record(place, present: true, Checksum(file.Window(place)));
        }

        file.bytes[GameHadNoChecksumOffset] = 1;
        file.SealHeader();
        return file.bytes;
    }

    private static string Endian(bool little) => little ? "LITTLE" : "BIG";

    private void CheckStart()
    {
        if (bytes.Length < HeaderLength)
            throw new InvalidDataException("Save file ends inside its header");

        bool little = bytes[0] != 0;
        if (little != BitConverter.IsLittleEndian)
        {
            throw new InvalidDataException(
                $"Save file endian ({Endian(little)}) does not match system endian ({Endian(!little)})");
        }

        var magic = new Guid(bytes.AsSpan(MagicOffset, MagicLength));
        if (magic != HeaderMagic)
            throw new InvalidDataException($"Save file magic is invalid: {magic}");
    }

    private void CheckHeader()
    {
        if (Number(HeaderChecksumOffset) != Checksum(bytes.AsSpan(0, HeaderChecksumOffset)))
            throw new InvalidDataException("Save file header is damaged");

        if (Number(FormatOffset) > FormatVersion)
            throw new NewerVersionException($"Save file format {Number(FormatOffset)} is unknown");
    }

    private string? FaultOf(SavedGameFileSection section)
    {
        var place = PlaceOf(section);
        if (!SectionExists(section))
            return $"Section '{section} not exists in '{Path}'";

        if (bytes.Length < place.Bgn + MagicLength)
            return $"Save file ends before section {section}";

        var magic = new Guid(Window(place)[..MagicLength]);
        if (magic != SectionMagic)
            return $"Section magic is invalid: {magic}";

        return Checksum(Window(place)) == Number(place.ChecksumOffset) ? null : $"Section {section} is damaged";
    }

    private Span<byte> Window(Place place) => bytes.AsSpan(place.Bgn, Math.Min(place.Length, bytes.Length - place.Bgn));

    private uint Number(int offset) => BinaryPrimitives.ReadUInt32LittleEndian(bytes.AsSpan(offset));

    private void Record(Place place, bool present, uint checksum)
    {
        bytes[FlagsOffset + place.Slot] = present ? (byte)1 : (byte)0;
        BinaryPrimitives.WriteUInt32LittleEndian(bytes.AsSpan(place.ChecksumOffset), checksum);
        SealHeader();
    }

    private void SealHeader() => BinaryPrimitives.WriteUInt32LittleEndian(
        bytes.AsSpan(HeaderChecksumOffset), Checksum(bytes.AsSpan(0, HeaderChecksumOffset)));

    private readonly record struct Place(int Slot, int Bgn, int Length)
    {
        public int ChecksumOffset => ChecksumsOffset + (Slot * sizeof(uint));

        public Place Next(int length) => new(Slot + 1, Bgn + Length, length);
    }
}
