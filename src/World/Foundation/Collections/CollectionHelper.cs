using System.Runtime.CompilerServices;

namespace Vexils.World.Foundation.Collections;

public static class CollectionHelper
{
    /// <summary>Hashes an enumeration by its number, so that a set's order is the same in every process.</summary>
    public sealed class EnumComparer<T> : IEqualityComparer<T> where T : struct, Enum
    {
        public static readonly EnumComparer<T> Instance = new();

        public bool Equals(T x, T y) => EqualityComparer<T>.Default.Equals(x, y);

        public int GetHashCode(T obj) =>
            17 * (Unsafe.SizeOf<T>() == sizeof(int) ? Unsafe.BitCast<T, int>(obj) : Convert.ToInt32(obj));
    }
}
