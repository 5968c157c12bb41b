using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.Journal;

/// <summary>What the captain promised, what is new, who said what, and where the probes are.</summary>
public sealed class UIJournalPanel : GameScreen
{
    private readonly SideTabs tabs = new();
    private readonly Dictionary<JournalStates, (PennantToggle Tab, JournalPage Page)> pages = [];
    private readonly Label empty = new NoteLabel("UI_Journal_NoQuests".Translate(), TextSize.Value)
    {
        Anchor = Anchor.Centre, IsActive = false,
    };

    private object? subject;
    private JournalStates? currentState;

    /// <param name="subject">What to open it on: a quest, an entry, a talk, a planet, or one of its tabs.</param>
    public UIJournalPanel(object? subject = null) : base(ScreenType.LOG)
    {
        this.subject = subject;
        AddPage(JournalStates.Quests, "UI_Journal_TabQuests", Icon.Journal, new QuestPage());
        AddPage(JournalStates.News, "UI_Journal_TabNews", Icon.Flag, new NewsPage());
        AddPage(JournalStates.Dialogues, "UI_Journal_TabTalks", Icon.Talk, new DialoguePage());
        AddPage(JournalStates.Research, "UI_Journal_TabProbes", Icon.Explore, new ProbePage());
        Add(pages.Values.Select(entry => entry.Page));
        Add(empty, tabs);
    }

    private static IPlayerMessageService Messages => ServiceLocator.Get<IPlayerMessageService>();

    /// <summary>In port, where the bar has no signs for what is new.</summary>
    public static bool HasNewQuest() => GameController.Instance.player?.IsLanded() == true
        && Messages.HasUnread(PlayerMsgType.Quest);

    /// <summary>Shows a tab as a click on it does.</summary>
    public void SetState(JournalStates state) => pages[state].Tab.Set(true);

    protected override void Refresh()
    {
        foreach (var (tab, page) in pages.Values)
            tab.IsActive = page.HasEntries;
        if (currentState is { } state && pages[state].Page.HasEntries)
            pages[state].Page.Refresh();
        else
            ShowFirst();
        empty.IsActive = !pages.Values.Any(entry => entry.Page.HasEntries);
        MarkNews();
    }

    private static JournalStates? TabOf(object? subject) => subject switch
    {
        JournalStates state => state,
        QuestInfo or QuestMessage => JournalStates.Quests,
        Planet or ExploreMessage => JournalStates.Research,
        PlayerMessage => JournalStates.News,
        ChatLogData => JournalStates.Dialogues,
        _ => null,
    };

    private void AddPage(JournalStates state, string text, Icon icon, JournalPage page)
    {
        (page.IsActive, page.Leads) = (false, Open);
        pages[state] = (tabs.AddTab(text.Translate(), icon, () => Turn(state)).AsSpot(SpotName.Tab, state), page);
    }

    private void Open(JournalStates state, object entry)
    {
        SetState(state);
        pages[state].Page.Choose(entry);
    }

    /// <summary>What was asked for, else quests while one runs, else whatever there is.</summary>
    private void ShowFirst()
    {
        JournalStates[] order =
            [JournalStates.Dialogues, JournalStates.Research, JournalStates.Quests, JournalStates.News];
        bool hasQuest = ServiceLocator.Get<IQuestService>().QuestsCount(Player, QuestStatus.InProgress) > 0;
        var wanted = TabOf(subject) ?? (hasQuest ? JournalStates.Quests : null);
        if (wanted is { } state && pages[state].Page.HasEntries)
        {
            SetState(state);
            if (subject is not (null or JournalStates))
                pages[state].Page.Choose(subject);
        }
        else if (order.Where(other => pages[other].Page.HasEntries).Take(1).ToList() is [var first])
        {
            SetState(first);
        }

        subject = null;
    }

    private void Turn(JournalStates state)
    {
        currentState = state;
        pages[state].Page.Refresh();
        foreach (var (other, entry) in pages)
            entry.Page.IsActive = other == state;
        foreach (var message in EntriesOf(state))
            message.isRead = true;
        MarkNews();
    }

    private void MarkNews()
    {
        foreach (var (state, entry) in pages)
            entry.Tab.Face.HasNews = state != currentState && EntriesOf(state).Any(message => !message.isRead);
    }

    /// <summary>The entries in flight that a tab speaks of.</summary>
    private static IEnumerable<PlayerMessage> EntriesOf(JournalStates state) => state switch
    {
        JournalStates.Quests => Messages.GetMessages().GetValueOrDefault(PlayerMsgType.Quest, []),
        JournalStates.Research => Messages.GetMessages().GetValueOrDefault(PlayerMsgType.Explorers, []),
        JournalStates.News => NewsPage.Listed(),
        _ => [],
    };
}
