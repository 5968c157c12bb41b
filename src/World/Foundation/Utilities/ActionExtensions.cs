using System.Reflection;
using System.Runtime.CompilerServices;

namespace Vexils.World.Foundation.Utilities;

public static class ActionExtensions
{
    /// <summary>Calls the action and hands its error to the handler, or to the log when there is none.</summary>
    public static void SafeCall(this Action? action, Action<Exception>? onException = null)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception error) when (onException is not null)
        {
            onException(error);
        }
        catch (Exception error)
        {
            Log.Exception(LogCategoryType.Auxilary, error);
        }
    }

    /// <summary>
    /// Whether the callback is one of the object's methods, or a lambda written in one. A lambda that captures a local
    /// lives in a closure, and only the closure knows the object.
    /// </summary>
    public static bool BelongsTo(this Delegate callback, object? owner) => IsOrServes(callback.Target, owner);

    private static bool IsOrServes(object? target, object? owner)
    {
        if (ReferenceEquals(target, owner))
            return true;
        if (target is null || !target.GetType().IsDefined(typeof(CompilerGeneratedAttribute)))
            return false;

        // The compiler's own fields, unlike captured locals, have names that no program can write.
        return target.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public)
            .Where(field => field.Name.Contains('<'))
            .Any(field => IsOrServes(field.GetValue(target), owner));
    }
}
