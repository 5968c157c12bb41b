using Raylib_cs;

namespace Vexils.Game.Ui.Lettering;

/// <summary>Draws icons around a point, at any size and in any colour.</summary>
public static class Icons
{
    private const float GridSize = 24;

    private static readonly GlyphAtlas atlas = new(GlyphParser.Parse(EmbeddedFile.Text("icons.txt")),
        height: GridSize, margin: 3, texelsPerUnit: 4, strokeWidth: 1.64f);

    private static readonly GlyphAtlas.Glyph[] glyphs = [.. Enum.GetNames<Icon>().Select(name => atlas.Glyphs[name])];

    public static Texture2D Texture => atlas.Texture;

    /// <summary>Sets workers to the drawing of all icons, which the first flag would have to wait for.</summary>
    public static void Prepare() => Task.Run(() => atlas);

    /// <param name="weight">Thickens the strokes.</param>
    public static void DrawIcon(this Canvas canvas, Icon icon, Vector2 centre, float size, Colour colour,
        float weight = 0) =>
        atlas.Draw(canvas, glyphs[(int)icon], centre - new Vector2(size / 2), size / GridSize, colour, weight);

    /// <summary>Without a canvas, for flags and other render targets.</summary>
    public static void Draw(Icon icon, float x, float y, float size, Colour colour, float weight = 0) =>
        atlas.Draw(glyphs[(int)icon], new Vector2(x, y) - new Vector2(size / 2), size / GridSize, colour, weight);

    /// <summary>Where an icon lies in the texture: left, top, width, height.</summary>
    public static Vector4 PlaceOf(Icon icon)
    {
        var (x, y, width, height) = atlas.PlaceOf(glyphs[(int)icon]);
        return new Vector4(x, y, width, height);
    }

    /// <summary>The mark that an owner paints on flags and hulls.</summary>
    public static Icon ChargeOf(Owner owner) => owner switch
    {
        Owner.Dirud => Icon.DirudCharge,
        Owner.Duvivu => Icon.DuvivuCharge,
        Owner.People => Icon.PeopleCharge,
        Owner.Zur => Icon.ZurCharge,
        Owner.Vize => Icon.VizeCharge,
        Owner.Ravuvu => Icon.RavuvuCharge,
        Owner.Zodire => Icon.ZodireCharge,
        Owner.Ruvaru => Icon.RuvaruCharge,
        Owner.Clan => Icon.ClanCharge,
        Owner.You => Icon.Sun,
        _ => throw new ArgumentOutOfRangeException(nameof(owner), owner, "No such owner."),
    };
}
