using System.Reflection;
using System.Text.Json.Nodes;

namespace Vexils.World.Config.Import;

/// <summary>Fills records from the blocks of a text configuration, by the names and kinds of their fields.</summary>
public static class JsonReader
{
    /// <summary>One record for each child of the block.</summary>
    public static T[] GetArrayFromJSON<T>(ConfigBlock block)
        where T : class, new() => [.. block.Children.Select(child => Fill(new T(), child, field => field))];

    /// <summary>Sets every public field for which the block has a value under the key that keyOf gives.</summary>
    public static T Fill<T>(T record, ConfigBlock block, Func<string, string> keyOf)
        where T : class
    {
        foreach (var field in typeof(T).GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            if (GetValue(field.FieldType, block, keyOf(field.Name)) is { } value)
                field.SetValue(record, value);
        }

        return record;
    }

    /// <summary>None when the value is absent or empty, and, with a line in the log, when it makes no sense.</summary>
    public static object? GetValue(Type kind, ConfigBlock block, string name)
    {
        if (name == "BlockNum")
            return int.Parse(block.name);
        if (block.GetValueByName(name) is not [not (null or JsonObject), ..] values || $"{values[0]}" == "")
            return null;

        try
        {
            return kind.IsArray ? ToArray(kind.GetElementType()!, values) : ConfigBlock.ConvertTo(kind, values[0]);
        }
        catch (Exception error) when (error is ArgumentException or FormatException or InvalidCastException)
        {
            string complaint = $"Exception: '{error.Message}'. Type: {kind.Name}, Name: {name}, BlockNum: {block.name}";
            Log.Info(LogCategoryType.HostLog, complaint);
            return null;
        }
    }

    /// <summary>Names and counts may also stand in one text, parted by commas; "Any" stands for all names.</summary>
    private static Array ToArray(Type element, List<JsonNode?> values)
    {
        string[] parts = [.. values.SelectMany(value => $"{value}".Split(',', StringSplitOptions.TrimEntries))];
        if (element == typeof(Talk10))
            return Array.ConvertAll(parts, part => (Talk10)(part is "Many" or "Far" ? 10 : int.Parse(part)));
        if (element.IsEnum && parts is ["Any"])
            return Enum.GetValues(element);
        if (element.IsEnum)
            values = [.. parts.Select(part => (JsonNode)part)];

        var array = Array.CreateInstance(element, values.Count);
        for (int i = 0; i < values.Count; i++)
            array.SetValue(ConfigBlock.ConvertTo(element, values[i]), i);
        return array;
    }
}
