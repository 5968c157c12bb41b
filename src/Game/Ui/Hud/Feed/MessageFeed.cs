using Vexils.Game.Sound;

namespace Vexils.Game.Ui.Hud.Feed;

/// <summary>What comes into the journal, as lines that fade. The latest entries can be called up again.</summary>
public sealed class MessageFeed : Widget
{
    private const int MostLines = 3;
    private const int MostRecalled = 30;

    /// <summary>In days. What is older when the feed comes to it is only found among the recalled entries.</summary>
    private const int FreshFor = 2;

    private readonly Column lines = new() { Width = 420, Gap = Sizes.SmallGap, IgnoresInput = true };
    private readonly ScrollList entries = new() { Width = Length.Fill, MaxHeight = 560 };
    private readonly Panel history;
    private readonly Queue<PlayerMessage> waiting = [];
    private volatile bool messagesUpdated = true;

    public MessageFeed()
    {
        Position = new Vector2(Sizes.Margin, 84);
        history = new Panel
        {
            Width = 480, IsActive = false, Padding = (20, 18, 14, 24), Gap = 12,
            Items = [new TitleLabel("UI_BottomBar_TipNews".Translate(), TitleSize.Small), entries],
        };
        Add(lines, history);
        PlayerMessageManager.OnMsgAdd += MessagesUpdated;
    }

    /// <summary>Something has come since the latest entries were last called up.</summary>
    public bool HasNews { get; private set; }

    public bool IsHistoryOpen
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (value)
                OpenHistory();
            else
                history.RollUp();
        }
    }

    protected override void Update()
    {
        lines.IsActive = !history.IsActive && !UIManager.Instance.GalaxyMapUI.IsActive;
        if (!GameController.Instance.IsNotPlayerTurnDone() || UIManager.Instance.TransitionPanel.IsActive)
            return;
        if (messagesUpdated)
            UpdateMessages();
        if (lines.IsActive && lines.Children.Length < MostLines && waiting.TryDequeue(out var next) && IsFresh(next))
            Show(next);
    }

    protected override void OnDestroyed() => PlayerMessageManager.OnMsgAdd -= MessagesUpdated;

    private static IEnumerable<PlayerMessage> Journal() =>
        ServiceLocator.Get<IPlayerMessageService>().GetMessages().Values.SelectMany(kind => kind)
            .OrderBy(message => message.turn);

    /// <summary>What happened before the player's first day is history, not news.</summary>
    private static bool IsFresh(PlayerMessage message) =>
        !message.isRead
        && message.turn >= Math.Max(Galaxy.Instance.turn - FreshFor, GameController.DaysBeforePlayer);

    private void MessagesUpdated(PlayerMessage message) => messagesUpdated = true;

    private void UpdateMessages()
    {
        messagesUpdated = false;
        waiting.Clear();

        // A word from a ship close by matters more than the far galaxy's news, and may not wait behind it.
        foreach (var message in Journal().Where(IsFresh).OrderByDescending(MessageLine.IsSpoken))
            waiting.Enqueue(message);
        if (waiting.TryPeek(out var first) && MessageLine.IsSpoken(first) && lines.Children.Length >= MostLines)
            lines.Children[0].Destroy();
        HasNews |= waiting.Count > 0;
        if (IsHistoryOpen)
            Recall();
    }

    private void Show(PlayerMessage message)
    {
        message.isRead = true;
        lines.Add(new FadingMessage(message));
        if (MessageLine.IsSpoken(message))
            SoundManager.Play(SFXType.Notification);
    }

    private void OpenHistory()
    {
        GameController.Instance.WaitForOtherStars();
        lines.DestroyChildren();
        Recall();
        entries.ResetPosition();
        history.Unroll();
    }

    private void Recall()
    {
        var latest = Journal().TakeLast(MostRecalled).Reverse().ToList();
        latest.ForEach(message => message.isRead = true);
        HasNews = false;
        entries.Rows.Gap = 14;
        entries.Rows.Replace(latest.Select(message => new MessageLine(message)));
        if (latest.Count == 0)
            entries.Rows.Add(new NoteLabel("UI_BottomBar_NoNews".Translate()));
    }
}
