namespace Vexils.Engine.Drawing;

/// <summary>Reads between values that are spread evenly from 0 to 1.</summary>
public static class Gradient
{
    /// <summary>White, if there are no colours.</summary>
    public static Colour At(ReadOnlySpan<Colour> colours, float share)
    {
        if (colours.Length < 2)
            return colours.IsEmpty ? Colour.White : colours[0];
        var (index, rest) = Locate(colours.Length, share);
        return colours[index].Mix(colours[index + 1], rest);
    }

    /// <summary>1, if there are no values.</summary>
    public static float At(ReadOnlySpan<float> values, float share)
    {
        if (values.Length < 2)
            return values.IsEmpty ? 1 : values[0];
        var (index, rest) = Locate(values.Length, share);
        return float.Lerp(values[index], values[index + 1], rest);
    }

    private static (int Index, float Beyond) Locate(int count, float share)
    {
        float place = Math.Clamp(share, 0, 1) * (count - 1);
        int index = Math.Min((int)place, count - 2);
        return (index, place - index);
    }
}
