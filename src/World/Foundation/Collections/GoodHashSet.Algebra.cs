namespace Vexils.World.Foundation.Collections;

public partial class GoodHashSet<T>
{
    public void UnionWith(IEnumerable<T> other)
    {
        foreach (var item in other)
            Add(item);
    }

    /// <summary>Keeps what <paramref name="other"/> holds too; the rest goes in slot order.</summary>
    public void IntersectWith(IEnumerable<T> other)
    {
        var kept = new GoodHashSet<T>(other, comparer);
        for (int i = 0; i < lastIndex; i++)
        {
            if (slots[i].IsUsed && !kept.Contains(slots[i].value))
                RemoveAt(i);
        }
    }

    public bool Overlaps(params ReadOnlySpan<T> other)
    {
        foreach (var item in other)
        {
            if (Contains(item))
                return true;
        }

        return false;
    }

    public bool SetEquals(IEnumerable<T> other)
    {
        var distinct = new GoodHashSet<T>(other, comparer);
        return distinct.Count == Count && distinct.All(Contains);
    }
}
