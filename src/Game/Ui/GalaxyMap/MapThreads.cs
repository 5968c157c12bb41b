using Vexils.Game.Ui.Hud.Overlay;

namespace Vexils.Game.Ui.GalaxyMap;

/// <summary>The lines of the galaxy map, between points of the screen. All leave a gap around their stars.</summary>
public static class MapThreads
{
    private const int JumpPoints = 21;

    public static void DrawLink(this Canvas canvas, Vector2 from, Vector2 to, Colour colour)
    {
        var gap = Vector2.Normalize(to - from) * 12;
        canvas.Line(from + gap, to - gap, 1, colour);
    }

    /// <summary>Bent, so that it can be told from a link that runs the same way.</summary>
    public static void DrawJump(this Canvas canvas, Vector2 from, Vector2 to, Colour colour, float width, Dash dash)
    {
        var direction = Vector2.Normalize(to - from);
        var aside = new Vector2(-direction.Y, direction.X) * Vector2.Distance(from, to) * .07f;
        Span<Vector2> points = stackalloc Vector2[JumpPoints];
        for (int i = 0; i < JumpPoints; i++)
        {
            float way = i / (JumpPoints - 1f);
            points[i] = Vector2.Lerp(from + direction * 15, to - direction * 17, way)
                + aside * MathF.Sin(way * MathF.PI);
        }

        canvas.Line(points, width, colour, dash);
        canvas.DrawArrowhead(points[JumpPoints / 2] + direction * 8, direction, 8 + width * 2, colour);
    }

    /// <summary>The way of the liberators.</summary>
    public static void DrawArrow(this Canvas canvas, Vector2 from, Vector2 to, float gap)
    {
        var (direction, colour) = (Vector2.Normalize(to - from), Palette.Friendly);
        canvas.Line([from + direction * gap, to - direction * (gap + 8)], 2.6f, colour.Fade(.25f), endColour: colour);
        canvas.DrawArrowhead(to - direction * gap, direction, 13, colour);
    }

    /// <param name="tightness">At 0 the mark is still wide and turned, at 1 it has closed on its star.</param>
    public static void DrawAim(this Canvas canvas, Vector2 centre, float tightness, Colour colour)
    {
        float radius = 17 * float.Lerp(1.6f, 1, tightness);
        canvas.Ring(centre, radius, 2.2f, colour);
        for (int i = 0; i < 4; i++)
        {
            var outwards = Canvas.OnCircle(default, 1, MathF.PI / 4 + i * MathF.PI / 2 + (1 - tightness) / 2);
            canvas.DrawArrowhead(centre + outwards * (radius + 2), -outwards, 9, colour);
        }
    }
}
