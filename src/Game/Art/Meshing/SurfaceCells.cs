using System.Runtime.CompilerServices;
using Vexils.Game.Art.Solids;

namespace Vexils.Game.Art.Meshing;

/// <summary>
/// A cell that the surface passes through. The bits of a corner's number say along which axes it lies one step further:
/// 1 for x, 2 for y, 4 for z.
/// </summary>
public readonly record struct Cell(int X, int Y, int Z, Vector3 Low, CornerDistances Distances)
{
    public bool IsInside(int corner) => Distances[corner] < 0;
}

[InlineArray(8)]
public struct CornerDistances
{
    private float first;
}

/// <summary>
/// Finds the cells that the surface passes through. Most of space is empty, so it is searched in blocks.
/// </summary>
public sealed class SurfaceCells
{
    private const int BlockSize = 8;

    /// <summary>
    /// Some distances promise less room than there is; a block is only skipped if the surface is well outside it.
    /// </summary>
    private const float SafetyMargin = 1.3f;

    public sealed class Block
    {
        public int FirstVertex;
        public readonly List<Cell> Cells = [];
        public readonly short[] VertexOfCell = new short[BlockSize * BlockSize * BlockSize];
    }

    private readonly int blocksX, blocksY, blocksZ;
    private readonly Block?[] blocks;

    public SurfaceCells(DistanceField field, Bounds bounds, float cellSize)
    {
        int BlocksAlong(float length) => (int)MathF.Ceiling(length / cellSize / BlockSize);
        blocksX = BlocksAlong(bounds.Size.X);
        blocksY = BlocksAlong(bounds.Size.Y);
        blocksZ = BlocksAlong(bounds.Size.Z);
        blocks = new Block[blocksX * blocksY * blocksZ];

        float blockLength = BlockSize * cellSize;
        Parallel.For(0, blocks.Length, Workers.Some, i =>
        {
            int x = i % blocksX, y = i / blocksX % blocksY, z = i / blocksX / blocksY;
            var centre = bounds.Low + new Vector3(x + .5f, y + .5f, z + .5f) * blockLength;
            float halfDiagonal = blockLength * .867f;
            if (MathF.Abs(field.Distance(centre)) > halfDiagonal * SafetyMargin)
                return;
            blocks[i] = Search(field, bounds.Low, cellSize, (x * BlockSize, y * BlockSize, z * BlockSize));
        });

        foreach (var block in Blocks)
        {
            block.FirstVertex = Count;
            Count += block.Cells.Count;
        }
    }

    public int Count { get; }

    public IEnumerable<Block> Blocks => blocks.OfType<Block>();

    /// <summary>The number of a cell's vertex, or -1 if the surface doesn't touch the cell.</summary>
    public int VertexAt(int x, int y, int z)
    {
        if (x < 0 || y < 0 || z < 0)
            return -1;
        int blockX = x / BlockSize, blockY = y / BlockSize, blockZ = z / BlockSize;
        if (blockX >= blocksX || blockY >= blocksY || blockZ >= blocksZ)
            return -1;
        var block = blocks[(blockZ * blocksY + blockY) * blocksX + blockX];
        if (block is null)
            return -1;
        int vertex = block.VertexOfCell[Index(x % BlockSize, y % BlockSize, z % BlockSize, BlockSize)];
        return vertex == 0 ? -1 : block.FirstVertex + vertex - 1;
    }

    private static Block? Search(DistanceField field, Vector3 origin, float cellSize, (int X, int Y, int Z) first)
    {
        Vector3 Place(int x, int y, int z) => origin + new Vector3(first.X + x, first.Y + y, first.Z + z) * cellSize;

        const int samples = BlockSize + 1;
        Span<float> distances = stackalloc float[samples * samples * samples];
        for (int z = 0, i = 0; z < samples; z++)
            for (int y = 0; y < samples; y++)
                for (int x = 0; x < samples; x++)
                    distances[i++] = field.Distance(Place(x, y, z));

        Block? block = null;
        var corners = new CornerDistances();
        for (int z = 0; z < BlockSize; z++)
            for (int y = 0; y < BlockSize; y++)
                for (int x = 0; x < BlockSize; x++)
                {
                    int inside = 0;
                    for (int corner = 0; corner < 8; corner++)
                    {
                        int sample = Index(x + (corner & 1), y + (corner >> 1 & 1), z + (corner >> 2), samples);
                        corners[corner] = distances[sample];
                        if (corners[corner] < 0)
                            inside++;
                    }
                    if (inside is 0 or 8)
                        continue;

                    block ??= new Block();
                    block.Cells.Add(new Cell(first.X + x, first.Y + y, first.Z + z, Place(x, y, z), corners));
                    block.VertexOfCell[Index(x, y, z, BlockSize)] = (short)block.Cells.Count;
                }
        return block;
    }

    private static int Index(int x, int y, int z, int size) => (z * size + y) * size + x;
}
