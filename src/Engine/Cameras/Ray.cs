namespace Vexils.Engine.Cameras;

/// <summary>A half line. Its direction has length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where it meets a plane; null if it runs along it or away from it.</summary>
    public Vector3? Meet(Plane plane)
    {
        float distance = -Plane.DotCoordinate(plane, Origin) / Plane.DotNormal(plane, Direction);
        return float.IsFinite(distance) && distance >= 0 ? At(distance) : null;
    }

    /// <summary>Where it meets the plane of flight, at height 0.</summary>
    public Vector3? MeetGround() => Meet(new Plane(Vector3.UnitY, 0));
}
