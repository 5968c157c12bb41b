namespace Vexils.World.Saves;

/// <summary>One instance of each service that belongs to a game and is saved with it.</summary>
internal sealed class GameServices
{
    private readonly ISlot[] slots =
    [
        new Slot<IDominatorService>(),
        new Slot<IBoosterService>(),
        new Slot<ITutorialTasksService>(),
        new Slot<IPirateGlobalBrain>(),
        new Slot<IScenarioService>(),
        new Slot<IItemService>(),
        new Slot<ITutorialService>(),
        new Slot<ILiberatorService>(),
        new Slot<IPlayerEventService>(),
        new Slot<IQuestService>(),
        new Slot<IGlobalBrainService>(),
        new Slot<IExplorerService>(),
        new Slot<IPlayerMessageService>(),
        new Slot<IDialogLogService>(),
        new Slot<IPlanetNewsService>(),
    ];

    private GameServices() { }

    private interface ISlot
    {
        void Renew();

        IDisposable Lend();

        void Install();
    }

    public static GameServices Running() => new();

    /// <summary>New instances of the classes that are running.</summary>
    public static GameServices Fresh()
    {
        var services = new GameServices();
        Array.ForEach(services.slots, slot => slot.Renew());
        return services;
    }

    public T Get<T>()
        where T : class, IService => SlotOf<T>().Service;

    public void Renew<T>()
        where T : class, IService => SlotOf<T>().Renew();

    /// <summary>Stands in for the running services until the result is disposed.</summary>
    public IDisposable Lend()
    {
        var loans = Array.ConvertAll(slots, slot => slot.Lend());
        return new ActionOnDispose(() => Array.ForEach(loans, loan => loan.Dispose()));
    }

    public void Install() => Array.ForEach(slots, slot => slot.Install());

    private Slot<T> SlotOf<T>()
        where T : class, IService => slots.OfType<Slot<T>>().Single();

    private sealed class Slot<T> : ISlot
        where T : class, IService
    {
        public T Service { get; private set; } = ServiceLocator.Get<T>();

        public void Renew() => Service = (T)Activator.CreateInstance(Service.GetType(), nonPublic: true)!;

        public IDisposable Lend() => ServiceLocator.TemporarySet(Service);

        public void Install() => ServiceLocator.Set(Service);
    }
}
