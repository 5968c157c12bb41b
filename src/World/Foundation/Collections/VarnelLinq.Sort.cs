using System.Runtime.InteropServices;

namespace Vexils.World.Foundation.Collections;

public static partial class VarnelLinq
{
    public static void SelfOrderBy<T, TKey>(this List<T> collection, Func<T, TKey> comparer) =>
        Sort(CollectionsMarshal.AsSpan(collection), Ascending(comparer));

    public static void SelfOrderBy<T, TKey>(this T[] collection, Func<T, TKey> comparer) =>
        Sort(collection, Ascending(comparer));

    public static void SelfOrderByDescending<T, TKey>(this List<T> list, Func<T, TKey> accessor) =>
        Sort(CollectionsMarshal.AsSpan(list), Descending(accessor));

    public static void SelfOrderByDescending<T, TKey>(this T[] list, Func<T, TKey> accessor) =>
        Sort(list, Descending(accessor));

    /// <summary>
    /// Binary insertion: it keeps equal elements in order and never minds a comparison that contradicts itself.
    /// Stories shuffle by sorting on fresh random keys, and the framework's sort throws on those.
    /// </summary>
    public static void Sort<T>(Span<T> items, Comparison<T> comparison)
    {
        for (int next = 1; next < items.Length; next++)
        {
            T item = items[next];
            int low = 0;
            int high = next;
            while (low < high)
            {
                int middle = (low + high) / 2;
                (low, high) = comparison(item, items[middle]) < 0 ? (low, middle) : (middle + 1, high);
            }

            items[low..next].CopyTo(items[(low + 1)..]);
            items[low] = item;
        }
    }

    private static Comparison<T> Ascending<T, TKey>(Func<T, TKey> key) => (x, y) =>
    {
        TKey second = key(y);
        return CompareKeys(key(x), second);
    };

    private static Comparison<T> Descending<T, TKey>(Func<T, TKey> key) => (x, y) =>
    {
        TKey first = key(x);
        return CompareKeys(key(y), first);
    };

    // Texts go by the alphabet before their case, and the same way on every machine.
    private static int CompareKeys<TKey>(TKey a, TKey b) =>
        a is string first && b is string second && !first.EqualsIgnoreCase(second)
            ? Alphabet.Order.Compare(first, second)
            : Comparer<TKey>.Default.Compare(a, b);
}
