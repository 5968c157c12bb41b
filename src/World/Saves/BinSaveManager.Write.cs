using System.Diagnostics;

namespace Vexils.World.Saves;

public sealed partial class BinSaveManager
{
    private const int BackupDelay = 4;

    private int backupDelayLeft = BackupDelay;

    /// <summary>The state of a service for its section, or none when that fails.</summary>
    public static byte[]? SerializeSection(ISaveSectionOwner owner) =>
        Try("{0} serialization failed", owner.GetType().Name, () =>
        {
            var archive = SaveArchive.ForWriting(256);
            owner.Serialize(archive);
            return archive.ToArray();
        });

    public SaveSnapshot? TakeSnapshot(SavedGameMeta meta) => Try("Serialize game to stream failed", MainPath, () =>
    {
        using var timed = PerfTimerManager.Measure(PerfTimerType.Save);
        var watch = Stopwatch.StartNew();
        var game = SaveFileContent.GatherServices().Save(SaveSnapshot.TakeBuffer());
        Log.Debug(Category, "Serialize game Size: {0:#,###} Time: {1}ms", game.Length, watch.ElapsedMilliseconds);
        return new SaveSnapshot(meta, game, SerializeSection(Account), SerializeSection(RateGame))
        {
            Flight = GameController.Instance.player is { } player ? LastFlight.Of(player) : null,
        };
    });

    public bool SaveAll(SaveSnapshot snapshot)
    {
        var watch = Stopwatch.StartNew();
        bool saved = Try("Save all to '{0}' failed", MainPath, () => WriteSnapshot(snapshot));
        Log.Debug(Category, "Save all result: {0} Time: {1}ms", saved, watch.ElapsedMilliseconds);
        return saved;
    }

    public bool SaveMetadata(SavedGameMeta metadata, bool withScreenshot = false) =>
        Rewrite("Metadata writing to '{0}' failed", file =>
        {
            file.WriteMeta(metadata);
            if (withScreenshot)
                file.WriteScreenshot(metadata.Screenshot);
        });

    public bool SaveScreenshot(TextureHolder screenshot) =>
        Rewrite("Screenshot writing to '{0}' failed", file => file.WriteScreenshot(screenshot));

    public bool SaveAccountInfo(byte[] data) =>
        SaveSection(Account, SavedGameFileSection.AccountInfo, data, "AccountInfo writing to '{0}' failed");

    public bool SaveRateGameManager(byte[] data) =>
        SaveSection(RateGame, SavedGameFileSection.RateGame, data, "Rate game writing to '{0}' failed");

    public bool RemoveSavedGame() => Try("Remove saved game failed", MainPath, () =>
    {
        using var hold = FileLock.AcquireWriterLock(MainPath);
        var file = OpenMainToReplace();

        // Left behind, they would be taken for those of whoever comes next. On a full disk the rest needs their room.
        SafeFile.Delete(paths[SaveFileType.Backup]);
        SafeFile.Delete(paths[SaveFileType.LastGood]);

        file.WriteMeta(SavedGameMeta.CreateNew().Following(MetaOrNew(file)));
        file.RemoveSection(SavedGameFileSection.Game);
        file.RemoveSection(SavedGameFileSection.RateGame);
        file.RemoveSection(SavedGameFileSection.Screenshot);
        SafeFile.Write(MainPath, file.Bytes);
    });

    private static ISaveSectionOwner Account => ServiceLocator.Get<IAccountService>();

    private static ISaveSectionOwner RateGame => ServiceLocator.Get<IRateGameManager>();

    private static SavedGameMeta MetaOrNew(SolidSavedGameFile file) =>
        file.IsIntact(SavedGameFileSection.Meta) ? file.ReadMeta() : SavedGameMeta.CreateNew();

    private static bool TryWriteSection(SolidSavedGameFile file, SavedGameFileSection section, byte[]? data) =>
        data is not null && Try("{0} writing failed", section.ToString(), () => file.WriteSection(section, data));

    // The new file starts from the old one, so that a small section that cannot be written now keeps its last state.
    private void WriteSnapshot(SaveSnapshot snapshot)
    {
        using var hold = FileLock.AcquireWriterLock(MainPath);
        var file = OpenMainToReplace();
        BackUpIfDue(file);

        var meta = snapshot.Meta.Following(MetaOrNew(file));
        Log.Debug(Category, "Write metadata {1} to '{0}'", MainPath, meta);
        file.WriteMeta(meta);
        WriteScreenshotIfItFits(file, meta.Screenshot);
        bool hasAccount = TryWriteSection(file, SavedGameFileSection.AccountInfo, snapshot.Account);
        bool hasRateGame = TryWriteSection(file, SavedGameFileSection.RateGame, snapshot.RateGame);
        file.WriteGame(snapshot.Game.Span);
        SafeFile.Write(MainPath, file.Bytes, paths.TmpFilePath);
        snapshot.Flight?.Note(meta);

        if (hasAccount)
            Account.Saved();

        if (hasRateGame)
            RateGame.Saved();
    }

    private static void WriteScreenshotIfItFits(SolidSavedGameFile file, TextureHolder screenshot)
    {
        try
        {
            file.WriteScreenshot(screenshot);
        }
        catch (EndOfStreamException error)
        {
            Log.Warning(Category, "{0}", error.Message);
        }
    }

    /// <summary>
    /// The main file for a write that replaces its game. One that cannot be read, yet or any more, is set aside first.
    /// </summary>
    private SolidSavedGameFile OpenMainToReplace()
    {
        var file = OpenIfSound(MainPath);
        if (file is not { IsGameDamaged: false, IsGameNewer: false } && !CopyToBroken(SaveFileType.Main))
            throw new IOException("The unreadable save could not be set aside");

        return file ?? new SolidSavedGameFile();
    }

    // The old game is copied rather than moved, so there is never a moment without a main file.
    private void BackUpIfDue(SolidSavedGameFile old)
    {
        if (old.IsIntact(SavedGameFileSection.Game) && backupDelayLeft-- <= 0 && CopyMainTo(SaveFileType.Backup))
            backupDelayLeft = BackupDelay;
    }

    private bool SaveSection(ISaveSectionOwner owner, SavedGameFileSection section, byte[] data, string failure)
    {
        if (!owner.Modified)
            return true;

        bool saved = Rewrite(failure, file =>
        {
            var meta = MetaOrNew(file);
            file.WriteMeta(file.IsIntact(SavedGameFileSection.Meta) ? meta.OnThisDevice().Following(meta) : meta);
            file.WriteSection(section, data);
        });
        if (saved)
            owner.Saved();

        return saved;
    }

    // A file with a damaged header is left alone: made valid but empty, it would hide the good copies beside it. So is
    // one of a later version, whose small sections may hold more than this one knows.
    private bool Rewrite(string failure, Action<SolidSavedGameFile> change) => Try(failure, MainPath, () =>
    {
        using var hold = FileLock.AcquireWriterLock(MainPath);
        RestoreMissingMain();
        var file = OpenIfExists(MainPath) ?? new SolidSavedGameFile();
        if (file.IsGameNewer)
            throw new NewerVersionException("A later version of the game has written the file");

        change(file);
        SafeFile.Write(MainPath, file.Bytes);
    });
}
