/*
 * Collects vertices in one growing array and notes in runs which stretch of them shares a texture
 * and a clip. Setting Texture or Clip closes the current run, and Draw closes the last one,
 * uploads all vertices at once, issues one draw call for each run and empties the batch. The array
 * keeps its size for the next round.
 */
namespace Vexils.Engine.Widgets.Painting;

/// <summary>
/// Triangles on their way to the graphics card. Only another clip or picture begins another draw call.
/// </summary>
internal sealed unsafe class TriangleBatch
{
    private const int GlUnsignedByte = 0x1401, GlFloat = 0x1406;

    // There is one window, so all batches take turns with one buffer.
    private static uint vertexArray, vertexBuffer;
    private static int bufferLength;

    /// <summary>
    /// A run starts where the one before it ended, so only its end is stored.
    /// </summary>
    private readonly List<Run> runs = [];
    private Vertex[] vertices = new Vertex[1 << 14];
    private int count;

    private readonly record struct Run(int End, uint Texture, Rect Clip);

    public Vector2 ScreenSize { get; set; }

    public uint Texture
    {
        get;
        set
        {
            // The waiting vertices belong to the old value, so their run must end before it
            // changes.
            if (field != value)
                EndRun();
            field = value;
        }
    }

    /// <summary>In pixels.</summary>
    public Rect Clip
    {
        get;
        set
        {
            if (field != value)
                EndRun();
            field = value;
        }
    }

    public void Add(in Vertex a, in Vertex b, in Vertex c)
    {
        if (count + 3 > vertices.Length)
            Array.Resize(ref vertices, 2 * vertices.Length);
        vertices[count++] = a;
        vertices[count++] = b;
        vertices[count++] = c;
    }

    public void Add(in Vertex a, in Vertex b, in Vertex c, in Vertex d)
    {
        Add(a, b, c);
        Add(a, c, d);
    }

    public void Draw()
    {
        // Shapes waiting in raylib's own batch go first, so that they lie beneath.
        Rlgl.DrawRenderBatchActive();
        EndRun();
        if (count == 0)
            return;
        Upload();
        UseShader();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableScissorTest();
        int start = 0;
        foreach (var (end, texture, clip) in runs)
        {
            // Scissor counts from the bottom of the screen: at a height of 1080, a clip from 100
            // to 300 starts at 780.
            Rlgl.Scissor((int)clip.X, (int)(ScreenSize.Y - clip.Bottom), (int)clip.Width, (int)clip.Height);
            Rlgl.EnableTexture(texture);
            Rlgl.DrawVertexArray(start, end - start);
            start = end;
        }
        Rlgl.DisableScissorTest();
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        // Goes together with a count of 0, set before Texture: the setter ends a run, and must
        // find nothing left to record.
        runs.Clear();
        // The picture may be unloaded before the next batch.
        (count, Texture) = (0, 0);
    }

    private void EndRun()
    {
        // Changes of clip or texture with nothing drawn between them leave no empty run.
        if (count > (runs.Count > 0 ? runs[^1].End : 0))
            runs.Add(new Run(count, Texture, Clip));
    }

    private void UseShader()
    {
        // Letters have a slot of their own, so text doesn't end a run of pictures. Slot 0 is made
        // active again for the textures that Draw binds.
        const int letterSlot = 1;
        var program = ShaderProgram.Load("canvas.vert", "canvas");
        program.Set("screenSize", ScreenSize);
        Raylib.SetShaderValue(program.Shader, program.Location("letters"), letterSlot, ShaderUniformDataType.Int);
        Rlgl.EnableShader(program.Shader.Id);
        uint letters = LetterSheet.TextureId;
        Rlgl.ActiveTextureSlot(letterSlot);
        Rlgl.EnableTexture(letters);
        Rlgl.ActiveTextureSlot(0);
    }

    private void Upload()
    {
        if (vertexArray == 0)
            vertexArray = Rlgl.LoadVertexArray();
        // Must be bound before CreateBuffer, whose attributes are recorded in it.
        Rlgl.EnableVertexArray(vertexArray);
        if (bufferLength < count)
            CreateBuffer(vertices.Length);
        fixed (Vertex* first = vertices) Rlgl.UpdateVertexBuffer(vertexBuffer, first, count * sizeof(Vertex), 0);
    }

    private static void CreateBuffer(int length)
    {
        if (vertexBuffer != 0)
            Rlgl.UnloadVertexBuffer(vertexBuffer);
        (vertexBuffer, bufferLength) = (Rlgl.LoadVertexBuffer(null, length * sizeof(Vertex), true), length);
        // Mirrors the fields of Vertex: offsets 0, 8, 16 and 32, the last being four colour bytes
        // scaled to the range 0 to 1.
        ReadOnlySpan<int> sizes = [2, 2, 4, 4];
        for (int index = 0, offset = 0; index < sizes.Length; offset += sizes[index++] * sizeof(float))
        {
            bool isColour = index == sizes.Length - 1;
            Rlgl.SetVertexAttribute((uint)index, sizes[index], isColour ? GlUnsignedByte : GlFloat, isColour,
                sizeof(Vertex), offset);
            Rlgl.EnableVertexAttribute((uint)index);
        }
    }
}
