namespace Vexils.World.Saves.Commands;

/// <summary>Another captain flies on, and the last one waits.</summary>
public sealed class ChangeCaptainCommand(Guid game) : Command
{
    /// <summary>Until then the save has only been moved, and nothing is known against it.</summary>
    public bool IsLoading { get; private set; }

    protected override async Task<bool> RunAsync()
    {
        var change = Steps.OnWorker(() =>
        {
            Saves.AwaitReading();
            return Saves.BringBack(game);
        });
        if (!(await change.BehindWaitPanel()).Success)
            return false;

        // Meanwhile the captain may have flown on another computer.
        if (ServiceLocator.Get<ISocialPlatformService>().IsAuthenticated)
            await new PullSavedGameFromCloudCommand().Run();
        IsLoading = true;
        return (await new LoadGameCommand().Run()).Success;
    }
}
