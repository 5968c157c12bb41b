namespace Vexils.World.Ships;

// Making equipment and fitting it in one go.
public sealed partial class Ship
{
    public bool EquipItem(Item item)
    {
        var fitted = storage.EquipItem(item);
        if (item is Hull)
            actor.RecalculateFullState();

        return fitted;
    }

    public void AddEquip(ItemType type, Equipment eq)
    {
        storage.AddItem(eq);
        storage.EquipItem(eq);
    }

    public Hull AddHull(int size, int techLevel, OwnerType owner, HullType shipType, int series, bool piratebuild)
    {
        var hull = ServiceLocator.Get<IItemService>().CreateHull(size, techLevel, owner, shipType, series, piratebuild);
        AddEquip(ItemType.Hull, hull);
        return hull;
    }

    public FuelTank AddFuelTanks(int size, int type, OwnerType owner) =>
        Add<FuelTank>(ItemType.FuelTank, size, type, owner);

    public Engine AddEngine(int size, int type, OwnerType owner) => Add<Engine>(ItemType.Engine, size, type, owner);

    public Radar AddRadar(int size, int type, OwnerType owner) => Add<Radar>(ItemType.Radar, size, type, owner);

    public Scaner AddScaner(int size, int scanerType, OwnerType owner) =>
        Add<Scaner>(ItemType.Scaner, size, scanerType, owner);

    public RepairRobot AddRepairRobot(int size, int techLevel, OwnerType owner) =>
        Add<RepairRobot>(ItemType.RepairRobot, size, techLevel, owner);

    public CargoHook AddCargoHook(int size, int type, OwnerType owner) =>
        Add<CargoHook>(ItemType.CargoHook, size, type, owner);

    public DefGenerator AddDefGenerator(int size, int techLevel, OwnerType owner) =>
        Add<DefGenerator>(ItemType.DefGenerator, size, techLevel, owner);

    public Weapon AddWeapon(ItemType weaponType, int size, int type, OwnerType owner) =>
        Add<Weapon>(weaponType, size, type, owner);

    private T Add<T>(ItemType kind, int size, int techLevel, OwnerType owner)
        where T : Equipment
    {
        var item = ServiceLocator.Get<IItemService>().CreateEq<T>(kind, size, techLevel, owner)
            ?? throw new ArgumentOutOfRangeException(nameof(kind), kind, "Not a kind of ship equipment.");
        AddEquip(kind, item);
        return item;
    }
}
