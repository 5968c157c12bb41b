namespace Vexils.Game.Art.Solids;

/// <summary>An egg, a lens or a leaf: a ball with three radii.</summary>
public sealed class Ellipsoid(Vector3 centre, Vector3 radii) : Solid(centre)
{
    private readonly Vector3 squaredRadii = radii * radii;
    private readonly float smallestRadius = MathF.Min(radii.X, MathF.Min(radii.Y, radii.Z));

    protected override float DistanceFromCentre(Vector3 point)
    {
        // There is no closed formula. One Newton step is good near the surface and poor beside a thin leaf's long
        // end, so it is held between what must be true: no nearer than the enclosing box, no deeper than the thinnest
        // radius.
        float scaledLength = (point / radii).Length();
        float slope = (point / squaredRadii).Length();
        if (slope < 1e-6f)
            return -smallestRadius;
        float newton = scaledLength * (scaledLength - 1) / slope;
        return newton > 0
            ? MathF.Max(newton, Vector3.Max(Vector3.Abs(point) - radii, Vector3.Zero).Length())
            : MathF.Max(newton, -smallestRadius);
    }
}
