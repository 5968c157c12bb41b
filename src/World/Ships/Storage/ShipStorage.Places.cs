using System.Numerics;

namespace Vexils.World.Ships.Storage;

// What sits where. Weapons and artefacts have a numbered place for as long as they are fitted.
public sealed partial class ShipStorage
{
    /// <summary>The places of one kind, in order.</summary>
    public IEnumerable<ShipPlace> Places(SlotType kind) => Enumerable.Range(0, slotCount[kind])
        .Select(number => new ShipPlace(kind, number, ItemAt(kind, number)));

    /// <summary>The places for one group of things, in the order in which a list shows them.</summary>
    public IEnumerable<ShipPlace> Places(ToggleEquipGroups group)
    {
        SlotType[] kinds = group switch
        {
            ToggleEquipGroups.Weapons => [SlotType.Weapon],
            ToggleEquipGroups.Engine => [SlotType.Engine, SlotType.FuelTanks],
            ToggleEquipGroups.Artefacts => [SlotType.Artefact],
            ToggleEquipGroups.MiscEquip => [SlotType.CargoHook, SlotType.RepairRobot, SlotType.DefGenerator],
            ToggleEquipGroups.Radar => [SlotType.Radar, SlotType.Scaner],
            _ => [],
        };
        return kinds.SelectMany(Places);
    }

    /// <summary>Where the item would go: into an empty place, else in place of the weakest of its kind.</summary>
    public ShipPlace PlaceFor(Equipment item)
    {
        var kind = ItemConfig.Instance.ItemTypeToSlotType(item.type);
        return Places(kind).OrderBy(place => place.Item is not null)
            .ThenBy(place => place.Item is null ? 0 : ItemComparison.WorthOf(place.Item))
            .FirstOrDefault(new ShipPlace(kind, Equipment.NoSlot, null));
    }

    /// <summary>
    /// What lies in the hold, as things to look at: the spare parts of one group, or the goods and everything else but
    /// hulls.
    /// </summary>
    public List<Item> HoldContents(ToggleEquipGroups group = ToggleEquipGroups.Goods) =>
        group != ToggleEquipGroups.Goods
            ? [.. inventoryList.Where(item => Item.GetToggleEquipGroupByType(item.type) == group)]
            :
            [
                .. SuperClass.MakeToShow<Goods[]>(() =>
                [
                    .. goodsArray.Select((goods, type) => new Goods((ItemType)type, goods.count))
                        .Where(goods => goods.count > 0),
                ]),
                .. allItemsList.Where(item => item is not (Hull or Equipment { explotable: true })),
            ];

    private Equipment? ItemAt(SlotType kind, int number) => kind switch
    {
        SlotType.Weapon => equipedWeapons.Find(weapon => weapon.slotNum == number),
        SlotType.Artefact => equipedArtefacts.Find(artefact => artefact.slotNum == number),
        <= SlotType.DefGenerator => equipedItems[ItemType.FuelTank + (kind - SlotType.FuelTanks)],
        _ => null,
    };

    private void SettlePlaces()
    {
        Settle(equipedWeapons, slotCount[SlotType.Weapon]);
        Settle(equipedArtefacts, slotCount[SlotType.Artefact]);
    }

    /// <summary>Whoever has a place of its own keeps it; the others take the first that are free.</summary>
    private static void Settle<T>(List<T> rack, int places)
        where T : Equipment
    {
        var taken = 0u;
        foreach (var item in rack)
        {
            if ((uint)item.slotNum >= places || (taken & 1u << item.slotNum) != 0)
                item.slotNum = Equipment.NoSlot;
            else
                taken |= 1u << item.slotNum;
        }

        foreach (var item in rack)
        {
            if (item.slotNum != Equipment.NoSlot)
                continue;

            item.slotNum = BitOperations.TrailingZeroCount(~taken);
            taken |= 1u << item.slotNum;
        }
    }
}
