namespace Vexils.World.Config.Tables.Klings;

public sealed class ProgramDropChancesLootBox
{
    public List<LootboxChances> ProgramsProbabilitiesLootbox = [];
}
