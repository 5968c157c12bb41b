namespace Vexils.Game.Ui.Hud.Overlay;

/// <summary>What all marks over space are drawn with.</summary>
internal static class Needlework
{
    private const int CirclePieces = 96;
    private const float DuskStrength = .65f;

    private static readonly Colour outlineInk = Palette.Dusk.Fade(.65f);
    private static readonly Vector2[] outlineSteps = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];

    /// <summary>One frame's step of an opacity towards seen or unseen.</summary>
    public static float FadedTo(this float opacity, bool isSeen, float seconds = Pace.Fade) =>
        Math.Clamp(opacity + (isSeen ? 1 : -1) * Clock.UnscaledDelta / seconds, 0, 1);

    /// <summary>As wide as it is drawn, which in a small window is wider than its size says.</summary>
    public static float ShownWidth(this TextStyle style, string text) =>
        style.ReadableAt(Screen.PixelsPerUnit).WidthOf(text);

    public static void DrawOutlined(
        this Canvas canvas, TextStyle style, string text, Vector2 place, Anchor anchor, Colour colour)
    {
        var outline = outlineInk.Fade(colour.A / 255f);
        foreach (var step in outlineSteps)
            style.Draw(canvas, text, place + step / canvas.Scale, anchor, outline);
        style.Draw(canvas, text, place, anchor, colour);
    }

    public static void DrawOutlined(this Canvas canvas, Icon icon, Vector2 centre, float size, Colour colour)
    {
        canvas.DrawIcon(icon, centre, size, outlineInk.Fade(colour.A / 255f), weight: 1.2f);
        canvas.DrawIcon(icon, centre, size, colour, weight: .2f);
    }

    /// <summary>
    /// A dusk without an edge, which keeps a name readable over a pennant, an orbit or the sun's glow.
    /// </summary>
    public static void DrawDusk(this Canvas canvas, Rect box, float opacity)
    {
        float outer = canvas.Opacity;
        canvas.Opacity *= opacity * DuskStrength;
        // A shadow lies only around its shape, so the shape is a hairline through each line of text.
        for (float y = box.Y + Caption.LineHeight / 2; y < box.Bottom; y += Caption.LineHeight)
        {
            var spine = new Rect(box.X + 2, y, box.Width - 4, .02f);
            canvas.Box(spine, new Paint(Colour.Clear) { ShadowWidth = 30 });
        }

        canvas.Opacity = outer;
    }

    /// <summary>Points along the direction, which is one unit long.</summary>
    public static void DrawArrowhead(this Canvas canvas, Vector2 tip, Vector2 direction, float length, Colour colour)
    {
        var (back, aside) = (direction * length, new Vector2(-direction.Y, direction.X) * length * .46f);
        canvas.Polygon([tip, tip - back + aside, tip - back * .74f, tip - back - aside], new Paint(colour));
    }

    /// <summary>A circle in the plane of flight. Stitches are counted, so that they close and never crawl.</summary>
    public static void DrawFlightCircle(
        this Canvas canvas, View view, Vector3 centre, float radius, float width, Colour colour, int stitches = 0)
    {
        Span<Vector2> points = stackalloc Vector2[CirclePieces + 1];
        float length = 0;
        for (int i = 0; i <= CirclePieces; i++)
        {
            points[i] = view.ToScreen(centre + InPlane(MathF.Tau * i / CirclePieces) * radius);
            length += i > 0 ? Vector2.Distance(points[i - 1], points[i]) : 0;
        }

        canvas.Line(points, width, colour, stitches > 0 ? new Dash(length / stitches, .6f) : default);
    }

    public static Vector3 InPlane(float angle) => new(MathF.Cos(angle), 0, MathF.Sin(angle));

    public static Paint Patch(Colour colour, float opacity = 1) => new(Palette.Cloth.Mix(colour, .16f).Fade(opacity))
    {
        Bottom = Palette.ClothBottom.Fade(opacity), Border = colour.Fade(opacity), BorderWidth = 1.3f,
        ShadowWidth = 8 * opacity,
    };
}
