namespace Vexils.World.Saves.Commands;

/// <summary>Deletes a saved game for good, here and in the cloud.</summary>
public sealed class DeleteCaptainCommand(SavedGameMeta game) : Command
{
    protected override async Task<bool> RunAsync()
    {
        var removal = await Steps.OnWorker(() =>
            (Saves.LoadMetadataIfExists(SaveFileType.Main, false)?.Uid ?? Guid.Empty) == game.Uid
                ? Saves.RemoveSavedGame()
                : Saves.RemoveWaiting(game.Uid));
        if (!removal.Success)
        {
            Front.Notices.ShowModalWindow("UI_DeleteFailed".Translate());
            return false;
        }

        var platform = ServiceLocator.Get<ISocialPlatformService>();
        if (platform.IsAuthenticated)
            await platform.DeleteCloudSave(game.CloudName);
        return true;
    }
}
