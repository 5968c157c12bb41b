namespace Vexils.World.Talks.Marks;

/// <summary>Asks now and then how the player likes the game. It has a section of its own in the save file.</summary>
public interface IRateGameManager : IService, ISaveSectionOwner
{
    /// <summary>The moment is a good one, and whoever speaks next may ask.</summary>
    bool TimeToRate { get; }

    /// <summary>Adds the question to what a government can be talked to about.</summary>
    void InjectToPlanetDialog(DialogContext talk);

    /// <summary>Whoever was away for a minute begins a new sitting, and may be asked again.</summary>
    void ComeBack(float secondsAway);

    /// <summary>Makes the question due now.</summary>
    void ForceTimeToRate();
}
