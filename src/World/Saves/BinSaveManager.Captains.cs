namespace Vexils.World.Saves;

// One captain flies, and the others wait, each in a folder named after the game. Whenever the program dies between two
// of these moves, the main file or its copy in that folder is whole.
public sealed partial class BinSaveManager
{
    private static readonly SaveFileType[] SpareCopies = [SaveFileType.LastGood, SaveFileType.Backup];

    public List<SavedGameMeta> FindWaiting()
    {
        List<SavedGameMeta> waiting = [];
        Try("Looking for captains in '{0}' failed", paths.SaveFolder, () =>
        {
            var flying = LoadMetadataIfExists(SaveFileType.Main, false)?.Uid;
            foreach (string folder in Directory.GetDirectories(paths.SaveFolder))
            {
                if (Guid.TryParse(Path.GetFileName(folder), out var game) && game != flying
                    && paths[SaveFileType.Main, game] is var path && File.Exists(path))
                {
                    waiting.Add(Try("Metadata reading from '{0}' failed", path,
                        () => ReadMeta(SolidSavedGameFile.OpenForRead(path), withScreenshot: true))
                        ?? new SavedGameMeta { Uid = game });
                }
            }
        });
        return [.. waiting.OrderByDescending(meta => meta.Date)];
    }

    public bool Keeps(Guid game) => File.Exists(paths[SaveFileType.Main, game])
        || LoadMetadataIfExists(SaveFileType.Main, false)?.Uid == game;

    public bool AddWaiting(byte[] saveFile) => Try("Adding a captain to '{0}' failed", paths.SaveFolder, () =>
    {
        var file = new SolidSavedGameFile(saveFile);
        if (file.IsIntact(SavedGameFileSection.Game))
            SafeFile.Write(paths[SaveFileType.Main, file.ReadMeta().Uid], saveFile);
    });

    public bool SetAside() => Try("Setting '{0}' aside failed", MainPath, () =>
    {
        using var hold = FileLock.AcquireWriterLock(MainPath);
        RestoreMissingMain();

        // What was fetched for this captain must not be loaded in the place of the next.
        if (!MoveToMain(SaveFileType.Cloud))
            throw new IOException("The copy from the cloud could not be put in place");

        if (IsSavedGameExistsInFile(SaveFileType.Main) == SavedGameExistsResult.NotExists)
            return;

        var game = OpenIfSound(MainPath) is { } file && file.IsIntact(SavedGameFileSection.Meta)
            ? file.ReadMeta().Uid
            : Guid.NewGuid();
        Directory.CreateDirectory(paths.FolderOf(game));
        SafeFile.Delete(paths.TmpFilePath);
        foreach (var copy in SpareCopies)
            MoveOrDelete(paths[copy], paths[copy, game]);
        SafeFile.Move(MainPath, paths[SaveFileType.Main, game]);
    });

    public bool BringBack(Guid game) => SetAside() && Try("Bringing '{0}' back failed", $"{game}", () =>
    {
        using var hold = FileLock.AcquireWriterLock(MainPath);
        SafeFile.Move(paths[SaveFileType.Main, game], MainPath);
        foreach (var copy in SpareCopies)
            MoveOrDelete(paths[copy, game], paths[copy]);

        // Somebody may be looking into the folder. Left empty, it is in nobody's way.
        Utils.Try(() => Directory.Delete(paths.FolderOf(game), recursive: true),
            error => Log.ExceptionWarning(Category, error));
    });

    public bool RemoveWaiting(Guid game) => Try("Removing '{0}' failed", $"{game}", () =>
    {
        Directory.Delete(paths.FolderOf(game), recursive: true);
        LastFlight.Forget(game);
    });

    /// <summary>A copy that is missing must not leave another game's in its place.</summary>
    private static void MoveOrDelete(string source, string destination)
    {
        if (File.Exists(source))
            SafeFile.Move(source, destination);
        else
            SafeFile.Delete(destination);
    }
}
