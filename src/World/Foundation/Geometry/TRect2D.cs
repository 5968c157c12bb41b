namespace Vexils.World.Foundation.Geometry;

/// <summary>The bounds of a polygon; Top is the least y.</summary>
public readonly record struct TRect2D(float Left, float Top, float Right, float Bottom)
{
    public TRect2D(Vector2 leftTop, Vector2 rightBottom) : this(leftTop.X, leftTop.Y, rightBottom.X, rightBottom.Y)
    {
    }

    public bool Contains(Vector2 point) => point.X >= Left && point.X <= Right && point.Y >= Top && point.Y <= Bottom;

    public override string ToString() => $"{Left},{Top};{Right},{Bottom}";
}
