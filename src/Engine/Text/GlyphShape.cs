using System.Runtime.CompilerServices;

namespace Vexils.Engine.Text;

/// <summary>
/// A letter or an icon as exact geometry: strokes, filled outlines and holes, each working on those before it.
/// </summary>
public sealed class GlyphShape
{
    /// <summary>A free end this close to another stroke is a joint, and joints are not trimmed.</summary>
    private const float JointDistance = .55f;

    private readonly List<Element> elements = [];

    public float Width { get; private set; }

    public void AddStroke(IReadOnlyList<Vector2> points, bool isClosed)
    {
        Widen(points);
        elements.Add(new Stroke(points, isClosed));
    }

    public void AddOutline(IReadOnlyList<Vector2> points, bool isHole)
    {
        Widen(points);
        elements.Add(new Outline([.. points], isHole));
    }

    /// <param name="halfWidth">Half the width of the strokes.</param>
    /// <param name="endSlant">
    /// How far the end of a horizontal stroke leans: the tangent of its angle to the vertical.
    /// </param>
    public float Distance(Vector2 point, float halfWidth, float endSlant)
    {
        float distance = float.MaxValue;
        foreach (var element in elements)
        {
            float own = element.Distance(point, halfWidth, endSlant);
            distance = element.IsHole ? MathF.Max(distance, -own) : MathF.Min(distance, own);
        }
        return distance;
    }

    /// <summary>Call this after the last element: finds the ends that meet another stroke.</summary>
    public void Join()
    {
        var strokes = elements.OfType<Stroke>().ToList();
        foreach (var stroke in strokes)
        {
            bool Meets(Vector2 end, int segment) =>
                strokes.Any(other => other.IsNear(end, JointDistance, other == stroke ? segment : null));
            stroke.HasFreeStart = stroke.HasFreeStart && !Meets(stroke.Points[0], 0);
            stroke.HasFreeEnd = stroke.HasFreeEnd && !Meets(stroke.Points[^1], stroke.Points.Count - 2);
        }
    }

    private void Widen(IEnumerable<Vector2> points) => Width = MathF.Max(Width, points.Max(point => point.X));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static float ToSegment(Vector2 point, Vector2 from, Vector2 to)
    {
        Vector2 axis = to - from, offset = point - from;
        return (offset - axis * Math.Clamp(Vector2.Dot(offset, axis) / axis.LengthSquared(), 0, 1)).Length();
    }

    private abstract class Element
    {
        public virtual bool IsHole => false;
        public abstract float Distance(Vector2 point, float halfWidth, float endSlant);
    }

    private sealed class Outline(Vector2[] points, bool isHole) : Element
    {
        public override bool IsHole => isHole;
        public override float Distance(Vector2 point, float halfWidth, float endSlant) =>
            Polygon.Distance(point, points);
    }

    private sealed class Stroke(IReadOnlyList<Vector2> points, bool isClosed) : Element
    {
        public IReadOnlyList<Vector2> Points => points;
        public bool HasFreeStart { get; set; } = !isClosed;
        public bool HasFreeEnd { get; set; } = !isClosed;

        /// <summary>An atlas asks millions of times, always for the same pen.</summary>
        private Pen? pen;

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public override float Distance(Vector2 point, float halfWidth, float endSlant)
        {
            if (pen is not { } own || own.HalfWidth != halfWidth || own.EndSlant != endSlant)
                pen = own = new Pen(halfWidth, endSlant, [.. Enumerable.Range(0, points.Count - 1)
                    .Select(i => SegmentAt(i, halfWidth, endSlant))]);
            float nearest = float.MaxValue;
            foreach (ref readonly var segment in own.Segments.AsSpan())
            {
                float distance = ToSegment(point, segment.From, segment.To) - halfWidth;
                if (segment.StartCut is { } start)
                    distance = MathF.Max(distance, Vector2.Dot(point - start.Place, start.Normal));
                if (segment.EndCut is { } end)
                    distance = MathF.Max(distance, Vector2.Dot(point - end.Place, end.Normal));
                nearest = MathF.Min(nearest, distance);
            }
            return nearest;
        }

        /// <param name="ownSegment">The segment that the point belongs to; it and its neighbours don't count.</param>
        public bool IsNear(Vector2 point, float distance, int? ownSegment)
        {
            for (int i = 0; i < points.Count - 1; i++)
                if (!(ownSegment is int own && Math.Abs(i - own) < 2)
                    && ToSegment(point, points[i], points[i + 1]) < distance)
                    return true;
            return false;
        }

        /// <summary>
        /// Free ends are drawn too long and then cut straight or slanted, half a stroke beyond the last point.
        /// </summary>
        private Segment SegmentAt(int i, float halfWidth, float endSlant)
        {
            Vector2 from = points[i], to = points[i + 1], direction = Vector2.Normalize(to - from);
            Vector2 surplus = direction * halfWidth * 2.2f, cut = CutNormal(direction, endSlant);
            bool trimsStart = HasFreeStart && i == 0, trimsEnd = HasFreeEnd && i == points.Count - 2;
            return new Segment(
                trimsStart ? from - surplus : from,
                trimsEnd ? to + surplus : to,
                trimsStart ? new Cut(from - direction * halfWidth, -cut) : null,
                trimsEnd ? new Cut(to + direction * halfWidth, cut) : null);
        }

        private static Vector2 CutNormal(Vector2 direction, float endSlant)
        {
            bool isHorizontal = MathF.Abs(direction.Y) < .02f;
            return isHorizontal ? Vector2.Normalize(new Vector2(1, endSlant)) * MathF.Sign(direction.X) : direction;
        }

        private sealed record Pen(float HalfWidth, float EndSlant, Segment[] Segments);

        private readonly record struct Segment(Vector2 From, Vector2 To, Cut? StartCut, Cut? EndCut);

        /// <param name="Normal">Towards what is cut away.</param>
        private readonly record struct Cut(Vector2 Place, Vector2 Normal);
    }
}
