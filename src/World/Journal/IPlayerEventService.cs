namespace Vexils.World.Journal;

/// <summary>The player's last thousand deeds, oldest first.</summary>
public interface IPlayerEventService : IService, ISerializable
{
    int GetEventsCount();

    PlayerEvent GetPlayerEvent(int index);

    /// <summary>Dated today; the caller adds the particulars.</summary>
    PlayerEvent NewEvent(string type);

    void QueryEvents(List<PlayerEvent> result, Func<PlayerEvent, bool> match);
}
