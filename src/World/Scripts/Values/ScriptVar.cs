namespace Vexils.World.Scripts.Values;

/// <summary>
/// A value that a story keeps in one of its arrays. It turns into the kind it was made from; asked for another kind it
/// gives nothing, and says so in the log.
/// </summary>
public sealed class ScriptVar : ISerializable
{
    private static readonly Dictionary<string, Type> Kinds = new Type[]
    {
        typeof(int), typeof(long), typeof(float), typeof(string), typeof(ItemType),
    }.Concat(GameUtils.GetAllSubTypes(typeof(SuperClass))).ToDictionary(type => type.Name);

    private Type definedType;
    private object? value;

    public ScriptVar(object value)
        : this(value.GetType(), value)
    {
    }

    private ScriptVar(Type type, object? value) => (definedType, this.value) = (type, value);

    private ScriptVar()
        : this(typeof(int), 0)
    {
    }

    public static implicit operator ScriptVar(int number) => new(number);

    public static implicit operator ScriptVar(long number) => new(number);

    public static implicit operator ScriptVar(float number) => new(number);

    public static implicit operator ScriptVar(string? text) => new(typeof(string), text);

    public static implicit operator ScriptVar(ItemType type) => new(type);

    public static implicit operator ScriptVar(Star? star) => new(typeof(Star), star);

    public static implicit operator ScriptVar(Planet? planet) => new(typeof(Planet), planet);

    public static implicit operator ScriptVar(Item? item) => new(item?.GetType() ?? typeof(Item), item);

    public static implicit operator int(ScriptVar? from) => from?.value is long number ? (int)number : As<int>(from);

    public static implicit operator long(ScriptVar? from) => from?.value is int number ? number : As<long>(from);

    public static implicit operator float(ScriptVar? from) => As<float>(from);

    public static implicit operator string?(ScriptVar? from) =>
        from?.definedType == typeof(string) ? (string?)from.value : As<string>(from) ?? "";

    public static implicit operator ItemType(ScriptVar? from) => As<ItemType>(from);

    public static implicit operator Character?(ScriptVar? from) => As<Character>(from);

    public static implicit operator Star?(ScriptVar? from) => As<Star>(from);

    public static implicit operator Planet?(ScriptVar? from) => As<Planet>(from);

    public static implicit operator Item?(ScriptVar? from) => As<Item>(from);

    public object? GetRawObject() => value;

    /// <summary>Equal to a plain value of the same kind, and to no other <see cref="ScriptVar"/>.</summary>
    public override bool Equals(object? other) => other?.GetType() == definedType && other.Equals(value);

    public override int GetHashCode() => value?.GetHashCode() ?? 0;

    public override string ToString() => value?.ToString() ?? "Empty";

    public void Serialize(SaveArchive archive)
    {
        string kind = archive.Text(definedType.Name);
        if (!Kinds.TryGetValue(kind, out definedType!))
            throw new InvalidDataException($"Failed to load type {kind}");

        value = definedType switch
        {
            var type when type == typeof(int) => archive.Value(value as int? ?? 0),
            var type when type == typeof(long) => archive.Value(value as long? ?? 0),
            var type when type == typeof(float) => archive.Value(value as float? ?? 0),
            var type when type == typeof(ItemType) => archive.Value(value as ItemType? ?? 0),
            var type when type == typeof(string) => archive.Text(value as string),
            _ => archive.Ref(value as SuperClass),
        };
    }

    private static T? As<T>(ScriptVar? from)
    {
        if (from?.value is T held)
            return held;

        if (from is not null && !from.definedType.IsAssignableTo(typeof(T)))
        {
            Log.Debug(LogCategoryType.HostLog, "<color=red>Wrong type cast. My type {0}, but cast to {1}</color>",
                from.definedType.Name, typeof(T).Name);
        }

        return default;
    }
}
