namespace Vexils.World.Saves.Cloud;

/// <summary>
/// Sends the main file to the cloud, unless the game there wins; that one is then left for the next load.
/// </summary>
public sealed class CommitSavedGameToCloudCommand : CloudCommand
{
    public CommitSavedGameToCloudCommand(ISavedGameConflictResolver? conflictResolver = null)
        : base(conflictResolver) =>
        OnFinish += _ => EventManager.FireEvent(new SavedGameCommitToCloudEvent(Success));

    protected override async Task<SavedGameConflictResolution?> RunAsync()
    {
        if (!Platform.IsAuthenticated)
            return null;

        if (!Saves.IsSavedGameFileExists(SaveFileType.Main))
            return SavedGameConflictResolution.None;

        if (await ReadMainFile() is not { } file)
            return null;

        var local = file.ReadMeta() with { Screenshot = file.ReadScreenshotIfIntact() };
        var detector = new ConflictDetector(Resolver);
        if (await Platform.OpenCloudSave(local.CloudName, detector, true) is not { Success: true, Result: { } save })
            return null;

        var resolution = Compare(local, save.Metadata, detector.ConflictDetected);
        if (resolution is null && await Platform.ReadCloudSave(save) is { Success: true, Result: { } cloudData })
        {
            resolution = await Ask(local, save.Metadata, cloudData);
            if (resolution == SavedGameConflictResolution.Right)
                return await KeepForNextLoad(cloudData);
        }

        return resolution is not null && await Upload(save, file, local) ? resolution : null;
    }

    /// <summary>None for a file with a damaged game, which must not take the place of a good one.</summary>
    private static async Task<SolidSavedGameFile?> ReadMainFile()
    {
        string path = Saves.GetSavedGamePath(SaveFileType.Main);
        var file = (await Steps.FromWorker(() => SolidSavedGameFile.OpenForRead(path))).Result;
        if (file is { IsGameDamaged: false })
            return file;

        Log.Fatal(Category, "Loading local save from {0} failed", path);
        return null;
    }

    /// <summary>Null where only the player can tell.</summary>
    private static SavedGameConflictResolution? Compare(SavedGameMeta local, SavedGameMeta cloud, bool forced)
    {
        if (!cloud.HoldsGame)
            return SavedGameConflictResolution.None;

        if (forced || local.Uid != cloud.Uid || local.Version < cloud.Version)
            return null;

        if (local.Version == cloud.Version)
            return local.DeviceUid == cloud.DeviceUid ? SavedGameConflictResolution.None : null;

        Log.Info(Category, "Local save ({0}) > Cloud save ({1})", local, cloud);
        return SavedGameConflictResolution.Left;
    }

    private static async Task<bool> Upload(ICloudSave save, SolidSavedGameFile file, SavedGameMeta local)
    {
        var raised = RaisedAbove(local, save.Metadata);
        if (raised is not null)
            file.WriteMeta(raised);

        await KeepLocal(raised);
        Log.Debug(Category, "Cloud save data length: {0}", file.Bytes.Length);
        return (await Platform.WriteCloudSave(save, file.Bytes, raised ?? local)).Success;
    }

    /// <summary>Notices that the cloud disagreed with itself; version numbers then prove nothing.</summary>
    private sealed class ConflictDetector(ISavedGameConflictResolver resolver) : ISavedGameConflictResolver
    {
        public bool ConflictDetected { get; private set; }

        public ITask<SavedGameConflictResolution> ResolveConflist(
            SavedGameMeta leftSave, bool leftIsLocal, SavedGameMeta rightSave, bool rightIsLocal)
        {
            ConflictDetected = true;
            return resolver.ResolveConflist(leftSave, leftIsLocal, rightSave, rightIsLocal);
        }
    }
}
