namespace Vexils.Engine.Text;

/// <summary>The one texture that holds every letter in use, in rows. When it is full it begins anew.</summary>
internal static unsafe class LetterSheet
{
    /// <summary>Letters are rasterised this much larger, and then averaged.</summary>
    public const int Fineness = 4;

    private const int Side = 2048;

    /// <summary>Blending in screen colours eats the soft edges of thin strokes; this gives some of it back.</summary>
    private const float EdgeGamma = .85f;

    private static readonly Dictionary<(FontFace, char, int Height, int Phase), Glyph> glyphs = [];
    private static uint textureId;
    private static int x, y, rowHeight;

    /// <param name="Place">In texels.</param>
    /// <param name="Offset">From the pen to the upper left corner, in pixels.</param>
    public readonly record struct Glyph(Rect Place, Vector2 Offset);

    public static uint TextureId => textureId != 0
        ? textureId
        : textureId = Rlgl.LoadTexture(null, Side, Side, PixelFormat.UncompressedGrayscale, 1);

    public static Glyph Find(FontFace face, char letter, float pixels, int phase, Canvas canvas)
    {
        // The rasteriser counts from the highest ascent to the lowest descent.
        int height = (int)MathF.Round(pixels * Fineness * (face.Metrics.Ascent - face.Metrics.Descent));
        if (glyphs.TryGetValue((face, letter, height, phase), out var glyph))
            return glyph;

        int code = letter;
        GlyphInfo* fine;
        fixed (byte* file = face.File)
            fine = Raylib.LoadFontData(file, face.File.Length, height, &code, 1, FontType.Default);
        int ascent = (int)(face.Metrics.Ascent * height / (face.Metrics.Ascent - face.Metrics.Descent));
        glyph = Store(fine->Image, fine->OffsetX + phase, fine->OffsetY - ascent, canvas);
        Raylib.UnloadFontData(fine, 1);
        return glyphs[(face, letter, height, phase)] = glyph;
    }

    private static Glyph Store(Image fine, int fineLeft, int fineTop, Canvas canvas)
    {
        var offset = new Vector2(MathF.Floor(fineLeft / (float)Fineness), MathF.Floor(fineTop / (float)Fineness));
        int shiftX = fineLeft - (int)offset.X * Fineness, shiftY = fineTop - (int)offset.Y * Fineness;
        int width = (shiftX + fine.Width) / Fineness + 1, height = (shiftY + fine.Height) / Fineness + 1;
        var sums = new int[width * height];
        for (int v = 0; v < fine.Height && fine.Data is not null; v++)
            for (int u = 0; u < fine.Width; u++)
                sums[(v + shiftY) / Fineness * width + (u + shiftX) / Fineness] += ((byte*)fine.Data)[v * fine.Width
                    + u];
        byte[] cover = Array.ConvertAll(sums,
            sum => (byte)(255 * MathF.Pow(sum / (255f * Fineness * Fineness), EdgeGamma)));

        var place = Reserve(width, height, canvas);
        fixed (byte* data = cover)
            Rlgl.UpdateTexture(TextureId, (int)place.X, (int)place.Y, width, height, PixelFormat.UncompressedGrayscale,
                data);
        return new Glyph(place, offset);
    }

    private static Rect Reserve(int width, int height, Canvas canvas)
    {
        if (x + width > Side)
            (x, y, rowHeight) = (0, y + rowHeight, 0);
        if (y + height > Side)
        {
            // What waits to be drawn still needs the old letters.
            canvas.Flush();
            glyphs.Clear();
            (x, y, rowHeight) = (0, 0, 0);
        }
        var place = new Rect(x, y, width, height);
        (x, rowHeight) = (x + width, Math.Max(rowHeight, height));
        return place;
    }
}
