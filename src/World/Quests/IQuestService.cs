namespace Vexils.World.Quests;

/// <summary>The errands that planets give. Until they give any, nobody has one.</summary>
public interface IQuestService : IService
{
    /// <summary>False after a load whose quests named actors that do not exist.</summary>
    bool IsLoadComplete => true;

    IReadOnlyList<QuestInfo> GetActorQuests(Character actor) => [];

    void ShipDead(Character killed, Character? attacker) { }

    void PlanetLand(Character actor, Planet planet) { }

    void StationLand(Character actor, SpaceBase station) { }

    void CheckTurnEndQuest() { }

    bool IsQuorlQuest(int questNumber) => questNumber == 101;

    bool IsTutorialQuest(int questNumber) => questNumber == 100;
}
