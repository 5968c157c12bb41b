namespace Vexils.World.Foundation.Geometry;

/// <summary>A position around a star: a heading in degrees and a distance.</summary>
public record struct TPolar(float Angle, float Radius)
{
    public float Angle = Angle;
    public float Radius = Radius;
}
