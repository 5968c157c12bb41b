namespace Vexils.World.Saves.Cloud;

/// <summary>Lets those captains wait here whom only the cloud knows.</summary>
public sealed class FetchCaptainsCommand : Command
{
    protected override async Task<bool> RunAsync()
    {
        var platform = ServiceLocator.Get<ISocialPlatformService>();
        foreach (string name in (await platform.FindCloudSaves()).Result ?? [])
        {
            if (Guid.TryParse(name, out var game) && Saves.Keeps(game))
                continue;

            var opened = await platform.OpenCloudSave(name, new ManualSavedGameConflictResolver(), false);
            if (opened.Result is { Metadata: { HoldsGame: true } meta } save && !Saves.Keeps(meta.Uid)
                && (await platform.ReadCloudSave(save)).Result is { } data)
            {
                await Steps.OnWorker(() => Saves.AddWaiting(data));
            }
        }

        return true;
    }
}
