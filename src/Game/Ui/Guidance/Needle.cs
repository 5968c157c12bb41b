namespace Vexils.Game.Ui.Guidance;

/// <summary>What the guide points with: a steel needle with gold thread, and the seams that it sews.</summary>
internal static class Needle
{
    public const float Length = 96;

    /// <summary>From a label's cut end to the hole in it.</summary>
    public const float Eyelet = 16;

    /// <summary>One every so many units, but always whole ones, so that a seam closes.</summary>
    private const float Stitch = 15, StitchShare = .62f;

    private const float HalfWidth = 3.7f;
    private const int SeamPieces = 160, CornerPieces = 10, ThreadPieces = 32;

    private static readonly Colour steel = Palette.Bone, shade = Palette.Dim.Mix(Palette.Cloth, .35f);

    private static readonly (Anchor Corner, float From)[] corners =
        [(Anchor.TopRight, -.25f), (Anchor.BottomRight, 0), (Anchor.BottomLeft, .25f), (Anchor.TopLeft, .5f)];

    /// <summary>A straight row of stitches.</summary>
    public static void DrawSeam(this Canvas canvas, Vector2 from, Vector2 to) =>
        canvas.Line([from, to], 3, Palette.Gold, new Dash(Stitch, StitchShare));

    /// <summary>Returns the eye, where the thread goes through.</summary>
    /// <param name="direction">The way the tip points, one unit long.</param>
    public static Vector2 DrawNeedle(this Canvas canvas, Vector2 tip, Vector2 direction)
    {
        var side = new Vector2(-direction.Y, direction.X);
        Vector2 At(float along, float across) => tip - direction * along * Length + side * across * HalfWidth;
        canvas.Polygon(
        [
            At(0, 0), At(.3f, .62f), At(.74f, 1), At(.93f, 1), At(1, .4f), At(1, -.4f), At(.93f, -1), At(.74f, -1),
            At(.3f, -.62f),
        ], new Paint(shade) { Border = Palette.Ink.Fade(.85f), BorderWidth = .8f, ShadowWidth = 7 });
        canvas.Polygon(
            [At(.02f, 0), At(.3f, .5f), At(.74f, .8f), At(.95f, .8f), At(.95f, .05f), At(.5f, -.05f)], steel);
        canvas.Line(At(.8f, 0), At(.93f, 0), 1.8f, Palette.Ink);
        return At(.87f, 0);
    }

    /// <summary>A thread with some slack.</summary>
    public static void DrawThread(this Canvas canvas, Vector2 from, Vector2 leaving, Vector2 to, Vector2 arriving)
    {
        const float width = 1.7f;
        Span<Vector2> points = stackalloc Vector2[ThreadPieces + 1];
        for (int i = 0; i < points.Length; i++)
        {
            float t = i / (float)ThreadPieces, s = 1 - t;
            points[i] = s * s * s * from + 3 * s * s * t * (from + leaving) + 3 * s * t * t * (to + arriving)
                + t * t * t * to;
        }

        canvas.Line(points, width + 1.6f, Palette.Ink.Fade(.5f));
        canvas.Line(points, width, Palette.Gold);
    }

    /// <summary>Sews round an outline, clockwise from its upper right corner.</summary>
    /// <param name="share">How much of it is sewn.</param>
    public static void DrawSeam(this Canvas canvas, in Hole hole, float share = 1, float width = 3)
    {
        Span<Vector2> way = stackalloc Vector2[corners.Length * (CornerPieces + 1) + 1];
        float length = Outline(hole, way), sewn = length * share;
        int stitches = Math.Max(8, (int)MathF.Round(length / Stitch));

        Span<Vector2> seam = stackalloc Vector2[SeamPieces + 1];
        int corner = 1;
        float before = 0;
        for (int i = 0; i <= SeamPieces; i++)
        {
            float along = sewn * i / SeamPieces, piece;
            while ((piece = Vector2.Distance(way[corner - 1], way[corner])) < along - before && corner < way.Length - 1)
                (before, corner) = (before + piece, corner + 1);
            float done = piece == 0 ? 0 : MathF.Min(1, (along - before) / piece);
            seam[i] = Vector2.Lerp(way[corner - 1], way[corner], done);
        }

        canvas.Line(seam, width + 2.4f, Palette.Ink.Fade(.42f), new Dash(length / stitches, .7f));
        canvas.Line(seam, width, Palette.Gold, new Dash(length / stitches, StitchShare));
    }

    /// <summary>A luggage label: the needle's thread goes through the hole at the cut end.</summary>
    public static void DrawTag(
        this Canvas canvas, Rect box, Vector2 eye, Vector2 leaving, Vector2 arriving, bool isMirrored = false)
    {
        var knot = box.At(isMirrored ? Anchor.Right : Anchor.Left) + new Vector2(isMirrored ? -Eyelet : Eyelet, 0);
        box = canvas.Snap(box);
        float cut = MathF.Min(16, box.Height * .34f);
        Span<Vector2> outline =
        [
            new(cut, 0), new(box.Width, 0), new(box.Width, box.Height), new(cut, box.Height),
            new(0, box.Height - cut), new(0, cut),
        ];
        for (int i = 0; i < outline.Length; i++)
            outline[i] = box.Corner + (isMirrored ? outline[i] with { X = box.Width - outline[i].X } : outline[i]);
        canvas.Polygon(outline, Cloths.Tooltip with { Border = Palette.Gold.Fade(.75f), ShadowWidth = 20 });
        canvas.Disc(knot, 4.4f, Palette.Ink);
        canvas.DrawThread(eye, leaving, knot, arriving);
        canvas.Ring(knot, 4.6f, 1.8f, Palette.Thread);
    }

    /// <summary>Fills in the whole way round, and returns how long it is.</summary>
    private static float Outline(in Hole hole, Span<Vector2> way)
    {
        float corner = MathF.Min(hole.Corner, MathF.Min(hole.Box.Width, hole.Box.Height) / 2), length = 0;
        var middles = hole.Box.Inside(corner);
        int count = 0;
        foreach (var (anchor, from) in corners)
        {
            for (int i = 0; i <= CornerPieces; i++)
                way[count++] = Canvas.OnCircle(
                    middles.At(anchor), corner, MathF.Tau * (from + .25f * i / CornerPieces));
        }

        way[count] = way[0];
        for (int i = 1; i < way.Length; i++)
            length += Vector2.Distance(way[i - 1], way[i]);
        return length;
    }
}
