namespace Vexils.World.Journal;

/// <summary>The player's last thousand deeds, oldest first.</summary>
public interface IPlayerEventService : IService, ISerializable
{
    int GetEventsCount();

    PlayerEvent GetPlayerEvent(int index);

    /// <summary>Dated today; the caller adds the particulars.</summary>
    PlayerEvent NewEvent(string type);

    /// <summary>For what is done again and again, and of which only the last time counts.</summary>
    void Forget(Predicate<PlayerEvent> match);

    void QueryEvents(List<PlayerEvent> result, Func<PlayerEvent, bool> match);

    List<PlayerEvent> FindAll(Func<PlayerEvent, bool> match)
    {
        List<PlayerEvent> found = [];
        QueryEvents(found, match);
        return found;
    }
}
