using System.Globalization;

namespace Vexils.Engine.Text;

/// <summary>Reads shapes from lines like <c>Plus = 12,5 12,19 | 5,12 19,12</c>; icons.txt explains the rest.</summary>
public static class GlyphParser
{
    public static Dictionary<string, GlyphShape> Parse(string text)
    {
        var glyphs = new Dictionary<string, GlyphShape>();
        foreach (var line in text.Split('\n', StringSplitOptions.TrimEntries))
        {
            if (line == "" || line.StartsWith('#'))
                continue;
            int equals = line.IndexOf('=', 1);
            string name = line[..equals].Trim(), drawing = line[(equals + 1)..].Trim();
            glyphs[name] = glyphs.TryGetValue(drawing, out var borrowed) ? borrowed : ParseShape(drawing);
        }
        return glyphs;
    }

    private static GlyphShape ParseShape(string drawing)
    {
        var shape = new GlyphShape();
        foreach (var element in drawing.Split('|', StringSplitOptions.TrimEntries))
            Add(shape, element);
        shape.Join();
        return shape;
    }

    private static void Add(GlyphShape shape, string element)
    {
        string[] words = element.Split(' ');
        switch (words[0])
        {
            case "circle": shape.AddStroke(Circle(words), isClosed: true); break;
            case "disc": shape.AddOutline(Circle(words), isHole: false); break;
            case "hole": shape.AddOutline(Circle(words), isHole: true); break;
            case "fill": shape.AddOutline(Polyline(words[1..], isClosed: true), isHole: false); break;
            case "arc": shape.AddStroke(Arc(words), isClosed: false); break;
            case "rays": AddRays(shape, words); break;
            default:
                bool isClosed = words[^1] == "z";
                shape.AddStroke(Polyline(isClosed ? words[..^1] : words, isClosed), isClosed);
                break;
        }
    }

    private static Vector2[] Circle(string[] words)
    {
        const int sides = 28;
        Vector2 centre = Point(words[1]);
        float radius = Number(words[2]);
        return [.. Enumerable.Range(0, sides + 1).Select(i => OnCircle(centre, radius, i % sides * 360f / sides))];
    }

    private static Vector2[] Arc(string[] words)
    {
        const int pieces = 18;
        Vector2 centre = Point(words[1]);
        float radius = Number(words[2]), from = Number(words[3]), to = Number(words[4]);
        return [.. Enumerable.Range(0, pieces + 1)
            .Select(i => OnCircle(centre, radius, -float.Lerp(from, to, i / (float)pieces)))];
    }

    private static void AddRays(GlyphShape shape, string[] words)
    {
        Vector2 centre = Point(words[1]);
        float inner = Number(words[2]), outer = Number(words[3]), count = Number(words[4]);
        float turn = words.Length > 5 ? Number(words[5]) : 0;
        for (int i = 0; i < count; i++)
        {
            float degrees = turn + i * 360 / count;
            shape.AddStroke([OnCircle(centre, inner, degrees), OnCircle(centre, outer, degrees)], isClosed: false);
        }
    }

    /// <summary>
    /// Points with an optional radius each (3,4~2), turned into short straight pieces.
    /// A closed line ends where it began.
    /// </summary>
    private static List<Vector2> Polyline(string[] words, bool isClosed)
    {
        var corners = words.Select(word => word.Split('~'))
            .Select(parts => (Place: Point(parts[0]), Radius: parts.Length > 1 ? Number(parts[1]) : 0)).ToArray();
        var points = new List<Vector2>();
        for (int i = 0; i < corners.Length; i++)
        {
            var corner = corners[i];
            bool isEnd = !isClosed && (i == 0 || i == corners.Length - 1);
            if (corner.Radius <= 0 || isEnd)
            {
                points.Add(corner.Place);
                continue;
            }
            var before = corners[(i + corners.Length - 1) % corners.Length];
            var after = corners[(i + 1) % corners.Length];

            // Two rounded corners share the side between them.
            float RoomTowards((Vector2 Place, float Radius) other) =>
                (other.Place - corner.Place).Length() * (other.Radius > 0 ? .5f : 1);
            AddRoundCorner(points, before.Place, corner.Place, after.Place, corner.Radius,
                MathF.Min(RoomTowards(before), RoomTowards(after)));
        }
        if (isClosed)
            points.Add(points[0]);
        for (int i = points.Count - 1; i > 0; i--)
            if ((points[i] - points[i - 1]).Length() < 1e-4f)
                points.RemoveAt(i);
        return points;
    }

    private static void AddRoundCorner(List<Vector2> points, Vector2 before, Vector2 corner, Vector2 after,
        float radius, float room)
    {
        const int pieces = 12;
        Vector2 back = Vector2.Normalize(before - corner), ahead = Vector2.Normalize(after - corner);
        float halfAngle = MathF.Acos(Math.Clamp(Vector2.Dot(back, ahead), -1, 1)) / 2;
        float cutOff = MathF.Min(radius / MathF.Tan(halfAngle), room);
        radius = cutOff * MathF.Tan(halfAngle);

        Vector2 centre = corner + Vector2.Normalize(back + ahead) * (radius / MathF.Sin(halfAngle));
        Vector2 start = corner + back * cutOff - centre, end = corner + ahead * cutOff - centre;
        float from = MathF.Atan2(start.Y, start.X);
        float sweep = MathF.IEEERemainder(MathF.Atan2(end.Y, end.X) - from, 2 * MathF.PI);
        for (int i = 0; i <= pieces; i++)
            points.Add(Canvas.OnCircle(centre, radius, from + sweep * i / pieces));
    }

    private static Vector2 OnCircle(Vector2 centre, float radius, float degrees) =>
        Canvas.OnCircle(centre, radius, degrees * MathF.PI / 180);

    private static Vector2 Point(string text)
    {
        int comma = text.IndexOf(',');
        return new Vector2(Number(text[..comma]), Number(text[(comma + 1)..]));
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
