using Raylib_cs;

namespace Vexils.Game.Ui.Comics;

/// <summary>Draws flat things into a picture, at places of its page.</summary>
public readonly struct ComicPen(View view)
{
    /// <summary>Where on the page a place of the scene appears.</summary>
    public Vector2 PlaceOf(Vector3 place) => view.ToScreen(place) / view.Scale;

    /// <param name="stitch">The length of a stitch with its gap; 0 for a whole line.</param>
    public void Line(ReadOnlySpan<Vector2> points, float halfWidth, Colour colour, float stitch = 0,
        float strength = 1) =>
        Line(points, halfWidth, [colour.AsLight(opacity: strength)], stitch);

    /// <param name="lights">Spread evenly along the line.</param>
    public void Line(ReadOnlySpan<Vector2> points, float halfWidth, ReadOnlySpan<Colour> lights, float stitch = 0)
    {
        Span<Vector2> scaled = stackalloc Vector2[points.Length];
        for (int i = 0; i < points.Length; i++)
            scaled[i] = points[i] * view.Scale;
        ThreadLine.Draw(scaled, halfWidth * view.Scale, lights,
            stitch > 0 ? new Dash(stitch * view.Scale, .6f) : default);
    }

    /// <summary>A running stitch that really runs.</summary>
    /// <param name="run">How many stitches it has moved on.</param>
    public void RunningLine(Vector2 from, Vector2 to, float halfWidth, Colour colour, float stitch, float run,
        float strength = 1)
    {
        var way = Vector2.Normalize(to - from) * stitch;
        Line([from + way * (run % 1), to], halfWidth, colour, stitch, strength);
    }

    public void Circle(Vector2 centre, float radius, float halfWidth, Colour colour, float stitch, float strength) =>
        Line(Curves.Circle(stackalloc Vector2[64], centre, radius), halfWidth, colour, stitch, strength);

    /// <param name="middle">The angle of its middle; it reaches half an angle to both sides.</param>
    public void Arc(Vector2 centre, float radius, float middle, float halfAngle, float halfWidth, Colour colour,
        float stitch, float strength)
    {
        Span<Vector2> points = stackalloc Vector2[16];
        for (int i = 0; i < points.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(middle + halfAngle * (2 * i / (points.Length - 1f) - 1));
            points[i] = centre + new Vector2(cos, sin) * radius;
        }

        Line(points, halfWidth, colour, stitch, strength);
    }

    /// <param name="heart">A point within, from which every corner can be seen.</param>
    public void Shape(Vector2 heart, Colour light, params ReadOnlySpan<Vector2> corners)
    {
        using var culling = Scope.TwoSided();
        Rlgl.SetTexture(Quad.White.Id);
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4ub(light.R, light.G, light.B, light.A);
        for (int i = 0; i < corners.Length; i++)
        {
            var next = corners[(i + 1) % corners.Length];
            foreach (var corner in (ReadOnlySpan<Vector2>)[heart, corners[i], next, next])
                Rlgl.Vertex2f(corner.X * view.Scale, corner.Y * view.Scale);
        }
        Rlgl.End();
        Rlgl.SetTexture(0);

        // What waits in the batch would be drawn one-sided after all.
        Rlgl.DrawRenderBatchActive();
    }

    public void Box(float x, float y, float width, float height, Colour light) =>
        Quad.Fill(x * view.Scale, y * view.Scale, width * view.Scale, height * view.Scale, light);

    /// <summary>A star cut out of paper, with four points.</summary>
    public void Star(Vector2 place, float radius, Colour light)
    {
        Span<Vector2> corners = stackalloc Vector2[8];
        for (int i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            corners[i] = place + new Vector2(cos, sin) * (i % 2 == 0 ? radius : radius * .26f);
        }

        Shape(place, light, corners);
    }

    /// <summary>Land up to the lower edge.</summary>
    /// <param name="height">Of its waves.</param>
    public void Hill(float y, float height, float seed, Colour light)
    {
        const int step = 2;
        for (int x = 0; x < Screen.DesignWidth; x += step)
        {
            float way = x / 420f + seed;
            float top = y + height * (MathF.Sin(way) + .4f * MathF.Sin(way * 2.7f + 1) + .12f * MathF.Sin(way * 9));
            Box(x, top, step, Screen.DesignHeight - top, light);
        }
    }

    /// <summary>The shadow of something upright on the ground at height 0.</summary>
    /// <param name="reach">From its foot to the end of its shadow.</param>
    public void Shadow(Vector3 foot, float halfWidth, Vector3 reach, float strength = .5f)
    {
        var side = Vector3.Normalize(Vector3.Cross(reach, Vector3.UnitY)) * halfWidth;
        Shape(PlaceOf(foot + reach / 2), Colour.Black.Fade(strength), PlaceOf(foot - side), PlaceOf(foot + side),
            PlaceOf(foot + side * .8f + reach), PlaceOf(foot - side * .8f + reach));
    }

    /// <summary>Strokes in groups of five, three groups in a row: how stewards count.</summary>
    public void Tally(float x, float y, int count, float height, Colour colour)
    {
        float step = height * .36f;
        for (int i = 0; i < count; i++)
        {
            int group = i / 5;
            float left = x + (group % 3 * 5.6f + i % 5) * step, top = y + group / 3 * height * 1.5f;
            float tilt = (i * 7 % 5 - 2) * height * .02f;
            bool isAcross = i % 5 == 4;
            Line(isAcross
                ? [new(left - 4.5f * step, top + height * .78f), new(left - .5f * step, top + height * .2f)]
                : [new(left + tilt, top), new(left - tilt, top + height)], height * .05f, colour);
        }
    }
}
