namespace Vexils.Engine.Resources;

/// <summary>Assets and templates by path. Nothing lies in files: each path names the code that makes it.</summary>
public sealed class Assets
{
    private readonly Dictionary<string, Func<object>> makers = [];
    private readonly Dictionary<string, Action<SceneObject>> templates = [];
    private readonly Dictionary<string, object?> made = [];

    public void Register(string path, Func<object> make) => makers[path] = make;

    /// <param name="build">Gives a new, empty object its components and children.</param>
    public void RegisterTemplate(string path, Action<SceneObject> build) => templates[path] = build;

    /// <summary>Made at the first call and shared. A missing one is null, and stays so until a flush.</summary>
    public T? Load<T>(string path) where T : class
    {
        if (!made.TryGetValue(path, out object? asset) || asset is IDestroyable { IsDestroyed: true })
            made[path] = asset = makers.GetValueOrDefault(path)?.Invoke();
        return asset as T;
    }

    /// <summary>Null for an unknown template.</summary>
    public SceneObject? Instantiate(string path, SceneObject? parent = null)
    {
        if (!templates.TryGetValue(path, out var build))
            return null;
        var instance = new SceneObject(path[(path.LastIndexOf('/') + 1)..] + "(Clone)", parent);
        build(instance);
        return instance;
    }

    /// <summary>Releases all that was made; nobody may go on using it.</summary>
    public void Flush()
    {
        foreach (var asset in made.Values.OfType<IDisposable>())
            asset.Dispose();
        made.Clear();
    }
}
