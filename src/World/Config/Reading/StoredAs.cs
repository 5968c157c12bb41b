using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vexils.World.Config.Reading;

/// <summary>Reads a value that its file holds in a plainer form. Tables are never written.</summary>
internal sealed class StoredAs<TStored, TValue>(Func<TStored, TValue> convert) : JsonConverter<TValue>
{
    public override TValue Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        var stored = (JsonConverter<TStored>)options.GetConverter(typeof(TStored));
        return convert(stored.Read(ref reader, typeof(TStored), options)!);
    }

    public override void Write(Utf8JsonWriter writer, TValue value, JsonSerializerOptions options) =>
        throw new NotSupportedException();
}
