namespace Vexils.World.Tutorial;

/// <summary>The first hour of a new captain: a quest, an ambush, a recovery, a won fight and the way home.</summary>
public interface ITutorialService : IService
{
    bool playerAgreedToStartTutorial { get; }

    /// <summary>The player was asked and wanted no help, so nothing insists from now on.</summary>
    bool WasDeclined { get; }

    bool finished { get; }

    /// <summary>The next thing that counts; none while nobody is led.</summary>
    Spot? Next { get; }

    /// <summary>
    /// Meanwhile stories don't begin, nobody asks for a mark or about repairs, and no small task is offered.
    /// </summary>
    bool IsTutorialActive();

    TutorialScenarioStates GetTutorialState();

    void SetPlayerAgreed(bool agreed);

    /// <summary>Begins in a galaxy that is ready, for whoever has agreed.</summary>
    void StartTutorial();

    /// <summary>The captain takes on the pirate.</summary>
    void TakeQuest();

    /// <summary>This is the pirate whose torpedoes the player flies into just now.</summary>
    bool IsInAmbush(Character pirate);

    /// <summary>This is the hunt that every beginner is given, without a question.</summary>
    bool IsFirstHunt(QuestInfo quest);

    /// <summary>At its end, or whenever the player wants to fly without help. The quest stays.</summary>
    void FinishTutorial();
}
