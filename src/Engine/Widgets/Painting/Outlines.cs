/*
 * Finds the winding, outward directions, mitres and triangles of an outline, with y growing
 * downwards. Nearly all of it rests on the sign of Turn, which tells corners from notches. That
 * sign and Outward only hold for clockwise outlines, so callers ask IsClockwise first and reverse
 * the corners if need be.
 */
namespace Vexils.Engine.Widgets.Painting;

/// <summary>The geometry of outlines that run clockwise on the screen.</summary>
internal static class Outlines
{
    /// <summary>Keeps the mitre of a needle-sharp corner from running away.</summary>
    private const float SharpestMitre = .12f;

    /// <summary>
    /// Adds the turns of a fan around the first corner, which makes twice the area: 2 for a unit
    /// square, -2 the other way round. No area counts as clockwise.
    /// </summary>
    public static bool IsClockwise(ReadOnlySpan<Vector2> corners)
    {
        float area = 0;
        for (int i = 2; i < corners.Length; i++)
            area += Turn(corners[0], corners[i - 1], corners[i]);
        return area >= 0;
    }

    /// <summary>Positive at a corner that points outwards.</summary>
    public static float Turn(Vector2 before, Vector2 corner, Vector2 after) =>
        Vector2.Cross(corner - before, after - corner);

    /// <summary>
    /// A top side from (0,0) to (4,0) gives (0,-1), which is up. Equal points give zero, not a
    /// division by zero.
    /// </summary>
    public static Vector2 Outward(Vector2 from, Vector2 to) =>
        new Vector2(to.Y - from.Y, from.X - to.X) / MathF.Max(Vector2.Distance(from, to), 1e-6f);

    /// <summary>Where a corner goes when both of its sides move outwards by one.</summary>
    public static Vector2 Mitre(Vector2 first, Vector2 second) =>
        (first + second) / MathF.Max(1 + Vector2.Dot(first, second), SharpestMitre);

    /// <summary>
    /// Each side's direction serves both its corners, so it is carried along, beginning with the
    /// closing side. Up and right make a mitre of (1,-1).
    /// </summary>
    public static void FindMitres(ReadOnlySpan<Vector2> corners, Span<Vector2> mitres)
    {
        var before = Outward(corners[^1], corners[0]);
        for (int i = 0; i < corners.Length; i++)
        {
            var after = Outward(corners[i], corners[(i + 1) % corners.Length]);
            (mitres[i], before) = (Mitre(before, after), after);
        }
    }

    /// <summary>Cuts off one ear after another, and returns the number of indices written.</summary>
    public static int CutIntoTriangles(ReadOnlySpan<Vector2> corners, Span<int> triangles)
    {
        Span<int> left = stackalloc int[corners.Length];
        for (int i = 0; i < left.Length; i++)
            left[i] = i;
        bool isConvex = IsConvex(corners);
        int count = 0;
        // A whole round without an ear ends the loop, so an outline that crosses itself may yield
        // fewer triangles but can't hang. A square gives (3,0,1) and (3,1,2).
        for (int at = 0, misses = 0; left.Length > 2 && misses < left.Length; at %= left.Length)
        {
            int before = left[(at + left.Length - 1) % left.Length], tip = left[at];
            int after = left[(at + 1) % left.Length];
            if (!isConvex && !IsEar(corners, left, before, tip, after))
            {
                (at, misses) = (at + 1, misses + 1);
                continue;
            }
            (triangles[count], triangles[count + 1], triangles[count + 2]) = (before, tip, after);
            left[(at + 1)..].CopyTo(left[at..]);
            left = left[..^1];
            (count, misses) = (count + 3, 0);
        }
        return count;
    }

    private static bool IsConvex(ReadOnlySpan<Vector2> corners)
    {
        for (int i = 0; i < corners.Length; i++)
            if (Turn(corners[i], corners[(i + 1) % corners.Length], corners[(i + 2) % corners.Length]) < 0)
                return false;
        return true;
    }

    private static bool IsEar(ReadOnlySpan<Vector2> corners, ReadOnlySpan<int> left, int before, int tip, int after)
    {
        Vector2 a = corners[before], b = corners[tip], c = corners[after];
        if (Turn(a, b, c) < 0)
            return false;
        foreach (var other in left)
        {
            if (other == before || other == tip || other == after)
                continue;
            var point = corners[other];
            // Zero counts as inside, so a corner that merely touches the triangle's rim also
            // prevents the cut.
            if (Turn(a, b, point) >= 0 && Turn(b, c, point) >= 0 && Turn(c, a, point) >= 0)
                return false;
        }
        return true;
    }
}
