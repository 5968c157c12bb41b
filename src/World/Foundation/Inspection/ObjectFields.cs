/*
 * Reads objects by reflection and puts their contents into words. Of lists what is inside a
 * subject, IsOpen tells whether a value deserves such a listing, and Describe gives the one-line
 * text. IsPlain steers the last two: plain values are shown by their own text and not opened.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Vexils.World.Foundation.Inspection;

/// <summary>What an object holds, private or not, for developers to look at.</summary>
public static class ObjectFields
{
    private const string PropertyField = ">k__BackingField";

    /// <summary>
    /// Keeps the reflected fields per type without keeping the type itself alive.
    /// </summary>
    private static readonly ConditionalWeakTable<Type, FieldInfo[]> known = [];

    /// <summary>The fields by name, or the entries of a collection by number.</summary>
    public static IEnumerable<(string Name, object? Value)> Of(object subject)
    {
        if (subject is IEnumerable entries)
        {
            foreach (var (number, entry) in entries.Cast<object?>().Index())
                yield return ($"{number}", entry);
            // Without this, a collection's internal fields would follow its entries.
            yield break;
        }

        foreach (var field in known.GetValue(subject.GetType(), FieldsOf))
            yield return (NameOf(field), field.GetValue(subject));
    }

    /// <summary>It has something inside that is worth a look of its own.</summary>
    public static bool IsOpen(object? value) => value is not (null or string or Delegate or Type or Pointer)
        && !IsPlain(value.GetType()) && value is not ICollection { Count: 0 };

    /// <summary>One line of text for any value.</summary>
    public static string Describe(object? value) => value switch
    {
        null => "none",
        string text => text,
        ICollection many => $"{NameOf(many.GetType())} ({many.Count})",
        _ when IsPlain(value.GetType()) => $"{value}",
        _ => $"{value}" is var text && text != $"{value.GetType()}" ? text : NameOf(value.GetType()),
    };

    /// <summary>
    /// Looks just one level deep: Area, with four floats, is plain, but Line2D isn't, because its
    /// Vector2 fields are not primitive.
    /// </summary>
    private static bool IsPlain(Type type) => type.IsPrimitive || type.IsEnum
        || (type.IsValueType && FieldsOf(type).All(field => field.FieldType.IsPrimitive || field.FieldType == type));

    private static FieldInfo[] FieldsOf(Type type)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic
            | BindingFlags.DeclaredOnly;
        List<FieldInfo> fields = [];
        // Reflection leaves out the private fields of base types, so each level is asked for its
        // own. Inserting at the front puts base fields first.
        for (Type? level = type; level is not null && level != typeof(object); level = level.BaseType)
            fields.InsertRange(0, level.GetFields(Own));
        return [.. fields.Where(field => !field.FieldType.IsAssignableTo(typeof(Delegate)))];
    }

    /// <summary>
    /// Cuts the leading bracket and the suffix, so an auto-property shows under its own name.
    /// </summary>
    private static string NameOf(FieldInfo field) => field.Name.EndsWith(PropertyField)
        ? field.Name[1..^PropertyField.Length]
        : field.Name;

    /// <summary>
    /// Type arguments are named the same way, so a list of int lists reads "List of List of Int32".
    /// </summary>
    private static string NameOf(Type type) => type.IsGenericType
        ? $"{type.Name[..type.Name.IndexOf('`')]} of {string.Join(", ", type.GetGenericArguments().Select(NameOf))}"
        : type.Name;
}
