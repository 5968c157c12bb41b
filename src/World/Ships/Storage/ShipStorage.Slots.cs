namespace Vexils.World.Ships.Storage;

public sealed partial class ShipStorage
{
    public static T? ItemWithMaxSlotNum<T>(List<T> items)
        where T : Equipment => items.MaxBy(static item => item.slotNum);

    public int GetSlotsCount(SlotType type) => slotCount[type];

    public int GetSlotsCount(ItemType type) => slotCount[ItemConfig.Instance.ItemTypeToSlotType(type)];

    public void RecalcSlotCount() => CalculateSlotCount(propHull);

    public void CalculateSlotCount(Hull? newHull)
    {
        if (newHull is null)
            Log.Debug(LogCategoryType.HostLog, "<color=red>Hull is not found</color>");

        for (var slot = SlotType.FuelTanks; slot <= SlotType.None; slot++)
            slotCount[slot] = CalcSlotCount(slot, newHull);
    }

    public int CalcSlotCount(SlotType slotType, Hull? hull)
    {
        if (hull is null)
            return 0;

        var count = OwnSlots(hull, slotType);
        if (slotType is >= SlotType.Radar and <= SlotType.Forsage)
            count += GetSpecialScriptBonus(BonusItem.SlotRadar + (slotType - SlotType.Radar));

        count = Hull.ClampSlots(slotType, count);
        return artefactList.Count == 0 ? count : Hull.ClampSlots(slotType, TradedByArtefacts(slotType, hull, count));
    }

    /// <summary>Unfits whatever no longer has a slot.</summary>
    public void UnequipExceeded()
    {
        for (var type = ItemType.DefGenerator; type > ItemType.Hull; type--)
        {
            if (equipedItems[type] is { } device && GetSlotsCount(type) == 0)
                UnEquipInternal(device);
        }

        UnequipSurplus(equipedWeapons, SlotType.Weapon);
        if (UnequipSurplus(equipedArtefacts, SlotType.Artefact))
            RefreshSlots();
        SettlePlaces();
    }

    /// <summary>Counts the slots anew.</summary>
    public void RefreshSlots()
    {
        RecalcSlotCount();
        UnequipExceeded();
    }

    private bool UnequipSurplus<T>(List<T> rack, SlotType slot)
        where T : Equipment
    {
        var any = false;
        while (rack.Count > slotCount[slot] && UnEquipInternal(ItemWithMaxSlotNum(rack)))
            any = true;

        return any;
    }

    private int OwnSlots(Hull hull, SlotType slot) =>
        hull.SlotCount(slot, ownerOwnerType == OwnerType.Rurer ? ownerRurerType : TRurerType.K0);

    private int TradedByArtefacts(SlotType slot, Hull hull, int count) => slot switch
    {
        SlotType.RepairRobot when IsArtefactExplotable(ItemType.ArtArtefactor) => count - 1,
        SlotType.Artefact when count >= 1 && IsArtefactExplotable(ItemType.ArtArtefactor)
            && OwnSlots(hull, SlotType.RepairRobot) >= 1 => count + 3,
        SlotType.DefGenerator when IsArtefactExplotable(ItemType.ArtDefToArms_2) => count - 1,
        SlotType.Weapon => TradedWeaponSlots(hull, count),
        _ => count,
    };

    private int TradedWeaponSlots(Hull hull, int count)
    {
        if (IsArtefactExplotable(ItemType.ArtWeaponToSpeed) && !ArtefactExBoost(ItemType.ArtWeaponToSpeed, hull))
            count = Hull.ClampSlots(SlotType.Weapon, count - 1);

        if (IsArtefactExplotable(ItemType.ArtDefToArms_1) && equipedItems[ItemType.DefGenerator] is not null)
            count = Hull.ClampSlots(SlotType.Weapon, count + 1);

        var tradesGenerator = IsArtefactExplotable(ItemType.ArtDefToArms_2)
            && OwnSlots(hull, SlotType.DefGenerator) >= 1;
        return tradesGenerator ? count + 2 : count;
    }
}
