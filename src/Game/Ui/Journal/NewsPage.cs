namespace Vexils.Game.Ui.Journal;

/// <summary>The news, latest first. Most entries are short enough to stand here whole; one unfolds.</summary>
public sealed class NewsPage : JournalPage
{
    private readonly JournalList list = new("JournalNewsList");
    private readonly EntryList<PlayerMessage> news;

    /// <summary>What was new when the journal was opened stays marked until it closes.</summary>
    private readonly HashSet<PlayerMessage> unread = [];

    public NewsPage()
    {
        news = new EntryList<PlayerMessage>(message => new NewsRow(message, unread.Contains(message)))
        {
            Beside = JournalRows.RouteButton, DoubleClicked = JournalRoutes.ToEntry,
        };
        list.Add(news);
        (list.Width, list.Height) = (Length.Fill, Length.Fill);
        list.Margin = (Sizes.BesideTabs, Sizes.AbovePanels, Sizes.Margin, Sizes.BelowPanels);
        Add(list);
    }

    public override bool HasEntries => Listed().Any();

    /// <summary>Every entry that says something, whatever it is about.</summary>
    public static IEnumerable<PlayerMessage> Listed() => ServiceLocator.Get<IPlayerMessageService>().GetMessages()
        .Values.SelectMany(kind => kind).Where(message => message.text != "");

    public override void Refresh()
    {
        var latest = Listed().Reverse().OrderByDescending(message => message.turn).ToList();
        unread.UnionWith(latest.Where(message => !message.isRead));
        news.Show(latest);
        list.Note = unread.Count == 0 ? ""
            : "UI_Journal_New".Localize("<Count>", $"{unread.Count}").Coloured(Palette.Gold);
    }

    public override void Choose(object subject)
    {
        if (subject is PlayerMessage message)
            news.GoTo(message);
    }
}
