namespace Vexils.World.Ships.Storage;

public sealed partial class ShipStorage
{
    public Item? FindInventory(Predicate<Item> predicate) => inventoryList.Find(predicate);

    public Equipment? FindEquipment(Predicate<Equipment> predicate) => equipmentList.Find(predicate);

    public Artefact? FindArtefact(Predicate<Artefact> predicate) => artefactList.Find(predicate);

    public int CountInventory(Func<Item, bool> predicate) => inventoryList.Count(predicate);

    public int CountInEquipment(Func<Equipment, bool> predicate) => equipmentList.Count(predicate);

    public void FindEquipmentsMany(List<Equipment> result, Func<Equipment, bool> predicate) =>
        equipmentList.Where(result, predicate);

    public int FindItemIndex(Item item) => allItemsList.IndexOf(item);

    public bool Contains(Item item) => allItemsList.Contains(item);

    public Artefact GetArtefactByIndex(int index) => artefactList[index];
}
