namespace Vexils.Engine.Rendering;

/// <summary>Triangles on the graphics card, in as many pieces as their number of vertices needs.</summary>
public sealed unsafe class Mesh : IDisposable
{
    private const int FloatType = 0x1406, ByteType = 0x1401;

    private readonly List<(uint Array, uint Vertices, uint Indices, int IndexCount)> pieces = [];

    public Mesh(params ReadOnlySpan<MeshData> data) => Replace(data);

    /// <summary>How many pieces the graphics card holds.</summary>
    public static int Count { get; private set; }

    /// <summary>All that were ever drawn; what a frame adds tells what it costs.</summary>
    public static long TrianglesDrawn { get; private set; }

    public Bounds Bounds { get; private set; }
    public int TriangleCount { get; private set; }

    /// <summary>What it takes of the graphics card's memory.</summary>
    public long Bytes { get; private set; }

    public bool IsDestroyed { get; private set; }

    public void Replace(params ReadOnlySpan<MeshData> data)
    {
        Dispose();
        var bounds = new Bounds(new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var piece in data)
        {
            Upload(piece);
            TriangleCount += piece.Indices.Length / 3;
            foreach (ref var vertex in piece.Vertices.AsSpan())
                bounds = bounds.Including(vertex.Position);
        }
        Bounds = TriangleCount > 0 ? bounds : default;
        IsDestroyed = false;
    }

    /// <summary>Only a solid renderer may call this.</summary>
    public void Draw(ShaderProgram shader, Matrix4x4 place, Texture2D? texture = null)
    {
        Rlgl.DrawRenderBatchActive();
        var model = Matrix4x4.Transpose(place);
        shader.Set("matModel", model);
        shader.Set("mvp", Rlgl.GetMatrixProjection() * Rlgl.GetMatrixModelview() * model);
        uint textureId = (texture ?? Quad.White).Id;
        Rlgl.EnableShader(shader.Shader.Id);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(textureId);
        foreach (var piece in pieces)
        {
            Rlgl.EnableVertexArray(piece.Array);
            Rlgl.DrawVertexArrayElements(0, piece.IndexCount, null);
        }
        TrianglesDrawn += TriangleCount;
        Rlgl.DisableVertexArray();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
    }

    public void Dispose()
    {
        foreach (var piece in pieces)
        {
            Rlgl.UnloadVertexArray(piece.Array);
            Rlgl.UnloadVertexBuffer(piece.Vertices);
            Rlgl.UnloadVertexBuffer(piece.Indices);
        }
        Count -= pieces.Count;
        pieces.Clear();
        (TriangleCount, Bytes, IsDestroyed) = (0, 0, true);
    }

    private void Upload(MeshData data)
    {
        uint array = Rlgl.LoadVertexArray(), vertices, indices;
        Rlgl.EnableVertexArray(array);
        fixed (MeshVertex* first = data.Vertices)
            vertices = Rlgl.LoadVertexBuffer(first, data.Vertices.Length * sizeof(MeshVertex), false);

        // The slots are those to which the drawing library binds a shader's inputs.
        Describe(slot: 0, count: 3, FloatType, offset: 0);
        Describe(slot: 2, count: 3, FloatType, offset: 12);
        Describe(slot: 3, count: 4, ByteType, offset: 24);
        Describe(slot: 1, count: 2, FloatType, offset: 28);
        Describe(slot: 5, count: 2, FloatType, offset: 36);

        fixed (ushort* first = data.Indices)
            indices = Rlgl.LoadVertexBufferElement(first, data.Indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
        Count++;
        Bytes += data.Vertices.Length * sizeof(MeshVertex) + data.Indices.Length * sizeof(ushort);
        pieces.Add((array, vertices, indices, data.Indices.Length));
    }

    private static void Describe(uint slot, int count, int type, int offset)
    {
        Rlgl.SetVertexAttribute(slot, count, type, type == ByteType, sizeof(MeshVertex), offset);
        Rlgl.EnableVertexAttribute(slot);
    }
}
