using System.Diagnostics.CodeAnalysis;

namespace Vexils.World.Serialization;

public sealed partial class SaveArchive
{
    /// <summary>The borders of a sector.</summary>
    public List<Line2D> Lines(List<Line2D>? lines) => Each(lines, static (archive, ref line) =>
    {
        archive.Value(ref line.P1);
        archive.Value(ref line.P2);
        archive.Value(ref line.S1);
        archive.Value(ref line.S2);
        line.Used = archive.Flag(line.Used);
    });

    public void Lines([AllowNull] ref List<Line2D> lines) => lines = Lines(lines);

    /// <summary>Only the entries that hold something; each finds its place again by its illness.</summary>
    public void Illnesses(Infections[] entries)
    {
        if (Version < 34)
        {
            Blocks(entries);
            return;
        }

        if (IsReading)
        {
            ReadIllnesses(entries);
            return;
        }

        Count(entries.Count(IsWorthSaving));
        foreach (var entry in entries)
        {
            if (IsWorthSaving(entry))
                Block(entry);
        }
    }

    private static bool IsWorthSaving(Infections entry) => entry.infection > 0f || entry.infectionCount > 0;

    private void ReadIllnesses(Infections[] entries)
    {
        Array.Clear(entries);
        for (int left = Count(0); left > 0; left--)
        {
            var entry = Block(default(Infections));
            int index = entry.illness == Illness.EIllRadiation ? 0 : (int)entry.illness - 1;
            if (index >= entries.Length)
                throw Damaged($"Unknown illness {entry.illness}");

            // An illness that was counted but never named is none.
            if (index >= 0)
                entries[index] = entry;
        }
    }
}
