namespace Vexils.Game.Art.Solids;

/// <summary>A straight rod with round ends, or a spike where the two ends differ.</summary>
public sealed class Rod(Vector3 from, Vector3 to, float fromRadius, float toRadius) : Solid(from)
{
    private readonly Vector3 axis = to - from;
    private readonly float squaredLength = (to - from).LengthSquared();

    protected override float DistanceFromCentre(Vector3 point)
    {
        float along = Math.Clamp(Vector3.Dot(point, axis) / squaredLength, 0, 1);
        return (point - axis * along).Length() - (fromRadius + (toRadius - fromRadius) * along);
    }
}
