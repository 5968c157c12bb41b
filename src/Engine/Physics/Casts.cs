namespace Vexils.Engine.Physics;

/// <summary>Rays against the running colliders of a scene. None of them makes garbage.</summary>
public static class Casts
{
    private static readonly List<SphereCollider> colliders = [];
    private static readonly List<Hit> found = [];

    /// <summary>All hits, nearest first. The list is only good until the next cast.</summary>
    /// <param name="thickness">The radius of a ball that travels along the ray, for a forgiving click.</param>
    public static IReadOnlyList<Hit> CastAll(this Scene scene, Ray ray, float distance = float.MaxValue,
        float thickness = 0)
    {
        found.Clear();
        scene.Collect(colliders);
        foreach (var collider in colliders)
            if (collider.Cast(ray, distance, thickness) is { } hit)
                found.Add(hit);
        colliders.Clear();
        found.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        return found;
    }

    public static Hit? Cast(this Scene scene, Ray ray, float distance = float.MaxValue, float thickness = 0) =>
        scene.CastAll(ray, distance, thickness) is [var first, ..] ? first : null;

    public static Hit? CastSegment(this Scene scene, Vector3 from, Vector3 to) =>
        from == to ? null : scene.Cast(new Ray(from, Vector3.Normalize(to - from)), Vector3.Distance(from, to));
}
