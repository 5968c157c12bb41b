using Vexils.Game.Sound;

namespace Vexils.Game.Ui.Settings;

/// <summary>The preferences that act on the window and the mixer. Setting one stores it and makes it so.</summary>
public static class StoredSettings
{
    private const string FullScreenKey = "FullScreen", ResolutionKey = "SceneResolution", PlaceKey = "WindowPlace";

    /// <summary>Without a graphics card, more rows than these cost too many frames.</summary>
    private const float RowsWithoutCard = 1080;

    /// <summary>In place of a resolution: as fine as the machine can draw in time.</summary>
    public const float Automatic = 0;

    public static IReadOnlyList<float> Resolutions { get; } = [Automatic, .5f, .75f, 1, 1.5f, 2];

    public static float MusicVolume
    {
        get => GameSettings.GetMusicVolume();
        set
        {
            GameSettings.SetMusicVolume(value);
            MusicPlayer.SetMusicVolume(value);
        }
    }

    public static float EffectsVolume
    {
        get => GameSettings.GetSFXVolume();
        set
        {
            GameSettings.SetSFXVolume(value);
            MusicPlayer.SetSFXVolume(value);
        }
    }

    public static bool IsFullScreen
    {
        get => PreferenceStore.GetInt(FullScreenKey) != 0;
        set
        {
            PreferenceStore.SetInt(FullScreenKey, value ? 1 : 0);

            // At the next start it also tells which display to fill.
            RememberPlace();
            GameWindow.IsFullScreen = value;
        }
    }

    /// <summary>Pixels of the scene for one of the window.</summary>
    public static float SceneResolution
    {
        get => PreferenceStore.GetFloat(ResolutionKey, Automatic);
        set
        {
            PreferenceStore.SetFloat(ResolutionKey, value);
            FitResolution();
        }
    }

    /// <summary>Once at start-up, when the window is open.</summary>
    public static void Apply()
    {
        MusicPlayer.SetMusicVolume(MusicVolume);
        MusicPlayer.SetSFXVolume(EffectsVolume);
        if (PreferenceStore.GetString(PlaceKey).Split(' ') is [var x, var y, var width, var height])
            GameWindow.Place = (Number(x), Number(y), Number(width), Number(height));
        GameWindow.Quitting += RememberPlace;
        GameWindow.IsFullScreen = IsFullScreen;
        FitResolution();
        GameWindow.Resized += FitResolution;
    }

    private static int Number(string text) => int.TryParse(text, out int number) ? number : 0;

    private static void RememberPlace()
    {
        var (x, y, width, height) = GameWindow.Place;
        if (!GameWindow.IsFullScreen && !GameWindow.IsPaused)
            PreferenceStore.SetString(PlaceKey, $"{x} {y} {width} {height}");
    }

    private static void FitResolution()
    {
        if (SceneResolution == Automatic)
        {
            AutoResolution.Start(GameWindow.HasGraphicsCard ? 1 : MathF.Min(1, RowsWithoutCard / Screen.PixelHeight));
            return;
        }

        AutoResolution.Stop();
        Camera.Resolution = SceneResolution;
    }
}
