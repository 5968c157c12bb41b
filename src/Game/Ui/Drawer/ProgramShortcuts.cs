using Vexils.World.Shortcuts;

namespace Vexils.Game.Ui.Drawer;

/// <summary>Shortcuts that concern the program around the world.</summary>
public static class ProgramShortcuts
{
    public static readonly Shortcut[] Rows =
    [
        new("Twice as fast, or as usual", Always, () => Clock.TimeScale = Clock.TimeScale > 1 ? 1 : 2),
        new("An error in the log", Always, () => Log.Exception(
            LogCategoryType.HostLog, new InvalidOperationException("Nothing is wrong."), "Test of the error log")),
        new("Crash", Always, () => new Thread(() => throw new InvalidOperationException("Asked for.")).Start()),
    ];

    private static string? Always() => null;
}
