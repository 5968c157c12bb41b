using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vexils.World.Config.Reading;

/// <summary>Reads a table keyed by an enumeration from a plain list with one entry a key.</summary>
internal sealed class KeyedListConverters : JsonConverterFactory
{
    public override bool CanConvert(Type typeToConvert) => typeToConvert.BaseType is { IsGenericType: true } parent
        && parent.GetGenericTypeDefinition() == typeof(EnumBasedArray<,>);

    public override JsonConverter CreateConverter(Type typeToConvert, JsonSerializerOptions options)
    {
        Type converter = typeof(FromList<,,>)
            .MakeGenericType([typeToConvert, .. typeToConvert.BaseType!.GetGenericArguments()]);
        return (JsonConverter)Activator.CreateInstance(converter)!;
    }

    private sealed class FromList<TTable, TEntry, TKey> : JsonConverter<TTable>
        where TTable : EnumBasedArray<TEntry, TKey>
        where TKey : unmanaged, Enum
    {
        public override TTable Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            if (typeof(TTable).GetConstructor([typeof(TEntry[])]) is not { } create)
                throw new JsonException("this table is derived and can't be stored");

            TEntry[] entries = JsonSerializer.Deserialize<TEntry[]>(ref reader, options)!;
            var table = (TTable)create.Invoke([entries]);
            int keys = Convert.ToInt32(table.GetEnumEnd()) - Convert.ToInt32(table.GetEnumStart()) + 1;
            return entries.Length == keys ? table : throw new JsonException($"{entries.Length} rows instead of {keys}");
        }

        public override void Write(Utf8JsonWriter writer, TTable value, JsonSerializerOptions options) =>
            throw new NotSupportedException();
    }
}
