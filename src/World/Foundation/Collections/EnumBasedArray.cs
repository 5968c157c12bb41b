using System.Runtime.CompilerServices;

namespace Vexils.World.Foundation.Collections;

/// <summary>One value for each key of a contiguous range of an enumeration.</summary>
public abstract partial class EnumBasedArray<StoredType, EnumType>
    where EnumType : struct, Enum
{
    private readonly StoredType[] array;
    private int intStart;
    private int length;

    protected EnumBasedArray(EnumType start, EnumType end)
    {
        SetLimits(start, end);
        array = new StoredType[length];
    }

    /// <summary>Adopts <paramref name="input"/>; a short one pulls the end of the range in.</summary>
    protected EnumBasedArray(StoredType[] input, EnumType start, EnumType end)
    {
        SetLimits(start, end);
        length = Math.Min(length, input.Length);
        array = input;
    }

    protected EnumBasedArray(
        IReadOnlyDictionary<EnumType, StoredType> input, EnumType start, EnumType end,
            StoredType defaultValue = default!)
        : this(start, end)
    {
        Array.Fill(array, defaultValue);
        foreach (var (key, value) in input)
            this[key] = value;
    }

    public int Length => length;

    public StoredType this[EnumType key]
    {
        get => array[ToInt(key) - intStart];
        set => array[ToInt(key) - intStart] = value;
    }

    public StoredType this[int position]
    {
        get => array[position];
        set => array[position] = value;
    }

    public EnumType GetEnumStart() => ToEnum(intStart);

    public EnumType GetEnumEnd() => ToEnum(intStart + length - 1);

    /// <summary>Whether the value under the key differs from the default of its type.</summary>
    public bool Contains(EnumType item) => !EqualityComparer<StoredType>.Default.Equals(this[item], default);

    public bool CheckInRange(EnumType item) => (uint)(ToInt(item) - intStart) < (uint)length;

    public List<StoredType> ToList() => [.. array];

    public Span<StoredType> AsSpan() => array;

    public void Clear() => Array.Clear(array);

    public void Where(List<StoredType> result, Func<StoredType, bool> statement)
    {
        result.Clear();
        foreach (var value in array)
        {
            if (statement(value))
                result.Add(value);
        }
    }

    private static int ToInt(EnumType key) => Unsafe.BitCast<EnumType, int>(key);

    private static EnumType ToEnum(int value) => Unsafe.BitCast<int, EnumType>(value);

    private void SetLimits(EnumType start, EnumType end)
    {
        intStart = ToInt(start);
        length = ToInt(end) - intStart + 1;
    }
}
