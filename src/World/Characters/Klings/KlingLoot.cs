namespace Vexils.World.Characters.Klings;

/// <summary>Keeps what klings drop from running ahead of the galaxy's own technology.</summary>
public static class KlingLoot
{
    private static readonly float[] rurerHighEquipCostModifier = [0.1f, 0.8f, 0.9f, 1f, 2f, 4f, 0.7f, 8f];
    private static readonly float[] rurerLowEquipCostModifier = [0.1f, 0.85f, 0.9f, 1f, 1.2f, 1.5f, 0.7f, 4f];

    /// <summary>
    /// How dear an item counts when it is aboard a kling of that type; the dearer, the rarer its drop.
    /// </summary>
    public static float CostModifier(TRurerType type, bool high) =>
        (high ? rurerHighEquipCostModifier : rurerLowEquipCostModifier)[(int)type];

    public static bool SurvivesDeath(Equipment item) =>
        !IsAheadOfItsTime(item) && Galaxy.Instance.techLevel >= TechLevelToDrop(item.type);

    public static bool YieldsToProgram(Equipment item)
    {
        const int LastRestrictedLevel = 6;
        for (var level = Galaxy.Instance.techLevel + 1; level <= LastRestrictedLevel; level++)
        {
            if (WeaponConfig.Instance.IsNoDrop(item.type, level))
                return false;
        }

        return !IsAheadOfItsTime(item);
    }

    private static bool IsAheadOfItsTime(Equipment item) =>
        item is Engine or RepairRobot or DefGenerator or Weapon && item.techLevel > Galaxy.Instance.techLevel;

    private static int TechLevelToDrop(ItemType type) => type switch
    {
        ItemType.Rocket or ItemType.Treton or ItemType.WavePhaser or ItemType.Blaster or ItemType.ElectroRezak => 3,
        ItemType.Multiresonator => 4,
        ItemType.AtomVision or ItemType.Desintegrator or ItemType.Turbogravir => 5,
        ItemType.IMHO9000 or ItemType.Vertix or ItemType.Torpedo => 6,
        _ => 0,
    };
}
