namespace Vexils.World.Config.Kinds.Gear;

/// <summary>The kinds of damage of a weapon or a shot; a value, copied wherever it goes.</summary>
public record struct DamageTypeSet(int bitmask)
{
    public DamageTypeSet(DamageTypeSet other) : this(other.bitmask) { }

    public readonly bool Empty => bitmask == 0;

    public static explicit operator long(DamageTypeSet set) => set.bitmask;

    public static explicit operator DamageTypeSet(int value) => new(value);

    public static implicit operator DamageTypeSet(DamageType type) => new((int)type);

    public static implicit operator DamageTypeSet(DamageType[] types) =>
        new(types.Aggregate(0, (mask, type) => mask | (int)type));

    public static DamageTypeSet operator |(DamageTypeSet set, DamageTypeSet other) => set | other.bitmask;

    public static DamageTypeSet operator |(DamageTypeSet set, int bits) => new(set.bitmask | bits);

    public static DamageTypeSet operator &(DamageTypeSet set, DamageTypeSet other) => set & other.bitmask;

    public static DamageTypeSet operator &(DamageTypeSet set, int bits) => new(set.bitmask & bits);

    public void Set(DamageType type) => bitmask |= (int)type;

    public readonly bool IsSet(DamageType type) => IsSet((int)type);

    public readonly bool IsSet(DamageTypeSet other) => IsSet(other.bitmask);

    public readonly bool IsSet(int bits) => (bitmask & bits) != 0;

    public readonly bool Contains(DamageType type) => IsSet(type);
}
