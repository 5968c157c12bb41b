namespace Vexils.World.Journal;

public sealed class PlayerMessageManager : IPlayerMessageService
{
    private const int NewsKept = 50;
    private readonly Lock MessageListLock = new();
    private readonly List<PlayerMessage> messageList = [];

    /// <summary>Raised on whichever thread added the entry.</summary>
    public static event Action<PlayerMessage>? OnMsgAdd;

    public PlayerMessage Add(PlayerMessage message)
    {
        lock (MessageListLock)
            messageList.Add(message);
        OnMsgAdd?.Invoke(message);
        return message;
    }

    public PlayerMessage AddNewsMessage(string text, SuperClass? source = null, string? key = null) =>
        AddNewsMessageWithTurn(text, Galaxy.Instance.turn, source, key);

    public PlayerMessage AddNewsMessageWithTurn(string text, int turn, SuperClass? source = null, string? key = null) =>
        Add(new NewsMessage(text, source, key, PlayerMsgType.News, turn));

    public PlayerMessage AddExploreNews(string text, SuperClass? source = null, string? key = null) =>
        Add(new NewsMessage(text, source, key, PlayerMsgType.Explorers, Galaxy.Instance.turn));

    public PlayerMessage AddExplorerMessage(Planet planet, SuperClass? source, string? key) =>
        Snapshot().OfType<ExploreMessage>().FirstOrDefault(entry => entry.planetExploring == planet)
        ?? Add(new ExploreMessage(planet, source, key));

    public PlayerMessage AddQuestMessage(QuestState state, string text, QuestInfo quest)
    {
        RemoveQuestMessage(quest.questNumber, quest.type);
        return Add(new QuestMessage(state, text, quest));
    }

    public void DeleteMessage(PlayerMessage message) => RemoveAll(entry => entry == message);

    public void RemoveQuestMessage(int questNumber, QuestType type) =>
        RemoveAll(entry => entry is QuestMessage quest && quest.questNumber == questNumber && quest.typeQuest == type);

    public void RemoveExploreMessage(Planet planet) =>
        RemoveAll(entry => entry is ExploreMessage probes && probes.planetExploring == planet);

    public void RemoveOldMessages() =>
        RemoveAll(Snapshot().Where(entry => entry.type == PlayerMsgType.News).SkipLast(NewsKept)
            .Where(entry => Galaxy.Instance.turn - entry.turn >= ToldNews.Season).ToHashSet().Contains);

    public Dictionary<PlayerMsgType, List<PlayerMessage>> GetMessages() =>
        Snapshot().GroupBy(entry => entry.type).ToDictionary(kind => kind.Key, kind => kind.ToList());

    public bool HaveMessage(string key) => Snapshot().Any(entry => entry.key == key);

    public bool HasUnread(PlayerMsgType type)
    {
        lock (MessageListLock)
            return messageList.Exists(entry => entry.type == type && !entry.isRead);
    }

    public void Serialize(SaveArchive archive)
    {
        archive.OwnedList(messageList);
    }

    private PlayerMessage[] Snapshot()
    {
        lock (MessageListLock)
            return [.. messageList];
    }

    private void RemoveAll(Predicate<PlayerMessage> match)
    {
        lock (MessageListLock)
            messageList.RemoveAll(match);
    }
}
