using System.Collections.Concurrent;
using System.Reflection;

namespace Vexils.World.Config.Reading;

/// <summary>
/// What a file may say about a type: its public fields and properties that can be set. A class that has no constructor
/// without parameters is made by the one it has, and the file must then name all that has no default there.
/// </summary>
internal sealed class RowForm
{
    private const BindingFlags Stored = BindingFlags.Public | BindingFlags.Instance;

    private static readonly ConcurrentDictionary<Type, RowForm> Known = new();

    private readonly Type type;
    private readonly ConstructorInfo? constructor;
    private readonly ParameterInfo[] parameters = [];
    private readonly Dictionary<string, MemberInfo> members = [];

    private RowForm(Type type)
    {
        this.type = type;
        if (!type.IsValueType && type.GetConstructor([]) is null)
        {
            constructor = type.GetConstructors().Single();
            parameters = constructor.GetParameters();
        }

        foreach (var field in type.GetFields(Stored).Where(field => !field.IsInitOnly))
            members[field.Name] = field;
        foreach (var property in type.GetProperties(Stored).Where(each => each.GetSetMethod() is not null))
            members[property.Name] = property;
    }

    public static RowForm Of(Type type) => Known.GetOrAdd(type, static type => new RowForm(type));

    public Type? TypeOf(string name) => members.GetValueOrDefault(name) switch
    {
        FieldInfo field => field.FieldType,
        PropertyInfo property => property.PropertyType,
        _ => null,
    };

    public string? FindMissing(Dictionary<string, object> values) =>
        Array.Find(parameters, parameter => !parameter.IsOptional && !values.ContainsKey(parameter.Name!))?.Name;

    /// <summary>Uses the values up.</summary>
    public object Create(Dictionary<string, object> values)
    {
        object row = constructor?.Invoke(Array.ConvertAll(parameters, Take)) ?? Activator.CreateInstance(type)!;
        foreach (var (name, value) in values)
        {
            if (members[name] is FieldInfo field)
                field.SetValue(row, value);
            else
                ((PropertyInfo)members[name]).SetValue(row, value);
        }

        return row;

        object? Take(ParameterInfo parameter) =>
            values.Remove(parameter.Name!, out object? value) ? value : parameter.DefaultValue;
    }
}
