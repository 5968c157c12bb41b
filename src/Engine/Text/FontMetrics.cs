using System.Buffers.Binary;
using System.Text;

namespace Vexils.Engine.Text;

/// <summary>
/// Letter widths straight from a TrueType file, in shares of the font size. The drawing library only knows them rounded
/// to pixels, which makes words uneven and lines longer than planned.
/// </summary>
internal sealed class FontMetrics
{
    private readonly byte[] file;
    private readonly Dictionary<string, int> tables = [];
    private readonly Dictionary<char, float> widths = [];

    public FontMetrics(byte[] file)
    {
        this.file = file;
        for (int i = 0, record = 12; i < UInt16(4); i++, record += 16)
            tables[Encoding.ASCII.GetString(file, record, 4)] = (int)UInt32(record + 8);

        float unitsPerEm = UInt16(tables["head"] + 18);
        Ascent = Int16(tables["hhea"] + 4) / unitsPerEm;
        Descent = Int16(tables["hhea"] + 6) / unitsPerEm;
        CapHeight = Int16(tables["OS/2"] + 88) / unitsPerEm;
        ReadWidths(unitsPerEm);
    }

    public float Ascent { get; }

    /// <summary>Negative: the descent lies below the line.</summary>
    public float Descent { get; }

    public float CapHeight { get; }

    public bool Has(char letter) => widths.ContainsKey(letter);

    public float WidthOf(char letter) => widths.TryGetValue(letter, out float width) ? width : widths['?'];

    private void ReadWidths(float unitsPerEm)
    {
        int lastWidth = UInt16(tables["hhea"] + 34) - 1;
        int map = CharacterMap();
        int segments = UInt16(map + 6) / 2;
        int ends = map + 14, starts = ends + 2 * segments + 2, deltas = starts + 2 * segments,
            offsets = deltas + 2 * segments;
        for (int i = 0; i < segments; i++)
        {
            int last = UInt16(ends + 2 * i), first = UInt16(starts + 2 * i), delta = UInt16(deltas + 2 * i);
            int offsetPlace = offsets + 2 * i, offset = UInt16(offsetPlace);
            for (int letter = first; letter <= last && letter < 0xFFFF; letter++)
            {
                int glyph = offset == 0 ? letter : UInt16(offsetPlace + offset + 2 * (letter - first));
                if (glyph != 0)
                    glyph = (glyph + delta) & 0xFFFF;
                if (glyph != 0)
                    widths[(char)letter] = UInt16(tables["hmtx"] + 4 * Math.Min(glyph, lastWidth)) / unitsPerEm;
            }
        }
    }

    /// <summary>The character map in format 4, which every font has for the letters that we need.</summary>
    private int CharacterMap()
    {
        int start = tables["cmap"];
        for (int i = 0; i < UInt16(start + 2); i++)
        {
            int map = start + (int)UInt32(start + 4 + 8 * i + 4);
            if (UInt16(map) == 4)
                return map;
        }
        throw new InvalidDataException("The font has no character map in format 4.");
    }

    private int UInt16(int offset) => BinaryPrimitives.ReadUInt16BigEndian(file.AsSpan(offset));
    private int Int16(int offset) => BinaryPrimitives.ReadInt16BigEndian(file.AsSpan(offset));
    private uint UInt32(int offset) => BinaryPrimitives.ReadUInt32BigEndian(file.AsSpan(offset));
}
