using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vexils.World.Config.Reading;

/// <summary>Reads an enumeration by its exact name, and flags also as a list of names.</summary>
internal sealed class NameConverters : JsonConverterFactory
{
    public override bool CanConvert(Type typeToConvert) => typeToConvert.IsEnum;

    public override JsonConverter CreateConverter(Type typeToConvert, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(ByName<>).MakeGenericType(typeToConvert))!;

    private static int ReadNames(ref Utf8JsonReader reader, Type kind)
    {
        if (reader.TokenType != JsonTokenType.StartArray || !kind.IsDefined(typeof(FlagsAttribute), false))
            return ReadName(ref reader, kind);

        int flags = 0;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            flags |= ReadName(ref reader, kind);
        return flags;
    }

    private static int ReadName(ref Utf8JsonReader reader, Type kind)
    {
        string? name = reader.TokenType == JsonTokenType.String ? reader.GetString() : null;
        if (name is not null && Enum.IsDefined(kind, name))
            return (int)Enum.Parse(kind, name);

        string what = name is null ? "needs a name" : $"unknown name \"{name}\"";
        throw new JsonException($"{what}; the names of {kind.Name} are {string.Join(", ", Enum.GetNames(kind))}");
    }

    private sealed class ByName<T> : JsonConverter<T>
        where T : struct, Enum
    {
        public override T Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            (T)(object)ReadNames(ref reader, typeof(T));

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.ToString());
    }
}
