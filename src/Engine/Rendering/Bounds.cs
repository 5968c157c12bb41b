namespace Vexils.Engine.Rendering;

/// <summary>A box along the axes.</summary>
public readonly record struct Bounds(Vector3 Low, Vector3 High)
{
    public Vector3 Size => High - Low;

    /// <summary>Of the ball around the origin that holds the box.</summary>
    public float Reach => Vector3.Max(Vector3.Abs(Low), Vector3.Abs(High)).Length();

    public Bounds Including(Vector3 point) => new(Vector3.Min(Low, point), Vector3.Max(High, point));
}
