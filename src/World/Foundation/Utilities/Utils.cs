namespace Vexils.World.Foundation.Utilities;

/// <summary>Small operations on files, colours, shapes and bytes that know nothing of the game.</summary>
public static partial class Utils
{
    public static void Try(Action func, Action<Exception>? onFail = null) =>
        func.SafeCall(error => onFail?.Invoke(error));

    public static T? Try<T>(Func<T> func, Action<Exception>? onFail = null)
    {
        try
        {
            return func();
        }
        catch (Exception error)
        {
            onFail?.Invoke(error);
            return default;
        }
    }
}
