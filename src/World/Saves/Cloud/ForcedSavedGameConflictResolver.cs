namespace Vexils.World.Saves.Cloud;

/// <summary>Gives an answer that is already known.</summary>
public sealed class ForcedSavedGameConflictResolver(SavedGameConflictResolution resolution) : ISavedGameConflictResolver
{
    public ITask<SavedGameConflictResolution> ResolveConflist(
        SavedGameMeta leftSave, bool leftIsLocal, SavedGameMeta rightSave, bool rightIsLocal) =>
        new SuccessfulTask<SavedGameConflictResolution>(resolution);
}
