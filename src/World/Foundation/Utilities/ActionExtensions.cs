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
}
