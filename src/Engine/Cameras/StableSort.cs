using System.Runtime.InteropServices;

namespace Vexils.Engine.Cameras;

internal static class StableSort
{
    private static long[] keys = [];

    /// <summary>Equals keep their order, so that they don't flicker from frame to frame; makes no garbage.</summary>
    public static void SortStably<T>(this List<T> items, Func<T, int> rankOf)
    {
        if (keys.Length < items.Count)
            keys = new long[items.Capacity];
        for (int i = 0; i < items.Count; i++)
            keys[i] = (long)rankOf(items[i]) << 32 | (uint)i;
        keys.AsSpan(0, items.Count).Sort(CollectionsMarshal.AsSpan(items));
    }
}
