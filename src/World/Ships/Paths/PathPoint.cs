namespace Vexils.World.Ships.Paths;

/// <summary>Where a ship is at one step, and its heading there in degrees.</summary>
public record struct PathPoint(float angle, Vector2 position)
{
    public readonly bool Empty => position == Vector2.Zero && angle == 0f;
}
