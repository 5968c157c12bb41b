namespace Vexils.World.Config.Preferences;

/// <summary>The player's settings that belong to the computer and not to a saved game.</summary>
public static class GameSettings
{
    public const string musicVolumeKey = "MusicVolume";
    public const string sfxVolumeKey = "SFXVolume";
    public const string casualAttackKey = "SimpleAttack";
    public const string prevAttackKey = "PrevAttackType";
    public const string tutorialFinishedKey = "tutorialFinished";
    public const string languageKey = "Language";
    public const string showBrokenEquipNotification = "BrokenEquipNotification";
    public const string NeverProposeHD = "NeverProposeHD";
    public const string graphicsQualityKey = "GraphicsQuality";

    private const string AdviceKey = "AdviceFromShip";

    private static readonly string[] qualityPrefsValues = ["Low", "High"];

    public enum GraphicsQuality
    {
        Low,
        High,
        MAX_COUNT,
    }

    /// <summary>Stores the default of every setting that is missing.</summary>
    public static void Initialize()
    {
        SetMusicVolume(GetMusicVolume());
        SetSFXVolume(GetSFXVolume());
        EnableCasualAttackMode(IsCasualAttackMode());
        TutorialComplete(IsTutorialComplete());
        if (!PreferenceStore.HasKey(graphicsQualityKey))
            SetGraphicsQuality(GraphicsQuality.Low);
    }

    public static float GetMusicVolume() => PreferenceStore.GetFloat(musicVolumeKey, 1);

    public static void SetMusicVolume(float volume) => PreferenceStore.SetFloat(musicVolumeKey, volume);

    public static float GetSFXVolume() => PreferenceStore.GetFloat(sfxVolumeKey, 1);

    public static void SetSFXVolume(float volume) => PreferenceStore.SetFloat(sfxVolumeKey, volume);

    public static bool IsCasualAttackMode() => PreferenceStore.GetInt(casualAttackKey, 1) != 0;

    public static void EnableCasualAttackMode(bool enable) => SetFlag(casualAttackKey, enable);

    /// <summary>The intro is played in the simple attack mode, whatever the player has chosen.</summary>
    public static void ChangeAttackTypeOnIntroStart()
    {
        // After an intro that was left halfway, the player's choice is the one already put aside.
        bool stillForced = PreferenceStore.HasKey(prevAttackKey) && IsCasualAttackMode();
        if (PreferenceStore.HasKey(casualAttackKey) && !stillForced)
            SetFlag(prevAttackKey, IsCasualAttackMode());
        EnableCasualAttackMode(true);
    }

    public static void RestoreAttackTypeAfterIntro()
    {
        if (!PreferenceStore.HasKey(prevAttackKey))
            return;

        EnableCasualAttackMode(PreferenceStore.GetInt(prevAttackKey) != 0);
        PreferenceStore.DeleteKey(prevAttackKey);
    }

    public static bool IsTutorialComplete() => PreferenceStore.GetInt(tutorialFinishedKey) != 0;

    public static void TutorialComplete(bool complete) => SetFlag(tutorialFinishedKey, complete);

    public static bool ShowBrokenEquipNotification() => IntToBool(PreferenceStore.GetInt(showBrokenEquipNotification));

    public static bool IsFirstAskShowBrokenEquip() => !PreferenceStore.HasKey(showBrokenEquipNotification);

    public static void SetBrokenNotification(bool value) => SetFlag(showBrokenEquipNotification, value);

    /// <summary>Whether the ship's voice suggests small tasks.</summary>
    public static bool GivesAdvice() => PreferenceStore.GetInt(AdviceKey, 1) != 0;

    public static void SetAdvice(bool value) => SetFlag(AdviceKey, value);

    public static void SetGraphicsQuality(GraphicsQuality quality) =>
        PreferenceStore.SetString(graphicsQualityKey, qualityPrefsValues[(int)quality]);

    public static int BoolToInt(bool value) => value ? 1 : 0;

    public static bool IntToBool(int value) => value == 1;

    private static void SetFlag(string key, bool value) => PreferenceStore.SetInt(key, BoolToInt(value));
}
