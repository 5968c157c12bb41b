namespace Vexils.World.Quests;

/// <summary>Keeps every quest that was taken and sees it through to its end.</summary>
public sealed partial class QuestService : IQuestService, ISerializable, IDisposable
{
    public const int TutorialQuest = 100;
    public const int QuorlQuest = 101;

    private readonly OrderedDictionary<Character, List<QuestInfo>> activeQuests = [];

    /// <summary>What each actor was offered, every text once, the latest last.</summary>
    private readonly OrderedDictionary<Character, List<QuestOffer>> offers = [];

    private string govermentText = "";

    private static Galaxy Galaxy => Galaxy.Instance;

    private static Player? Player => GameController.Instance.player;

    private static QuestConfig Config => QuestConfig.Instance;

    private static IPlayerMessageService Journal => ServiceLocator.Get<IPlayerMessageService>();

    private static IAchievementService Achievements => ServiceLocator.Get<IAchievementService>();

    private static IBoosterService Boosters => ServiceLocator.Get<IBoosterService>();

    private static AccountInfo Account => ServiceLocator.Get<IAccountService>().GetAccountInfo();

    /// <summary>The clan's planets leave their opinion of strangers to their capital as well.</summary>
    private static Planet? ClanCapital => ServiceLocator.Get<IPirateGlobalBrain>().mainPlanet;

    public void OnInstalled() => Star.OnStarCaptured += TellWhoPaysNow;

    public void Dispose() => Star.OnStarCaptured -= TellWhoPaysNow;

    public IReadOnlyList<QuestInfo> GetActorQuests(Character actor) => activeQuests.GetValueOrDefault(actor) ?? [];

    public int QuestsCount(Character actor, QuestStatus status) =>
        GetActorQuests(actor).Count(quest => quest.GetStatus() == status);

    public QuestInfo? GetPlayerQuestInfo(int num, int turn, QuestType type) => Player is not { } player ? null
        : GetActorQuests(player).FirstOrDefault(quest =>
            quest.questNumber == num && quest.endTurn == turn && quest.type == type);

    public string GetGovermentText()
    {
        string text = govermentText;
        govermentText = "";
        return text;
    }

    private static void AnnounceEnd(QuestInfo quest) =>
        EventManager.FireEvent(new QuestEndedEvent(quest.difficulty, quest.type, quest.GetStatus()));
}
