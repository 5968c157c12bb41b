namespace Vexils.World.Config.Tables.Klings;

public enum LootBoxProgramType
{
    // The first letter is the Cyrillic es, here and in the loot box table.
    сommon_disk,
    better_disk,
    rare_disk,
    unique_disk,
}
