using Vexils.Game.Art.Solids;

namespace Vexils.Game.Art.Meshing;

/// <summary>
/// Cuts triangles in two where one paint ends and the next begins. Without this a border follows the grid, and an
/// epaulette that lies flat on its jacket looks torn.
/// </summary>
public static class PaintBorders
{
    /// <summary>How far to step from a corner into its triangle: on an edge both sides could have their say.</summary>
    private const float Inwards = .12f;

    /// <summary>A border this near to a corner, as a share of the side, isn't worth a triangle.</summary>
    private const float Sliver = .04f;

    private const int Halvings = 6;

    public static Corner[] Draw(DistanceField field, Corner[] corners)
    {
        var cuts = new Corner[]?[corners.Length / 3];
        Parallel.For(0, cuts.Length, Workers.Some, i =>
            cuts[i] = Cut(field, corners[i * 3], corners[i * 3 + 1], corners[i * 3 + 2]));

        var all = new List<Corner>(corners.Length);
        for (int i = 0; i < cuts.Length; i++)
            all.AddRange(cuts[i] ?? corners.AsSpan(i * 3, 3));
        return [.. all];
    }

    /// <summary>Null for a triangle that stays as it is, as nearly all do.</summary>
    private static Corner[]? Cut(DistanceField field, in Corner a, in Corner b, in Corner c)
    {
        var middle = (a.Position + b.Position + c.Position) / 3;
        int PaintAt(in Corner corner) => field.PaintAt(Vector3.Lerp(corner.Position, middle, Inwards));

        int paintA = PaintAt(a), paintB = PaintAt(b), paintC = PaintAt(c);
        if (paintA == paintB && paintB == paintC)
            return null;
        if (paintB == paintC)
            return CutOff(field, a, b, c, paintA, paintB);
        if (paintC == paintA)
            return CutOff(field, b, c, a, paintB, paintC);
        return paintA == paintB ? CutOff(field, c, a, b, paintC, paintA) : null;
    }

    /// <summary>Separates one corner from the other two.</summary>
    private static Corner[] CutOff(
        DistanceField field, in Corner tip, in Corner left, in Corner right, int tipPaint, int basePaint)
    {
        var middle = (tip.Position + left.Position + right.Position) / 3;
        float toLeft = Border(field, tip.Position, left.Position, middle, tipPaint);
        float toRight = Border(field, tip.Position, right.Position, middle, tipPaint);
        if (toLeft < Sliver && toRight < Sliver)
            return [tip with { Paint = basePaint }, left with { Paint = basePaint }, right with { Paint = basePaint }];
        if (toLeft > 1 - Sliver && toRight > 1 - Sliver)
            return [tip with { Paint = tipPaint }, left with { Paint = tipPaint }, right with { Paint = tipPaint }];

        Corner atLeft = Between(tip, left, toLeft), atRight = Between(tip, right, toRight);
        return
        [
            tip with { Paint = tipPaint }, atLeft with { Paint = tipPaint }, atRight with { Paint = tipPaint },
            atLeft with { Paint = basePaint }, left with { Paint = basePaint }, right with { Paint = basePaint },
            atLeft with { Paint = basePaint }, right with { Paint = basePaint }, atRight with { Paint = basePaint },
        ];
    }

    /// <summary>Where along a side the tip's paint ends.</summary>
    private static float Border(DistanceField field, Vector3 tip, Vector3 end, Vector3 middle, int tipPaint)
    {
        float near = 0, far = 1;
        for (int i = 0; i < Halvings; i++)
        {
            float half = (near + far) / 2;
            var point = Vector3.Lerp(Vector3.Lerp(tip, end, half), middle, Inwards);
            if (field.PaintAt(point) == tipPaint)
                near = half;
            else
                far = half;
        }
        return (near + far) / 2;
    }

    private static Corner Between(in Corner from, in Corner to, float share) => new(
        Vector3.Lerp(from.Position, to.Position, share),
        Vector3.Normalize(Vector3.Lerp(from.Normal, to.Normal, share)),
        from.Paint,
        float.Lerp(from.Openness, to.Openness, share),
        float.Lerp(from.Sharpness, to.Sharpness, share));
}
