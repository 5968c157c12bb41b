namespace Vexils.World.Scripts;

/// <summary>The ships that a story may take: in no other story, and not in the middle of something.</summary>
internal static class Recruits
{
    public static List<Character> In(Star star)
    {
        HashSet<Character> wanted = [];
        foreach (var actor in star.allActorsList)
        {
            Claim(actor.GetEnemy());
            Claim(actor.masterPartner);
        }

        var free = star.allActorsList.FindAll(actor => actor is { propGroup: null, scriptShip: null }
            && (actor.isPlayer || actor.IsRurerBoss() || (!wanted.Contains(actor) && IsAtEase(actor))));
        free.AddRange(star.planetList.SelectMany(planet => planet.warriors)
            .Where(warrior => warrior.scriptShip is null && IsSound(warrior) && !free.Contains(warrior)));
        return free;

        void Claim(Character? actor)
        {
            if (actor is not null)
                wanted.Add(actor);
        }
    }

    private static bool IsAtEase(Character actor) =>
        (actor is SpaceBase
            || (actor.GetEnemy()?.CurrentStar != actor.CurrentStar && actor.masterPartner is null && IsSound(actor)))
        && (actor.IsLanded() || actor.Position.Length() >= actor.CurrentStar.propSafeRadius);

    private static bool IsSound(Character actor) => actor.ship.propHull is { } hull && hull.hitPoints >= hull.size / 2;
}
