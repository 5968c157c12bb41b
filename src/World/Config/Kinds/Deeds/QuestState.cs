namespace Vexils.World.Config.Kinds.Deeds;

/// <summary>The state of a quest's entry in the journal.</summary>
public enum QuestState
{
    InProgress,
    Done,
    Cancel,
}
