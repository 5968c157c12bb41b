using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Stages;
using Vexils.Game.Sound;

namespace Vexils.Game.Start;

/// <summary>From nothing to the title screen.</summary>
public static class Launch
{
    private const string Title = "Vexils";
    private const int FirstWidth = 1600, FirstHeight = 900;

    /// <summary>
    /// A card has power to spare for smooth edges; without one, more rows than these cost too many frames.
    /// </summary>
    private const float ResolutionWithCard = 1.5f, RowsWithoutCard = 810;

    public static void Run()
    {
        Problems.Reported += (message, error) => Log.Error(LogCategoryType.HostLog, "{0} {1}", message, error);
        GameWindow.Open(Title, FirstWidth, FirstHeight);
        Begin(UserFolders.Cache);
        GameWindow.Run();
    }

    /// <summary>Does only what the first frame needs; all else follows on later frames and on workers.</summary>
    public static void Begin(string cacheFolder)
    {
        Camera.Resolution = GameWindow.HasGraphicsCard
            ? ResolutionWithCard
            : MathF.Min(1, RowsWithoutCard / Screen.PixelHeight);
        Model.Cache = new MeshCache(Path.Combine(cacheFolder, "meshes"));
        Frame.Updating += FollowFullScreenKey;
        _ = new TitleScene();
        Routines.Start(AfterFirstFrame(cacheFolder));
    }

    private static IEnumerator<Wait> AfterFirstFrame(string cacheFolder)
    {
        yield return Wait.EndOfFrame;
        yield return Wait.NextFrame;
        SoundManager.Start(cacheFolder);
        GameWindow.Quitting += SoundManager.Close;
        MusicPlayer.Play(MusicTrack.MAIN_MENU);
        yield return Wait.For(Shipyard.Stock());
    }

    private static void FollowFullScreenKey()
    {
        if (Keyboard.WentDown(Key.F11)) GameWindow.IsFullScreen = !GameWindow.IsFullScreen;
    }
}
