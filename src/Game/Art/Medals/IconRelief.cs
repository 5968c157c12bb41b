/*
 * Gives an icon's flat outline a depth, so that it can be added to a sculpture like any other
 * solid; the outlines are parsed once and shared.
 */
using Vexils.Game.Art.Solids;

namespace Vexils.Game.Art.Medals;

/// <summary>Any icon as a raised shape that faces the viewer.</summary>
public sealed class IconRelief(Vector3 centre, Icon icon, float size, float halfDepth, float rounding) : Solid(centre)
{
    private const float GridSize = 24;
    private const float HalfStroke = 1;

    private static readonly Dictionary<string, GlyphShape> icons = GlyphParser.Parse(EmbeddedFile.Text("icons.txt"));

    private readonly GlyphShape shape = icons[icon.ToString()];

    protected override float DistanceFromCentre(Vector3 point)
    {
        float scale = size / GridSize;
        // The grid's origin is the top left corner, so Y is flipped: the upper right corner of the
        // icon becomes (24, 0). The distance is scaled back afterwards.
        var onGrid = new Vector2(GridSize / 2 + point.X / scale, GridSize / 2 - point.Y / scale);
        return Rounded(shape.Distance(onGrid, HalfStroke, 0) * scale, MathF.Abs(point.Z) - halfDepth, rounding);
    }
}
