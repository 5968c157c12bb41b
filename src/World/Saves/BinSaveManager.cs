namespace Vexils.World.Saves;

/// <summary>Keeps the save folder: the main file, its copies, and the way from one to the other.</summary>
public sealed partial class BinSaveManager : IBinarySaveService
{
    private const LogCategoryType Category = LogCategoryType.BinSaveManager;

    private readonly SavePaths paths;

    public BinSaveManager() : this(UserFolders.Root) { }

    public BinSaveManager(string baseFolder)
    {
        paths = new SavePaths(baseFolder);
        Log.Info(Category, "Save dir: '{0}'", paths.SaveFolder);
        Try("Preparing '{0}' failed", paths.SaveFolder, () =>
        {
            Directory.CreateDirectory(paths.SaveFolder);
            new SeparatedSavedGameFiles(paths).MigrateToSolidFileformat();
            SafeFile.DeleteLeftovers(paths.SaveFolder);
            RestoreMissingMain();
        });
    }

    private string MainPath => paths.SaveFilePath;

    public string GetSavedGamePath(SaveFileType saveType) => paths[saveType];

    public bool IsSavedGameFileExists(SaveFileType saveType) => File.Exists(paths[saveType]);

    public SavedGameExistsResult IsSavedGameExistsInFile(SaveFileType saveType)
    {
        bool exists = false;
        if (!Try("IsSavedGameAvailable got exception", paths[saveType],
            () => exists = OpenIfExists(paths[saveType])?.SectionExists(SavedGameFileSection.Game) ?? false))
        {
            return SavedGameExistsResult.Broken;
        }

        return exists ? SavedGameExistsResult.Exists : SavedGameExistsResult.NotExists;
    }

    public bool IsSavedGameFileNewerThan(SaveFileType saveFile1, SaveFileType saveFile2) =>
        IsSavedGameFileExists(saveFile1)
        && File.GetLastWriteTimeUtc(paths[saveFile1]) > File.GetLastWriteTimeUtc(paths[saveFile2]);

    public bool CopyMainTo(SaveFileType saveFileType) => CopyFileTo(MainPath, paths[saveFileType]);

    public bool CopyToMain(SaveFileType saveFileType) => CopyFileTo(paths[saveFileType], MainPath);

    public bool CopyToBroken(SaveFileType saveFileType) => CopyFileTo(paths[saveFileType], paths.Broken(saveFileType));

    public bool MoveToBroken(SaveFileType saveFileType) =>
        Transfer(SafeFile.Move, "Moving", paths[saveFileType], paths.Broken(saveFileType));

    public bool MoveToMain(SaveFileType saveFileType) => !IsSavedGameFileExists(saveFileType)
        || (KeepMainGame() && Transfer(SafeFile.Move, "Moving", paths[saveFileType], MainPath));

    public bool RemoveSaveGameFileByType(SaveFileType type) =>
        Try("Deleting '{0}' failed", paths[type], () => SafeFile.Delete(paths[type]));

    private static SolidSavedGameFile? OpenIfExists(string path) =>
        File.Exists(path) ? SolidSavedGameFile.OpenForRead(path) : null;

    /// <summary>
    /// None also for a damaged header. A file that cannot be read at all is an error: it may be a good one.
    /// </summary>
    private static SolidSavedGameFile? OpenIfSound(string path)
    {
        try
        {
            return OpenIfExists(path);
        }
        catch (Exception error) when (error is InvalidDataException or NewerVersionException)
        {
            Log.ExceptionWarning(Category, error, "Saved game file header reading failed");
            return null;
        }
    }

    private static bool CopyFileTo(string source, string destination) =>
        Transfer(SafeFile.Copy, "Copying", source, destination);

    private static bool Transfer(Action<string, string> transfer, string verb, string source, string destination)
    {
        if (source == destination || !File.Exists(source))
            return true;

        Log.Debug(Category, "{0} '{1}' to '{2}'", verb, Path.GetFileName(source), Path.GetFileName(destination));
        return Try(verb + " from {0} failed", $"'{source}' to '{destination}'", () => transfer(source, destination));
    }

    private static bool Try(string failure, string subject, Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception error)
        {
            Log.Exception(Category, error, failure, subject);
            return false;
        }
    }

    private static T? Try<T>(string failure, string subject, Func<T?> work)
        where T : class
    {
        T? result = null;
        Try(failure, subject, () => { result = work(); });
        return result;
    }

    /// <summary>Whatever game the main file holds lives on in the backup, or among the broken copies.</summary>
    private bool KeepMainGame() => Try("Keeping '{0}' failed", MainPath, () =>
    {
        if (OpenMainToReplace().IsIntact(SavedGameFileSection.Game))
            SafeFile.Copy(MainPath, paths[SaveFileType.Backup]);
    });

    // A failure goes to the caller: a main file that is started afresh would hide the copies beside it.
    private void RestoreMissingMain()
    {
        using var hold = FileLock.AcquireWriterLock(MainPath);
        if (File.Exists(MainPath))
            return;

        // A temporary file is the newest of all, but it counts only if its writing came to an end.
        bool isTmpWhole = OpenIfSound(paths.TmpFilePath)?.IsIntact(SavedGameFileSection.Game) ?? false;
        string?[] copies =
            [isTmpWhole ? paths.TmpFilePath : null, paths[SaveFileType.LastGood], paths[SaveFileType.Backup]];
        if (copies.OfType<string>().Where(File.Exists).MaxBy(File.GetLastWriteTimeUtc) is { } newest)
            SafeFile.Copy(newest, MainPath);
    }
}
