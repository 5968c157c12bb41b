namespace Vexils.Game.Ui.Journal;

/// <summary>Everything the captain has taken on, with the way there: open matters first, then the newest.</summary>
public sealed class QuestPage : JournalPage
{
    private readonly JournalList list = new("JournalTasksList");
    private readonly EntryList<QuestInfo> quests = new(JournalRows.Of) { Beside = JournalRows.RouteButton };
    private readonly QuestPanel panel = new();

    public QuestPage()
    {
        list.Add(quests);
        quests.ChoiceChanged = panel.SetData;
        quests.DoubleClicked = JournalRoutes.ToQuest;
        panel.TalkWanted = talk => Leads?.Invoke(JournalStates.Dialogues, talk);
        Add(AtLeft(list), AtRight(panel));
    }

    public override bool HasEntries => ServiceLocator.Get<IQuestService>().HasQuests(Player);

    public override void Refresh()
    {
        var all = ServiceLocator.Get<IQuestService>().GetActorQuests(Player);
        quests.Show(all.Reverse().OrderBy(quest => quest.complete).ThenByDescending(quest => quest.startTurn));
        int open = all.Count(quest => !quest.complete), rewards = all.Count(QuestGoals.IsRewardWaiting);
        list.Note = "UI_Journal_Open".Localize("<Count>", $"{open}") + (rewards == 0 ? ""
            : "  ·  " + "UI_Journal_Rewards".Localize("<Count>", $"{rewards}").Coloured(Palette.Gold));
        if (quests.Chosen is { } quest)
            panel.SetData(quest);
    }

    public override void Choose(object subject)
    {
        var wanted = subject is QuestMessage message
            ? ServiceLocator.Get<IQuestService>().GetPlayerQuestInfo(
                message.questNumber, message.deadline, message.typeQuest)
            : subject as QuestInfo;
        if (wanted is not null)
            quests.GoTo(wanted);
    }
}
