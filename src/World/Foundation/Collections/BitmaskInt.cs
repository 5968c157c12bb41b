using System.Runtime.CompilerServices;

namespace Vexils.World.Foundation.Collections;

/// <summary>A set of the flags of <typeparamref name="T"/>, shared by everyone who holds it.</summary>
public abstract class BitmaskInt<T>
    where T : struct, Enum
{
    private int bitmask;

    protected BitmaskInt(int value = 0) => bitmask = value;

    protected BitmaskInt(BitmaskInt<T> other) => bitmask = other.bitmask;

    /// <summary>The set as a flags value: the form in which the tables store it.</summary>
    public T enumBitmask
    {
        get => Unsafe.BitCast<int, T>(bitmask);
        set => bitmask = ToInt(value);
    }

    public bool Empty => bitmask == 0;

    public static explicit operator int(BitmaskInt<T> set) => set.bitmask;

    public void operator |=(T flag) => bitmask |= ToInt(flag);

    public void operator |=(int bits) => bitmask |= bits;

    public void operator |=(BitmaskInt<T> other) => bitmask |= other.bitmask;

    public void operator &=(T flag) => bitmask &= ToInt(flag);

    public void operator &=(int bits) => bitmask &= bits;

    public void operator &=(BitmaskInt<T> other) => bitmask &= other.bitmask;

    public void Set(T flag) => bitmask |= ToInt(flag);

    public bool IsSet(T flag) => IsSet(ToInt(flag));

    public bool IsSet(int bits) => (bitmask & bits) != 0;

    public bool Contains(T flag) => IsSet(flag);

    public bool IsEqual(int value) => bitmask == value;

    public int GetValue() => bitmask;

    public override string ToString() => enumBitmask.ToString();

    private static int ToInt(T flag) => Unsafe.BitCast<T, int>(flag);
}
