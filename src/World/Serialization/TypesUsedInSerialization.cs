namespace Vexils.World.Serialization;

/// <summary>The catalogue of the classes that a save can hold.</summary>
public static class TypesUsedInSerialization
{
    public static IEnumerable<Type> All => typeof(ISerializable).Assembly.GetTypes()
        .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(ISerializable)))
        .OrderBy(type => type.Name, StringComparer.OrdinalIgnoreCase);
}
