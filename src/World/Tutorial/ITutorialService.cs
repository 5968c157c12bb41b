namespace Vexils.World.Tutorial;

/// <summary>The guided first flight. Until there is one, it is over before it begins.</summary>
public interface ITutorialService : IService
{
    bool playerAgreedToStartTutorial => false;

    /// <summary>The player was asked and wanted no help, so nothing insists from now on.</summary>
    bool WasDeclined => false;

    bool finished => true;

    /// <summary>While the player is being led by the hand, nobody may interrupt.</summary>
    bool GuidanceActive => false;

    bool IsTutorialActive() => false;

    int GetTutorialState() => -1;

    long GetPirateId() => 0;

    void SetPlayerAgreed(bool agreed) { }

    void StartTutorial() { }

    void FinishTutorial() { }

    void PlayerTakeLoot(SpaceContainer container) { }
}
