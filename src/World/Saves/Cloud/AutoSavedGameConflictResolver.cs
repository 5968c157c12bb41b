namespace Vexils.World.Saves.Cloud;

/// <summary>
/// Of two versions in the cloud, takes the one that was played further. It never judges a local save.
/// </summary>
public sealed class AutoSavedGameConflictResolver : ISavedGameConflictResolver
{
    public ITask<SavedGameConflictResolution> ResolveConflist(
        SavedGameMeta leftSave, bool leftIsLocal, SavedGameMeta rightSave, bool rightIsLocal)
    {
        if (leftIsLocal || rightIsLocal)
        {
            Log.Warning(LogCategoryType.CloudSave, "One of saves is local");
            return new SuccessfulTask<SavedGameConflictResolution>(SavedGameConflictResolution.None);
        }

        bool isRightFurther = (rightSave.Turn, rightSave.Playtime).CompareTo((leftSave.Turn, leftSave.Playtime)) > 0;
        Log.Warning(LogCategoryType.CloudSave, "{0} save chosen", isRightFurther ? "Right" : "Left");
        return new SuccessfulTask<SavedGameConflictResolution>(
            isRightFurther ? SavedGameConflictResolution.Right : SavedGameConflictResolution.Left);
    }
}
