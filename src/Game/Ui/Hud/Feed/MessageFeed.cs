using System.Runtime.CompilerServices;
using Vexils.Game.Sound;

namespace Vexils.Game.Ui.Hud.Feed;

/// <summary>What comes into the journal, as lines that fade. They don't count as read.</summary>
public sealed class MessageFeed : Widget
{
    public const float LineWidth = 420;

    private const int MostLines = 3;

    /// <summary>In days. What is older when the feed comes to it is only found in the journal.</summary>
    private const int FreshFor = 2;

    /// <summary>Bars come and go with every place; nothing is told twice.</summary>
    private static readonly ConditionalWeakTable<PlayerMessage, object> told = [];

    private readonly Column lines = new() { Width = LineWidth, Gap = Sizes.SmallGap, IgnoresInput = true };
    private readonly Queue<PlayerMessage> waiting = [];
    private volatile bool messagesUpdated = true;

    public MessageFeed()
    {
        Position = new Vector2(Sizes.Margin, 84);
        Add(lines);
        PlayerMessageManager.OnMsgAdd += MessagesUpdated;
    }

    /// <summary>A list hangs in its place.</summary>
    public bool IsCovered { get; set; }

    protected override void Update()
    {
        lines.IsActive = !IsCovered && GameScreens.Instance.Current is null;
        if (!GameController.Instance.IsGalaxyAtRest() || UIManager.Instance.TransitionPanel.IsActive)
            return;
        if (messagesUpdated)
            UpdateMessages();
        if (lines.IsActive && lines.Children.Length < MostLines && waiting.TryDequeue(out var next) && IsFresh(next))
            Show(next);
    }

    protected override void OnDestroyed() => PlayerMessageManager.OnMsgAdd -= MessagesUpdated;

    /// <summary>What happened before the player's first day is history, not news.</summary>
    private static bool IsFresh(PlayerMessage message) =>
        !message.isRead && message.text != "" && !told.TryGetValue(message, out _)
        && message.turn >= Math.Max(Galaxy.Instance.turn - FreshFor, GameController.DaysBeforePlayer);

    /// <summary>
    /// Whoever lost a quest or was paid for it has heard so. Of one that waits for its reward, news says more than its
    /// old words.
    /// </summary>
    private static bool IsToldElsewhere(PlayerMessage message, List<PlayerMessage> entries) =>
        MessageGroups.IsOver(message) || (message is QuestMessage { currentState: not QuestState.InProgress } quest
            && entries.Exists(other => other is NewsMessage news && news.sourceObject == quest.hostPlanet
                && news.turn == quest.turn));

    private void MessagesUpdated(PlayerMessage message) => messagesUpdated = true;

    private void UpdateMessages()
    {
        messagesUpdated = false;
        waiting.Clear();

        // A word from a ship close by matters more than the far galaxy's news, and may not wait behind it.
        List<PlayerMessage> entries =
            [.. ServiceLocator.Get<IPlayerMessageService>().GetMessages().Values.SelectMany(kind => kind)];
        var fresh = entries.Where(message => IsFresh(message) && !IsToldElsewhere(message, entries))
            .OrderByDescending(MessageLine.IsSpoken).ThenBy(message => message.turn);
        foreach (var message in fresh)
            waiting.Enqueue(message);
        if (waiting.TryPeek(out var first) && MessageLine.IsSpoken(first) && lines.Children.Length >= MostLines)
            lines.Children[0].Destroy();
    }

    private void Show(PlayerMessage message)
    {
        told.Add(message, message);
        lines.Add(new FadingMessage(message));
        if (MessageLine.IsSpoken(message))
            SoundManager.Play(SFXType.Notification);
    }
}
