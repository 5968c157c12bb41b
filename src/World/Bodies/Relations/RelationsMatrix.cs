namespace Vexils.World.Bodies.Relations;

/// <summary>A table of bytes whose rows and columns are handed out, taken back and reused.</summary>
public sealed class RelationsMatrix(int columns, int rows) : ISerializable
{
    public const int Increment = 128;

    // Growing replaces the whole grid at once, so that a screen that reads meanwhile sees a matching width and cells.
    private Grid grid = new(new byte[columns], new byte[rows], new byte[columns * rows]);

    public RelationsMatrix() : this(0, 0)
    {
    }

    public int Columns => grid.AcquiredCols.Length;
    public int Rows => grid.AcquiredRows.Length;

    public byte this[int col, int row]
    {
        get => grid.Cell(col, row);
        set => grid.Cell(col, row) = value;
    }

    public int FindFreeRow() => Array.IndexOf(grid.AcquiredRows, (byte)0);

    public int FindFreeCol() => Array.IndexOf(grid.AcquiredCols, (byte)0);

    public int AcquireRow()
    {
        int row = FindFreeRow() is >= 0 and var free ? free : IncreaseRows();
        grid.AcquiredRows[row] = 1;
        return row;
    }

    public int AcquireColumn()
    {
        int col = FindFreeCol() is >= 0 and var free ? free : IncreaseCols();
        grid.AcquiredCols[col] = 1;
        return col;
    }

    public void ReleaseRow(int row) => grid.AcquiredRows[row] = 0;

    public void ReleaseColumn(int col) => grid.AcquiredCols[col] = 0;

    /// <summary>Adds rows and returns the first of them.</summary>
    public int IncreaseRows()
    {
        grid = grid.Grown(Columns, Rows + Increment);
        return Rows - Increment;
    }

    /// <summary>Adds columns and returns the first of them.</summary>
    public int IncreaseCols()
    {
        grid = grid.Grown(Columns + Increment, Rows);
        return Columns - Increment;
    }

    /// <summary>Frees every row and column. Whoever acquires one writes the cells that it needs.</summary>
    public void Clear()
    {
        Array.Clear(grid.AcquiredRows);
        Array.Clear(grid.AcquiredCols);
    }

    public void Serialize(SaveArchive archive)
    {
        if (archive.Version < SerializationSettings.Version_ExactResume)
        {
            int columns = archive.Count(Columns), rows = archive.Count(Rows);
            if (archive.IsReading && (Math.Min(columns, rows) < 0 || (long)columns * rows > archive.Remaining))
                throw archive.Damaged($"Impossible relations table of {columns} by {rows}");

            if (archive.IsReading)
                grid = new Grid(new byte[columns], new byte[rows], new byte[columns * rows]);

            archive.Raw(grid.AcquiredCols.AsSpan());
            archive.Raw(grid.AcquiredRows.AsSpan());
            archive.Raw(grid.Cells.AsSpan());
            return;
        }

        grid = new Grid(
            archive.Values(grid.AcquiredCols), archive.Values(grid.AcquiredRows), archive.Values(grid.Cells));
        if (grid.Cells.Length != (long)Columns * Rows)
            throw new InvalidDataException($"A relations table of {Columns} by {Rows} has {grid.Cells.Length} cells");
    }

    private sealed record Grid(byte[] AcquiredCols, byte[] AcquiredRows, byte[] Cells)
    {
        public ref byte Cell(int col, int row)
        {
            CheckBounds(col, row);
            return ref Cells[col + row * AcquiredCols.Length];
        }

        public void CheckBounds(int col, int row)
        {
            if ((uint)col >= AcquiredCols.Length)
                throw new ArgumentOutOfRangeException(nameof(col), $"Column out of range: {col}");
            if ((uint)row >= AcquiredRows.Length)
                throw new ArgumentOutOfRangeException(nameof(row), $"Row out of range: {row}");
        }

        public Grid Grown(int columns, int rows)
        {
            var grown = new Grid(new byte[columns], new byte[rows], new byte[columns * rows]);
            AcquiredCols.CopyTo(grown.AcquiredCols, 0);
            AcquiredRows.CopyTo(grown.AcquiredRows, 0);
            for (int row = 0; row < AcquiredRows.Length; row++)
                Array.Copy(Cells, row * AcquiredCols.Length, grown.Cells, row * columns, AcquiredCols.Length);
            return grown;
        }
    }
}
