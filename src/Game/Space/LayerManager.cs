namespace Vexils.Game.Space;

/// <summary>
/// Between the map of a star, on which the world counts, and the scene. The map's x runs to the right of the screen
/// and its y down. The scene is larger, so that hulls and effects keep the size in which they are made.
/// </summary>
public static class LayerManager
{
    /// <summary>Units of the scene for one of the map.</summary>
    public const float Scale = 2.2f;

    private const float LayerGap = .06f;

    public static Vector3 ToWorldPos(Vector2 point, LayerType layer = LayerType.Ships) =>
        new(point.X * Scale, (layer - LayerType.Ships) * LayerGap, point.Y * Scale);

    public static Vector2 ToMapPos(Vector3 place) => new Vector2(place.X, place.Z) / Scale;

    /// <summary>The length in the scene of a range as equipment and stars state it.</summary>
    public static float RangeToScene(float range) => range * Ship.RangeUnit * Scale;
}
