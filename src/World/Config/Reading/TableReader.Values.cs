using System.Text.Json;

namespace Vexils.World.Config.Reading;

internal ref partial struct TableReader
{
    private object? ReadPrimitive(TypeCode type) => (json.TokenType, type) switch
    {
        (JsonTokenType.String, TypeCode.String) => json.GetString(),
        (JsonTokenType.True or JsonTokenType.False, TypeCode.Boolean) => json.GetBoolean(),
        (JsonTokenType.Number, TypeCode.Byte) when json.TryGetByte(out byte value) => value,
        (JsonTokenType.Number, TypeCode.Int16) when json.TryGetInt16(out short value) => value,
        (JsonTokenType.Number, TypeCode.Int32) when json.TryGetInt32(out int value) => value,
        (JsonTokenType.Number, TypeCode.Int64) when json.TryGetInt64(out long value) => value,
        (JsonTokenType.Number, TypeCode.Single) when json.TryGetSingle(out float value) => value,
        (JsonTokenType.Number, TypeCode.Double) when json.TryGetDouble(out double value) => value,
        _ => null,
    };

    /// <summary>The values that a file holds in a plainer form than their fields; none for all others.</summary>
    private object? ReadShortForm(Type type)
    {
        if (type == typeof(Percent))
            return new Percent(ReadUpTo(100));
        if (type == typeof(Talk10))
            return new Talk10(ReadUpTo(Talk10.Many));
        if (type == typeof(DamageTypeSet))
            return new DamageTypeSet(ReadNames(typeof(DamageType)));
        if (type == typeof(TimeSpan))
            return TimeSpan.TryParse((string)Read(typeof(string)), out TimeSpan span) ? span : throw WrongKind();
        return type == typeof(Rgba) ? ReadColour() : null;
    }

    private int ReadUpTo(int most)
    {
        int value = (int)Read(typeof(int));
        return value >= 0 && value <= most ? value : throw Mistake($"{value} does not lie in 0 to {most}");
    }

    private Rgba ReadColour() =>
        ReadArray(typeof(float)) is float[] and [var r, var g, var b, var a] channels
        && Array.TrueForAll(channels, channel => channel is >= 0 and <= 1)
            ? new Rgba(r, g, b, a)
            : throw Mistake("a colour is four numbers from 0 to 1");

    /// <summary>An enumeration is stored by its exact name, and flags also as a list of names.</summary>
    private int ReadNames(Type kind)
    {
        if (json.TokenType != JsonTokenType.StartArray || !kind.IsDefined(typeof(FlagsAttribute), false))
            return ReadName(kind);

        int flags = 0;
        while (json.Read() && json.TokenType != JsonTokenType.EndArray)
            flags |= ReadName(kind);
        return flags;
    }

    private int ReadName(Type kind) => Named(kind, json.TokenType == JsonTokenType.String ? json.GetString() : null);

    private readonly int Named(Type kind, string? name)
    {
        if (name is not null && Enum.IsDefined(kind, name))
            return (int)Enum.Parse(kind, name);

        string what = name is null ? "needs a name" : $"unknown name \"{name}\"";
        throw Mistake($"{what}; the names of {kind.Name} are {string.Join(", ", Enum.GetNames(kind))}");
    }
}
