namespace Vexils.World.Shortcuts;

public static partial class ShortcutTable
{
    private static Shortcut[] Time =>
    [
        new("Live ten days", InGame, StayHere) { Days = 10 },
        new("Live a hundred days", InGame, StayHere) { Days = 100 },
        new("Live a year", InGame, StayHere) { Days = DaysInYear },
        new("Live two years", InGame, StayHere) { Days = 2 * DaysInYear },
        new("An hour later on the real clock", Always, () => ShiftClock(3600)),
        new("A day later on the real clock", Always, () => ShiftClock(86400)),
        new("The real clock as it is", Always, () => ServiceLocator.Get<IDateTimeProvider>().TimeShift = 0),
    ];

    private static Shortcut[] Program =>
    [
        new("Save", InGame, () => GameController.Instance.AutoSave(false)),
        new("Back to the last save", Always, () => new ReloadGameCommand(SaveFileType.Main).Start()),
        new("Somebody asks for a mark", InGame, () => ServiceLocator.Get<IRateGameManager>().ForceTimeToRate()),
        new("Another hour of play on the account", InGame, () => Account.AddTotalPlaytime(60)),
    ];

    private static void StayHere() => Player.ResetDecision();

    private static void ShiftClock(float seconds) => ServiceLocator.Get<IDateTimeProvider>().TimeShift += seconds;
}
