namespace Vexils.World.Ai.Strategy.Events;

/// <summary>Shares the coalition's flagships out among the races by the sizes of their fleets.</summary>
public static class FlagshipPlan
{
    private const int Races = 5;

    public static void UpdateFlagmanConstructionPossibilities(Galaxy galaxy)
    {
        Span<int> warriors = stackalloc int[Races];
        Span<int> flagships = stackalloc int[Races];
        foreach (var star in galaxy.starList)
            Count(star.allActorsList, warriors, flagships);

        var config = FlagmanConfig.Instance;
        int perFlagship = Maths.Round(config.WarriorsPerExtraFlagmanBase / (galaxy.customCoalAggro * 0.0625f + 0.5f));
        Share(warriors, flagships, perFlagship, config.MinWarriorsForFlagman, galaxy.flagmansToBuild);
    }

    /// <summary>Each race gets its whole shares; what is left over goes to those with the largest remainders.</summary>
    public static void Share(
        ReadOnlySpan<int> warriors, ReadOnlySpan<int> flagships, int perFlagship, int minWarriors, Span<int> toBuild)
    {
        toBuild.Clear();
        int total = 0;
        foreach (var fleet in warriors)
            total += fleet;
        if (total < minWarriors)
            return;

        Span<(int Race, int Remainder)> claims = stackalloc (int, int)[Races];
        int unshared = 0;
        for (int race = 0; race < Races; race++)
        {
            toBuild[race] = warriors[race] / perFlagship - flagships[race];
            claims[race] = (race, warriors[race] % perFlagship);
            unshared += claims[race].Remainder;
        }

        int extra = Math.Min(Races, unshared / perFlagship + (unshared % perFlagship >= minWarriors ? 1 : 0));
        for (int place = 0; place < extra; place++)
        {
            for (int rival = place + 1; rival < Races; rival++)
            {
                if (claims[place].Remainder < claims[rival].Remainder)
                    (claims[place], claims[rival]) = (claims[rival], claims[place]);
            }

            toBuild[claims[place].Race]++;
        }
    }

    private static void Count(List<Character> actors, Span<int> warriors, Span<int> flagships)
    {
        foreach (var actor in actors)
        {
            if (actor.shipType == TShipType.Warrior)
                (actor.warriorType == WarriorType.Flagman ? flagships : warriors)[(int)actor.pilotRace]++;
        }
    }
}
