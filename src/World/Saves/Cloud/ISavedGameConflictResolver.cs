namespace Vexils.World.Saves.Cloud;

public interface ISavedGameConflictResolver
{
    ITask<SavedGameConflictResolution> ResolveConflist(
        SavedGameMeta leftSave, bool leftIsLocal, SavedGameMeta rightSave, bool rightIsLocal);
}
