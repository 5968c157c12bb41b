namespace Vexils.World.Items.Cargo;

/// <summary>Trade goods as an object. In a hold they are only a count.</summary>
public sealed class Goods() : Item(ItemClass.Goods)
{
    public bool natural;
    public int count;

    /// <summary>What the player gave for goods that he left behind; 0 for what others lost.</summary>
    public int paid;

    public Goods(ItemType type, int count) : this() => Init(type, count);

    public void Init(ItemType type, int count)
    {
        this.type = type;
        natural = false;
        UpdateCount(count);
    }

    public void SetCount(int value) => count = Math.Max(value, 0);

    public void UpdateCount(int value)
    {
        size = count = value;
        propCost = Galaxy.Instance.GetGoodsInfo(type).WorthOf(value);
    }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref natural);
        archive.Value(ref count);
        if (archive.Version >= 61)
            archive.Value(ref paid);
    }
}
