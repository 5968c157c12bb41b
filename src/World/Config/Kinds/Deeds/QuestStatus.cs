namespace Vexils.World.Config.Kinds.Deeds;

public enum QuestStatus
{
    Finished,
    InProgress,
    Fail,
    Unknown,
}
