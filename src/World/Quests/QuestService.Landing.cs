namespace Vexils.World.Quests;

// Quests end where their reward waits.
public sealed partial class QuestService
{
    public void PlanetLand(Character actor, Planet planet) => EndQuestsAt(actor, planet, planet.rnd);

    public void StationLand(Character actor, SpaceBase station) => EndQuestsAt(actor, station, station.rnd);

    internal static int PayFor(Character actor, QuestInfo quest)
    {
        if (quest.type == QuestType.Prison || IsLetterWithoutParcel(quest) || quest.GetStatus() == QuestStatus.Fail)
            return 0;
        if (quest.type == QuestType.JammerActivation || quest.complete)
            return quest.summ;

        int sum = quest.summ;
        if (actor.GetIsConvicted())
            sum = MyRnd.Round10(sum * EconomyConfig.Instance.convictedQuestSummCoefficent);
        return quest.rewardBoosted ? MyRnd.Round10(sum * Boosters.GetMoneyBoostFactor()) : sum;
    }

    /// <summary>There, arriving is all that matters.</summary>
    private static bool IsLetterWithoutParcel(QuestInfo quest) =>
        quest.type == QuestType.SendLetter && quest.questNumber >= TutorialQuest;

    internal static UselessItem? FindParcel(Character actor, QuestInfo quest)
    {
        if (quest.type != QuestType.SendLetter || IsLetterWithoutParcel(quest))
            return null;

        string name = Config.GetSendLetterQuest(quest.questNumber).SysName;
        return (UselessItem?)actor.ship.FindInInventory(item => item is UselessItem thing && thing.sysName == name);
    }

    /// <summary>What its parcel will take up in the hold.</summary>
    internal static int ParcelSize(QuestInfo quest) =>
        quest.type != QuestType.SendLetter || IsLetterWithoutParcel(quest) ? 0
            : UselessItemsConfig.Instance.Get(Config.GetSendLetterQuest(quest.questNumber).SysName).size;

    private static bool EndsAt(Character actor, QuestInfo quest, IHasSpaceport port) => quest.type switch
    {
        QuestType.SendLetter => port == quest.obj && quest.questNumber != TutorialQuest
            && (IsLetterWithoutParcel(quest) || FindParcel(actor, quest) is not null),
        QuestType.KillShip or QuestType.DefSystem or QuestType.DefShip or QuestType.JammerActivation =>
            port == (actor.isPlayer ? quest.Giver : quest.planet) && quest.successful,
        _ => false,
    };

    private static int Experience(QuestInfo quest, int mood)
    {
        int points = Config.GetQuestPoints(quest.type);
        float level = GameUtils.LvInt(Galaxy.techLevel, points, 2 * points);
        float balance = Galaxy.DifficultyInfo(DifficultyItem.dBalance).UniversalLow;
        return MyRnd.Round10(level / balance * MyRnd.FloatRnd(0.7f, 1.5f, (Galaxy.turn + mood) / 100 + 123));
    }

    private static void ThankWithFriendship(Character actor, Planet planet)
    {
        const int GoodFriend = 70;
        planet.ChangeRelation(actor, Math.Max(0, planet.RelationToActor(actor) - GoodFriend));
        if (planet.owner == OwnerType.PirateClan && ClanCapital is { } capital
            && capital.RelationToActorType(actor) is var opinion and < RelationType.Best)
        {
            capital.SetRelationTypeToActor(actor, opinion + 1);
        }
    }

    private void EndQuestsAt(Character actor, IHasSpaceport port, int mood)
    {
        if (actor.isPlayer)
            govermentText = "";

        foreach (var quest in GetActorQuests(actor))
        {
            if (!quest.complete && EndsAt(actor, quest, port))
                EndQuest(actor, quest, port, mood);
            else if (actor.isPlayer && quest.type == QuestType.SendLetter && quest.obj == port)
                SayThatItIsLate(quest);
        }
    }

