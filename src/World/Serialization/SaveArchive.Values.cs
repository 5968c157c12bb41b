using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Vexils.World.Serialization;

public sealed partial class SaveArchive
{
    private const string DateFormat = "yyyy-MM-dd HH:mm:ss";

    private bool HasWideBytes => Version < SerializationSettings.Version_CloudSave;

    /// <summary>A number, bool, enumeration, vector, GUID, time span or a struct made only of 32-bit numbers.</summary>
    [MethodImpl(Hot)]
    public void Value<T>(ref T value)
        where T : unmanaged
    {
        if (!IsReading)
            Write(in value);
        else if (layout is not null)
            Notes<T>();
        else if (typeof(T) == typeof(bool))
            Unsafe.As<T, bool>(ref value) = ReadBool();
        else if (typeof(T) == typeof(byte) && HasWideBytes)
            Unsafe.As<T, byte>(ref value) = ReadWideByte();
        else
            value = MemoryMarshal.Read<T>(Take(Unsafe.SizeOf<T>()));
    }

    [MethodImpl(Hot)]
    private bool ReadBool()
    {
        if (HasWideBytes)
        {
            int wide = Value(0);
            ReportOdd("boolean", wide & 0xFFF0);
            return (wide & 0xF) == 1;
        }

        byte value = Take(1)[0];
        if (value > 1)
            ReportOdd("boolean", value & 0xE);

        return value != 0;
    }

    private byte ReadWideByte()
    {
        int wide = Value(0);
        ReportOdd("byte", wide & ~0xFF);
        return (byte)wide;
    }

    private void ReportOdd(string kind, int bits)
    {
        if (bits != 0)
        {
            Log.Warning(LogCategoryType.BinSaveManager,
                "Invalid {0} loaded. Position = {1:X} Value = {2}, 0x{2:X}", kind, position, bits);
        }
    }

    private void Write<T>(in T value)
        where T : unmanaged
    {
        if ((typeof(T) == typeof(bool) || typeof(T) == typeof(byte)) && HasWideBytes)
            Value((int)Unsafe.BitCast<T, byte>(value));
        else
            MemoryMarshal.Write(Take(Unsafe.SizeOf<T>()), in value);
    }

    [MethodImpl(Hot)]
    public T Value<T>(T value)
        where T : unmanaged
    {
        Value(ref value);
        return value;
    }

    /// <summary>A bool in four bytes.</summary>
    public void WideBool(ref bool value) => value = Value(value ? 1 : 0) != 0;

    /// <summary>A date as its ticks and kind.</summary>
    public void Value(ref DateTime value) => value = Value(value);

    public DateTime Value(DateTime value)
    {
        long binary = Value(value.ToBinary());
        try
        {
            return IsReading ? DateTime.FromBinary(binary) : value;
        }
        catch (ArgumentException)
        {
            throw Damaged($"Impossible date {binary:X}");
        }
    }

    /// <summary>A date as readable text, to the second.</summary>
    public void DateText(ref DateTime value) => value = DateText(value);

    public DateTime DateText(DateTime value)
    {
        if (Notes("date"))
            return value;

        var culture = CultureInfo.InvariantCulture;
        string text = Characters(value.ToString(DateFormat, culture));
        if (IsReading && !DateTime.TryParseExact(text, DateFormat, culture, DateTimeStyles.None, out value))
            throw Damaged("Impossible date");

        return value;
    }

    /// <summary>The usual form of a string member: a byte that is 1 for no string, else 0 and the characters.</summary>
    public void Text([AllowNull] ref string value) => value = Text(value)!;

    [return: NotNullIfNotNull(nameof(value))]
    public string? Text(string? value) =>
        Notes("text") ? value : Flag(value is null) ? null : Characters(value);

    /// <summary>
    /// The form of file heads and service blocks: a byte that is 0 for no string, else 1 and the characters.
    /// </summary>
    public void String([AllowNull] ref string value) => value = String(value)!;

    [return: NotNullIfNotNull(nameof(value))]
    public string? String(string? value) =>
        Notes("string") ? value : Flag(value is not null) ? Characters(value) : null;

    /// <summary>A string that is always there.</summary>
    public string PlainText(string? value) => Notes("plain text") ? value ?? "" : Characters(value ?? "");

    /// <summary>A bool in one byte, whatever the version.</summary>
    [MethodImpl(Hot)]
    public bool Flag(bool value)
    {
        if (Notes("flag"))
            return value;

        var place = Take(1);
        if (IsReading)
            return place[0] != 0;

        place[0] = value ? (byte)1 : (byte)0;
        return value;
    }

    /// <summary>A bool in one byte that once took four, of which only the first counted.</summary>
    public bool RawFlag(bool value) =>
        Version >= SerializationSettings.Version_ExactResume ? Flag(value) : (Value(value ? 1 : 0) & 0xFF) != 0;

    /// <summary>A byte in one byte, whatever the version.</summary>
    public byte PlainByte(byte value)
    {
        if (!Notes("plain byte"))
            Move(new Span<byte>(ref value));

        return value;
    }

    [MethodImpl(Hot)]
    private string Characters(string? value)
    {
        if (IsReading)
            return Encoding.UTF8.GetString(Take(ReadLength()));

        int length = Encoding.UTF8.GetByteCount(value!);
        WriteLength(length);
        Encoding.UTF8.GetBytes(value, Take(length));
        return value!;
    }

    // A length is kept in groups of seven bits, lowest first; the top bit of a byte announces another group.
    private void WriteLength(int length)
    {
        for (; length > 0x7F; length >>= 7)
            Take(1)[0] = (byte)(length | 0x80);

        Take(1)[0] = (byte)length;
    }

    private int ReadLength()
    {
        int length = 0;
        for (int shift = 0; shift < 32; shift += 7)
        {
            byte group = Take(1)[0];
            length |= (group & 0x7F) << shift;
            if (group <= 0x7F)
                return length;
        }

        throw Damaged("Endless text length");
    }
}
