namespace Vexils.World.Saves.Cloud;

/// <summary>
/// What fetching and sending the saved game share. The cloud's bytes reach the save folder only once they have won,
/// because the next load takes whatever lies there; and a question that stays unanswered changes nothing anywhere.
/// </summary>
public abstract class CloudCommand(ISavedGameConflictResolver? conflictResolver) : TaskBase<SavedGameConflictResolution>
{
    protected const LogCategoryType Category = LogCategoryType.CloudSave;

    protected static IBinarySaveService Saves => ServiceLocator.Get<IBinarySaveService>();

    protected static ISocialPlatformService Platform => ServiceLocator.Get<ISocialPlatformService>();

    protected ISavedGameConflictResolver Resolver { get; } = conflictResolver ?? new ManualSavedGameConflictResolver();

    /// <summary>The side that won, or null for a failure.</summary>
    protected abstract Task<SavedGameConflictResolution?> RunAsync();

    protected sealed override async void StartTask()
    {
        SavedGameConflictResolution? resolution = null;
        try
        {
            resolution = await RunAsync();
        }
        catch (Exception error)
        {
            Log.Exception(Category, error, "{0} failed", TaskName);
        }

        if (resolution is SavedGameConflictResolution.Left or SavedGameConflictResolution.Right)
        {
            Log.Info(Category, "Conflict resolved in favor {0} save.", resolution == SavedGameConflictResolution.Left
                ? "LEFT" : "RIGHT");
        }

        Finish(resolution.HasValue, resolution.GetValueOrDefault());
    }

    /// <summary>
    /// The local record numbered past the cloud's, where it would otherwise look like the older of the two.
    /// </summary>
    protected static SavedGameMeta? RaisedAbove(SavedGameMeta local, SavedGameMeta cloud) =>
        local.Uid == cloud.Uid && cloud.Version >= local.Version ? local with { Version = cloud.Version + 1 } : null;

    /// <summary>Another captain may have come to the main file meanwhile, whose record is not this one.</summary>
    protected static ITask KeepLocal(SavedGameMeta? raised) => Steps.OnWorker(() =>
    {
        Saves.RemoveSaveGameFileByType(SaveFileType.Cloud);
        return raised is null || Saves.LoadMetadataIfExists(SaveFileType.Main, false)?.Uid != raised.Uid
            || Saves.SaveMetadata(raised);
    });

    protected static async Task<SavedGameConflictResolution?> KeepForNextLoad(byte[] cloudData)
    {
        string path = Saves.GetSavedGamePath(SaveFileType.Cloud);
        if ((await BasicAsyncTask.SimpleRun(() => SafeFile.Write(path, cloudData))).Success)
            return SavedGameConflictResolution.Right;

        Log.Fatal(Category, "Saving cloud save to file {0} failed", path);
        return null;
    }

    /// <summary>The resolver's choice, or null when it makes none.</summary>
    protected async Task<SavedGameConflictResolution?> Ask(SavedGameMeta local, SavedGameMeta cloud, byte[] cloudData)
    {
        Log.Info(Category, "Conflict between local ({0}) and cloud ({1})", local, cloud);
        var picture = await Steps.FromWorker(() => new SolidSavedGameFile(cloudData).ReadScreenshotIfIntact());
        var answer = await Resolver.ResolveConflist(
            local, true, cloud with { Screenshot = picture.Result ?? TextureHolder.None }, false);
        return answer.Result == SavedGameConflictResolution.None ? null : answer.Result;
    }
}
