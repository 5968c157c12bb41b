namespace Vexils.World.Foundation.Services;

/// <summary>The one object of a class in the process, made on first use.</summary>
public abstract class Singleton<T> where T : class, new()
{
    private static readonly Lock creation = new();
    private static T? instance;

    public static T Instance => instance ?? Create();

    public static bool isAlive => instance is not null;

    public static void ResetInstance()
    {
        instance = null;
        Create();
    }

    public static void SetInstance(T? newInstance) => instance = newInstance;

    private static T Create()
    {
        lock (creation)
            return instance ??= new T();
    }
}
