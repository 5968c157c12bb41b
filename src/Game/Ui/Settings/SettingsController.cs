namespace Vexils.Game.Ui.Settings;

/// <summary>The settings window. It keeps nothing itself: every choice goes to the preferences at once.</summary>
public sealed partial class SettingsController : Window
{
    /// <summary>The wait panel should be seen before the snapshot of the game holds up a frame.</summary>
    private const float SecondsBeforeSaving = .25f;
    private const float SecondsBeforeQuitting = .5f;

    private SettingsController() : base(MyPrefabType.Popup_Settings) => Rebuild();

    public enum SettingsPanelState { None, Settings, Profile, Support, Picture }

    public SettingsPanelState State { get; private set; } = SettingsPanelState.Settings;

    private static bool IsGameRunning => GameController.Instance.IsGameStarted();
    private static bool IsFirstHour => ServiceLocator.Get<ITutorialService>().IsTutorialActive();
    private static ISocialPlatformService Platform => ServiceLocator.Get<ISocialPlatformService>();

    public static void Open(SettingsPanelState tab = SettingsPanelState.None) =>
        UIManager.Instance.ShowWindow(new SettingsController())?.ChangeState(tab);

    public void ChangeState(SettingsPanelState tab)
    {
        if (tab == State || !tabs.ContainsKey(tab))
            return;
        State = tab;
        ShowPage();
    }

    private void Save(Action? then = null)
    {
        Close();
        var wait = UIManager.Instance.WaitPanel;
        wait.Play();
        bool isSaved = false;
        void Finish(bool _)
        {
            if (then is null || !isSaved)
            {
                wait.Stop();
                return;
            }

            Routines.Delay(SecondsBeforeQuitting, () =>
            {
                wait.Stop();
                then();
            });
        }
        Routines.Delay(SecondsBeforeSaving,
            () => GameController.Instance.Save(success => isSaved = success, Finish, createNewScreenshot: false));
    }

    private void FlyAlone()
    {
        Close();
        Orders.Do(new Deed(() =>
        {
            var tutorial = ServiceLocator.Get<ITutorialService>();
            tutorial.FinishTutorial();
            tutorial.SetPlayerAgreed(false);
        })
        {
            WaitsForDay = true,
        });
    }

    private static void GoToMainMenu() => new ExitToMainMenuCommand().Run().BehindWaitPanel();

    private void OnResetGame() => UIManager.Instance.ShowYesNoWindow(
        "UI_Attention_Label".Translate(), "UI_ResetGameWarning".Translate(),
        resets =>
        {
            if (!resets)
                return;
            Log.Important(LogCategoryType.UI, "PLAYER PRESSED RESET GAME BUTTON!");
            Close();
            new ResetGameProgressCommand().Run().BehindWaitPanel();
        },
        "UI_Settings_Delete".Translate(), "UI_Window_Cancel".Translate(), Icon.Skull)?.WarnOfYes();

    private void OnCloudSaveSignInButton()
    {
        Close();
        CloudSignIn.Run();
    }

    private void OnCloudSaveSignOutButton() => Platform.SignOut().OnFinish += _ =>
    {
        Platform.SetWasAutentificatedKey(false);
        EventManager.FireEvent(new SocialPlatformAuthEvent(false));
        if (!IsDestroyed)
            ShowPage();
    };
}
