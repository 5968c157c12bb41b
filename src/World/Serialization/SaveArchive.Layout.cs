using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;

namespace Vexils.World.Serialization;

// An archive that holds no bytes: it lets a class name its members and notes their kinds. What an object owns counts by
// its class, whose own layout is told apart.
public sealed partial class SaveArchive
{
    private StringBuilder? layout;

    /// <summary>The kinds of members that a class has in saves of a version, in their order.</summary>
    public static string LayoutOf(ISerializable fresh, int version)
    {
        var archive = new SaveArchive([], isReading: true) { Version = version, layout = new() };
        fresh.Serialize(archive);
        return archive.layout.ToString();
    }

    private static string KindOf(Type type)
    {
        if (type.IsEnum)
            return type.GetEnumUnderlyingType().Name;

        var fields = type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        return type.IsPrimitive ? type.Name : $"({string.Join(' ', fields.Select(field => KindOf(field.FieldType)))})";
    }

    /// <summary>True in an archive that only notes kinds, which is then done with the member.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private bool Notes(string kind) => layout is not null && Note(kind);

    private bool Notes<T>(string prefix = "") => layout is not null && Notes(prefix + KindOf(typeof(T)));

    private bool NotesOwned<T>(string prefix) => layout is not null && Notes(prefix + typeof(T).Name);

    private bool Note(string kind) => layout!.Append(kind).Append(' ') is not null;

    private bool NotesElement<T>(Element<T> element)
    {
        if (layout is null)
            return false;

        T none = default!;
        Notes("each");
        element(this, ref none);
        return true;
    }
}
