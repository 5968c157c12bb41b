namespace Vexils.Engine.Scenes;

/// <summary>Shows one named scene at a time. Objects outside of it survive the change.</summary>
public sealed class SceneLoader
{
    private readonly Dictionary<string, Func<Scene, IEnumerable<float>>> builders = [];
    private Routine? loading;

    public Scene? Current { get => field.OrNull(); private set; }
    public bool IsLoading => loading is { IsRunning: true };
    public float Progress { get; private set; }

    /// <param name="build">Fills the scene, and yields its progress from 0 to 1 wherever a frame may end.</param>
    public void Register(string name, Func<Scene, IEnumerable<float>> build) => builders[name] = build;

    /// <summary>The old scene is gone before the new one is begun, which stays hidden until it is whole.</summary>
    public Routine Load(string name)
    {
        var build = builders[name];
        Unload();
        Current = new Scene(name) { IsActive = false };
        return loading = Routines.Start(Build(Current, build));
    }

    public void Unload()
    {
        loading?.Stop();
        Current?.Destroy();
        Progress = 0;
    }

    private IEnumerator<Wait> Build(Scene scene, Func<Scene, IEnumerable<float>> build)
    {
        foreach (var progress in build(scene))
        {
            Progress = progress;
            yield return Wait.NextFrame;
        }
        Progress = 1;
        scene.IsActive = true;
    }
}
