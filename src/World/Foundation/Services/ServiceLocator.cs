namespace Vexils.World.Foundation.Services;

/// <summary>The current holder of each service interface. Holders change with every game, so never keep one.</summary>
public static class ServiceLocator
{
    public static TInterface Get<TInterface>() where TInterface : class, IService =>
        Container<TInterface>.typeInstance ?? Missing<TInterface>();

    /// <summary>Replaces the holder and disposes the former one.</summary>
    public static void Set<TInterface>(TInterface instance) where TInterface : class, IService
    {
        (Container<TInterface>.typeInstance as IDisposable)?.Dispose();
        Store(instance, "is set up");
        instance.OnInstalled();
    }

    /// <summary>Replaces the holder until the result is disposed; no holder is disposed.</summary>
    public static IDisposable TemporarySet<TInterface>(TInterface instance) where TInterface : class, IService
    {
        TInterface former = Get<TInterface>();
        Store(instance, "temporary set up");
        return new ActionOnDispose(() => Store(former, "restored"));
    }

    private static void Store<TInterface>(TInterface instance, string outcome) where TInterface : class
    {
        if (!typeof(TInterface).IsInterface)
            throw new InvalidOperationException($"{typeof(TInterface).Name} is not the interface of a service.");
        Container<TInterface>.typeInstance = instance;
        Log.Debug(LogCategoryType.Auxilary, "Service {0} as {1} ({2:X}) {3}",
            typeof(TInterface).Name, instance.GetType().Name, instance.GetHashCode(), outcome);
    }

    private static TInterface Missing<TInterface>() =>
        throw new InvalidOperationException($"There is no {typeof(TInterface).Name}.");

    private static class Container<TInterface> where TInterface : class
    {
        public static TInterface? typeInstance;
    }
}
