namespace Vexils.World.Journal;

/// <summary>Where a quest leads now, as the journal's rows say it.</summary>
public static class QuestGoals
{
    private static IQuestService Quests => ServiceLocator.Get<IQuestService>();

    /// <summary>The task is done, and one landing is left. Whoever only points the way pays nothing.</summary>
    public static bool IsRewardWaiting(QuestInfo quest) => quest is { successful: true, complete: false }
        && !Quests.IsQuorlQuest(quest.questNumber) && !Quests.IsTutorialQuest(quest.questNumber);

    /// <summary>A letter is paid for where it arrives, and a sentence or a failure earns nothing.</summary>
    public static bool IsPaidByGiver(QuestInfo quest) =>
        quest.type is not (QuestType.SendLetter or QuestType.Prison) && quest.GetStatus() != QuestStatus.Fail;

    /// <summary>Who pays the reward that waits.</summary>
    public static string Payer(QuestInfo quest) => quest.Giver.Name;

    /// <summary>Empty where there is no one place, as with the jammers.</summary>
    public static string Address(QuestInfo quest) => quest.obj switch
    {
        _ when quest.type == QuestType.JammerActivation =>
            "UI_JammerTutor_Progress".Translate() + $" {quest.targetsCounter}/"
            + QuestConfig.Instance.GetJammerActivateData(quest.questNumber).count,
        IHasSpaceport port => Address(port),
        Character ship when !IsRewardWaiting(quest) => Address(ship.CurrentStar),
        Star star when !IsRewardWaiting(quest) => Address(star),
        _ => Address(quest.Giver),
    };

    public static string Address(IHasSpaceport port) => $"{port.Name} · {Address(port.GetStar())}";

    public static string Address(Star star) => $"{star.constellation.FName} > {star.name}";
}
