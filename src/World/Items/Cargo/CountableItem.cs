namespace Vexils.World.Items.Cargo;

/// <summary>A stack of units that can be merged and split.</summary>
public abstract class CountableItem(ItemClass itemClass, ItemType type) : Equipment(itemClass, type)
{
    public int count;
    public bool natural;

    public bool CanCombineWith(Item? item) =>
        item is CountableItem other && other != this && other.type == type
        && (other.sysName ?? "") == (sysName ?? "") && (this is not Protoplasm || other.FDS == FDS);

    /// <summary>Adds the other stack to this one; whoever holds the other removes it.</summary>
    public bool CombineWith(Item item, bool check)
    {
        if (check && !CanCombineWith(item))
            return false;

        size = count += ((CountableItem)item).count;
        propCost += item.cost;
        return true;
    }

    /// <summary>Moves up to that many units, with their share of the price, into a new stack.</summary>
    public CountableItem? Split(int amount)
    {
        if (type != ItemType.Protoplasm)
        {
            Log.Error(LogCategoryType.GameLogic, "Split unexpected behavior. Item type {0}", type);
            return null;
        }

        var moved = Math.Min(count, amount);
        var part = ServiceLocator.Get<IItemService>().CreateProtoplasm(moved, false);
        part.propCost = Math.Max(1, Maths.Round((float)((long)moved * cost) / Math.Max(1, count)));
        part.owner = owner;
        part.FDS = FDS;
        propCost = Math.Max(1, cost - part.cost);
        size = count -= moved;
        return part;
    }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref count);
        archive.Value(ref natural);
    }
}
