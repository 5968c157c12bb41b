using System.Diagnostics.CodeAnalysis;

namespace Vexils.Engine.Scenes;

/// <summary>Something that others may still point to after it is gone.</summary>
public interface IDestroyable
{
    bool IsDestroyed { get; }
}

/// <summary>Null tests for which the destroyed count as absent.</summary>
public static class Destroyables
{
    public static bool Exists([NotNullWhen(true)] this IDestroyable? thing) => thing is { IsDestroyed: false };

    public static T? OrNull<T>(this T? thing) where T : class, IDestroyable => thing.Exists() ? thing : null;
}
