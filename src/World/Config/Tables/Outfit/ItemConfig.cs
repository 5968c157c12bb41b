using static Vexils.World.Config.Kinds.Gear.ItemType;

namespace Vexils.World.Config.Tables.Outfit;

/// <summary>Which item types are goods, weapons, artefacts and so on, and the steps of item sizes.</summary>
[CompleteByDefault]
public sealed class ItemConfig : Config<ItemConfig>
{
    public ItemType[] InventoryItemsList = [.. Run(Food, Narcotics), .. Run(ItemType.Protoplasm, UselessCountableItem)];
    public ItemType[] goodsItemTypes = Run(Food, Narcotics);
    public ItemType[] eqInSlot = Run(ItemType.FuelTank, ItemType.DefGenerator);

    /// <summary>Factors on an average size, the largest first.</summary>
    public float[] mSize = [2, 1.5f, 1, 0.7f, 0.5f];

    public ItemType[] customArtefacts = [ItemType.Artefact];
    public ItemType[] artefacts = Run(ArtefactHull, ArtFastRacks);
    public ItemType[] artefactInSlot = [.. PassiveArtefacts(), .. Run(ArtDefToArms_1, ArtFastRacks)];
    public GoodHashSet<ItemType> canBrokenArtefacts = [.. PassiveArtefacts(), ArtBio, ArtPDTurret, ArtFastRacks];
    public GoodHashSet<ItemType> canWorkFromCargoArtefacts = [ArtefactRadar, ArtefactScaner, ArtefactAnalyzer, ArtBio];
    public GoodHashSet<ItemType> noBoostArtefacts =
    [
        ItemType.Artefact, ArtefactAnalyzer, .. Run(ItemType.ArtefactTransmitter, ItemType.ArtefactZavudidozozi),
        ArtBlackHole, ArtDefToArms_2, ArtArtefactor, ArtBio,
    ];

    public GoodHashSet<ItemType> CustomArtefactsSet { get; private set; } = [];
    public GoodHashSet<ItemType> ArtefactsSet { get; private set; } = [];
    public ItemType[] canBrokenEquipments { get; private set; } = [];

    public ItemType[] InventoryItems => [.. InventoryItemsList];
    public IReadOnlyList<ItemType> GoodsItemTypes => goodsItemTypes;
    public ItemType[] EqInSlot => [.. eqInSlot];
    public IReadOnlyList<float> Size => mSize;
    public int MaxSizeIndex => mSize.Length - 1;
    public ItemType[] CustomArtefacts => [.. customArtefacts];
    public ItemType[] Artefacts => artefacts;
    public ItemType[] ArtefactInSlot => [.. artefactInSlot];

    public override void Constructor()
    {
        canBrokenEquipments = [.. eqInSlot, .. WeaponConfig.Instance.HardCodedWeapons];
        ArtefactsSet = [.. artefacts];
        CustomArtefactsSet = [.. customArtefacts];
    }

    public int GetEqInSlotCount() => eqInSlot.Length;

    public ItemType GetEqInSlotItem(int index) => eqInSlot[index];

    public bool IsEquipableArtefact(ItemType type) => artefactInSlot.Contains(type);

    public bool CanArtefactWorkFromCargo(ItemType type) => canWorkFromCargoArtefacts.Contains(type);

    public bool IsArtefactNoBoost(ItemType type) => noBoostArtefacts.Contains(type);

    public bool EquipCanBeBroken(ItemType type) =>
        canBrokenEquipments.Contains(type) || ArtefactCanBeBroken(type) || type == ItemType.Satellite;

    public bool ArtefactCanBeBroken(ItemType type) => canBrokenArtefacts.Contains(type);

    public bool IsArtefactItemType(ItemType itemType) => itemType is >= ItemType.Artefact and <= ArtFastRacks;

    public SlotType ItemTypeToSlotType(ItemType itemType) => itemType switch
    {
        >= ItemType.FuelTank and <= ItemType.DefGenerator => SlotType.FuelTanks + (itemType - ItemType.FuelTank),
        >= ItemType.Artefact and <= ArtFastRacks => SlotType.Artefact,
        _ when ItemKinds.IsWeaponType(itemType) => SlotType.Weapon,
        _ => SlotType.None,
    };

    /// <summary>The permission that a drone needs to pick up an item of this type.</summary>
    public ItemSeekPermit ItemTypeToPermitType(ItemType type) => type switch
    {
        <= Narcotics => ItemSeekPermit.Goods,
        >= ArtefactHull and <= ArtFastRacks => ItemSeekPermit.Artefact,
        _ when ItemKinds.IsShipEquipments(type, true) => ItemSeekPermit.Equipment,
        ItemType.Protoplasm => ItemSeekPermit.Node,
        ItemType.UselessItem => ItemSeekPermit.Useless,
        ItemType.MicroModule => ItemSeekPermit.Micromodule,
        _ => ItemSeekPermit.None,
    };

    /// <summary>The item types from first to last, both included.</summary>
    internal static ItemType[] Run(ItemType first, ItemType last) =>
        [.. Enumerable.Range((int)first, last - first + 1).Select(number => (ItemType)number)];

    private static ItemType[] PassiveArtefacts() =>
        [.. Run(ItemType.Artefact, ArtefactAntigrav), .. Run(ArtDefToEnergy, ArtGiperJump)];
}
