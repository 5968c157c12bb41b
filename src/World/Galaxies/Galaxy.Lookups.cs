namespace Vexils.World.Galaxies;

public sealed partial class Galaxy
{
    private const float AsteroidReach = 5;

    public static float ParsecDistance(Star from, Star to) => GameUtils.Dist(from.position, to.position);

    public Character? IdToActor(long id, bool exc = false) => WithId(allActorsInternal, id);

    public Planet? IdToPlanet(long id) => WithId(planetList, id);

    public int GetStarIndex(Star star) => starList.IndexOf(star);

    public Asteroid? FindAsteroid(Star star, Vector2 point)
    {
        foreach (var asteroid in star.allAsteroids)
        {
            if (GameUtils.Dist2(asteroid.Position, point) < AsteroidReach * AsteroidReach)
                return asteroid;
        }

        return null;
    }

    public Star? FindNearestStarForJump(Star origin, Character actor, Predicate<Star>? suits = null)
    {
        foreach (var neighbour in origin.starDist.AsSpan(1))
        {
            if (neighbour.star.AllowedForJump(actor) && (suits?.Invoke(neighbour.star) ?? true))
                return neighbour.star;
        }

        return null;
    }

    private static T? WithId<T>(List<T> objects, long id)
        where T : SuperClass
    {
        foreach (var candidate in objects)
        {
            if (candidate.id == id)
                return candidate;
        }

        return null;
    }
}
