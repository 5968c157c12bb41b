namespace Vexils.World.Foundation.Numbers;

/// <summary>A whole percentage, clamped to 0..100 when it is made.</summary>
public partial struct Percent(int v) : IEquatable<Percent>, IEquatable<int>
{
    private int val = Maths.Clamp(v, 0, 100);

    /// <summary>Writing caps the value at 100 but lets it go negative.</summary>
    public int Value
    {
        readonly get => val;
        set => val = Math.Min(value, 100);
    }

    public static implicit operator Percent(int value) => new(value);

    public static implicit operator int(Percent percent) => percent.val;

    public static explicit operator byte(Percent percent) => (byte)percent.val;

    public readonly bool Equals(Percent other) => val == other.val;

    public readonly bool Equals(int other) => val == other;

    public override readonly bool Equals(object? obj) => obj is Percent other && Equals(other);

    public override readonly int GetHashCode() => val;

    public override readonly string ToString() => val.ToString();
}
