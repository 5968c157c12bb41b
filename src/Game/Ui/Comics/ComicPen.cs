using Vexils.Game.Art.Effects;

namespace Vexils.Game.Ui.Comics;

/// <summary>Draws flat things into a picture, at places of its page.</summary>
public readonly partial struct ComicPen(View view)
{
    private static readonly Colour smoke = Colour.Rgb(0xB8C4DC);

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
    /// <summary>The burning way of something that flew off. It narrows, and is brightest at the end.</summary>
    public void Trail(ReadOnlySpan<Vector2> points, float halfWidth, Colour colour)
    {
        Span<Vector2> scaled = stackalloc Vector2[points.Length];
        for (int i = 0; i < points.Length; i++)
            scaled[i] = points[i] * view.Scale;
        ThreadLine.Draw(scaled, halfWidth * view.Scale, [colour.AsLight(opacity: .15f), colour.AsLight()], default,
            [1.15f, .15f], softness: 2 * view.Scale);
    }

    /// <summary>A bright point with a cross of rays.</summary>
    public void Flash(Vector2 centre, float radius, Colour colour) =>
        Flare.Flash(centre * view.Scale, radius * view.Scale, colour);

    public void Glow(Vector2 centre, float radius, Colour colour) =>
        Flare.Glow(centre * view.Scale, radius * view.Scale, colour);

    /// <summary>A shot, with a flash at both ends.</summary>
    public void Ray(Vector2 from, Vector2 to, Colour haze, Colour core, float strength = 1)
    {
        float size = view.Scale * strength;
        using (ThreadLine.Together())
        {
            ThreadLine.DrawGlow([from * view.Scale, to * view.Scale], 13 * size, [haze.AsLight(.75f)]);
            ThreadLine.DrawGlow([from * view.Scale, to * view.Scale], 5 * size, [core.AsLight()]);
        }

        Flash(from, 26 * strength, haze);
        Flash(to, 50 * strength, haze);
    }

    /// <summary>It curls up from where something burns, or cooks.</summary>
    /// <param name="age">In seconds, by which it has risen.</param>
    public void Smoke(Vector2 from, float height, float seed, float age)
    {
        const int pieces = 40;
        Span<Vector2> way = stackalloc Vector2[pieces + 1];
        for (int i = 0; i <= pieces; i++)
        {
            float up = i / (float)pieces;
            float curl = MathF.Sin(up * 9 + seed - age * 1.1f) * 16 * up;
            way[i] = (from + new Vector2(curl + 26 * up * up, -height * up)) * view.Scale;
        }

        Span<Colour> lights = stackalloc Colour[5];
        for (int i = 0; i < lights.Length; i++)
            lights[i] = smoke.AsLight(.8f, .75f * MathF.Pow(1 - i / (lights.Length - 1f), .7f));
        ThreadLine.Draw(way, 7 * view.Scale, lights, default, [.35f, 1.65f], softness: 5 * view.Scale);
    }
}
