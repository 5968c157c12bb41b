namespace Vexils.World.Ships.Storage;

// What a port does for the fitting, and what a crowded ship gives up first.
public sealed partial class ShipStorage
{
    public const byte NoGoods = 255;

    public List<Equipment> FindAllEquipedRepairableItems() =>
    [
        .. equipedItems.ToList().OfType<Equipment>().Concat(equipedArtefacts).Concat(equipedWeapons)
            .Where(static item => item.IsNeedRepair()),
    ];

    public void RepairEquipmentUse()
    {
        foreach (var item in equipmentList)
        {
            if (NeedsRepairInUse(item))
                item.RestoreDuration();
        }
    }

    public bool HasBrokenRepairableItems() => equipmentList.Exists(NeedsRepairInUse);

    /// <param name="group">Unless given, all that is fitted.</param>
    public bool HasAlmostDeadItems(ToggleEquipGroups? group = null) =>
        equipmentList.Exists(item => item.explotable && item is not Weapon && item.IsAlmostBroken()
            && (group is null || Item.GetToggleEquipGroupByType(item.type) == group));

    public int NotBrokenEquipedWeapons() => equipedWeapons.Count(static weapon => !weapon.broken);

    public void RestoreExplotableAmmunition()
    {
        foreach (var weapon in equipedWeapons)
            weapon.ammunition = weapon.maxAmmunition;
    }

    public bool IsNecessaryEquipment(Equipment eq, TShipType shipType) =>
        CharacterHelper.NecessaryEquipment(eq, equipedWeapons.Count, shipType, slotCount[SlotType.CargoHook]);

    /// <summary>The equipment least worth keeping; the hull when the ship needs all it has.</summary>
    public Equipment? SeekUselessEquipment(TShipType shipType)
    {
        Equipment? least = propHull;
        Equipment? before = null;
        while (least != before)
        {
            before = least;
            foreach (var item in equipmentList)
            {
                if (!IsNecessaryEquipment(item, shipType)
                    && (least is Hull { explotable: true } || GoesBefore(item, least!)))
                {
                    least = item;
                }
            }
        }

        return least;

        bool GoesBefore(Equipment item, Equipment other)
        {
            if (item.explotable != other.explotable)
                return other.explotable;

            return CostPerSize(item) < CostPerSize(other) && (!item.explotable
                || CharacterHelper.UnNecessaryEquipment(item, shipType)
                || !CharacterHelper.UnNecessaryEquipment(other, shipType));
        }
    }

    /// <summary>The artefact that brings the most for its room.</summary>
    public Artefact? SeekUselessArtefact(TShipType shipType)
    {
        Artefact? chosen = null;
        var chosenRatio = 0f;
        foreach (var artefact in artefactList)
        {
            var ratio = CostPerSize(artefact);
            if (chosen is null || ratio >= chosenRatio)
            {
                chosenRatio = chosen is null && artefact.explotable ? ratio * 10 : ratio;
                chosen = artefact;
            }
        }

        return chosen;
    }

    /// <summary>The cheapest kind of goods aboard, or <see cref="NoGoods"/>.</summary>
    public byte SeekUselessProduct()
    {
        var cheapest = NoGoods;
        var lowest = EconomyConfig.Instance.MaxAllowedMoney;
        for (var kind = ItemType.Food; kind <= ItemType.Narcotics; kind++)
        {
            var price = Galaxy.Instance.GetGoodsInfo(kind).AverageCost;
            if (GetGoodsCount(kind) != 0 && price < lowest)
                (cheapest, lowest) = ((byte)kind, price);
        }

        return cheapest;
    }

    private static bool NeedsRepairInUse(Equipment item) => item.explotable && item.IsNeedRepair();

    private static float CostPerSize(Item item) => (float)item.GetCost() / item.size;
}
