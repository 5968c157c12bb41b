namespace Vexils.World.Players;

/// <summary>A container to be picked up, and the point beside it from which the hook will reach for it.</summary>
public sealed class PickUpMark : ISerializable
{
    public SpaceContainer spaceContainer = null!;
    public Vector2 position;

    public PickUpMark()
    {
    }

    public PickUpMark(SpaceContainer loot)
    {
        spaceContainer = loot;
        position = loot.DrawPointBeside();
    }

    /// <summary>
    /// Moves the point to the side from which a ship comes. No course leads past the rim; what lies there is fetched
    /// from the nearest point on it.
    /// </summary>
    public void ApproachFrom(Vector2 place)
    {
        var way = place - spaceContainer.Position;
        var beside = way.Length() > SpaceContainer.ApproachDistance
            ? spaceContainer.Position + Vector2.Normalize(way) * SpaceContainer.ApproachDistance
            : place;
        float rim = spaceContainer.CurrentStar.Rim;
        position = beside.Length() > rim ? spaceContainer.Position.Limited(rim) : beside;
    }

    public bool Valid(Star actorStar, long actorId) =>
        spaceContainer is { isAlive: true }
        && spaceContainer.CurrentStar == actorStar
        && (spaceContainer.looter is null || spaceContainer.looter.id == actorId);

    public void Serialize(SaveArchive archive)
    {
        archive.Ref(ref spaceContainer);
        archive.Value(ref position);
    }
}
