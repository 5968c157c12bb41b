namespace Vexils.World.Config;

/// <summary>A tuning table: one shared instance, whose defaults are overwritten by the file of its name.</summary>
public abstract class Config<T> : IPostCreate
    where T : Config<T>, new()
{
    private static T? instance;

    public static T Instance => instance ?? Load();

    public static string Name => typeof(T).Name;

    /// <summary>Runs once after the stored values are in, to build what is derived from them.</summary>
    public virtual void Constructor()
    {
    }

    private static T Load()
    {
        T loaded = ConfigFile.Load<T>();
        loaded.Constructor();
        return Interlocked.CompareExchange(ref instance, loaded, null) ?? loaded;
    }
}
