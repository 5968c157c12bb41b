namespace Vexils.World.Tutorial;

/// <summary>Sets no tasks, and hands on what a save holds of them.</summary>
public sealed class SilentTutorialTasks : ITutorialTasksService, ISerializable
{
    private List<string> tasks = [];
    private List<uint> states = [];
    private bool skipCubitTasksProcessed;

    public void Serialize(SaveArchive archive)
    {
        if (archive.Version < 24)
            return;

        archive.Texts(ref tasks);
        if (archive.Version == 24)
        {
            // Those that were rewarded, apart from those that were done.
            archive.Texts([]);
            if (archive.IsReading)
                tasks.Clear();

            return;
        }

        archive.Values(ref states);
        if (archive.Version >= 35)
            archive.Value(ref skipCubitTasksProcessed);
    }
}
