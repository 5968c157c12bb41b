namespace Vexils.Game.Ui.GalaxyMap;

/// <summary>Cuts the patch of a constellation from its border: a little smaller, with round corners.</summary>
public static class PolygonGenerator
{
    private const int angleSections = 3;

    /// <param name="inset">Half the gap between two neighbours.</param>
    /// <param name="rounding">How far from a corner its curve begins, if the edges are long enough.</param>
    /// <returns>Nothing for a border of fewer than three corners.</returns>
    public static Vector2[] Generate(IReadOnlyList<Vector2> border, float inset, float rounding)
    {
        var corners = Corners(border, shortestEdge: inset * 3);
        if (corners.Count < 3)
            return [];

        if (Enumerable.Range(0, corners.Count).Sum(i => Vector2.Cross(corners[i], At(corners, i + 1))) < 0)
            corners.Reverse();
        List<Vector2> inner = [.. corners.Select((corner, i) => corner + inset * Inward(corners, i))];
        return [.. inner.SelectMany((corner, i) => Joint(At(inner, i - 1), corner, At(inner, i + 1), rounding))];
    }

    /// <summary>Edges shorter than the inset would turn over.</summary>
    private static List<Vector2> Corners(IReadOnlyList<Vector2> border, float shortestEdge)
    {
        List<Vector2> apart = [];
        foreach (var point in border)
        {
            if (apart.TrueForAll(other => Vector2.Distance(other, point) > shortestEdge))
                apart.Add(point);
        }

        return [.. apart.Where((point, i) => !IsCollinearJoint(At(apart, i - 1), point, At(apart, i + 1)))];
    }

    private static bool IsCollinearJoint(Vector2 before, Vector2 point, Vector2 after) =>
        MathF.Abs(Vector2.Cross(Vector2.Normalize(before - point), Vector2.Normalize(after - point))) < .01f;

    private static Vector2 Inward(List<Vector2> corners, int i)
    {
        var coming = Vector2.Normalize(corners[i] - At(corners, i - 1));
        var going = Vector2.Normalize(At(corners, i + 1) - corners[i]);
        var along = (coming + going) / MathF.Max(1 + Vector2.Dot(coming, going), .4f);
        return new Vector2(-along.Y, along.X);
    }

    private static IEnumerable<Vector2> Joint(Vector2 before, Vector2 corner, Vector2 after, float rounding)
    {
        Vector2 Towards(Vector2 other) =>
            Vector2.Lerp(corner, other, MathF.Min(rounding / Vector2.Distance(corner, other), .45f));

        Vector2 start = Towards(before), end = Towards(after);
        for (int i = 0; i <= angleSections; i++)
        {
            float way = i / (float)angleSections;
            yield return Vector2.Lerp(Vector2.Lerp(start, corner, way), Vector2.Lerp(corner, end, way), way);
        }
    }

    private static Vector2 At(List<Vector2> ring, int index) => ring[(index + ring.Count) % ring.Count];
}
