namespace Vexils.Engine.Widgets.Layout;

/// <summary>Children in rows of equally wide cells. A row is as high as its highest child.</summary>
public class Grid : Widget
{
    private readonly List<float> rowHeights = [];
    private int columns;

    public Grid() => Width = Length.Fill;

    public int Columns { get; set; } = 2;

    /// <summary>If set, there are as many columns as have room at this width.</summary>
    public float? CellWidth { get; set; }
    public float Gap { get; set; }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        columns = Math.Max(1, CellWidth is { } width ? (int)((room.X + Gap) / (width + Gap)) : Columns);
        rowHeights.Clear();
        float widest = 0;
        int index = 0;
        foreach (var child in Shown)
        {
            if (child.Floats)
                continue;
            var size = child.Measure(room with { X = CellIn(room.X) });
            if (index++ % columns == 0)
                rowHeights.Add(0);
            rowHeights[^1] = MathF.Max(rowHeights[^1], size.Y);
            widest = MathF.Max(widest, size.X);
        }

        float height = 0;
        foreach (var rowHeight in rowHeights)
            height += rowHeight + Gap;
        return Vector2.Max(new Vector2((widest + Gap) * columns - Gap, height - Gap), Vector2.Zero);
    }

    protected override void ArrangeContent(Rect inner)
    {
        float cell = CellIn(inner.Width), y = inner.Y;
        int index = 0;
        foreach (var child in Shown)
        {
            if (child.Floats)
                continue;
            var (row, column) = Math.DivRem(index++, columns);
            child.Arrange(new Rect(inner.X + column * (cell + Gap), y, cell, rowHeights[row]));
            if (column == columns - 1)
                y += rowHeights[row] + Gap;
        }
    }

    private float CellIn(float width) => (width + Gap) / columns - Gap;
}
