/*
 * Lays a Catmull-Rom curve through points, so that it meets each of them; the flat overload
 * borrows the arithmetic of the other with a third number of 0.
 */
namespace Vexils.Game.Ui.Comics;

public static class Curve
{
    private const int Pieces = 16;

    /// <summary>A smooth line through points.</summary>
    public static Vector2[] Through(params ReadOnlySpan<Vector2> points)
    {
        Span<Vector3> flat = stackalloc Vector3[points.Length];
        for (int i = 0; i < flat.Length; i++)
            flat[i] = new Vector3(points[i], 0);
        return [.. Through(flat, Pieces).Select(static point => point.AsVector2())];
    }

    /// <summary>The third number goes along with the other two.</summary>
    public static Vector3[] Through(ReadOnlySpan<Vector3> points, int pieces)
    {
        // Needs two points or more. Three points at 16 pieces give 2 * 16 + 1 = 33 places, the
        // last being the end point.
        var way = new Vector3[(points.Length - 1) * pieces + 1];
        for (int i = 0; i < way.Length; i++)
        {
            // Held back at the very end, where t becomes 1 instead of a new stretch beginning past
            // the last point.
            int from = Math.Min(i / pieces, points.Length - 2);
            float t = i / (float)pieces - from;
            // At either end the missing neighbour is replaced by the end point itself.
            Vector3 a = points[Math.Max(from - 1, 0)], b = points[from], c = points[from + 1],
                d = points[Math.Min(from + 2, points.Length - 1)];
            way[i] = .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t
                + (3 * b - a - 3 * c + d) * t * t * t);
        }

        return way;
    }
}
