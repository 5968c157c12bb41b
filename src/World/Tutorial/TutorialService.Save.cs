namespace Vexils.World.Tutorial;

public sealed partial class TutorialService
{
    private const int FirstSaveWithStep = 30;

    /// <summary>Of an older tutorial that nobody can finish any more.</summary>
    private int currentStep = -1;

    public void Serialize(SaveArchive archive)
    {
        if (archive.SaveVersion >= FirstSaveWithStep)
            archive.Value(ref currentStep);

        finished = archive.Value(finished);
        archive.Value(-1);
        archive.Value(ref shownRiredazDialog);
        playerAgreedToStartTutorial = archive.Value(playerAgreedToStartTutorial);
        if (archive.Version < 27)
            return;
        archive.Value(ref state);

        // Two stations that can be found when they are needed.
        archive.Value(0L);
        archive.Value(0L);
        archive.Value(ref pirateId);
    }
}
