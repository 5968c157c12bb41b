namespace Vexils.Game.Art.Solids;

/// <summary>A box with rounded edges.</summary>
public sealed class Box(Vector3 centre, Vector3 halfSize, float rounding) : Solid(centre)
{
    protected override float DistanceFromCentre(Vector3 point)
    {
        var outside = Vector3.Abs(point) - halfSize + new Vector3(rounding);
        float depth = MathF.Min(MathF.Max(outside.X, MathF.Max(outside.Y, outside.Z)), 0);
        return Vector3.Max(outside, Vector3.Zero).Length() + depth - rounding;
    }
}
