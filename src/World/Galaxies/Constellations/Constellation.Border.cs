namespace Vexils.World.Galaxies.Constellations;

public sealed partial class Constellation
{
    /// <summary>No star is placed this close to a border.</summary>
    private const float BorderMargin = 2;

    /// <summary>The centre from which the territory grew.</summary>
    public Vector2 FPos;
    public List<Line2D> FPBound = [];
    public Area FRect;
    public Vector2 FSize;
    public List<int> adjacentConstellations = [];

    // Only a galaxy that is being laid out has these.
    public TPolygon2D? FPolygons;
    public List<TBoundPoint> FTerrainPoints = [];
    public int FGrowCap;

    /// <summary>Orders lines so that each touches the end of the one before, as far as they allow it.</summary>
    public static void SortIntoChain(List<Line2D> lines)
    {
        for (int i = 0; i < lines.Count - 1; i++)
        {
            Vector2 end = lines[i].P2;
            int next = lines.FindIndex(i + 1, line => Touches(line, end));
            if (next >= 0)
                (lines[i + 1], lines[next]) = (lines[next], lines[i + 1]);
        }
    }

    public void SetPolygons(TPolygon2D? Poly)
    {
        FPolygons = Poly;
        CalcBound();
    }

    public void CalcBound()
    {
        FPBound = FPolygons?.CalcBound() ?? [];
        UpdateBoundInfo();
    }

    public void UpdateBoundInfo()
    {
        if (FPBound.Count == 0)
            return;

        Vector2 start = Vector2.Round(FPBound[0].P1);
        FRect = Foundation.Geometry.Area.FromCorners(start, start);
        foreach (var line in FPBound)
        {
            ExpandBoundInfo(line.P1);
            ExpandBoundInfo(line.P2);
        }

        FSize = FRect.Size;
    }

    public void ExpandBoundInfo(Vector2 P) => FRect = Foundation.Geometry.Area.FromCorners(
        Vector2.Min(new Vector2(FRect.XMin, FRect.YMin), Vector2.Round(P)),
        Vector2.Max(new Vector2(FRect.XMax, FRect.YMax), Vector2.Round(P)));

    public void ClearBound()
    {
        FPBound.Clear();
        FRect = default;
        FSize = default;
    }

    public void SortBoundLines() => SortIntoChain(FPBound);

    public bool HasBound(Vector2 P1, Vector2 P2)
    {
        if (IsFarFrom(P1))
            return false;

        foreach (var line in FPBound)
        {
            if (TPolygon2D.Vector2DCompareLines(line.P1, line.P2, P1, P2))
                return true;
        }

        return false;
    }

    public bool HasBoundPoint(Vector2 P)
    {
        if (IsFarFrom(P))
            return false;

        foreach (var line in FPBound)
        {
            if (Touches(line, P))
                return true;
        }

        return false;
    }

    /// <summary>True for itself and for a constellation that shares a border with it.</summary>
    public bool IsConstellationNear(Constellation C) =>
        C == this || FPBound.Exists(line => C.HasBound(line.P1, line.P2));

    public bool HasAdjacentConstellation(Constellation c) => adjacentConstellations.Contains(c.FId);

    public void AddAdjacentConstellation(Constellation c)
    {
        if (!HasAdjacentConstellation(c))
            adjacentConstellations.Add(c.FId);
    }

    public bool IsPointInConstellation(Vector2 fPos) => FPolygons?.IsInside(fPos) ?? false;

    public bool IsNearBound(Vector2 P) =>
        FPBound.Exists(line => TPolygon2D.Vector2DDist(line.P1, line.P2, P) <= BorderMargin);

    public float Area() => FPolygons?.GetArea() ?? 0;

    /// <summary>Starts the territory's growing front as a circle of radius 1.</summary>
    public void CreateStartPoints(int nPoints)
    {
        ClearTerrainPoints();
        float angle = 0;
        for (int i = 0; i < nPoints; i++)
        {
            var direction = new Vector2(Maths.Cos(angle), Maths.Sin(angle));
            FTerrainPoints.Add(new TBoundPoint(FPos + direction, direction, angle, Stopped: false));
            angle += GameUtils.PI2 / nPoints;
        }
    }

    public void ClearTerrainPoints() => FTerrainPoints.Clear();

    /// <summary>Spares most walks along the border. The rectangle is rounded, hence the unit of slack.</summary>
    private bool IsFarFrom(Vector2 point) =>
        point.X < FRect.XMin - 1 || point.X > FRect.XMax + 1 || point.Y < FRect.YMin - 1 || point.Y > FRect.YMax + 1;

    private static bool Touches(Line2D line, Vector2 point) =>
        TPolygon2D.Vector2DComparePoints(line.P1, point) || TPolygon2D.Vector2DComparePoints(line.P2, point);
}
