namespace Vexils.Game.Art.Solids;

/// <summary>
/// A cylinder along z with rounded rims; with a wall, a pipe whose wall is that far from the radius on both sides.
/// </summary>
public sealed class Cylinder(Vector3 centre, float radius, float halfLength, float rounding, float wall) : Solid(centre)
{
    protected override float DistanceFromCentre(Vector3 point)
    {
        float fromAxis = MathF.Sqrt(point.X * point.X + point.Y * point.Y);
        float sideways = wall > 0 ? MathF.Abs(fromAxis - radius) - wall : fromAxis - radius;
        return Rounded(sideways, MathF.Abs(point.Z) - halfLength, rounding);
    }
}
