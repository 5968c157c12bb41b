using System.Diagnostics.CodeAnalysis;

namespace Vexils.World.Quests;

/// <summary>The quests that planets offer, and those that were taken, whatever became of them.</summary>
public interface IQuestService : IService
{
    /// <summary>False after a load whose offers were made to actors that do not exist.</summary>
    bool IsLoadComplete { get; }

    /// <summary>In the order in which they were taken; empty for whoever never took one.</summary>
    IReadOnlyList<QuestInfo> GetActorQuests(Character actor);

    bool HasQuests(Character actor) => GetActorQuests(actor).Count > 0;

    int QuestsCount(Character actor, QuestStatus status);

    /// <summary>The player's quest that a journal entry speaks of.</summary>
    QuestInfo? GetPlayerQuestInfo(int num, int turn, QuestType type);

    /// <summary><see cref="QuestStatus.Unknown"/> when there is no such quest.</summary>
    QuestStatus GetPlayerQuestStatus(int num, int turn, QuestType type) =>
        GetPlayerQuestInfo(num, turn, type)?.GetStatus() ?? QuestStatus.Unknown;

    bool IsTutorialQuest(int questNumber) => questNumber == QuestService.TutorialQuest;

    bool IsQuorlQuest(int questNumber) => questNumber == QuestService.QuorlQuest;

    /// <summary>
    /// Makes the planet's offer of the day and leaves it in its <c>currentQuest</c>, or says why there is none.
    /// </summary>
    bool CreateNewQuest(
        Planet hostPlanet, Character self, [NotNullWhen(true)] out QuestInfo? newQuest, out string txt);

    /// <param name="questDifficultyLevel">The steps by which the player made it harder, negative for easier.</param>
    void QuestAccept(Character actor, QuestInfo newQuest, int questDifficultyLevel);

    /// <summary>A sentence is served by fighting.</summary>
    void AcceptPrisonQuest(Character actor, Planet hostPlanet, int duration);

    /// <summary>The first quest of a captain who is shown how it all goes.</summary>
    void TakeFirstHunt(Character actor, Planet hostPlanet, Character prey);

    /// <summary>Only in port, where the reward will be paid.</summary>
    void AcceptJammerActivateQuest(Character actor);

    /// <summary>
    /// What the quest pays now, or has paid: a convict gets less, a booster doubles it, and a lost one pays nothing.
    /// </summary>
    int GetReward(Character actor, QuestInfo quest) => QuestService.PayFor(actor, quest);

    /// <summary>The thing to be delivered, as long as it is aboard.</summary>
    UselessItem? GetParcel(Character actor, QuestInfo quest) => QuestService.FindParcel(actor, quest);

    /// <summary>What a quest says now, its pay and days included.</summary>
    /// <param name="tip">0 for the task, 1 for the thanks, 2 for the thanks for a ship lost after its quest.</param>
    string QuestText(Character actor, QuestInfo quest, int tip);

    /// <summary>What the port has to say about the quests that ended with this landing. It says so once.</summary>
    string GetGovermentText();

    /// <summary>Once a day, for deadlines.</summary>
    void CheckTurnEndQuest();

    /// <summary>In the evening, when it shows who has spent the day on guard.</summary>
    void EndDayOfWatches();

    void ShipDead(Character killed, Character? attacker);

    /// <summary>The player has turned a jammer on.</summary>
    void ActivateJammer();

    /// <summary>The player has taken a program out, and the same jammer may be turned on anew.</summary>
    void DeactivateJammer();

    void PlanetLand(Character actor, Planet planet);

    void StationLand(Character actor, SpaceBase station);

    // The tutorial points to places with a quest of its own, one at a time.
    void GiveTutorialFlyToHomePlanetQuest();

    void GiveTutorialGoToPlanet(Planet targetPlanet);

    void GiveTutorialFlyToPlanetWithMedicine(Planet targetPlanet);

    void GiveTutorialFlyToHomeScienceBase();

    void GiveTutorialFlyToMedStationQuest();

    void FinishTutorialQuest();
}
