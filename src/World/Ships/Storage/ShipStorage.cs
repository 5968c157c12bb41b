namespace Vexils.World.Ships.Storage;

/// <summary>
/// The hold and the fitting of one ship: what is aboard, what is fitted where, and the room that is left.
/// </summary>
public sealed partial class ShipStorage()
{
    public const int EquipListSize = 8;
    public const int GoodsListSize = 8;

    public int totalSpace;
    public int equipSize;
    public int goodsSize;

    /// <summary>Everything aboard, fitted or not, but for the goods.</summary>
    public List<Item> allItemsList = new(20);

    public List<Weapon> weaponList = [];

    /// <summary>Hulls, devices, weapons and artefacts, fitted or not.</summary>
    public List<Equipment> equipmentList = [];

    public List<Explorer> explorerList = [];
    public TShipGoods[] goodsArray = new TShipGoods[GoodsListSize];
    public List<Artefact> artefactList = [];

    /// <summary>What is not fitted, but for the programs.</summary>
    public List<Item> inventoryList = [];

    public List<Artefact> equipedArtefacts = [];
    public List<Weapon> equipedWeapons = [];
    public EquipmentSet equipedItems = new();
    public SlotTypeIntSet slotCount = new();
    public TShipType ownerShipType;
    public TRurerType ownerRurerType;
    public OwnerType ownerOwnerType;

    /// <summary>The points that the modules of the fitted items give, kept up by every fitting and unfitting.</summary>
    public int[] bonuses = new int[TMicroModuleInfo.BonusKinds];

    public List<SpecialBonuses>? specialBonuses;

    public ShipStorage(TRurerType rurerType, TShipType shipType, OwnerType ownerType) : this()
    {
        ownerRurerType = rurerType;
        ownerShipType = shipType;
        ownerOwnerType = ownerType;
    }

    public Hull? propHull => (Hull?)equipedItems[ItemType.Hull];

    /// <summary>Negative when the hold is overloaded.</summary>
    public int propFreeSpace => propHull is { } hull ? hull.size - totalSpace : 0;

    public int propWeaponEquipCount => equipedWeapons.Count;

    public Equipment? GetEquiped(ItemType type) => equipedItems[type];

    public int ArtefactsLength() => artefactList.Count;

    public int ArtefactsEquipedLength() => equipedArtefacts.Count;

    public void CalculateSpace()
    {
        var hull = propHull;
        equipSize = 0;
        foreach (var equipment in equipmentList)
            equipSize += equipment == hull || equipment.packed ? 0 : equipment.size;

        totalSpace = goodsSize;
        foreach (var item in allItemsList)
            totalSpace += item == hull || item is Equipment { packed: true } ? 0 : item.size;
    }

    public void CalculateGoodsSize()
    {
        goodsSize = 0;
        foreach (var goods in goodsArray)
            goodsSize += goods.count;
    }

    /// <summary>The fitted hull and devices, by kind.</summary>
    public sealed class EquipmentSet() : EnumBasedArray<Equipment?, ItemType>(ItemType.Hull, ItemType.DefGenerator);
}
