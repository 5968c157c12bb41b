using Vexils.Game.Sound;

namespace Vexils.Game.Ui.MainMenu;

/// <summary>The title screen. Its one gold button goes on with the saved game, or begins a new one.</summary>
public sealed partial class UIMainMenu : Menu
{
    private bool saveBroken, isConflictOpen;

    /// <summary>Set while nobody flies: whoever did last then goes on.</summary>
    private SavedGameMeta? nextToFly;

    public UIMainMenu()
    {
        Build();
        MusicPlayer.Play(MusicTrack.MAIN_MENU);
        cloudSaveWarning.IsActive = Platform is { IsAvailable: true, IsAuthenticated: false };
        EventManager.AddListener<SocialPlatformAuthEvent>(OnSocialPlatformAuthEvent);
        UpdateNewGameStatus();
    }

    /// <summary>
    /// From the click to the end of the menu, or until it turns out that nothing begins. Nothing else can be clicked
    /// meanwhile: another language would bring a new menu, in which a second game could be begun.
    /// </summary>
    private bool IsBeginning
    {
        get => IgnoresInput;
        set => IgnoresInput = value;
    }

    private static IBinarySaveService Saves => ServiceLocator.Get<IBinarySaveService>();
    private static ISocialPlatformService Platform => ServiceLocator.Get<ISocialPlatformService>();

    /// <summary>A copy from the cloud that holds no game must not silently push aside the game that is here.</summary>
    private static bool HasConflict => Saves.IsSavedGameFileExists(SaveFileType.Cloud)
        && Saves.IsSavedGameExistsInFile(SaveFileType.Main) == SavedGameExistsResult.Exists
        && Saves.IsSavedGameExistsInFile(SaveFileType.Cloud) == SavedGameExistsResult.NotExists;

    public void UpdateNewGameStatus()
    {
        bool hasConflict = HasConflict, hasGame = hasConflict || LoadGameCommand.IsSavedGameExists;
        saveBroken &= hasGame;
        nextToFly = hasGame ? null : Saves.FindWaiting().FirstOrDefault();
        bool canContinue = nextToFly is not null || (hasGame && !saveBroken);
        ShowSave(canContinue, nextToFly ?? (canContinue ? Saves.LoadMetadataIfExists(SaveFileType.Main, false) : null));
        if (hasConflict && !isConflictOpen)
            AskWhichGameToKeep();
    }

    protected override void OnDestroyed() => EventManager.RemoveListenersByTarget(this);

    private void AskWhichGameToKeep()
    {
        if (Saves.LoadMetadata(SaveFileType.Main, true) is not { } main)
            return;
        if (Saves.LoadMetadata(SaveFileType.Cloud, true) is not { } cloud)
            return;
        isConflictOpen = true;
        new ManualSavedGameConflictResolver().ResolveConflist(main, true, cloud, true).OnFinish += choice =>
        {
            isConflictOpen = false;
            bool isSettled = choice.Result switch
            {
                SavedGameConflictResolution.Left => Saves.RemoveSaveGameFileByType(SaveFileType.Cloud),
                SavedGameConflictResolution.Right =>
                    Saves.CopyMainTo(SaveFileType.Backup) && Saves.RemoveSaveGameFileByType(SaveFileType.Main),
                _ => false,
            };
            if (isSettled && !IsDestroyed)
                UpdateNewGameStatus();
        };
    }

    private void OnPlayButton()
    {
        if (IsBeginning)
            return;
        if (saveBroken)
        {
            AskAboutBrokenSave();
            return;
        }
        IsBeginning = true;
        Front.Telemetry.LogEvent("STARTSCREEN_PRESSEDPLAYBUTTON");
        if (HasConflict)
            Load(new LoadGameCommand(SaveFileType.Main));
        else if (LoadGameCommand.IsSavedGameExists)
            Load(new LoadGameCommand());
        else if (nextToFly is { } captain)
            Load(new ChangeCaptainCommand(captain.Uid));
        else
            BeginAnew();
    }

    private void FlyOn(SavedGameMeta captain)
    {
        if (IsBeginning)
            return;
        (IsBeginning, saveBroken) = (true, false);
        bool isFlying = (Saves.LoadMetadataIfExists(SaveFileType.Main, false)?.Uid ?? Guid.Empty) == captain.Uid;
        Load(isFlying ? new LoadGameCommand() : new ChangeCaptainCommand(captain.Uid));
    }

    private void Load(Command command) => command.Run().OnFinish += load =>
    {
        if (load.Success || IsDestroyed)
            return;
        bool hasLoaded = command is not ChangeCaptainCommand { IsLoading: false };
        (IsBeginning, saveBroken) = (false, hasLoaded && LoadGameCommand.IsSavedGameExists);
        UpdateNewGameStatus();
    };

    private void AskAboutBrokenSave() => UIManager.Instance.ShowYesNoWindow(
        "UI_BrokenSave_ResetGame_Title".Translate(), "UI_BrokenSave_AskResetGame".Translate(),
        startsAnew =>
        {
            if (startsAnew)
                OnNewGameButton();
        },
        "UI_BrokenSave_ResetGame".Translate(), "UI_BrokenSave_WaitUpdate".Translate());

    /// <summary>Whoever flies now waits under "Load" as soon as there is a new captain.</summary>
    private void OnNewGameButton()
    {
        if (IsBeginning)
            return;
        IsBeginning = true;
        BeginAnew();
    }

    private void BeginAnew() => new NewGameCommand().Run().OnFinish += begun => IsBeginning = begun.Success;

    private static void OnCloudSaveWarningButton() => UIManager.Instance.ShowYesNoWindow(null,
        "UI_MainMenu_CloudSaveWarning_Text".Translate(),
        signsIn =>
        {
            if (signsIn)
                CloudSignIn.Run();
        },
        "UI_MainMenu_CloudSaveWarning_Ok".Translate(), "UI_MainMenu_CloudSaveWarning_Cancel".Translate());

    private void OnSocialPlatformAuthEvent(SocialPlatformAuthEvent e)
    {
        cloudSaveWarning.IsActive = !e.Success;
        UpdateNewGameStatus();
    }
}
