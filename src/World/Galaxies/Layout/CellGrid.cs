namespace Vexils.World.Galaxies.Layout;

/// <summary>The map cut into square cells that constellations claim, with an index from a point to its cell.</summary>
internal sealed class CellGrid
{
    private readonly TPolygon2D[] cells;
    private readonly List<TPolygon2D>[,] cellsBySquare;
    private readonly float step;
    private readonly float margin;

    public CellGrid(GalaxyGenerator settings)
    {
        step = settings.PolygonCellStep;
        margin = settings.VisualExpandSize;
        var corner = new Vector2(settings.GalaxyWidth, settings.GalaxySize);
        var map = new TPolygon2D();
        map.CreateFromRect(Area.FromCorners(new Vector2(-margin), corner));
        for (float x = step - margin; x < corner.X + margin; x += step)
            map.Split(new Vector2(x, 0), new Vector2(x, corner.Y));
        for (float y = step - margin; y < corner.Y + margin; y += step)
            map.Split(new Vector2(0, y), new Vector2(corner.X, y));

        cells = [.. map.Cells];
        cellsBySquare = new List<TPolygon2D>[Square(corner.X) + 1, Square(corner.Y) + 1];
        foreach (var cell in cells)
            Index(cell);
    }

    /// <summary>A point on an edge belongs to the earlier of its cells.</summary>
    public TPolygon2D? CellAt(Vector2 point)
    {
        int column = Maths.Clamp(Square(point.X), 0, cellsBySquare.GetLength(0) - 1);
        int row = Maths.Clamp(Square(point.Y), 0, cellsBySquare.GetLength(1) - 1);
        foreach (var cell in cellsBySquare[column, row])
        {
            if (cell.m_Rect.Contains(point))
                return cell;
        }

        return null;
    }

    /// <summary>Gives the cell at the point to a constellation unless it is taken; false outside the map.</summary>
    public bool Mark(Vector2 point, int constellation)
    {
        TPolygon2D? cell = CellAt(point);
        if (cell?.m_Constellation == TPolygon2D.NoConstellation)
            cell.m_Constellation = constellation;
        return cell is not null;
    }

    public void ClearMarks() => cells[0].ClearConstellation();

    /// <summary>Copies of the cells that a constellation has claimed, as one region.</summary>
    public TPolygon2D? RegionOf(int constellation) => Link(cells
        .Where(cell => cell.m_Constellation == constellation)
        .Select(cell => new TPolygon2D { m_PBound = cell.m_PBound, m_Rect = cell.m_Rect }));

    public static TPolygon2D? Link(IEnumerable<TPolygon2D> polygons)
    {
        TPolygon2D[] chain = [.. polygons];
        for (int i = 1; i < chain.Length; i++)
            chain[i - 1].AddNext(chain[i]);
        return chain.FirstOrDefault();
    }

    private int Square(float coordinate) => Maths.Floor((coordinate + margin) / step);

    private void Index(TPolygon2D cell)
    {
        TRect2D rect = cell.m_Rect;
        int lastColumn = Math.Min(Square(rect.Right), cellsBySquare.GetLength(0) - 1);
        int lastRow = Math.Min(Square(rect.Bottom), cellsBySquare.GetLength(1) - 1);
        for (int column = Math.Max(0, Square(rect.Left)); column <= lastColumn; column++)
        {
            for (int row = Math.Max(0, Square(rect.Top)); row <= lastRow; row++)
                (cellsBySquare[column, row] ??= []).Add(cell);
        }
    }
}
