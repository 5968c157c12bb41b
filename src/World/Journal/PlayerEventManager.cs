namespace Vexils.World.Journal;

public sealed class PlayerEventManager : IPlayerEventService
{
    private const int MostEvents = 1000;
    private readonly List<PlayerEvent> playerEvents = [];

    public int GetEventsCount() => playerEvents.Count;

    public PlayerEvent GetPlayerEvent(int index) => playerEvents[index];

    public PlayerEvent NewEvent(string type)
    {
        var deed = new PlayerEvent(type, Galaxy.Instance.turn);
        playerEvents.Add(deed);
        if (playerEvents.Count > MostEvents)
            ForgetOldest();
        return deed;
    }

    public void Forget(Predicate<PlayerEvent> match) => playerEvents.RemoveAll(match);

    public void QueryEvents(List<PlayerEvent> result, Func<PlayerEvent, bool> match)
    {
        result.Clear();
        result.AddRange(playerEvents.Where(match));
    }

    public void Serialize(SaveArchive archive)
    {
        archive.Blocks(playerEvents);
    }

    /// <summary>Of the commonest kind: what is done every day must not push out what is done once.</summary>
    private void ForgetOldest()
    {
        string commonest = playerEvents.CountBy(static deed => deed.type).MaxBy(static kind => kind.Value).Key;
        playerEvents.RemoveAt(playerEvents.FindIndex(deed => deed.type == commonest));
    }
}
