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
        StoredSettings.Apply();
        Model.Cache = new MeshCache(Path.Combine(cacheFolder, "meshes"));
        _ = new TitleScene();
        Routines.Start(AfterFirstFrame(cacheFolder));
    }

    private static IEnumerator<Wait> AfterFirstFrame(string cacheFolder)
    {
        yield return Wait.EndOfFrame;
        yield return Wait.NextFrame;
        SoundManager.Start(cacheFolder);
        GameWindow.Quitting += SoundManager.Close;
        WorldStart.Run();
        Frame.Updating += static () => WorldStart.Tick(Clock.Delta);
        UIManager.Instance.LoadMenu(UIManager.mainMenuKey);
        yield return Wait.For(Shipyard.Stock());
    }
}
