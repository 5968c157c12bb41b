namespace Vexils.World.Items.Cargo;

/// <summary>The nodes that klings leave behind and vexils collect.</summary>
public sealed class Protoplasm() : CountableItem(ItemClass.Protoplasm, ItemType.Protoplasm)
{
    public void Init(int count, bool natural)
    {
        size = this.count = count;
        this.natural = natural;
        propCost = count * RurerConfig.Instance.ProtoplasmAverageCost;
        owner = OwnerType.Rurer;
        explotable = false;
        duration = 0f;
        broken = true;
    }
}
