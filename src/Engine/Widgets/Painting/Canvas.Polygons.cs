/*
 * Turns outlines given in units into smooth-edged triangles in pixels. Box, Diamond and Disc only
 * build corners; Polygon scales them, makes them run clockwise, finds their mitres and adds
 * shadow, filling and border in that order, as later triangles cover earlier ones. The helpers
 * rely on that clockwise order and leave their triangles in the shared batch until Flush.
 */
namespace Vexils.Engine.Widgets.Painting;

// Edges are smoothed by a fringe of one pixel that fades out, so large shapes cost no more than plain rectangles.
public sealed partial class Canvas
{
    private const float ShadowStrength = .42f;

    public void Box(Rect rect, in Paint paint)
    {
        // A snapped edge lies between two pixels and the fringe reaches half a pixel to either
        // side, so pixel centres get the full colour or none.
        rect = Snap(rect);
        Polygon([rect.Corner, rect.At(Anchor.TopRight), rect.At(Anchor.BottomRight), rect.At(Anchor.BottomLeft)],
            paint);
    }

    public void Diamond(Vector2 centre, float radius, in Paint paint) =>
        Polygon([centre - Vector2.UnitX * radius, centre - Vector2.UnitY * radius, centre + Vector2.UnitX * radius,
            centre + Vector2.UnitY * radius], paint);

    public void Disc(Vector2 centre, float radius, in Paint paint)
    {
        Span<Vector2> corners = stackalloc Vector2[SidesFor(radius)];
        for (int i = 0; i < corners.Length; i++)
            corners[i] = OnCircle(centre, radius, MathF.Tau * i / corners.Length);
        Polygon(corners, paint);
    }

    /// <summary>Any outline that does not cross itself.</summary>
    public void Polygon(ReadOnlySpan<Vector2> outline, in Paint paint)
    {
        Span<Vector2> corners = stackalloc Vector2[outline.Length], outwards = stackalloc Vector2[outline.Length];
        for (int i = 0; i < corners.Length; i++)
            corners[i] = outline[i] * Scale;
        // Outward and Turn take clockwise for granted; otherwise mitres would point inwards and
        // corners would pass for notches.
        if (!Outlines.IsClockwise(corners))
            corners.Reverse();
        Outlines.FindMitres(corners, outwards);

        if (paint.ShadowWidth > 0)
            AddShadow(corners, paint.ShadowWidth * Scale);
        if (paint.Top.A > 0 || paint.Bottom?.A > 0)
            AddFilling(corners, outwards, paint);
        if (paint.Border.A == 0)
            return;

        float width = MathF.Max(1, paint.BorderWidth * Scale);
        Colour border = paint.Border, clear = border.Fade(0);
        // Offsets count from the outline, outwards positive. A border 3 wide fades in from .5 to
        // -.5, is solid to -2.5 and fades out by -3.5; at a width of 1 the solid part would be
        // empty.
        AddBand(corners, outwards, .5f, clear, -.5f, border);
        if (width > 1)
            AddBand(corners, outwards, -.5f, border, .5f - width, border);
        AddBand(corners, outwards, .5f - width, border, -.5f - width, clear);
    }

    private void AddFilling(ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> outwards, in Paint paint)
    {
        float top = float.MaxValue, bottom = float.MinValue;
        foreach (var corner in corners)
            (top, bottom) = (MathF.Min(top, corner.Y), MathF.Max(bottom, corner.Y));

        // Threads thinner than a pixel would shimmer.
        float weave = Scale < 1 ? 0 : paint.Weave;
        Span<Vertex> inner = stackalloc Vertex[corners.Length], outer = stackalloc Vertex[corners.Length];
        for (int i = 0; i < corners.Length; i++)
        {
            // The share runs from 0 at the highest corner to 1 at the lowest: between 10 and 30, a
            // corner at 20 gets .5. Dividing by at least 1 allows for flat outlines.
            var colour = paint.Bottom is { } lower
                ? paint.Top.Mix(lower, (corners[i].Y - top) / MathF.Max(1, bottom - top))
                : paint.Top;
            inner[i] = Plain(corners[i] - outwards[i] / 2, colour, weave);
            outer[i] = Plain(corners[i] + outwards[i] / 2, colour.Fade(0));
        }

        // Room for n - 2 triangles, the most that n corners yield; fewer may come back, hence
        // count.
        Span<int> triangles = stackalloc int[3 * (corners.Length - 2)];
        int count = Outlines.CutIntoTriangles(corners, triangles);
        for (int i = 0; i < count; i += 3)
            batch.Add(inner[triangles[i]], inner[triangles[i + 1]], inner[triangles[i + 2]]);
        for (int i = 0, last = corners.Length - 1; i < corners.Length; last = i++)
            batch.Add(outer[last], outer[i], inner[i], inner[last]);
    }

    private void AddBand(ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> outwards, float from, Colour fromColour,
        float to, Colour toColour)
    {
        for (int i = 0, last = corners.Length - 1; i < corners.Length; last = i++)
            batch.Add(Plain(corners[last] + outwards[last] * from, fromColour),
                Plain(corners[i] + outwards[i] * from, fromColour), Plain(corners[i] + outwards[i] * to, toColour),
                Plain(corners[last] + outwards[last] * to, toColour));
    }

    /// <summary>Lies only outside, so that it does not darken what shines through. Notches are shaded evenly.</summary>
    private void AddShadow(ReadOnlySpan<Vector2> corners, float width)
    {
        // These vertices bypass Pack, so Opacity is applied here; at full opacity the alpha is
        // 107.
        uint black = (uint)(255 * ShadowStrength * Opacity) << 24;
        // Uv receives away itself: zero at the outline, of length one at the rim beside a side.
        Vertex At(Vector2 corner, Vector2 away) => new(corner + away * width, away, Shading.Shadow, default, black);

        Span<Vector2> hull = stackalloc Vector2[corners.Length];
        int count = 0;
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 before = corners[(i + corners.Length - 1) % corners.Length];
            Vector2 after = corners[(i + 1) % corners.Length];
            // With (2,1), (1,1), (1,2) in an L, the middle corner turns by -1: this notch stays
            // out of the hull and its triangle is shaded.
            if (Outlines.Turn(before, corners[i], after) >= 0)
                hull[count++] = corners[i];
            else
                batch.Add(At(before, default), At(corners[i], default), At(after, default));
        }
        for (int i = 0; i < count; i++)
        {
            Vector2 from = hull[i], to = hull[(i + 1) % count];
            Vector2 away = Outlines.Outward(from, to), next = Outlines.Outward(to, hull[(i + 2) % count]);
            batch.Add(At(from, default), At(from, away), At(to, away), At(to, default));
            // Closes the wedge between this side's shadow and the next one's at their common
            // corner.
            batch.Add(At(to, default), At(to, away), At(to, Outlines.Mitre(away, next)), At(to, next));
        }
    }
}
