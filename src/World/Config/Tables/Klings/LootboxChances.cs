namespace Vexils.World.Config.Tables.Klings;

public sealed record LootboxChances(LootBoxProgramType LootboxType, List<ProgramProbability> ProgramsProbabilities)
{
    public LootBoxProgramType type => LootboxType;
}
