namespace Vexils.World.Foundation.Services;

/// <summary>The current holder of each service interface. Holders change with every game, so never keep one.</summary>
public static class ServiceLocator
{
    /// <summary>The holder; null only before start-up has registered one.</summary>
    public static TInterface Get<TInterface>() where TInterface : class, IService =>
        Container<TInterface>.typeInstance ?? Missing<TInterface>();

    /// <summary>Replaces the holder and disposes the former one.</summary>
    public static void Set<TInterface>(TInterface instance) where TInterface : class, IService
    {
        (Get<TInterface>() as IDisposable)?.Dispose();
        Store(instance, "is set up");
        instance?.OnInstalled();
    }

    /// <summary>Replaces the holder until the result is disposed; no holder is disposed.</summary>
    public static IDisposable TemporarySet<TInterface>(TInterface instance) where TInterface : class, IService
    {
        TInterface former = Get<TInterface>();
        Store(instance, "temporary set up");
        return new ActionOnDispose(() => Store(former, "restored"));
    }

    private static void Store<TInterface>(TInterface? instance, string outcome) where TInterface : class
    {
        Container<TInterface>.typeInstance = instance;
        Log.Debug(LogCategoryType.Auxilary, "Service {0} as {1} ({2:X}) {3}",
            typeof(TInterface).Name, instance?.GetType().Name, instance?.GetHashCode(), outcome);
    }

    // A class can never be stored, so its slot is always empty and the check costs a registered service nothing.
    private static TInterface Missing<TInterface>() where TInterface : class => typeof(TInterface).IsInterface
        ? null!
        : throw new InvalidOperationException(
            $"Generic argument should be an interface but found {typeof(TInterface).Name}");

    private static class Container<TInterface> where TInterface : class
    {
        public static TInterface? typeInstance;
    }
}
