namespace Vexils.World.Journal;

public sealed class PlayerEventManager : IPlayerEventService
{
    private const int MostEvents = 1000;
    private static readonly Guid Section = new("042f7910-574d-4b3c-85eb-05c84857d15a");

    private readonly List<PlayerEvent> playerEvents = [];

    public int GetEventsCount() => playerEvents.Count;

    public PlayerEvent GetPlayerEvent(int index) => playerEvents[index];

    public PlayerEvent NewEvent(string type)
    {
        var deed = new PlayerEvent(type, Galaxy.Instance.turn);
        playerEvents.Add(deed);
        if (playerEvents.Count > MostEvents)
            playerEvents.RemoveRange(0, playerEvents.Count - MostEvents);
        return deed;
    }

    public void QueryEvents(List<PlayerEvent> result, Func<PlayerEvent, bool> match)
    {
        result.Clear();
        result.AddRange(playerEvents.Where(match));
    }

    public void Serialize(SaveArchive archive)
    {
        archive.Section(Section);
        archive.Blocks(playerEvents);
    }
}
