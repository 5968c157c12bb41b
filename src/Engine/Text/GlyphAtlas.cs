namespace Vexils.Engine.Text;

/// <summary>
/// Shapes baked into one texture as distances to their edges. A threshold in the shader draws them, so they stay sharp
/// at any size and take any colour. Workers do the baking, from the moment the atlas is made.
/// </summary>
public sealed class GlyphAtlas
{
    private const int TextureWidth = 2048;
    private const int Gap = 2;

    /// <summary>Distances farther than this many units from an edge are cut off.</summary>
    private const float Reach = 2;

    private readonly Dictionary<string, Glyph> glyphs = [];
    private readonly float texelsPerUnit, margin;
    private readonly Vector2 textureSize;
    private readonly Task<Picture> baking;
    private Texture2D texture;

    /// <param name="Place">In texels.</param>
    /// <param name="Width">In units of the grid.</param>
    public sealed record Glyph(Rect Place, float Width);

    /// <param name="height">The grid's height in units.</param>
    /// <param name="margin">Room around the grid, for accents, tails and soft edges.</param>
    public GlyphAtlas(Dictionary<string, GlyphShape> shapes, float height, float margin, float texelsPerUnit,
        float strokeWidth, float endSlant = 0)
    {
        (this.margin, this.texelsPerUnit) = (margin, texelsPerUnit);
        int rowHeight = (int)((height + 2 * margin) * texelsPerUnit), x = 0, y = 0;
        foreach (var (name, shape) in shapes)
        {
            int width = (int)MathF.Ceiling((shape.Width + 2 * margin) * texelsPerUnit);
            if (x + width + Gap > TextureWidth)
                (x, y) = (0, y + rowHeight + Gap);
            glyphs[name] = new Glyph(new Rect(x, y, width, rowHeight), shape.Width);
            x += width + Gap;
        }
        textureSize = new Vector2(TextureWidth, y + rowHeight + Gap);
        baking = Task.Run(() =>
        {
            var picture = new Picture((int)textureSize.X, (int)textureSize.Y);
            Parallel.ForEach(shapes, pair => Bake(pair.Value, glyphs[pair.Key].Place, picture, strokeWidth, endSlant));
            return picture;
        });
    }

    public IReadOnlyDictionary<string, Glyph> Glyphs => glyphs;

    /// <summary>Only the alpha channel carries distances: 0.5 on an edge, more inside.</summary>
    public Texture2D Texture
    {
        get
        {
            if (texture.Id == 0)
                texture = baking.Result.ToTexture(mayShrink: false);
            return texture;
        }
    }

    /// <summary>Where a glyph lies in the texture, in shares of its size.</summary>
    public Rect PlaceOf(Glyph glyph) => new(glyph.Place.Corner / textureSize, glyph.Place.Size / textureSize);

    /// <param name="corner">Where the grid's upper left corner stands.</param>
    /// <param name="scale">How large one unit of the grid is drawn.</param>
    /// <param name="weight">Thickens the strokes, in units of the grid.</param>
    public void Draw(Canvas canvas, Glyph glyph, Vector2 corner, float scale, Colour colour, float weight) =>
        canvas.Shape(
            Texture.Id, RectOf(glyph, corner, scale), PlaceOf(glyph), colour, 2 * Reach * scale, weight * scale);

    /// <summary>The same without a canvas, for painting into flags and other render targets.</summary>
    public void Draw(Glyph glyph, Vector2 corner, float scale, Colour colour, float weight)
    {
        var shader = ShaderProgram.Flat("glyph");
        shader.Set("pixelsPerAlpha", 2 * Reach * scale * Screen.Scale);
        shader.Set("thickening", weight * scale * Screen.Scale);
        using var _ = shader.Use();
        var target = RectOf(glyph, corner, scale);
        Raylib.DrawTexturePro(Texture, new Rectangle(glyph.Place.Corner, glyph.Place.Size),
            new Rectangle(target.Corner, target.Size), Vector2.Zero, 0, colour);
    }

    private Rect RectOf(Glyph glyph, Vector2 corner, float scale) =>
        new(corner - new Vector2(margin * scale), glyph.Place.Size * (scale / texelsPerUnit));

    private void Bake(GlyphShape shape, Rect place, Picture picture, float strokeWidth, float endSlant)
    {
        for (int v = 0; v < place.Height; v++)
            for (int u = 0; u < place.Width; u++)
            {
                var point = new Vector2(u + .5f, v + .5f) / texelsPerUnit - new Vector2(margin);
                float distance = shape.Distance(point, strokeWidth / 2, endSlant);
                int alpha = (int)((.5f - distance / (2 * Reach)) * 255);
                picture[(int)place.X + u, (int)place.Y + v] = new Colour(255, 255, 255, alpha);
                // Far from the shape the next texels are empty too.
                u += Math.Max(0, (int)((distance - Reach) * texelsPerUnit));
            }
    }
}
