namespace Vexils.World.Ai;

/// <summary>Keeps the ships of the player's star from ending their day on top of one another.</summary>
public static class CollisionResolver
{
    public const float actorSize = 0.5f;

    private static List<Vector2> AddedPositions => Galaxy.Instance.claimedPathEnds;

    public static bool Watches(Star star) => star == GameController.Instance.player?.CurrentStar;

    /// <summary>Pushes the point away from each recorded one in turn; a later push may undo an earlier one.</summary>
    public static Vector2 FixPoint(Vector2 point)
    {
        foreach (var taken in AddedPositions)
        {
            Vector2 away = point - taken;
            float overlap = actorSize - away.Length();
            if (overlap >= 0)
                point += away.Normalized() * overlap * 1.01f;
        }

        return point;
    }

    public static Vector2 AddPoint(Vector2 point)
    {
        Vector2 clear = FixPoint(point);
        AddedPositions.Add(clear);
        return clear;
    }

    public static void Flush() => AddedPositions.Clear();
}
