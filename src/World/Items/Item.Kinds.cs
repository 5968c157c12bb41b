namespace Vexils.World.Items;

public abstract partial class Item
{
    public static bool IsGoods(ItemType type) => type is >= ItemType.Food and <= ItemType.Narcotics;

    public static bool IsCountable(ItemType type) => IsGoods(type) || type == ItemType.Protoplasm;

    public static bool IsArtefacts(ItemType type) => type is >= ItemType.ArtefactHull and <= ItemType.ArtFastRacks;

    public static bool IsWeaponType(ItemType type) =>
        type is >= ItemType.LaserManufactured and <= WeaponConfig.LastWeapon;

    public static bool IsMissileWeaponType(ItemType type) =>
        type is ItemType.Rocket or ItemType.Torpedo or ItemType.Lirecron;

    public static bool IsCommonEquipment(ItemType type) => type is >= ItemType.Hull and <= ItemType.DefGenerator;

    public static bool EquipedInSlot(ItemType type) => type is >= ItemType.FuelTank and <= ItemType.DefGenerator;

    public static bool IsShipEquipments(ItemType type, bool hullIncluded) =>
        IsWeaponType(type) || (hullIncluded ? IsCommonEquipment(type) : EquipedInSlot(type));

    public static bool IsExplorer(ItemType type) => type == ItemType.Satellite;

    public static bool IsJammerProgram(ItemType type) => type == ItemType.JammerProgram;

    public static bool CanBePacked(ItemType type) =>
        type is >= ItemType.Artefact and not (ItemType.UselessCountableItem or ItemType.JammerProgram);

    public static bool IsQuestItem(Item? item) => item is UselessItem { isQuestItem: true };

    public static bool UseShortName(Item item) =>
        !IsWeaponType(item.type) && !IsGoods(item.type) && !IsArtefacts(item.type)
        && item.type is not (ItemType.Protoplasm or ItemType.UselessItem or ItemType.MicroModule or ItemType.Satellite);

    public static ToggleEquipGroups GetToggleEquipGroupByType(ItemType type) => type switch
    {
        _ when IsWeaponType(type) => ToggleEquipGroups.Weapons,
        ItemType.Hull => ToggleEquipGroups.Hull,
        ItemType.FuelTank or ItemType.Engine => ToggleEquipGroups.Engine,
        ItemType.Radar or ItemType.Scaner => ToggleEquipGroups.Radar,
        ItemType.RepairRobot or ItemType.CargoHook or ItemType.DefGenerator => ToggleEquipGroups.MiscEquip,
        _ when ItemConfig.Instance.ArtefactInSlot.Contains(type) => ToggleEquipGroups.Artefacts,
        _ => ToggleEquipGroups.Goods,
    };

    /// <summary>The research topic that limits the level at which a planet builds this kind.</summary>
    public static Invention EqLevelTech(ItemType type)
    {
        if (IsWeaponType(type))
            return WeaponConfig.Instance.GetWeaponInfo(type).TechRadius;

        if (IsCommonEquipment(type))
        {
            // The first eight topics stand in the order of the eight kinds.
            return Invention.HullAlloy + (type - ItemType.Hull);
        }

        Log.Error(LogCategoryType.GameLogic, "Wrong type");
        return Invention.HullAlloy;
    }

    public static float TechLevelToProtectability(int level) => EquipmentConfig.Instance.GetDefGeneratorParam(level);

    public static int ProtectabilityToProcent(float protectability) => Maths.Round((1f - protectability) * 100f);

    public static float ProcentToProtectability(float percent) => 1f - percent * 0.01f;
}
