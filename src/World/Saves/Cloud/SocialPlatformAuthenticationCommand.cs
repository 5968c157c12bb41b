using System.Diagnostics;

namespace Vexils.World.Saves.Cloud;

/// <summary>Signs the player in and brings the local and the cloud's saved game together.</summary>
public sealed class SocialPlatformAuthenticationCommand : Command
{
    public const int TIMEOUT_IN_SECONDS = 60;

    private readonly bool forceAuthenticate;
    private readonly Stopwatch stopWatch = new();

    public SocialPlatformAuthenticationCommand(bool forceAuthenticate)
    {
        this.forceAuthenticate = forceAuthenticate;
        OnFinish += _ => EventManager.FireEvent(new SocialPlatformAuthEvent(Success));
    }

    /// <summary>Lets whoever waits go on; the work under way is not stopped.</summary>
    public void ForceFail() => Finish(false);

    protected override async Task<bool> RunAsync()
    {
        stopWatch.Start();
        var platform = ServiceLocator.Get<ISocialPlatformService>();
        var signIn = await platform.Authenticate(forceAuthenticate);
        if (!signIn.Success)
        {
            Log.Error(LogCategoryType.SocialPlatform, "Authentication in social platform was failed");
            LoadAccount();
            return false;
        }

        Log.Important(LogCategoryType.SocialPlatform,
            "Authentication in social platform is successful. User id is {0}", signIn.Result);
        var pull = await new PullSavedGameFromCloudCommand().Run();
        await new FetchCaptainsCommand().Run();
        LoadAccount();
        Finish(true);
        if (pull.Success)
        {
            platform.SetWasAutentificatedKey(true);
            FollowUp(pull.Result);
        }

        return true;
    }

    private static void LoadAccount() => Saves.LoadAccountInfoIfExists(SaveFileType.Main);

    private static void FollowUp(SavedGameConflictResolution winner)
    {
        if (winner == SavedGameConflictResolution.Left && Saves.IsSavedGameFileExists(SaveFileType.Main))
            new CommitSavedGameToCloudCommand(new ForcedSavedGameConflictResolver(winner)).Start();
        else if (winner == SavedGameConflictResolution.Right && GameController.Instance.IsGameStarted())
            new ReloadGameCommand(SaveFileType.Cloud).Start();
    }
}
