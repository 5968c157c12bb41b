using System.Text;

namespace Vexils.World.Foundation.Strings;

public static class StringExtensions
{
    public static string RemoveTags(this string str)
    {
        var plain = new StringBuilder(str.Length);
        bool insideTag = false;
        foreach (var character in str)
        {
            if (character is '<' or '>')
                insideTag = character == '<';
            else if (!insideTag)
                plain.Append(character);
        }

        return plain.ToString();
    }

    /// <summary>A count of bytes in the largest unit that it fills.</summary>
    public static string ToMemString(this string str)
    {
        if (!long.TryParse(str, out long count))
            return "<not_numeric>";

        float bytes = count;
        return bytes switch
        {
            >= 1 << 30 => $"{bytes / (1 << 30):####.00} GB",
            >= 1 << 20 => $"{bytes / (1 << 20):####.00} MB",
            >= 1 << 10 => $"{bytes / (1 << 10):####.00} kB",
            _ => $"{str} bytes",
        };
    }

    public static bool EqualsIgnoreCase(this string? str1, string? str2) =>
        string.Equals(str1, str2, StringComparison.InvariantCultureIgnoreCase);

    public static TEnum ToEnum<TEnum>(this string strEnumValue, TEnum defaultValue) where TEnum : struct, Enum =>
        strEnumValue.TryToEnum(out TEnum value) ? value : defaultValue;

    /// <summary>Accepts a member's exact name only: no numbers, no lists of flags.</summary>
    public static bool TryToEnum<TEnum>(this string strEnumValue, out TEnum outValue) where TEnum : struct, Enum
    {
        outValue = default;
        return Enum.IsDefined(typeof(TEnum), strEnumValue) && Enum.TryParse(strEnumValue, out outValue);
    }
}
