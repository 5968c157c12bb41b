namespace Vexils.World.Stories;

// Which ruler has which errand. Each errand finds itself in these lists, and writes down how it ended.
public sealed partial class PC_part6
{
    private const int FirstErrand = 2;
    private const int Errands = 20;
    private const int RulersNamed = 3;

    /// <summary>From this status on the ruler has no errand any more.</summary>
    private const int Done = 2;

    /// <summary>How many rulers have to be thankful.</summary>
    private int req_quests;

    /// <summary>One ruler in each sector but that of the capital, and each errand with a ruler it suits.</summary>
    private static void LayOutErrands()
    {
        var names = newarray(0);
        for (int number = FirstErrand; number < FirstErrand + Errands; number++)
            names.Add($"PC_pla{number:00}");
        ArrayRandomize(Errands, names);

        var rulers = newarray(0);
        foreach (var sector in Galaxy.constellationList.SkipLast(1))
        {
            if (sector.Stars.SelectMany(star => star.planetList)
                .FirstOrDefault(planet => planet.owner != OwnerType.None) is { } planet)
            {
                rulers.Add(planet);
            }
        }

        ArrayRandomize(rulers.Length, rulers);
        List<Planet> free = [.. rulers.Select(ruler => (Planet)ruler!)];
        int count = Math.Min(Errands, free.Count);
        var chosen = new Planet?[Errands];
        for (int errand = 0; errand < count; errand++)
        {
            if (RaceFor(names[errand]!) is { } race && free.FindLast(planet => planet.race == race) is { } ruler)
            {
                chosen[errand] = ruler;
                free.Remove(ruler);
            }
        }

        for (int errand = 0; errand < count; errand++)
        {
            if (chosen[errand] is not null || free.Count == 0)
                continue;

            chosen[errand] = free[^1];
            if (free.Count > 1)
                free.RemoveAt(free.Count - 1);
        }

        var memory = Globals;
        (memory.array_script_names, memory.array_chosen_planets, memory.array_quest_statuses) =
            (names, newarray(0), newarray(0));
        foreach (var planet in chosen)
        {
            memory.array_chosen_planets.Add(planet?.id ?? 0L);
            memory.array_quest_statuses.Add(0);
        }
    }

    /// <summary>A few errands make sense to one race only.</summary>
    private static RaceType? RaceFor(string errand) => errand switch
    {
        "PC_pla07" or "PC_pla10" => RaceType.Duvivu,
        "PC_pla08" => RaceType.Dirud,
        "PC_pla16" => RaceType.People,
        _ => null,
    };

    /// <summary>Those whom nobody has helped yet, the nearest first.</summary>
    private static List<Planet> RulersLeft()
    {
        var memory = Globals;
        var left = memory.array_chosen_planets!.Index()
            .Where(each => (int)memory.array_quest_statuses![each.Index] < Done)
            .Select(each => (long)each.Item).ToHashSet();
        return [.. ShipStar(Player).starDist.SelectMany(near => near.star.planetList)
            .Where(planet => left.Contains(planet.id))];
    }

    private static IEnumerable<object> NearestRulers() => RulersLeft()
        .Select(planet => $"{planet.Name} ({planet.star.name})")
        .Concat(Enumerable.Repeat("", RulersNamed)).Take(RulersNamed);

    /// <summary>The ruler of the planet begins to speak of it.</summary>
    private void BeginErrand()
    {
        if (StarBattle(ShipStar(Player)))
        {
            DChange(16);
            return;
        }

        var memory = Globals;
        if (GetShipPlanet(Player) is { } planet
            && ArrayFind(memory.array_chosen_planets!, planet.id) is >= 0 and var errand)
        {
            ScriptRun(planet.star, planet, memory.array_script_names![errand]!);
            memory.request_dialog = 1;
        }
    }
}