    /// <summary>Whoever waited for a parcel says once what became of it.</summary>
    private void SayThatItIsLate(QuestInfo letter)
    {
        Report(letter.special);
        letter.special = "";
    }

    private void Report(string text)
    {
        if (govermentText.Length > 0 && text.Length > 0)
            govermentText += "\n \n";
        govermentText += text;
    }

    private void EndQuest(Character actor, QuestInfo quest, IHasSpaceport port, int mood)
    {
        int paid = PayFor(actor, quest);
        quest.successful = quest.complete = true;
        if (FindParcel(actor, quest) is { } parcel)
            actor.RemoveFromStorage(parcel, destroy: true);

        actor.propMoney += paid;
        int experience = Experience(quest, mood);
        actor.IncPoints(experience, ExpType.Misc);
        if (actor.isPlayer)
        {
            if (quest.type == QuestType.KillShip && actor.owner != OwnerType.PirateClan)
                actor.IncRankPoints(RankConfig.Instance.RankPointsForHunt);
            string cut = actor.GetIsConvicted() && paid > 0 && quest.type != QuestType.JammerActivation
                ? "\n \n" + "Quest_ConvictPay".Localize("<Money>", $"{paid}") : "";
            Report($"{Thanks(quest, port)}{cut}\n \n" + LocalizationManager.ReplaceTags(
                "PlanetCongratulations_Quest_AddPoints".Translate(), "<Points>", $"{experience}"));
        }

        // The journal remembers what it was, whatever becomes of the captain.
        quest.summ = paid;
        TellHowItWent(actor, quest);
        if (port is Planet planet)
            ThankWithFriendship(actor, planet);

        if (quest.type == QuestType.JammerActivation)
        {
            Account.JammerQuestState = JammerQuestStartStates.Finished;
            Front.Telemetry.LogEvent("JAMMER_TUTOR_REWARD_GOT");
        }

        if (quest.type == QuestType.DefSystem)
            Achievements.Inc(AchievementType.GUARD);
        if (quest.type == QuestType.SendLetter)
            Achievements.Inc(AchievementType.DELIVERY);
        Achievements.Inc(AchievementType.AGENT);
        AnnounceEnd(quest);
    }

    private static string Thanks(QuestInfo quest, IHasSpaceport port)
    {
        bool isClan = port.Owner == OwnerType.PirateClan;
        string text = quest switch
        {
            { questNumber: QuorlQuest, type: QuestType.SendLetter } =>
                "QuorlQuest_Planet_QuestDeliveryCongrats".Translate(),
            { questNumber: QuorlQuest } => "QuorlQuest_Planet_KillerQuestCongrats".Translate(),
            _ when HostsWere(quest) == (isClan ? TalkYesNoAny.No : TalkYesNoAny.Yes) =>
                (isClan ? "Quest_GenericCongratPirate" : "Quest_GenericCongratCoal").Translate(),
            { special.Length: > 0 } => quest.special,
            _ => quest.congratulations,
        };
        return LocalizationManager.ReplaceTags(text,
            "<Player>", Player!.name, "<Vexil>", Player.name, "<Money>", MoneyText(quest, quest.rewardBoosted),
            "<Planet>", port.Name, "<Star>", port.GetStar().name);
    }

    /// <summary>Whether the quest was written for hosts of the clan. They may have been driven out since.</summary>
    private static TalkYesNoAny HostsWere(QuestInfo quest) => quest.type switch
    {
        _ when quest.questNumber >= TutorialQuest => TalkYesNoAny.Any,
        QuestType.SendLetter => Config.GetSendLetterQuest(quest.questNumber).OnlyPirateTo,
        QuestType.KillShip => Config.GetKillShipQuest(quest.questNumber).PlanetOnlyPirate,
        QuestType.DefSystem => Config.GetDefSystemQuest(quest.questNumber).OnlyPirate,
        QuestType.DefShip => Config.GetDefShipQuest(quest.questNumber).OnlyPirate,
        _ => TalkYesNoAny.Any,
    };
}
