using System.Reflection;

namespace Vexils.World.Foundation.Utilities;

public static partial class GameUtils
{
    /// <summary>Every class of the base's own library that derives from it, in the order of their names.</summary>
    public static List<Type> GetAllSubTypes(Type aBaseClass) =>
    [
        .. aBaseClass.Assembly.GetTypes()
            .Where(type => type != aBaseClass && IsSubclassOfRawGeneric(aBaseClass, type))
            .OrderBy(type => type.FullName, StringComparer.Ordinal),
    ];

    /// <summary>A generic definition matches whatever derives from any of its instances.</summary>
    public static bool IsSubclassOfRawGeneric(Type generic, Type? toCheck)
    {
        for (Type? type = toCheck; type is not null && type != typeof(object); type = type.BaseType)
        {
            if (generic == (type.IsGenericType ? type.GetGenericTypeDefinition() : type))
                return true;
        }

        return false;
    }

    public static Type GetMemberType(MemberInfo member) => member switch
    {
        FieldInfo variable => variable.FieldType,
        PropertyInfo property => property.PropertyType,
        _ => throw UnexpectedKind(member),
    };

    public static object? GetMemberValue(MemberInfo member, object? instance) => member switch
    {
        FieldInfo variable => variable.GetValue(instance),
        PropertyInfo property => property.GetValue(instance),
        _ => throw UnexpectedKind(member),
    };

    public static void SetMemberValue<T>(MemberInfo member, object? obj, T val)
    {
        switch (member)
        {
            case FieldInfo variable:
                variable.SetValue(obj, val);
                break;
            case PropertyInfo property:
                property.SetValue(obj, val);
                break;
            default:
                throw new NotSupportedException("Wrong type");
        }
    }

    /// <summary>A story's variable by name; the default when it is missing or of another type.</summary>
    public static T? SafeGetValue<T>(object script, IEnumerable<MemberInfo> memberList, string varName, T? defaultVal)
    {
        if (FindVariable<T>(script, memberList, varName) is not { } member)
            return defaultVal;

        object? value = GetMemberValue(member, script);
        if (value is T || (value is null && !typeof(T).IsValueType))
            return (T?)value;

        ReportWrongType<T>(member);
        return defaultVal;
    }

    /// <summary>Stores into a story's variable, unless it is missing or of another type.</summary>
    public static void SafeSetScriptValue<T>(object script, IEnumerable<MemberInfo> memberList, string varName, T val)
    {
        if (FindVariable<T>(script, memberList, varName) is not { } member)
            return;

        if (val is null || GetMemberType(member).IsInstanceOfType(val))
            SetMemberValue(member, script, val);
        else
            ReportWrongType<T>(member);
    }

    public static string GetMethodSignature(MethodBase? method)
    {
        if (method is null)
            return "null";

        IEnumerable<string> parameters = method.GetParameters().Select(each => $"{each.ParameterType} {each.Name}");
        return $"{method.DeclaringType?.FullName}.{method.Name}({string.Join(", ", parameters)})";
    }

    private static MemberInfo? FindVariable<T>(object script, IEnumerable<MemberInfo> members, string name)
    {
        MemberInfo? found = members.FirstOrDefault(member => member.Name == name);
        if (found is null)
        {
            Log.Debug(LogCategoryType.HostLog, "Failed to find '{0}' {1} in '{2}' script",
                name, typeof(T).Name, script.GetType().Name);
        }

        return found;
    }

    private static void ReportWrongType<T>(MemberInfo member) => Log.Debug(LogCategoryType.HostLog,
        "Var '{0}' is not '{1}' type. It is {2}.", member.Name, typeof(T).Name, GetMemberType(member).Name);

    private static NotSupportedException UnexpectedKind(MemberInfo member) =>
        new($"Unexpected type {member.MemberType}");
}
