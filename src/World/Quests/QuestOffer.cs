namespace Vexils.World.Quests;

/// <summary>A kind of quest, and the row of its table that the planet spoke of.</summary>
public readonly record struct QuestOffer(QuestType Type, int Row);
