namespace Vexils.World.Config.Kinds.Scales;

/// <summary>A small count as the greeting rules know it: 0 to 10, where 10 means many.</summary>
public readonly record struct Talk10
{
    public const int Many = 10;

    public readonly int intValue;

    public Talk10(int value)
    {
        if (value is < 0 or > Many)
            Log.Error(LogCategoryType.GameLogic, "Wrong value: {0}", value);

        intValue = Math.Clamp(value, 0, Many);
    }

    public static Talk10 Capped(int count) => new(Math.Clamp(count, 0, Many));

    public static implicit operator Talk10(int value) => new(value);

    public static implicit operator int(Talk10 value) => value.intValue;
}
