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

    /// <summary>Neither a wreck nor a program yields what the galaxy can't build yet.</summary>
    public static bool MayDrop(Equipment item)
    {
        const int LastRestrictedLevel = 6;
        for (var level = Galaxy.Instance.techLevel + 1; level <= LastRestrictedLevel; level++)
        {
            if (WeaponConfig.Instance.IsNoDrop(item.type, level))
                return false;
        }

        return item is not (Engine or RepairRobot or DefGenerator or Weapon)
            || item.techLevel <= Galaxy.Instance.techLevel;
    }
}
