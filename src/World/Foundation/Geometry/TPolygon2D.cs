namespace Vexils.World.Foundation.Geometry;

/// <summary>A convex cell of the galaxy's plane, and with the cells linked behind it, a region.</summary>
public sealed partial class TPolygon2D
{
    public const int NoConstellation = -1;

    /// <summary>The outline, counter-clockwise when y points up.</summary>
    public List<Vector2> m_PBound = [];
    public TRect2D m_Rect;
    public TPolygon2D? m_Next;
    public TPolygon2D? m_Prev;
    public int m_Constellation = NoConstellation;

    public TPolygon2D()
    {
    }

    public TPolygon2D(Vector2 p1, Vector2 p2, Vector2 p3) => CreateFromBound([p1, p2, p3]);

    /// <summary>This cell and those behind it.</summary>
    public IEnumerable<TPolygon2D> Cells
    {
        get
        {
            for (TPolygon2D? cell = this; cell is not null; cell = cell.m_Next)
                yield return cell;
        }
    }

    public void Clear()
    {
        m_PBound.Clear();
        m_Rect = default;
        m_Constellation = NoConstellation;
    }

    public void CreateFromRect(Area rect) => CreateFromBound(
        [new(rect.XMin, rect.YMin), new(rect.XMax, rect.YMin), new(rect.XMax, rect.YMax), new(rect.XMin, rect.YMax)]);

