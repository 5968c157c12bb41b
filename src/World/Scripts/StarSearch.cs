namespace Vexils.World.Scripts;

/// <summary>
/// Finds a star for each declared one, so that all demands hold at once. Star 0 is given; the others are tried from the
/// nearest outwards. Nothing in the galaxy is changed.
/// </summary>
internal sealed class StarSearch(List<ScenarioStar> stars, Planet? startPlanet)
{
    private readonly Dictionary<int, Constellation> sectors = [];

    public bool Find(int number = 0)
    {
        var declared = stars[number];
        return Suits(declared, number) && (number + 1 == stars.Count || FindNext(number + 1));
    }

    private bool FindNext(int number)
    {
        var next = stars[number];
        bool opensSector = next.constellation >= 0 && !sectors.ContainsKey(next.constellation);
        foreach (var candidate in Candidates(next))
        {
            if (stars.Exists(other => other != next && other.star == candidate))
                continue;

            next.star = candidate;
            if (opensSector)
                sectors[next.constellation] = candidate.constellation;
            if (Find(number))
                return true;
        }

        next.star = null;
        if (opensSector)
            sectors.Remove(next.constellation);
        return false;
    }

    private IEnumerable<Star> Candidates(ScenarioStar next)
    {
        if (next.constellation < 0)
        {
            return stars[0].star!.starDist.Select(near => near.star)
                .Where(star => next.subspace || !GreetingsConfig.CheckAlternative(next.visible, !star.VisibleOnMap));
        }

        return sectors.TryGetValue(next.constellation, out var sector)
            ? sector.Stars
            : Galaxy.Instance.starList.Where(star => !sectors.ContainsValue(star.constellation));
    }

    private bool Suits(ScenarioStar declared, int number) =>
        declared.star!.subspace == declared.subspace
        && !(declared.noRurer && declared.star.RurerInSystem())
        && Array.TrueForAll(declared.link, link => Holds(link, declared, number))
        && FindPlanets(declared, number)
        && HasShips(declared);

    private bool Holds(ScenarioStarLink link, ScenarioStar declared, int number)
    {
        var (from, to) = (stars[link.linkStarIndex].star!, declared.star!);
        if (link.hole && !Galaxy.Instance.blackHoleList.Exists(hole => hole.Touches(from) && hole.Touches(to)))
            return false;
        if (from.subspace || to.subspace)
            return true;

        int distance = Maths.Round(GameUtils.Dist2(from.position, to.position));
        bool anywhere = link is { distMin: <= 0, distMax: >= ScenarioStarLink.AnyDistance };
        return (anywhere || (distance >= link.distMin * link.distMin && distance <= link.distMax * link.distMax))
            && (number < 2 || link.angleRange >= ScenarioStarLink.AnyAngle
                || Deviation(link, from, to) <= link.angleRange);
    }

    /// <summary>In percent of half a turn.</summary>
    private int Deviation(ScenarioStarLink link, Star from, Star to)
    {
        float straight = GameUtils.AngleCalc(stars[0].star!.position, stars[1].star!.position);
        float heading = GameUtils.AngleCorrect360(straight + GameUtils.AngleCalc(from.position, to.position));
        return Maths.Round(Maths.Abs(GameUtils.AngleDist(heading, link.angle)) * 100 / 180);
    }

    private bool FindPlanets(ScenarioStar declared, int number)
    {
        List<Planet> free = [.. declared.star!.planetList];
        foreach (var (index, wanted) in declared.planet.Index())
        {
            bool isStart = number == 0 && index == 0 && startPlanet is not null;
            wanted.planet = isStart ? startPlanet : free.Find(wanted.Suits);
            if (wanted.planet is null)
                return false;

            free.Remove(wanted.planet);
        }

        return true;
    }

    private static bool HasShips(ScenarioStar declared)
    {
        if (declared.shipOtb.Length == 0)
            return true;

        var free = Recruits.In(declared.star!);
        return Array.TrueForAll(declared.shipOtb, filter =>
        {
            for (int taken = 0; taken < filter.count; taken++)
            {
                if (free.Find(ship => (ship.isPlayer || !filter.player) && filter.Suits(ship)) is not { } found)
                    return false;

                free.Remove(found);
            }

            return true;
        });
    }
}
