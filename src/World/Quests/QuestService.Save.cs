namespace Vexils.World.Quests;

public sealed partial class QuestService
{
    // By the ids of their actors, until all actors have been read.
    private readonly List<(long Id, List<QuestInfo> Quests)> savedQuests = [];
    private readonly List<(long Id, QuestType Type)> savedTypes = [];

    public bool IsLoadComplete { get; private set; } = true;

    public void Serialize(SaveArchive archive)
    {
        savedQuests.Clear();
        savedQuests.AddRange(activeQuests.Select(entry => (entry.Key.id, entry.Value)));
        archive.Each(savedQuests, static (archive, ref entry) =>
            entry = (archive.Value(entry.Id), archive.Optionals(entry.Quests)));

        savedTypes.Clear();
        savedTypes.AddRange(lastQuestTypeMap.Select(entry => (entry.Key.id, entry.Value)));
        archive.Each(savedTypes, static (archive, ref entry) =>
            entry = (archive.Value(entry.Id), archive.Value(entry.Type)));
    }

    public void FixReferences(SaveFileContent content)
    {
        foreach (var (id, quests) in savedQuests)
        {
            if (content.FindObject(id) is Character owner)
                activeQuests[owner] = quests;
        }

        foreach (var (id, type) in savedTypes)
        {
            if (content.FindObject(id) is Character actor)
                lastQuestTypeMap[actor] = type;
            else
                IsLoadComplete = false;
        }
    }
}
