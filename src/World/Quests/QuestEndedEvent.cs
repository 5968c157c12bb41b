namespace Vexils.World.Quests;

/// <summary>
/// A task is done, a quest is lost, or its reward has been paid; only the last is <see cref="QuestStatus.Finished"/>.
/// Told at once, on whichever thread it happened.
/// </summary>
public sealed record QuestEndedEvent(int Difficulty, QuestType Type, QuestStatus Status) : IGameEvent;
