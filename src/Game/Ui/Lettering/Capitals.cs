namespace Vexils.Game.Ui.Lettering;

/// <summary>The alphabet of headings, Latin and Cyrillic, as letters.txt draws it.</summary>
public static class Capitals
{
    private const float GridHeight = 20;
    private const float StrokeWidth = 2.5f;

    public static StrokeFace Load(Typeface fallback)
    {
        var atlas = new GlyphAtlas(GlyphParser.Parse(EmbeddedFile.Text("letters.txt")),
            height: 25, margin: 8, texelsPerUnit: 4.6f, StrokeWidth, endSlant: .42f);
        return new StrokeFace(atlas, GridHeight, StrokeWidth, fallback);
    }
}
