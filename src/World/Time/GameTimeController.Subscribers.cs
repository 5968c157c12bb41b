namespace Vexils.World.Time;

public sealed partial class GameTimeController
{
    private static readonly List<IRoflPriority> eventList = [];

    /// <summary>Subscribers are called in the order of their last subscription.</summary>
    public static void Subscribe(IRoflPriority subscriber)
    {
        eventList.Remove(subscriber);
        eventList.Add(subscriber);
    }

    public static void Unsubscribe(IRoflPriority subscriber) => eventList.Remove(subscriber);

    public static void RunPlayerTurnStart(int turn)
    {
        foreach (var subscriber in eventList.ToArray())
            Guarded(() => subscriber.OnPlayerTurnStart(turn));
        Guarded(static () => EventManager.FireEvent(new PlayerTurnStartEvent()));
    }

    public static void RunPlayerTurnEnd()
    {
        foreach (var subscriber in eventList.ToArray())
            Guarded(subscriber.OnPlayerTurnEnd);
        Guarded(static () => EventManager.FireEvent(new PlayerTurnEndEvent()));
    }
}