    public void CreateFromBound(List<Vector2> points)
    {
        m_PBound = points;
        if (points.Count > 0)
            m_Rect = new TRect2D(points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
    }

    /// <summary>Appends behind the last cell.</summary>
    public void Add(TPolygon2D polygon)
    {
        TPolygon2D last = Cells.Last();
        last.m_Next = polygon;
        polygon.m_Prev = last;
    }

    public void AddNext(TPolygon2D polygon)
    {
        polygon.m_Prev = this;
        polygon.m_Next = m_Next;
        m_Next?.m_Prev = polygon;
        m_Next = polygon;
    }

    /// <summary>Moves the cells behind this one that carry the mark into a list of their own.</summary>
    public TPolygon2D? ExtractConstellation(int constellation)
    {
        TPolygon2D? head = null;
        TPolygon2D? last = null;
        foreach (var cell in Cells.Skip(1).Where(cell => cell.m_Constellation == constellation).ToList())
        {
            cell.m_Prev?.m_Next = cell.m_Next;
            cell.m_Next?.m_Prev = cell.m_Prev;
            cell.m_Next = null;
            cell.m_Prev = null;
            last?.AddNext(cell);
            last = cell;
            head ??= cell;
        }

        return head;
    }

    public float GetArea() => Cells.Aggregate(0f, (sum, cell) => sum + cell.LocalArea());

    /// <summary>Exact unless a triangle of the fan from the first point is obtuse there.</summary>
    public float LocalArea()
    {
        const float AlmostNothing = 0.01f;
        float area = 0;
        for (int i = 2; i < m_PBound.Count; i++)
        {
            float a = Vector2DDist(m_PBound[0], m_PBound[i - 1]);
            float b = Vector2DDist(m_PBound[0], m_PBound[i]);
            float c = Vector2DDist(m_PBound[i - 1], m_PBound[i]);
            a = a == 0 ? 1 : a;
            float projection = b * b + a * a - c * c;
            projection = projection < 0 ? AlmostNothing : projection;
            float height2 = b * b - projection * projection / (4 * a * a);
            area += a * Maths.Sqrt(height2 < 0 ? AlmostNothing : height2) * 0.5f;
        }

        return area;
    }

    /// <summary>The outline counts as inside.</summary>
    public bool IsLocalInside(Vector2 point)
    {
        if (m_PBound.Count == 0 || !m_Rect.Contains(point))
            return false;

        for (int i = 0; i < m_PBound.Count; i++)
        {
            if (Vector2DFromLeftSide(point, m_PBound[i], EdgeEnd(i) - m_PBound[i]))
                return false;
        }

        return true;
    }

    public bool IsInside(Vector2 point) => InsidePolygon(point) is not null;

    public TPolygon2D? InsidePolygon(Vector2 point)
    {
        TPolygon2D? cell = this;
        while (cell is not null && !cell.IsLocalInside(point))
            cell = cell.m_Next;

        return cell;
    }

    /// <summary>
    /// Gives the cell at the point to the constellation unless it is taken; false when there is no cell.
    /// </summary>
    public bool Mark(Vector2 point, int constellation)
    {
        TPolygon2D? cell = InsidePolygon(point);
        if (cell?.m_Constellation == NoConstellation)
            cell.m_Constellation = constellation;

        return cell is not null;
    }

    public void ClearConstellation() => Cells.ForEach(cell => cell.m_Constellation = NoConstellation);

    public List<Line2D> CalcLocalBound() => [.. m_PBound.Select((point, i) => new Line2D(point, EdgeEnd(i)))];

    /// <summary>The outline of the region: edges that two cells share cancel out.</summary>
    public List<Line2D> CalcBound() =>
        Cells.Aggregate(new List<Line2D>(), (outline, cell) => SummLists(outline, cell.CalcLocalBound()));

    /// <summary>The lines that only one of the lists has.</summary>
    public static List<Line2D> SummLists(List<Line2D> first, List<Line2D> second) =>
        [.. Unmatched(first, second), .. Unmatched(second, first)];

    public void Split(Vector2 p1, Vector2 p2)
    {
        Vector2DGetLineEquation(p1, p2, out float a, out float b, out float c);
        Split(a, b, c);
    }

    /// <summary>Cuts every cell that the line ax + by + c = 0 crosses; the new piece follows its cell.</summary>
    public void Split(float a, float b, float c)
    {
        foreach (var cell in Cells.ToList())
            cell.SplitLocal(a, b, c);
    }

    private static IEnumerable<Line2D> Unmatched(List<Line2D> lines, List<Line2D> others) => lines
        .Where(line => !others.Exists(other => Vector2DCompareLines(line.P1, line.P2, other.P1, other.P2)))
        .Select(line => new Line2D(line.P1, line.P2));

    private Vector2 EdgeEnd(int edge) => m_PBound[(edge + 1) % m_PBound.Count];

    private void SplitLocal(float a, float b, float c)
    {
        if (FindCrossings(a, b, c) is not [var (edge1, cut1), var (edge2, cut2), .. var surplus])
            return;

        if (surplus.Count > 0)
            Log.Error(LogCategoryType.HostLog, "Глюк! Линия пересекает полигон в трех точках");

        var piece = new TPolygon2D { m_Constellation = m_Constellation };
        piece.CreateFromBound(
            [.. m_PBound[..(edge1 + 1)], .. NewCorner(cut1, edge1), cut2, .. m_PBound[(edge2 + 1)..]]);
        CreateFromBound([.. NewCorner(cut2, edge2), cut1, .. m_PBound[(edge1 + 1)..(edge2 + 1)]]);
        AddNext(piece);
    }

    private Vector2[] NewCorner(Vector2 cut, int edge) => Vector2DComparePoints(cut, m_PBound[edge]) ? [] : [cut];

    private List<(int Edge, Vector2 Point)> FindCrossings(float a, float b, float c)
    {
        List<(int, Vector2)> crossings = [];
        for (int edge = 0; edge < m_PBound.Count; edge++)
        {
            // A crossing at an edge's end is found again at the start of the next.
            if (Vector2DIntersectPoint2(m_PBound[edge], EdgeEnd(edge), a, b, c, out Vector2 point)
                && !Vector2DComparePoints(point, EdgeEnd(edge)))
            {
                crossings.Add((edge, point));
            }
        }

        return crossings;
    }
}
