namespace Vexils.World.Items.Devices;

/// <summary>Fuel carried as cargo.</summary>
public sealed class Cistern() : Equipment(ItemClass.Cistern, ItemType.Cistern)
{
    private const int CostPerUnit = 10;

    public int fuel;
    public int capacity;

    public Cistern(int fuel, int capacity, OwnerType owner) : this()
    {
        this.capacity = capacity;
        this.fuel = Math.Min(capacity, fuel);
        this.owner = owner;
        propCost = capacity * CostPerUnit;
        CalcFragility();
    }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref fuel);
        archive.Value(ref capacity);
    }
}
