namespace Vexils.World.Config.Tables.Klings;

/// <summary>The chances of the program that follows a number of programs received.</summary>
public sealed record Chances(int progCount, List<ProgramProbability> ProgramsProbabilities);
