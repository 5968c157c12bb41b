namespace Vexils.Engine.Physics;

/// <summary>Where a ray met a collider, and how far it had come.</summary>
public readonly record struct Hit(SphereCollider Collider, Vector3 Point, Vector3 Normal, float Distance);

/// <summary>A ball around its object that rays can hit.</summary>
public sealed class SphereCollider(float radius) : Component
{
    /// <summary>Before the object's scale.</summary>
    public float Radius { get; set; } = radius;

    public float WorldRadius => Radius * Transform.Size;

    public Bounds Bounds =>
        new(Transform.Position - new Vector3(WorldRadius), Transform.Position + new Vector3(WorldRadius));

    /// <summary>A ray that starts inside hits at once.</summary>
    /// <param name="thickness">The radius of a ball that travels along the ray.</param>
    public Hit? Cast(Ray ray, float distance = float.MaxValue, float thickness = 0)
    {
        var centre = Transform.Position;
        float reach = WorldRadius + thickness;
        float closest = Vector3.Dot(centre - ray.Origin, ray.Direction);
        float halfChordSquared = reach * reach - Vector3.DistanceSquared(ray.At(closest), centre);
        if (halfChordSquared < 0)
            return null;

        float halfChord = MathF.Sqrt(halfChordSquared), entry = MathF.Max(closest - halfChord, 0);
        if (closest + halfChord < 0 || entry > distance)
            return null;
        var outwards = ray.At(entry) - centre;
        var normal = outwards == Vector3.Zero ? -ray.Direction : Vector3.Normalize(outwards);
        return new Hit(this, centre + normal * WorldRadius, normal, entry);
    }
}
