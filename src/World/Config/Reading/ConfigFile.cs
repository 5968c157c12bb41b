using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using System.Text.RegularExpressions;

namespace Vexils.World.Config.Reading;

/// <summary>
/// Reads a table from JSON with comments. A stored field replaces its default; a field or a name that the table does
/// not know is an error.
/// </summary>
public static partial class ConfigFile
{
    public const string ResourceFolder = "TQConfigs/";

    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        AllowDuplicateProperties = false,
        RespectRequiredConstructorParameters = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { DropDerivedMembers } },
        Converters =
        {
            new NameConverters(),
            new KeyedListConverters(),
            new StoredAs<List<byte>, byte[]>(bytes => [.. bytes]),
            new StoredAs<int, Percent>(value => InRange(value, 100)),
            new StoredAs<int, Talk10>(value => InRange(value, 10)),
            new StoredAs<DamageType, DamageTypeSet>(flags => flags),
            new StoredAs<float[], Rgba>(ToColour),
        },
    };

    public static string DataFolder => Path.Combine(AppContext.BaseDirectory, "data");

    public static T Load<T>()
        where T : new()
    {
        string resource = ResourceFolder + typeof(T).Name;
        bool optional = Attribute.IsDefined(typeof(T), typeof(CompleteByDefaultAttribute));
        return optional && !File.Exists(PathOf(resource)) ? new T() : Read<T>(resource);
    }

    /// <summary>Reads a file named by its path under data/, without the extension.</summary>
    public static T Read<T>(string resource) => Parse<T>(ReadText(resource), $"{Path.GetFileName(resource)}.json");

    public static string ReadText(string resource)
    {
        try
        {
            return File.ReadAllText(PathOf(resource));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            string reason = File.Exists(PathOf(resource)) ? error.Message : "the file is missing";
            throw new DataException($"data/{resource}.json: {reason}", error);
        }
    }

    public static T Parse<T>(string json, string fileName)
    {
        try
        {
            RefuseNull(json);
            return JsonSerializer.Deserialize<T>(json, Options)!;
        }
        catch (JsonException error)
        {
            string row = error.Path?.TrimStart('$', '.') is { Length: > 0 } path ? $"{path}: " : "";
            throw new DataException($"{fileName}, line {error.LineNumber + 1}: {row}{Reason(error)}", error);
        }
    }

    private static string PathOf(string resource) => Path.Combine(DataFolder, $"{resource}.json");

    /// <summary>The serializer would let null into a list as a row, for the game to trip over later.</summary>
    private static void RefuseNull(string json)
    {
        if (!json.Contains("null"))
            return;

        byte[] bytes = Encoding.UTF8.GetBytes(json);
        var reader = new Utf8JsonReader(
            bytes, new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        while (reader.Read())
        {
            if (reader.TokenType != JsonTokenType.Null)
                continue;

            int line = bytes.AsSpan(0, (int)reader.TokenStartIndex).Count((byte)'\n');
            throw new JsonException("null is no value: leave it out instead", null, line, null);
        }
    }

    /// <summary>The reader's complaint in a designer's words, without the place that it appends.</summary>
    private static string Reason(JsonException error) => error.Message switch
    {
        var text when text.Contains("could not be mapped") => "unknown field",
        var text when text.Contains("could not be converted") => "a value of the wrong kind, or out of range",
        var text => AppendedPlace().Replace(text, ""),
    };

    private static void DropDerivedMembers(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object)
            return;

        foreach (JsonPropertyInfo derived in type.Properties.Where(member => member.Set is null).ToList())
            type.Properties.Remove(derived);
    }

    private static int InRange(int value, int most) =>
        value >= 0 && value <= most ? value : throw new JsonException($"{value} does not lie in 0 to {most}");

    private static Rgba ToColour(float[] channels) =>
        channels is [var r, var g, var b, var a] && channels.All(channel => channel is >= 0 and <= 1)
            ? new Rgba(r, g, b, a)
            : throw new JsonException("a colour is four numbers from 0 to 1");

    [GeneratedRegex(@" (Path|LineNumber): .*", RegexOptions.Singleline)]
    private static partial Regex AppendedPlace();
}
