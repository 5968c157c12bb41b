namespace Vexils.World.Saves.Cloud;

/// <summary>Asks the player.</summary>
public sealed class ManualSavedGameConflictResolver : ISavedGameConflictResolver
{
    private int numberOfConflict;

    public ITask<SavedGameConflictResolution> ResolveConflist(
        SavedGameMeta leftSave, bool leftIsLocal, SavedGameMeta rightSave, bool rightIsLocal)
    {
        var conflict = new SaveConflict(numberOfConflict++, new(leftSave, leftIsLocal), new(rightSave, rightIsLocal));
        return Steps.Answer<SavedGameConflictResolution>(answered => ThreadHelper.DispatchOnMainThread(() =>
        {
            Front.Busy.PauseWait();
            Front.Notices.ShowSaveCompareWindow(conflict, resolution =>
            {
                Front.Busy.ResumeWait();
                answered(resolution);
            });
        }));
    }
}
