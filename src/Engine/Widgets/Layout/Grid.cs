/*
 * Lays children out in equal columns, row by row, in the order of Shown; floating children take no
 * cell. MeasureContent finds the height of each row and keeps it in rowHeights, which
 * ArrangeContent reads to place the cells. Measuring therefore has to come first, with the same
 * children shown and the same Columns.
 */
namespace Vexils.Engine.Widgets.Layout;

/// <summary>Children in rows of equally wide cells. A row is as high as its highest child.</summary>
public class Grid : Widget
{
    private readonly List<float> rowHeights = [];

    public Grid() => Width = Length.Fill;

    public int Columns { get; set; } = 2;
    public float Gap { get; set; }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        rowHeights.Clear();
        float widest = 0;
        int index = 0;
        foreach (var child in Shown)
        {
            if (child.Floats)
                continue;
            var size = child.Measure(room with { X = CellIn(room.X) });
            // The first child of each row opens a new entry, so the last entry is the current row.
            if (index++ % Columns == 0)
                rowHeights.Add(0);
            rowHeights[^1] = MathF.Max(rowHeights[^1], size.Y);
            widest = MathF.Max(widest, size.X);
        }

        float height = 0;
        foreach (var rowHeight in rowHeights)
            height += rowHeight + Gap;
        // Each column and row was counted with a gap, so one is taken off again; without children
        // that would be negative, hence the maximum.
        return Vector2.Max(new Vector2((widest + Gap) * Columns - Gap, height - Gap), Vector2.Zero);
    }

    protected override void ArrangeContent(Rect inner)
    {
        float cell = CellIn(inner.Width), y = inner.Y;
        int index = 0;
        foreach (var child in Shown)
        {
            if (child.Floats)
                continue;
            var (row, column) = Math.DivRem(index++, Columns);
            child.Arrange(new Rect(inner.X + column * (cell + Gap), y, cell, rowHeights[row]));
            if (column == Columns - 1)
                y += rowHeights[row] + Gap;
        }
    }

    /// <summary>
    /// There is one gap fewer than columns: 320 wide with 3 columns and a gap of 10 gives (320 +
    /// 10) / 3 - 10 = 100.
    /// </summary>
    private float CellIn(float width) => (width + Gap) / Columns - Gap;
}
