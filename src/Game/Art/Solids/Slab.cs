namespace Vexils.Game.Art.Solids;

/// <summary>A flat plate: an outline in the xz plane, raised to both sides.</summary>
public sealed class Slab(Vector3 centre, float halfHeight, float rounding, Vector2[] outline) : Solid(centre)
{
    protected override float DistanceFromCentre(Vector3 point) =>
        Rounded(Polygon.Distance(new Vector2(point.X, point.Z), outline), MathF.Abs(point.Y) - halfHeight, rounding);
}
