namespace Vexils.World.Scripts;

// Where an errand takes place: lists of stars that become lists of planets, the best first.
public abstract partial class GameScenario
{
    /// <summary>In percent, for the owner of that number; only the five races count.</summary>
    private static readonly int[] AnyRace = [100, 100, 100, 100, 100];

    // What leaves only planets of others than the five races, of klings or nobody, and of nobody.
    protected const string NotOfRaces = "NotDirud,NotDuvivu,NotPeople,NotZur,NotVize";
    protected const string NotOfRacesOrClan = $"{NotOfRaces},NotPirateClan";
    protected const string NotInhabited = $"{NotOfRacesOrClan},NotRurer";

    /// <summary>
    /// A planet of the star, from between two marks in percent of its list. Owners are left out by words such as
    /// "NotRurer", separated by commas.
    /// </summary>
    protected static Planet? FindPlanet(Star star, string exclusions, int from = 0, int to = 100)
    {
        string[] excluded = exclusions.Split(',');
        var planets = star.planetList.FindAll(planet => !excluded.Contains($"Not{planet.owner}"));
        if (planets.Count == 0)
            return null;

        int first = Maths.Round(from / 100f * (planets.Count - 1));
        int last = Maths.Round(to / 100f * (planets.Count - 1));
        return planets[first + MyRnd.Rnd(0, last - first, Galaxy.turn * Galaxy.rnd)];
    }

    /// <summary>Peaceful stars on the map, so far from the star, that no dominator is in or on the way to.</summary>
    protected static int BuildListOfQuestPossibleLocations(
        ScriptArray locations, Star star, int nearest, int farthest, Star? excluded = null)
    {
        var goals = Galaxy.allActors.OfType<Rurer>().Where(kling => StarOwner(kling.CurrentStar) == StarOwners.Klings)
            .Select(kling => kling.GetOrderObject()).ToHashSet();
        locations.Clear();
        foreach (var near in star.starDist.Skip(1))
        {
            if (near.dist >= nearest && near.dist <= farthest && near.star != excluded && !goals.Contains(near.star)
                && near.star is { VisibleOnMap: true, status: { owners: StarOwners.Normals, battle: false } }
                && near.star != Galaxy.zodireAttackStar && !near.star.RurerInSystem())
            {
                locations.Add(near.star);
            }
        }

        return locations.Length;
    }

    /// <summary>Planets on the way between two stars, the smallest detour first.</summary>
    protected static int StarListToTransitPlanetList(
        ScriptArray locations, Star from, Star to, int tolerance, int[]? raceWeights = null,
        ScriptArray? visited = null, int factor = 100)
    {
        const int Base = 10;
        List<(Planet Planet, float Score)> found = [];
        foreach (Star? star in locations)
        {
            if (star is null || star == from || star == to)
                continue;

            int detour = Base + DistStars(star, from) + DistStars(star, to) - DistStars(from, to);
            var best = Weighed(star, raceWeights ?? AnyRace)
                .Select(each => (each.Planet, Score: Rated(each.Planet, detour * each.Weight / 100, visited, factor)))
                .Where(each => each.Score > 0 && each.Score <= tolerance + Base)
                .OrderBy(each => each.Score).FirstOrDefault();
            if (best.Planet is not null)
                found.Add(best);
        }

        return Fill(locations, found.OrderBy(each => each.Score));
    }

    /// <summary>A planet of each star, by the weight of its race and its distance from the dominators.</summary>
    protected static int StarListToPlanetList(
        ScriptArray locations, int[] raceWeights, ScriptArray? visited = null, int factor = 100)
    {
        List<(Planet Planet, float Score)> found = [];
        foreach (Star? star in locations)
        {
            if (star is null
                || Weighed(star, raceWeights).DefaultIfEmpty().MaxBy(each => each.Weight) is not { Weight: > 0 } best)
            {
                continue;
            }

            int distance = DistToNearestEnemySystem(star);
            found.Add((best.Planet, Rated(star, (distance < 0 ? 1 : distance) * best.Weight, visited, factor)));
        }

        return Fill(locations, found.OrderByDescending(each => each.Score));
    }

    /// <summary>The inhabited planet of that side whose science stands nearest to the percentage.</summary>
    protected static Planet? FindPlanetByAdvancement(int percent, StarOwners side)
    {
        var planets = Galaxy.starList.Where(star => star.status.owners == side)
            .SelectMany(star => star.planetList).Where(planet => planet.owner != OwnerType.None).ToList();
        if (planets.Count == 0)
            return null;

        int low = planets.Min(CalcValue);
        int target = low + Maths.Round((planets.Max(CalcValue) - low) * Math.Max(0, percent) / 100f);
        return planets.MinBy(planet => Math.Abs(CalcValue(planet) - target));
    }

    /// <summary>
    /// Where the story's ships are built: at its peak a peaceful planet, else one of the clan or of the klings.
    /// </summary>
    /// <param name="science">How advanced it is, in percent.</param>
    protected static Planet? FindShipyard(int science = 100) => FindPlanetByAdvancement(science, StarOwners.Normals)
        ?? FindPlanetByAdvancement(science, StarOwners.Pirates)
        ?? FindPlanetByAdvancement(science, StarOwners.Klings);

    /// <summary>How advanced a planet is; its first inventions weigh most.</summary>
    protected static int CalcValue(Planet planet)
    {
        int[] inventions = planet.scientificProgress.mOpenInvention;
        return inventions.Sum() + 2 * inventions.Take(8).Sum() + 2 * inventions[5] + 4 * inventions[0];
    }

    private static IEnumerable<(Planet Planet, int Weight)> Weighed(Star star, int[] raceWeights) => star.planetList
        .Where(planet => planet.owner <= OwnerType.Vize)
        .Select(planet => (planet, raceWeights[(int)planet.owner]));

    private static float Rated(SuperClass place, float score, ScriptArray? visited, int factor)
    {
        int times = visited?.Count(each => each is not null && (each.Equals(place) || each.Equals(place.id))) ?? 0;
        for (; times > 0; times--)
            score *= Math.Max(0, factor) / 100f;
        return score;
    }

    private static int Fill(ScriptArray locations, IEnumerable<(Planet Planet, float Score)> found)
    {
        Planet[] planets = [.. found.Select(each => each.Planet)];
        locations.Clear();
        Array.ForEach(planets, planet => locations.Add(planet));
        return locations.Length;
    }
}
