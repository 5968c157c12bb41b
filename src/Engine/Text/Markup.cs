using System.Globalization;

namespace Vexils.Engine.Text;

/// <param name="Colour">None where the text names no colour.</param>
public readonly record struct MarkedLetter(char Letter, Colour? Colour);

/// <summary>
/// Colours inside a text: <c>[rrggbb]</c> or <c>[rrggbbaa]</c> until <c>[-]</c>, and <c>&lt;color=r,g,b&gt;</c> until
/// <c>&lt;/color&gt;</c> or <c>&lt;clrEnd&gt;</c>. They nest and need not be balanced. <c>&lt;br&gt;</c> breaks the
/// line.
/// </summary>
public static class Markup
{
    private const int LongestTag = 24;
    private const string ColourTag = "<color=";

    /// <summary>Colours that a text may name, and what is shown in their place.</summary>
    public static Dictionary<Colour, Colour> Substitutes { get; } = [];

    public static string Coloured(this string text, Colour colour) =>
        $"[{colour.R:X2}{colour.G:X2}{colour.B:X2}]{text}[-]";

    public static string Strip(string text)
    {
        List<MarkedLetter> letters = [];
        Read(text, letters);
        return string.Concat(letters.Select(marked => marked.Letter));
    }

    public static void Read(ReadOnlySpan<char> text, List<MarkedLetter> letters) => ReadSpan(ref text, letters, null);

    /// <summary>Reads until the text ends or the colour does.</summary>
    private static void ReadSpan(ref ReadOnlySpan<char> text, List<MarkedLetter> letters, Colour? colour)
    {
        while (!text.IsEmpty)
        {
            var tag = TagAt(text);
            if (tag is "[-]" or "</color>" or "<clrEnd>")
            {
                text = text[tag.Length..];
                if (colour is not null)
                    return;
            }
            else if (ColourOf(tag) is { } inner)
            {
                text = text[tag.Length..];
                ReadSpan(ref text, letters, Substitutes.GetValueOrDefault(inner, inner));
            }
            else
            {
                bool isBreak = tag is "<br>";
                if (text[0] != '\r')
                    letters.Add(new MarkedLetter(isBreak ? '\n' : text[0], colour));
                text = text[(isBreak ? tag.Length : 1)..];
            }
        }
    }

    private static ReadOnlySpan<char> TagAt(ReadOnlySpan<char> text) => text[0] is '[' or '<'
        ? text[..(text[..Math.Min(text.Length, LongestTag)].IndexOf(text[0] == '[' ? ']' : '>') + 1)]
        : [];

    private static Colour? ColourOf(ReadOnlySpan<char> tag)
    {
        if (tag.StartsWith(ColourTag))
            return FromNumbers(tag[ColourTag.Length..^1]);
        if (tag is not ['[', .. { Length: 6 or 8 } digits, ']'])
            return null;
        if (!uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out uint hex))
            return null;
        if (digits.Length == 6)
            hex = hex << 8 | 0xFF;
        return new Colour((byte)(hex >> 24), (byte)(hex >> 16), (byte)(hex >> 8), (byte)hex);
    }

    private static Colour? FromNumbers(ReadOnlySpan<char> numbers)
    {
        Span<Range> parts = stackalloc Range[4];
        return numbers.Split(parts, ',') == 3 && byte.TryParse(numbers[parts[0]], out byte red)
            && byte.TryParse(numbers[parts[1]], out byte green) && byte.TryParse(numbers[parts[2]], out byte blue)
                ? new Colour(red, green, blue)
                : null;
    }
}
