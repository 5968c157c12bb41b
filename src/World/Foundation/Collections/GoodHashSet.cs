using System.Collections;

namespace Vexils.World.Foundation.Collections;

/// <summary>
/// A set whose order follows only from what was added and removed, never from hash values: an element keeps its slot,
/// and a new one takes the slot that was freed last. The rules walk these sets, so the order is part of the game.
/// </summary>
public partial class GoodHashSet<T> : ICollection<T>, IReadOnlyCollection<T>
{
    private const int None = -1;
    private const int SmallestTable = 3;

    private readonly IEqualityComparer<T> comparer;
    private int[] buckets = [];
    private Slot[] slots = [];
    private int lastIndex;
    private int freeList = None;
    private int version;

    public GoodHashSet() : this(cmp: null) { }

    public GoodHashSet(IEqualityComparer<T>? cmp) => comparer = cmp ?? EqualityComparer<T>.Default;

    public GoodHashSet(int capacity) : this(cmp: null) => Rebuild(capacity);

    public GoodHashSet(IEnumerable<T> collection, IEqualityComparer<T>? cmp = null) : this(cmp) =>
        UnionWith(collection);

    public int Count { get; private set; }

    bool ICollection<T>.IsReadOnly => false;

    /// <summary>
    /// The content of a slot; in a set that was only added to, the elements in the order of their arrival.
    /// </summary>
    public T Get(int index) => slots[index].value;

    public bool Contains(T item) => IndexOf(item) != None;

    public bool Add(T item)
    {
        if (Contains(item))
            return false;

        int index = TakeSlot();
        slots[index] = new Slot { hashCode = HashOf(item), value = item };
        Link(index);
        Count++;
        version++;
        return true;
    }

    void ICollection<T>.Add(T item) => Add(item);

    public bool Remove(T item)
    {
        int index = IndexOf(item);
        if (index != None)
            RemoveAt(index);

        return index != None;
    }

    public void Clear()
    {
        Array.Clear(slots, 0, lastIndex);
        Array.Fill(buckets, None);
        Count = 0;
        lastIndex = 0;
        freeList = None;
        version++;
    }

    /// <summary>Closes the gaps that removals left, keeping the order.</summary>
    public void TrimExcess() => Rebuild(Count);

    public void CopyTo(T[] array, int arrayIndex)
    {
        if (Count > array.Length - arrayIndex)
            throw new ArgumentException("Array size is too small");

        foreach (var item in this)
            array[arrayIndex++] = item;
    }

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private int HashOf(T item) => item is null ? 0 : comparer.GetHashCode(item) & int.MaxValue;

    private int IndexOf(T item)
    {
        if (Count == 0)
            return None;

        int hash = HashOf(item);
        int index = buckets[hash % buckets.Length];
        while (index != None && !(slots[index].hashCode == hash && comparer.Equals(slots[index].value, item)))
            index = slots[index].next;

        return index;
    }

    private int TakeSlot()
    {
        if (freeList != None)
        {
            int index = freeList;
            freeList = slots[index].next;
            return index;
        }

        if (lastIndex == slots.Length)
            Rebuild(2 * Count);

        return lastIndex++;
    }

    private void Link(int index)
    {
        ref int head = ref buckets[slots[index].hashCode % buckets.Length];
        slots[index].next = head;
        head = index;
    }

    private void RemoveAt(int index)
    {
        ref int link = ref buckets[slots[index].hashCode % buckets.Length];
        while (link != index)
            link = ref slots[link].next;

        link = slots[index].next;
        slots[index] = new Slot { hashCode = None, next = freeList };
        freeList = index;
        version++;
        if (--Count == 0)
        {
            lastIndex = 0;
            freeList = None;
        }
    }

    private void Rebuild(int capacity)
    {
        var old = slots.AsSpan(0, lastIndex);
        // An odd size spreads flag values and other multiples of two over the buckets.
        slots = new Slot[Math.Max(capacity, SmallestTable) | 1];
        buckets = new int[slots.Length];
        Array.Fill(buckets, None);
        lastIndex = 0;
        freeList = None;
        foreach (var slot in old)
        {
            if (slot.IsUsed)
            {
                slots[lastIndex] = slot;
                Link(lastIndex++);
            }
        }
    }

    public struct Enumerator(GoodHashSet<T> set) : IEnumerator<T>
    {
        private readonly int version = set.version;
        private int index = None;

        public readonly T Current => set.slots[index].value;

        readonly object? IEnumerator.Current => Current;

        public bool MoveNext()
        {
            if (version != set.version)
                throw new InvalidOperationException("Hash set changed while was enumerated");

            do
            {
                index++;
            }
            while (index < set.lastIndex && !set.slots[index].IsUsed);

            return index < set.lastIndex;
        }

        public void Reset() => index = None;

        public readonly void Dispose() { }
    }

    private struct Slot
    {
        public int hashCode;
        public int next;
        public T value;

        public readonly bool IsUsed => hashCode != None;
    }
}
