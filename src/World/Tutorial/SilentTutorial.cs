/*
 * Passes the saved tutorial values through the archive and keeps them in fields between loading
 * and saving, with two version checks deciding which of them take part.
 */
namespace Vexils.World.Tutorial;

/// <summary>Leads nobody, and hands on what a save holds of a guided flight.</summary>
public sealed class SilentTutorial : ITutorialService, ISerializable
{
    private const int FirstSaveWithStep = 30;

    private int currentStep = -1, turnBattleWithDroidStart = -1, tutorialScenarioState = -1;
    private bool wasFinished = true, playerAgreedToStartTutorial;
    private long vcId, mcId, pirateId;

    public void Serialize(SaveArchive archive)
    {
        if (archive.SaveVersion >= FirstSaveWithStep)
            archive.Value(ref currentStep);

        // No key goes with these values, so their order must stay, and so must the bare false
        // below, which fills a place in the save without a field.
        archive.Value(ref wasFinished);
        archive.Value(ref turnBattleWithDroidStart);
        archive.Value(false);
        archive.Value(ref playerAgreedToStartTutorial);
        if (archive.Version >= 27)
        {
            archive.Value(ref tutorialScenarioState);
            archive.Value(ref vcId);
            archive.Value(ref mcId);
            archive.Value(ref pirateId);
        }
    }
}
