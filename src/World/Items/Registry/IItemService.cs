namespace Vexils.World.Items.Registry;

/// <summary>Makes items and keeps every live one under its id.</summary>
public interface IItemService : IService, ISerializable
{
    Item AddItem(Item item);

    void RemoveItem(Item item);

    bool ItemExists(Item item);

    Item? FindItem(long id);

    int DebugCount();

    /// <summary>Every registered item, in the order of the ids.</summary>
    List<Item> AllItems();

    void Flush();

    Item? CreateItem(ItemType type, int size, int level, OwnerType owner, bool isProgramFromLootBox = false);

    /// <summary>A device or a weapon; null for any other kind, hulls included.</summary>
    Equipment? CreateEq(ItemType type, int size, int level, OwnerType owner);

    T? CreateEq<T>(ItemType type, int size, int level, OwnerType owner)
        where T : Equipment;

    /// <summary>A hull, a device or a weapon that is not registered: for comparing and showing.</summary>
    Equipment? CreateEqDontAdd(ItemType type, int size, int level, OwnerType owner);

    Hull CreateHull(int size, int level, OwnerType owner, HullType hullType, int series, bool buildByPirate);

    Weapon CreateWeapon(WeaponInfo info, int size, int level, OwnerType owner);

    Weapon CreateWeapon(ItemType type, int size, int level, OwnerType owner);

    Artefact? CreateArtefact(ItemType type, OwnerType owner);

    Explorer CreateExplorer(int infoIndex, OwnerType owner, int rnd, ExplorerType type);

    Goods CreateGoods(ItemType type, int count);

    MicroModule CreateMicroModule(int num);

    Protoplasm CreateProtoplasm(int count, bool natural);

    UselessItem CreateQuestItem(string sysName);

    UselessItem CreateUselessItem(string sysName, RurerSeries series, int arnd);

    Item? CreatItemJummerProgram(ItemType type, bool isProgramFromLootbox, int count, LootBoxProgramType tier);

    JammerProgram CreateJammerProgramByType(ProgramType program);
}
