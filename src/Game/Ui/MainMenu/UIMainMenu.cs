using Vexils.Game.Sound;

namespace Vexils.Game.Ui.MainMenu;

/// <summary>The title screen. Its one gold button goes on with the saved game, or begins a new one.</summary>
public sealed partial class UIMainMenu : Menu
{
    private bool gameStarted, saveBroken, isConflictOpen;

    public UIMainMenu()
    {
        Build();
        MusicPlayer.Play(MusicTrack.MAIN_MENU);
        cloudSaveWarning.IsActive = Platform is { IsAvailable: true, IsAuthenticated: false };
        EventManager.AddListener<SocialPlatformAuthEvent>(OnSocialPlatformAuthEvent);
        UpdateNewGameStatus();
    }

    private static IBinarySaveService Saves => ServiceLocator.Get<IBinarySaveService>();
    private static ISocialPlatformService Platform => ServiceLocator.Get<ISocialPlatformService>();

    /// <summary>A copy from the cloud that holds no game must not silently push aside the game that is here.</summary>
    private static bool HasConflict => Saves.IsSavedGameFileExists(SaveFileType.Cloud)
        && Saves.IsSavedGameExistsInFile(SaveFileType.Main) == SavedGameExistsResult.Exists
        && Saves.IsSavedGameExistsInFile(SaveFileType.Cloud) == SavedGameExistsResult.NotExists;

    public void UpdateNewGameStatus()
    {
        bool hasConflict = HasConflict, canContinue = hasConflict || (LoadGameCommand.IsSavedGameExists && !saveBroken);
        ShowSave(canContinue, canContinue ? Saves.LoadMetadataIfExists(SaveFileType.Main, false) : null);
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
        if (gameStarted)
            return;
        if (saveBroken)
        {
            AskAboutBrokenSave();
            return;
        }
        gameStarted = true;
        Front.Telemetry.LogEvent("STARTSCREEN_PRESSEDPLAYBUTTON");
        if (HasConflict)
            Load(SaveFileType.Main);
        else if (LoadGameCommand.IsSavedGameExists)
            Load(null);
        else
            new NewGameCommand().Start();
    }

    private void Load(SaveFileType? copy) => new LoadGameCommand(copy).Run().OnFinish += load =>
    {
        if (load.Success || IsDestroyed)
            return;
        (gameStarted, saveBroken) = (false, true);
        UpdateNewGameStatus();
    };

    private void AskAboutBrokenSave() => UIManager.Instance.ShowYesNoWindow(
        "UI_BrokenSave_ResetGame_Title".Translate(), "UI_BrokenSave_AskResetGame".Translate(),
        waits =>
        {
            if (!waits)
                StartOver();
        },
        "UI_BrokenSave_WaitUpdate".Translate(), "UI_BrokenSave_ResetGame".Translate())?.WarnOf(false);

    private void OnNewGameButton() => UIManager.Instance.ShowYesNoWindow(
        "UI_MainMenu_NewGame".Translate(), "UI_ResetGameWarning".Translate(),
        deletes =>
        {
            if (deletes && !gameStarted)
                StartOver();
        },
        "UI_Settings_Delete".Translate(), "UI_Window_Cancel".Translate(), Icon.Skull)?.WarnOf(true);

    private void StartOver()
    {
        (gameStarted, saveBroken) = (true, false);
        new ResetGameProgressCommand().Run().BehindWaitPanel().OnFinish += _ => new NewGameCommand().Start();
    }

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
