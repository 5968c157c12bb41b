/*
 * Draws lines, rings and arcs as a strip of four-cornered pieces added to the batch. A ring is a
 * full arc, an arc becomes a row of points on the circle, and the span version of Line does the
 * drawing for all. Points and widths come in interface units and are multiplied by Scale for the
 * vertices.
 */
namespace Vexils.Engine.Widgets.Painting;

public sealed partial class Canvas
{
    private const int MostSides = 128;

    public void Line(Vector2 from, Vector2 to, float width, Colour colour, Dash dash = default) =>
        Line([from, to], width, colour, dash);

    /// <param name="endColour">If given, the colour changes along the line.</param>
    public void Line(ReadOnlySpan<Vector2> points, float width, Colour colour, Dash dash = default,
        Colour? endColour = null)
    {
        if (points.Length < 2)
            return;
        // A line is at least one pixel wide, and reach adds half a pixel on each side: 4 pixels
        // give a halfWidth of 2 and a reach of 2.5.
        float halfWidth = MathF.Max(width * Scale, 1) / 2, reach = halfWidth + .5f, way = 0;
        // Along the line the shader counts in dashes; it needs their length in pixels to end them softly.
        float period = dash.Period * Scale;
        Vertex lastLeft = default, lastRight = default;
        for (int i = 0; i < points.Length; i++)
        {
            // Picks the segments before and after the point. An end has only one, so it is used
            // twice: of three points, the first takes segment 0-1 for both, the middle one 0-1 and
            // 1-2.
            int before = Math.Max(i, 1), after = Math.Min(i, points.Length - 2);
            var side = reach * Outlines.Mitre(Outlines.Outward(points[before - 1], points[before]),
                Outlines.Outward(points[after], points[after + 1]));
            // Grows by dashes, not units: 25 units with a period of 10 add 2.5. Without a period
            // it stays 0, which also avoids dividing by zero.
            if (i > 0 && period > 0)
                way += Vector2.Distance(points[i - 1], points[i]) / dash.Period;
            // The mix goes by the number of the point, not by distance, so the change is even only
            // where points are evenly spaced, as in Arc.
            uint packed = Pack(endColour is { } end ? colour.Mix(end, i / (points.Length - 1f)) : colour);
            var left = new Vertex(points[i] * Scale + side, new(way, reach), Shading.Line,
                new(reach, period), packed, dash.Share);
            var right = left with { Position = points[i] * Scale - side, Uv = new(way, -reach) };
            // Joins this pair of edge points to the last pair; the first point has none before it.
            if (i > 0)
                batch.Add(lastLeft, left, right, lastRight);
            (lastLeft, lastRight) = (left, right);
        }
    }

    public void Ring(Vector2 centre, float radius, float width, Colour colour, Dash dash = default) =>
        Arc(centre, radius, 0, MathF.Tau, width, colour, dash);

    /// <summary>Angles are radians, clockwise from the right.</summary>
    public void Arc(Vector2 centre, float radius, float from, float to, float width, Colour colour,
        Dash dash = default, Colour? endColour = null)
    {
        // Takes the arc's share of a full circle's sides: a quarter of 49 gives 12. The upper
        // limit also bounds the stack memory below.
        int sides = Math.Clamp((int)(SidesFor(radius) * MathF.Abs(to - from) / MathF.Tau), 2, MostSides);
        Span<Vector2> points = stackalloc Vector2[sides + 1];
        for (int i = 0; i <= sides; i++)
            points[i] = OnCircle(centre, radius, float.Lerp(from, to, i / (float)sides));
        Line(points, width, colour, dash, endColour);
    }

    public static Vector2 OnCircle(Vector2 centre, float radius, float angle) =>
        centre + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * radius;

    /// <summary>
    /// Grows with the root of the radius in pixels, so large circles get more sides but not in
    /// proportion: 50 pixels give 49, 200 give 98.
    /// </summary>
    private int SidesFor(float radius) => Math.Clamp((int)(7 * MathF.Sqrt(radius * Scale)), 10, MostSides);
}
