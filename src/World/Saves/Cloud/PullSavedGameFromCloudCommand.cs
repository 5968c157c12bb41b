namespace Vexils.World.Saves.Cloud;

/// <summary>Compares the cloud's saved game with the local one and, if it wins, leaves it for the next load.</summary>
public sealed class PullSavedGameFromCloudCommand(ISavedGameConflictResolver? conflictResolver = null)
    : CloudCommand(conflictResolver)
{
    protected override async Task<SavedGameConflictResolution?> RunAsync()
    {
        var local = (await Steps.FromWorker(LoadLocalMeta)).Result!;
        if (await Platform.OpenCloudSave(local.CloudName, Resolver, true) is not { Success: true, Result: { } save })
            return null;

        if (save.Metadata.IsEmpty)
        {
            Log.Info(Category, "Cloud save is empty");
            return SavedGameConflictResolution.Left;
        }

        var download = await Platform.ReadCloudSave(save);
        if (download is not { Success: true, Result: { Length: > 0 } data })
        {
            Log.Warning(Category, "Cloud save has no data");
            return download.Success ? SavedGameConflictResolution.Left : null;
        }

        var resolution = Compare(local, save.Metadata) ?? await Ask(local, save.Metadata, data);
        if (resolution is null or SavedGameConflictResolution.Right)
            return resolution is null ? null : await KeepForNextLoad(data);

        await KeepLocal(RaisedAbove(local, save.Metadata));
        return resolution;
    }

    // A game whose record is lost is still somebody's game, and a stranger to those in the cloud.
    private static SavedGameMeta LoadLocalMeta() => Saves.LoadMetadataIfExists(SaveFileType.Main, true)
        ?? SavedGameMeta.CreateNew() with
        {
            Played = Saves.IsSavedGameExistsInFile(SaveFileType.Main) != SavedGameExistsResult.NotExists,
        };

    /// <summary>Null where only the player can tell.</summary>
    private static SavedGameConflictResolution? Compare(SavedGameMeta local, SavedGameMeta cloud)
    {
        if (!local.HoldsGame || !cloud.HoldsGame)
        {
            return (local.HoldsGame, cloud.HoldsGame) switch
            {
                (true, _) => Because("No cloud saved game", SavedGameConflictResolution.Left),
                (_, true) => Because("No local saved game", SavedGameConflictResolution.Right),
                _ => Because("No local and cloud saved games", SavedGameConflictResolution.None),
            };
        }

        if (local.Uid != cloud.Uid || (local.Version >= cloud.Version && local.DeviceUid != cloud.DeviceUid))
            return null;

        return local.Version.CompareTo(cloud.Version) switch
        {
            > 0 => Because("Local save ({0}) > Cloud save ({1})", SavedGameConflictResolution.Left),
            < 0 => Because("Local save ({0}) < Cloud save ({1})", SavedGameConflictResolution.Right),
            _ => SavedGameConflictResolution.None,
        };

        SavedGameConflictResolution Because(string reason, SavedGameConflictResolution resolution)
        {
            Log.Info(Category, reason, local, cloud);
            return resolution;
        }
    }
}
