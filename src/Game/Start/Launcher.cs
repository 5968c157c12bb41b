namespace Vexils.Game.Start;

/// <summary>Finds out before the player has anything to lose whether a game can be saved at all.</summary>
public static class Launcher
{
    private const float SecondsBetweenChecks = 2;
    private const int SizeOfSave = 2 << 20;

    public static IEnumerator<Wait> CheckSaveFolder()
    {
        while (Check() is { } problem)
        {
            bool isClosed = false;
            UIManager.Instance.ShowInfoWindow(
                "Launcher_ErrorTitle".Translate(),
                $"{problem.Translate()}\n{UserFolders.Saves}",
                closed: () => isClosed = true);
            yield return Wait.Until(() => isClosed);
            yield return Wait.RealSeconds(SecondsBetweenChecks);
        }
    }

    /// <summary>The key of what is wrong, or none.</summary>
    private static string? Check()
    {
        try
        {
            string path = Path.Combine(UserFolders.Saves, "check");

            // On a disk that is all but full, a single byte still fits.
            SafeFile.Write(path, new byte[DiskRoom.IsUsedUp(UserFolders.Saves) ? SizeOfSave : 1]);
            File.Delete(path);
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.ExceptionWarning(LogCategoryType.HostLog, error);
            return DiskRoom.IsUsedUp(UserFolders.Saves) ? "Launcher_SaveDirNotWritable" : "Launcher_SaveDirNoAccess";
        }
    }
}
