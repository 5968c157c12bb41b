namespace Vexils.World.Saves.Commands;

/// <summary>Stores the account statistics outside a full save.</summary>
public sealed class SaveAccountInfoCommand : Command
{
    public static ITask Run() => new SaveAccountInfoCommand().Run<Command>();

    protected override async Task<bool> RunAsync() =>
        BinSaveManager.SerializeSection(ServiceLocator.Get<IAccountService>()) is { } data
        && (await Steps.OnWorker(() => Saves.SaveAccountInfo(data))).Success;
}

/// <summary>Stores the player's answer to the survey outside a full save.</summary>
public sealed class SaveRateGameCommand : Command
{
    public static ITask Run() => new SaveRateGameCommand().Run<Command>();

    protected override async Task<bool> RunAsync() =>
        BinSaveManager.SerializeSection(ServiceLocator.Get<IRateGameManager>()) is { } data
        && (await Steps.OnWorker(() => Saves.SaveRateGameManager(data))).Success;
}

/// <summary>Gives the saved game another picture.</summary>
public sealed class SaveScreenshotCommand(TextureHolder screenshot) : AsyncTaskBase
{
    public static ITask Run(TextureHolder screenshot) => new SaveScreenshotCommand(screenshot).Run<AsyncTaskBase>();

    protected override void StartTaskAsync() =>
        Finish(ServiceLocator.Get<IBinarySaveService>().SaveScreenshot(screenshot));
}
