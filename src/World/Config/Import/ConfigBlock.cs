using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vexils.World.Config.Import;

/// <summary>One block of a text configuration, asked by key or by position. Keys sort as text: 10 before 2.</summary>
public sealed class ConfigBlock(string name, JsonObject source, bool sort)
{
    private readonly KeyValuePair<string, JsonNode?>[] blockData =
        sort ? [.. source.OrderBy(entry => entry.Key, StringComparer.InvariantCulture)] : [.. source];

    public string name { get; set; } = name;

    public IEnumerable<string> Keys => blockData.Select(entry => entry.Key);

    public IEnumerable<ConfigBlock> Children => Enumerable.Range(0, GetPairsCount()).Select(i => GetBlockByIndex(i));

    /// <summary>A child that has to be there.</summary>
    public ConfigBlock this[string key] =>
        GetBlock(key) ?? throw new DataException($"{name}: the block {key} is missing");

    /// <summary>Converts a scalar; a number becomes a whole one with halves to even, a text a name.</summary>
    public static object? ConvertTo(Type kind, JsonNode? value)
    {
        object? scalar = value?.GetValueKind() switch
        {
            null => null,
            JsonValueKind.String => value.GetValue<string>(),
            JsonValueKind.Number => value.Deserialize<double>(),
            JsonValueKind.True or JsonValueKind.False => value.GetValue<bool>(),
            _ => throw new InvalidCastException($"A block or a list is no {kind.Name}"),
        };
        return kind.IsEnum ? Enum.Parse(kind, $"{scalar}")
            : Convert.ChangeType(scalar, kind, CultureInfo.InvariantCulture);
    }

    public int GetPairsCount() => blockData.Length;

    public string GetBlockName(int index) => blockData[index].Key;

    public string GetAllKeys() => string.Concat(Keys);

    public KeyValuePair<string, JsonNode?> GetPairByIndex(int index) =>
        index < blockData.Length ? blockData[index] : new("", null);

    public ConfigBlock? GetBlock(string key) => Find(key) is JsonObject block ? new(key, block, sort: true) : null;

    public ConfigBlock GetBlockByIndex(int index, bool sort = true) =>
        new(GetBlockName(index), (JsonObject)blockData[index].Value!, sort);

    /// <summary>An absent key gives the default, unless a name is asked for.</summary>
    public T? Param<T>(string key) => Find(key) is null && !typeof(T).IsEnum ? default : As<T>(Find(key));

    public T? Param<T>(int index) => As<T>(blockData[index].Value);

    public T? GetByIndex<T>(int index) => As<T>(GetBlockName(index));

    /// <summary>Empty when the entry is absent or no list.</summary>
    public List<T> GetParamsList<T>(string key) => ListOf<T>(Find(key));

    public List<T> GetParamsList<T>(int index) => ListOf<T>(GetPairByIndex(index).Value);

    /// <summary>The entry as a list, even if it is a single value; none when it is absent.</summary>
    public List<JsonNode?>? GetValueByName(string key) => Find(key) switch
    {
        null => null,
        JsonArray list => [.. list],
        var single => [single],
    };

    public string? GetParamsInString(string key) => GetParamsList<string>(key) is { Count: > 0 } parts
        ? string.Concat(parts.Select(part => part + " "))
        : Param<string>(key);

    private JsonNode? Find(string key) => Array.Find(blockData, entry => entry.Key == key).Value;

    private static T? As<T>(JsonNode? value) => (T?)ConvertTo(typeof(T), value);

    private static List<T> ListOf<T>(JsonNode? value) =>
        value is JsonArray list ? [.. list.Select(entry => As<T>(entry)!)] : [];
}
