namespace Vexils.World.Ships.Storage;

public sealed partial class ShipStorage
{
    [ThreadStatic]
    private static ConstList<Artefact>? tlArtefacts;

    public Item? FindItem(Predicate<Item> predicate) => allItemsList.Find(predicate);

    public Item? FindInventory(Predicate<Item> predicate) => inventoryList.Find(predicate);

    public Equipment? FindEquipment(Predicate<Equipment> predicate) => equipmentList.Find(predicate);

    public Artefact? FindArtefact(Predicate<Artefact> predicate) => artefactList.Find(predicate);

    public bool HasArtefact(Predicate<Artefact> predicate) => artefactList.Exists(predicate);

    public int CountInventory(Func<Item, bool> predicate) => inventoryList.Count(predicate);

    public int CountInEquipment(Func<Equipment, bool> predicate) => equipmentList.Count(predicate);

    public void FindItemsMany(List<Item> result, Func<Item, bool> predicate) => allItemsList.Where(result, predicate);

    public void FindEquipmentsMany(List<Equipment> result, Func<Equipment, bool> predicate) =>
        equipmentList.Where(result, predicate);

    public void FindWeaponsMany(List<Weapon> result, Func<Weapon, bool> predicate) =>
        weaponList.Where(result, predicate);

    /// <summary>Collects from the fitted hull and devices.</summary>
    public void FindEquipedMany(List<Equipment> result, Func<Equipment, bool> predicate)
    {
        result.Clear();
        foreach (var cell in equipedItems)
        {
            if (cell is not null && predicate(cell))
                result.Add(cell);
        }
    }

    /// <summary>The result is overwritten by the next call on the same thread.</summary>
    public ConstList<Artefact> FindArtefactsMany(Func<Artefact, bool> predicate)
    {
        artefactList.Where(tlArtefacts ??= new ConstList<Artefact>(20), predicate);
        return tlArtefacts;
    }

    public int FindItemIndex(Item item) => allItemsList.IndexOf(item);

    public bool Contains(Item item) => allItemsList.Contains(item);

    public int GetInventoryCount() => inventoryList.Count;

    public Item GetStorageItemByIndex(int index) => allItemsList[index];

    public int EquipmentsLength() => equipmentList.Count;

    public Equipment? SafeGetEquipmentByIndex(int index) => equipmentList.ElementAtOrDefault(index);

    public Artefact GetArtefactByIndex(int index) => artefactList[index];
}
