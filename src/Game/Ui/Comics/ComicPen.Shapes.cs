using Raylib_cs;

namespace Vexils.Game.Ui.Comics;

// What is cut out of paper. Every edge fades over a pixel, or the press would keep its steps.
public readonly partial struct ComicPen
{
    /// <param name="heart">A point within, from which every corner can be seen.</param>
    public void Shape(Vector2 heart, Colour light, params ReadOnlySpan<Vector2> corners)
    {
        using var _ = Cut();
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 from = corners[i], to = corners[(i + 1) % corners.Length];
            Patch(heart, from, to, to, light, light);
            Fade(from, to, heart, light);
        }
    }

    /// <summary>What a shader paints over the whole page; it may leave holes.</summary>
    public void Sheet(ShaderProgram shader) => Quad.Draw(shader, 0, 0, view.Width, view.Height);

    public void Box(float x, float y, float width, float height, Colour light) =>
        Quad.Fill(x * view.Scale, y * view.Scale, width * view.Scale, height * view.Scale, light);

    /// <param name="flatness">Its height as a share of its width.</param>
    public void Disc(Vector2 centre, float radius, Colour light, float flatness = 1) =>
        Shape(centre, light, Curves.Circle(stackalloc Vector2[65], centre, radius, flatness)[1..]);

    /// <summary>A star with four points.</summary>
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
        const int step = 10;
        const float bottom = Screen.DesignHeight;
        using var _ = Cut();
        var left = new Vector2(0, Top(0));
        for (int x = step; x <= Screen.DesignWidth; x += step)
        {
            var right = new Vector2(x, Top(x));
            Patch(left, right, right with { Y = bottom }, left with { Y = bottom }, light, light);
            Fade(left, right, left with { Y = bottom }, light);
            left = right;
        }

        float Top(float x)
        {
            float way = x / 420 + seed;
            return y + height * (MathF.Sin(way) + .4f * MathF.Sin(way * 2.7f + 1) + .12f * MathF.Sin(way * 9));
        }
    }

    /// <summary>Light that falls on something, and grows fainter.</summary>
    /// <param name="top">Half its width where it begins, and where it ends.</param>
    /// <param name="strength">Where it begins, and where it ends.</param>
    public void Beam(Vector2 from, float top, float bottom, float length, Colour colour, Vector2 strength)
    {
        var (bright, faint) = (colour.AsLight(strength.X), colour.AsLight(strength.Y));
        Vector2 to = from + new Vector2(0, length), upper = new(top, 0), lower = new(bottom, 0), edge = new(1.5f, 0);
        using var blend = Scope.Additive();
        using var _ = Cut();
        Patch(from - upper, from + upper, to + lower, to - lower, bright, faint);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector2 start = from + upper * side, end = to + lower * side;
            Corner(start, bright);
            Corner(start + edge * side, Colour.Black);
            Corner(end + edge * side, Colour.Black);
            Corner(end, faint);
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

    /// <summary>Begins quads of plain colour. What waits in the batch would be drawn one-sided after all.</summary>
    private static Scope Cut()
    {
        Rlgl.DisableBackfaceCulling();
        Rlgl.SetTexture(Quad.White.Id);
        Rlgl.Begin(DrawMode.Quads);
        return new Scope(static () =>
        {
            Rlgl.End();
            Rlgl.SetTexture(0);
            Rlgl.DrawRenderBatchActive();
            Rlgl.EnableBackfaceCulling();
        });
    }

    private void Patch(Vector2 a, Vector2 b, Vector2 c, Vector2 d, Colour upper, Colour lower)
    {
        Corner(a, upper);
        Corner(b, upper);
        Corner(c, lower);
        Corner(d, lower);
    }

    /// <summary>Goes on beyond an edge for one pixel, away from a point inside.</summary>
    private void Fade(Vector2 from, Vector2 to, Vector2 inside, Colour light)
    {
        var along = Vector2.Normalize(to - from + new Vector2(1e-6f, 0));
        var outwards = new Vector2(along.Y, -along.X) / view.Scale;
        if (Vector2.Dot(outwards, inside - from) > 0)
            outwards = -outwards;
        Patch(from, to, to + outwards, from + outwards, light, light.Fade(0));
    }

    private void Corner(Vector2 place, Colour light)
    {
        Rlgl.Color4ub(light.R, light.G, light.B, light.A);
        Rlgl.Vertex2f(place.X * view.Scale, place.Y * view.Scale);
    }
}
