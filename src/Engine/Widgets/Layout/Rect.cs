/*
 * An immutable rectangle of corner and size with the geometry that layout, drawing and hit tests
 * need. Inside, Within and With all build their result from two corners through Between, which
 * allows no negative size.
 */
namespace Vexils.Engine.Widgets.Layout;

/// <summary>A rectangle on the interface; y runs down.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public Rect(Vector2 corner, Vector2 size) : this(corner.X, corner.Y, size.X, size.Y) { }

    public float Right => X + Width;
    public float Bottom => Y + Height;
    public Vector2 Corner => new(X, Y);
    public Vector2 Size => new(Width, Height);
    public Vector2 Centre => new(X + Width / 2, Y + Height / 2);
    public bool IsEmpty => Width <= 0 || Height <= 0;

    /// <summary>
    /// If high lies before low on an axis, the size there is 0 and the corner stays at low.
    /// </summary>
    public static Rect Between(Vector2 low, Vector2 high) => new(low, Vector2.Max(high - low, Vector2.Zero));
    public static Rect Around(Vector2 centre, Vector2 size) => new(centre - size / 2, size);

    public Vector2 At(Anchor anchor) => Corner + Size * anchor.Share;
    /// <summary>
    /// The right and bottom edges are outside, so that a point on the border of two neighbours
    /// belongs to one only.
    /// </summary>
    public bool Contains(Vector2 point) => point.X >= X && point.X < Right && point.Y >= Y && point.Y < Bottom;
    public bool Overlaps(Rect other) => X < other.Right && other.X < Right && Y < other.Bottom && other.Y < Bottom;
    public Rect Moved(Vector2 by) => new(Corner + by, Size);
    /// <summary>
    /// Negative edges push every side outwards; a negative amount shrinks.
    /// </summary>
    public Rect Grown(float by) => Inside(-by);

    /// <summary>
    /// Edges larger than the rectangle leave it empty: 10 wide with 8 on both sides gives a width
    /// of 0 at X + 8.
    /// </summary>
    public Rect Inside(Edges edges) =>
        Between(new(X + edges.Left, Y + edges.Top), new(Right - edges.Right, Bottom - edges.Bottom));

    /// <summary>
    /// The common part; rectangles that lie apart give an empty one.
    /// </summary>
    public Rect Within(Rect other) =>
        Between(Vector2.Max(Corner, other.Corner), Vector2.Min(Corner + Size, other.Corner + other.Size));

    /// <summary>
    /// The smallest rectangle around both. An empty one still counts with its corner.
    /// </summary>
    public Rect With(Rect other) =>
        Between(Vector2.Min(Corner, other.Corner), Vector2.Max(Corner + Size, other.Corner + other.Size));
}
