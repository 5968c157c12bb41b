namespace Vexils.World.Foundation.Utilities;

/// <summary>
/// Ends a loop that does not end by itself: tested last in the condition, it allows count - 1 passes.
/// </summary>
public struct DebugStopWhile(long count)
{
    private readonly long initialValue = count;
    private long counter = count;

    public bool Valid()
    {
        if (--counter > 0)
            return true;

        Log.Error(LogCategoryType.Utilities, "Breaking while. {0} cycles.", initialValue);
        return false;
    }
}
