using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vexils.World.Config.Reading;

/// <summary>
/// Fills objects from one file by reflection. The framework's serializer first compiles code for every field of every
/// table, which takes far longer than reading them once, and the title screen waits for it.
/// </summary>
internal ref partial struct TableReader(ReadOnlySpan<byte> text, string fileName)
{
    private readonly ReadOnlySpan<byte> text = text;

    /// <summary>The names and indexes that lead to the value being read.</summary>
    private readonly List<object> path = [];

    private Utf8JsonReader json =
        new(text, new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });

    public object ReadFile(Type type)
    {
        try
        {
            json.Read();
            object table = type == typeof(JsonObject) ? ReadUntyped() : Read(type);

            // Refuses whatever follows the table.
            json.Read();
            return table;
        }
        catch (JsonException error)
        {
            throw Mistake(error.Message.Split(" LineNumber: ")[0], error.LineNumber);
        }
    }

    private JsonObject ReadUntyped() => JsonNode.Parse(ref json) as JsonObject ?? throw WrongKind();

    private object Read(Type type)
    {
        if (json.TokenType == JsonTokenType.Null)
            throw Mistake("null is no value: leave it out instead");

        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsEnum)
            return Enum.ToObject(type, ReadNames(type));
        if (type.IsPrimitive || type == typeof(string))
            return ReadPrimitive(Type.GetTypeCode(type)) ?? throw WrongKind();
        if (type.IsArray)
            return ReadArray(type.GetElementType()!);
        if (Is(type, typeof(List<>)) || Is(type, typeof(GoodHashSet<>)))
            return ReadCollection(type);
        if (Is(type, typeof(Dictionary<,>)))
            return ReadDictionary(type);
        if (Is(type.BaseType, typeof(EnumBasedArray<,>)))
            return ReadKeyedList(type);
        return ReadShortForm(type) ?? ReadObject(type);
    }

    private static bool Is(Type? type, Type generic) =>
        type is { IsGenericType: true } && type.GetGenericTypeDefinition() == generic;

    private Array ReadArray(Type entryType)
    {
        Expect(JsonTokenType.StartArray);
        ArrayList entries = [];
        while (json.Read() && json.TokenType != JsonTokenType.EndArray)
        {
            path.Add(entries.Count);
            entries.Add(Read(entryType));
            path.RemoveAt(path.Count - 1);
        }

        return entries.ToArray(entryType);
    }

    private object ReadCollection(Type type)
    {
        object collection = Activator.CreateInstance(type)!;
        var add = type.GetMethod(nameof(IList.Add))!;
        foreach (var entry in ReadArray(type.GenericTypeArguments[0]))
            add.Invoke(collection, [entry]);
        return collection;
    }

    /// <summary>A table keyed by an enumeration is stored as a plain list with one entry a key.</summary>
    private object ReadKeyedList(Type type)
    {
        Type entryType = type.BaseType!.GenericTypeArguments[0];
        var create = type.GetConstructor([entryType.MakeArrayType()])
            ?? throw Mistake("this table is derived and can't be stored");
        Array entries = ReadArray(entryType);
        object table = create.Invoke([entries]);
        int keys = (int)type.GetProperty(nameof(EnumBasedArray<,>.Length))!.GetValue(table)!;
        return entries.Length == keys ? table : throw Mistake($"{entries.Length} rows instead of {keys}");
    }

    private IDictionary ReadDictionary(Type type)
    {
        Expect(JsonTokenType.StartObject);
        var table = (IDictionary)Activator.CreateInstance(type)!;
        Type keyType = type.GenericTypeArguments[0];
        while (EnterMember() is { } name)
        {
            object key = keyType.IsEnum ? Enum.ToObject(keyType, Named(keyType, name)) : name;
            table[key] = table.Contains(key) ? throw Mistake("stands twice") : Read(type.GenericTypeArguments[1]);
            path.RemoveAt(path.Count - 1);
        }

        return table;
    }

    private object ReadObject(Type type)
    {
        Expect(JsonTokenType.StartObject);
        var form = RowForm.Of(type);
        Dictionary<string, object> values = [];
        while (EnterMember() is { } name)
        {
            if (!values.TryAdd(name, Read(form.TypeOf(name) ?? throw Mistake("unknown field"))))
                throw Mistake("stands twice");
            path.RemoveAt(path.Count - 1);
        }

        return form.FindMissing(values) is { } missing ? throw Mistake($"{missing} is missing") : form.Create(values);
    }

    /// <summary>Goes on to the value of the next member and names it; none at the end of the object.</summary>
    private string? EnterMember()
    {
        if (!json.Read() || json.TokenType == JsonTokenType.EndObject)
            return null;

        string name = json.GetString()!;
        path.Add(name);
        json.Read();
        return name;
    }

    private readonly void Expect(JsonTokenType token)
    {
        if (json.TokenType != token)
            throw WrongKind();
    }

    private readonly DataException WrongKind() => Mistake("a value of the wrong kind, or out of range");

    private readonly DataException Mistake(string reason, long? linesBefore = null)
    {
        linesBefore ??= text[..(int)json.TokenStartIndex].Count((byte)'\n');
        string row = string.Concat(path.Select(step => step is int ? $"[{step}]" : $".{step}")).TrimStart('.');
        return new DataException($"{fileName}, line {linesBefore + 1}: {(row == "" ? "" : $"{row}: ")}{reason}");
    }
}
