namespace Vexils.Engine.Widgets.Painting;

/// <summary>
/// What widgets draw on, in units. It only collects triangles; they go to the graphics card in a few large batches.
/// </summary>
public sealed partial class Canvas
{
    private readonly TriangleBatch batch = new();

    /// <summary>Pixels for one unit.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>Fades everything that is drawn.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Nothing outside of this is seen.</summary>
    public Rect Visible { get; private set; }

    public void Begin(Vector2 pixels, float scale)
    {
        (Scale, Opacity) = (scale, 1);
        batch.ScreenSize = pixels;
        SetVisible(new Rect(Vector2.Zero, pixels / scale));
    }

    public void Flush() => batch.Draw();

    /// <summary>
    /// Lets quads, shaders and meshes draw in units at this place of the order, clipped like the rest. It costs a draw
    /// call or two, and they have to mind <see cref="Opacity"/> themselves.
    /// </summary>
    public Scope Directly()
    {
        Flush();
        return Scope.Inside(Visible.X, Visible.Y, Visible.Width, Visible.Height);
    }

    /// <summary>Cuts off whatever lies outside of a rectangle, until the end of the scope.</summary>
    public ClipScope Clip(Rect rect)
    {
        var scope = new ClipScope(this, Visible);
        SetVisible(Visible.Within(rect));
        return scope;
    }

    /// <summary>The nearest place between two pixels.</summary>
    public Vector2 Snap(Vector2 point) => ToPixel(point) / Scale;

    /// <summary>A rectangle whose edges are sharp, and which is at least one pixel thick.</summary>
    public Rect Snap(Rect rect) => new(Snap(rect.Corner), Vector2.Max(ToPixel(rect.Size), Vector2.One) / Scale);

    public Rect ToPixels(Rect rect) => Rect.Between(ToPixel(rect.Corner), ToPixel(rect.Corner + rect.Size));

    public void Fill(Rect rect, Colour colour) => Gradient(Snap(rect), colour, colour);

    /// <param name="isSideways">From left to right instead of from top to bottom.</param>
    public void Gradient(Rect rect, Colour from, Colour to, bool isSideways = false)
    {
        rect = ToPixels(rect);
        batch.Add(Plain(rect.Corner, from), Plain(rect.At(Anchor.TopRight), isSideways ? to : from),
            Plain(rect.At(Anchor.BottomRight), to), Plain(rect.At(Anchor.BottomLeft), isSideways ? from : to));
    }

    /// <param name="part">In shares of the texture.</param>
    public void Picture(uint textureId, Rect rect, Rect part)
    {
        batch.Texture = textureId;
        Textured(ToPixels(rect), part, Colour.White, Shading.Picture);
    }

    internal void Letter(Rect pixels, Rect part, Colour colour) => Textured(pixels, part, colour, Shading.Letter);

    /// <summary>A shape that is stored as distances to its edge.</summary>
    /// <param name="reach">How many units the whole range of stored distances covers.</param>
    internal void Shape(uint textureId, Rect rect, Rect part, Colour colour, float reach, float thickening)
    {
        batch.Texture = textureId;
        var pixels = new Rect(rect.Corner * Scale, rect.Size * Scale);
        Textured(pixels, part, colour, Shading.Shape, new Vector2(reach, thickening) * Scale);
    }

    private void Textured(Rect pixels, Rect part, Colour colour, Shading shading, Vector2 detail = default)
    {
        uint packed = Pack(colour);
        Vertex At(Anchor corner) => new(pixels.At(corner), part.At(corner), shading, detail, packed);
        batch.Add(At(Anchor.TopLeft), At(Anchor.TopRight), At(Anchor.BottomRight), At(Anchor.BottomLeft));
    }

    private Vertex Plain(Vector2 pixel, Colour colour, float weave = 0) =>
        new(pixel, default, Shading.Plain, new Vector2(weave, 0), Pack(colour));

    private uint Pack(Colour colour) =>
        (uint)(colour.R | colour.G << 8 | colour.B << 16) | (uint)(colour.A * Opacity + .5f) << 24;

    private Vector2 ToPixel(Vector2 point) => Vector2.Round(point * Scale, MidpointRounding.AwayFromZero);

    private void SetVisible(Rect rect) => (Visible, batch.Clip) = (rect, ToPixels(rect));

    public readonly struct ClipScope(Canvas canvas, Rect before) : IDisposable
    {
        public void Dispose() => canvas.SetVisible(before);
    }
}
