namespace Vexils.Game.Ui.Kit;

/// <summary>The keys that move through every list.</summary>
public static class ListKeys
{
    /// <summary>The row to which the key leads; none if it means nothing here.</summary>
    /// <param name="now">The chosen row, or -1.</param>
    public static int? Follow(Key key, int now, int count)
    {
        int? then = key switch
        {
            Key.Up => now - 1,
            Key.Down => now + 1,
            Key.Home => 0,
            Key.End => count - 1,
            _ => null,
        };
        return count > 0 && then is { } row ? Math.Clamp(row, 0, count - 1) : null;
    }
}
