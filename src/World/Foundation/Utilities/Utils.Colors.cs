using System.Globalization;

namespace Vexils.World.Foundation.Utilities;

public static partial class Utils
{
    /// <summary>Reads RRGGBB or RRGGBBAA, with or without "#" or "0x".</summary>
    public static Rgba HexToColor(string hex)
    {
        ArgumentException.ThrowIfNullOrEmpty(hex);
        string digits = hex.Replace("0x", "").Replace("#", "");
        if (digits.Length is not (6 or 8))
            throw new ArgumentException($"'{hex}' is no colour of six or eight digits", nameof(hex));

        return RGBAToColor(uint.Parse(digits.PadRight(8, 'F'), NumberStyles.AllowHexSpecifier));
    }

    /// <summary>A value that fits three bytes is 0xRRGGBB, any other 0xRRGGBBAA.</summary>
    public static Rgba HexToColor(uint color) => RGBAToColor(color < 1 << 24 ? color << 8 | 0xFF : color);

    public static Rgba RGBAToColor(uint color) =>
        Rgba.FromBytes((byte)(color >> 24), (byte)(color >> 16), (byte)(color >> 8), (byte)color);
}
