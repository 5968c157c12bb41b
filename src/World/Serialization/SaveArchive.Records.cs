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
}
