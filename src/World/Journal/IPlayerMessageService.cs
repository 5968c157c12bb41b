namespace Vexils.World.Journal;

/// <summary>The player's inbox: quests, probes and news, oldest first.</summary>
public interface IPlayerMessageService : IService, ISerializable
{
    PlayerMessage Add(PlayerMessage message);

    PlayerMessage AddNewsMessage(string text, SuperClass? source = null, string? key = null);

    PlayerMessage AddNewsMessageWithTurn(string text, int turn, SuperClass? source = null, string? key = null);

    PlayerMessage AddExploreNews(string text, SuperClass? source = null, string? key = null);

    /// <summary>A planet has one entry, however many probes circle it.</summary>
    PlayerMessage AddExplorerMessage(Planet planet, SuperClass? source, string? key);

    /// <summary>A quest has one entry, which moves to the end whenever it changes.</summary>
    PlayerMessage AddQuestMessage(QuestState state, string text, QuestInfo quest);

    void DeleteMessage(PlayerMessage message);

    void RemoveQuestMessage(int questNumber, QuestType type);

    void RemoveExploreMessage(Planet planet);

    void RemoveOldMessages();

    /// <summary>A copy that the caller may keep. A kind without entries has no key.</summary>
    Dictionary<PlayerMsgType, List<PlayerMessage>> GetMessages();

    bool HaveMessage(string key);

    /// <summary>Copies nothing, for a mark that asks in every frame.</summary>
    bool HasUnread(PlayerMsgType type);
}
