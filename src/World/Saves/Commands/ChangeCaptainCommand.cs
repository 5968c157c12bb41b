namespace Vexils.World.Saves.Commands;

/// <summary>Another captain flies on, and the last one waits.</summary>
public sealed class ChangeCaptainCommand(Guid game) : Command
{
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
        return (await new LoadGameCommand().Run()).Success;
    }
}
