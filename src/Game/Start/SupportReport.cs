using System.IO.Compression;

namespace Vexils.Game.Start;

/// <summary>Saves, logs and crash records in one file, which the player can send to whoever should see it.</summary>
public static class SupportReport
{
    public static void Offer(Action done)
    {
        string text;
        try
        {
            text = "UI_Report_Written".Localize("<Path>", Gather());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Exception(LogCategoryType.Auxilary, error);
            text = "UI_SendDebugData_GatherFailed".Translate();
        }

        Front.Notices.ShowModalWindow(text, done);
    }

    private static string Gather()
    {
        string path = Path.Combine(UserFolders.Root, "report.zip");
        using var zip = new ZipArchive(File.Create(path), ZipArchiveMode.Create);
        string[] folders = [UserFolders.Saves, UserFolders.Logs, CrashDumps.Folder];
        foreach (var file in folders.Where(Directory.Exists).SelectMany(folder => Directory.GetFiles(folder)))
        {
            // The newest log is still open for writing.
            using var source = File.Open(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
            using var entry = zip.CreateEntry(Path.GetRelativePath(UserFolders.Root, file)).Open();
            source.CopyTo(entry);
        }

        return path;
    }
}
