namespace Vexils.World.Config.Tables.Errands;

/// <summary>The terms of a kind of quest: the share of a capital that it pays, its base days and base sum.</summary>
public readonly record struct QuestTypeInfo(Percent Percent, int MinTurn, int AddSum);
