namespace Vexils.World.Ai;

/// <summary>Keeps the ships of the star that is being computed from ending their day on top of one another.</summary>
public static class CollisionResolver
{
    public const float actorSize = 0.5f;

    [ThreadStatic] private static List<Vector2>? addedPositions;

    /// <summary>Pushes the point away from each recorded one in turn; a later push may undo an earlier one.</summary>
    public static Vector2 FixPoint(Vector2 point)
    {
        foreach (Vector2 taken in addedPositions ??= [])
        {
            Vector2 away = point - taken;
            float overlap = actorSize - away.Length();
            if (overlap >= 0)
            {
                point += away.Normalized() * overlap * 1.01f;
            }
        }

        return point;
    }

    public static Vector2 AddPoint(Vector2 point)
    {
        Vector2 clear = FixPoint(point);
        (addedPositions ??= []).Add(clear);
        return clear;
    }

    public static void Flush() => addedPositions?.Clear();
}
