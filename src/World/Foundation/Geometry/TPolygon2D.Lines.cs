/*
 * Does the line arithmetic behind cutting, comparing and testing cells, with static methods that
 * keep no state. Vector2DGetLineEquation turns two points into coefficients, and Meet solves two
 * such equations. The public intersection methods differ in what they accept: endless lines, a
 * segment judged by the sides of its ends, or a segment with tolerant ends.
 */
namespace Vexils.World.Foundation.Geometry;

public sealed partial class TPolygon2D
{
    /// <summary>
    /// Holds for x and y separately. Matches don't chain: 0 matches 0.06 and 0.06 matches 0.12, but
    /// 0 doesn't match 0.12.
    /// </summary>
    public const float cPoints_Compare_Error = 0.1f;

    private const float ParallelTolerance = 0.0001f;

    /// <summary>Where parallel lines are said to meet: far outside the galaxy.</summary>
    public static readonly Vector2 NoIntersection = new(7712, 7712);

    public static float Vector2DDist(Vector2 p1, Vector2 p2) => GameUtils.Dist(p1, p2);

    /// <summary>The distance of a point from a segment.</summary>
    public static float Vector2DDist(Vector2 start, Vector2 end, Vector2 point) =>
        Vector2DIntersectLineVector(start, end, point, point + Vector2DNormal(end - start), out Vector2 foot)
            ? Vector2DDist(point, foot)
            : Maths.Min(Vector2DDist(start, point), Vector2DDist(end, point));

    public static Vector2 Vector2DNormal(Vector2 v) => new(-v.Y, v.X);

    public static bool Vector2DFromLeftSide(Vector2 point, Vector2 start, Vector2 v) => Side(point, start, v) < 0;

    public static bool Vector2DFromRightSide(Vector2 point, Vector2 start, Vector2 v) => Side(point, start, v) > 0;

    /// <summary>The line as ax + by + c = 0, with the greater of a and b being 1.</summary>
    public static void Vector2DGetLineEquation(Vector2 p1, Vector2 p2, out float a, out float b, out float c)
    {
        // Dividing by the greater difference avoids a zero divisor as long as the points differ,
        // which they must. From (0, 0) to (4, 2): a = -2 / 4 = -0.5, b = 1, c = 0.
        bool steep = Maths.Abs(p1.X - p2.X) < Maths.Abs(p1.Y - p2.Y);
        a = steep ? 1 : (p1.Y - p2.Y) / (p2.X - p1.X);
        b = steep ? (p1.X - p2.X) / (p2.Y - p1.Y) : 1;
        c = -p1.X * a - p1.Y * b;
    }

    /// <summary>Where two endless lines meet.</summary>
    public static Vector2 Vector2DIntersectPoint(Vector2 a1, Vector2 a2, Vector2 b1, Vector2 b2)
    {
        Vector2DGetLineEquation(b1, b2, out float a, out float b, out float c);
        return Meet(a1, a2, a, b, c) ?? NoIntersection;
    }

    /// <summary>Whether the segment p1-p2 crosses the endless line v1-v2.</summary>
    public static bool Vector2DIntersectLineVector(Vector2 p1, Vector2 p2, Vector2 v1, Vector2 v2, out Vector2 point)
    {
        // An end exactly on the line counts as not right, so the other end alone then decides.
        bool crosses = Vector2DFromRightSide(p1, v1, v2 - v1) != Vector2DFromRightSide(p2, v1, v2 - v1);
        point = crosses ? Vector2DIntersectPoint(p1, p2, v1, v2) : Vector2.Zero;
        return crosses;
    }

    /// <summary>Whether the segment, ends included, meets the line ax + by + c = 0.</summary>
    public static bool Vector2DIntersectPoint2(Vector2 p1, Vector2 p2, float a, float b, float c, out Vector2 point)
    {
        Vector2? met = Meet(p1, p2, a, b, c);
        point = met.GetValueOrDefault();
        // The dot product is negative only strictly between the ends; the comparisons add the ends
        // with their tolerance, so a cut through a corner isn't lost to rounding.
        return met is not null
            && (Vector2.Dot(p1 - point, p2 - point) < 0
                || Vector2DComparePoints(point, p1)
                || Vector2DComparePoints(point, p2));
    }

    public static bool Vector2DCompareNumbers(float n1, float n2) => Maths.Abs(n1 - n2) < cPoints_Compare_Error;

    public static bool Vector2DComparePoints(Vector2 p1, Vector2 p2) =>
        Vector2DCompareNumbers(p1.X, p2.X) && Vector2DCompareNumbers(p1.Y, p2.Y);

    /// <summary>Whether two segments are the same, in either direction.</summary>
    public static bool Vector2DCompareLines(Vector2 a1, Vector2 a2, Vector2 b1, Vector2 b2) =>
        (Vector2DComparePoints(a1, b1) && Vector2DComparePoints(a2, b2))
        || (Vector2DComparePoints(a1, b2) && Vector2DComparePoints(a2, b1));

    /// <summary>
    /// Only the sign tells the side, as the size grows with the length of v; zero is on the line.
    /// </summary>
    private static float Side(Vector2 point, Vector2 start, Vector2 v) => Vector2.Dot(Vector2DNormal(v), point - start);

    private static Vector2? Meet(Vector2 p1, Vector2 p2, float a2, float b2, float c2)
    {
        Vector2DGetLineEquation(p1, p2, out float a1, out float b1, out float c1);
        // Comparing coefficients directly needs both equations scaled alike, so a2 and b2 must
        // have the form that Vector2DGetLineEquation gives.
        if (Maths.Abs(a1 - a2) < ParallelTolerance && Maths.Abs(b1 - b2) < ParallelTolerance)
            return null;

        // For -0.5, 1, 0 and the line x = 2, which is 1, 0, -2, the determinant is -1 and the
        // point (2, 1).
        float determinant = a1 * b2 - b1 * a2;
        return new Vector2((b1 * c2 - c1 * b2) / determinant, (c1 * a2 - a1 * c2) / determinant);
    }
}
