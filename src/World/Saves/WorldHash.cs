namespace Vexils.World.Saves;

/// <summary>
/// Folds the state that matters into one number: two galaxies that agree on it have gone the same way.
/// </summary>
public sealed class WorldHash
{
    private ulong hash = 14695981039346656037;

    public static ulong Of(Galaxy galaxy)
    {
        var folded = new WorldHash();
        folded.Add(galaxy.turn, galaxy.rndOut, SuperClass.GetLastId());
        foreach (var star in galaxy.starList)
            folded.Add(star);
        foreach (var planet in galaxy.planetList)
            folded.Add(planet.id, (long)planet.owner, planet.rndOut, Bits(planet.Position));
        foreach (var actor in galaxy.allActors)
            folded.Add(actor);
        return folded.hash;
    }

    private static long Bits(Vector2 point) =>
        (long)BitConverter.SingleToInt32Bits(point.X) << 32 ^ BitConverter.SingleToUInt32Bits(point.Y);

    private void Add(Star star)
    {
        Add(star.id, (long)star.status.owners, star.rndOut, star.allActorsList.Count, star.missileList.Count);
        foreach (var loot in star.itemsDrop)
            Add(loot.id, Bits(loot.Position));
        foreach (var asteroid in star.allAsteroids)
            Add(asteroid.id, Bits(asteroid.Position));
    }

    private void Add(Character actor)
    {
        Add(actor.id, actor.CurrentStar.id, Bits(actor.Position), actor.rndOut, actor.propMoney, actor.propExp,
            actor.HullHitPoints(), actor.ship.FreeSpace(), actor.IsLanded() ? 1 : 0);
        foreach (var item in actor.ship.GetEquipmentList())
        {
            if (item.explotable)
                Add(item.id, item.slotNum);
        }
    }

    private void Add(params ReadOnlySpan<long> values)
    {
        foreach (var value in values)
            hash = ulong.RotateLeft(hash ^ (ulong)value, 23) * 1099511628211;
    }
}
