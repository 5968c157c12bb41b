namespace Vexils.World.Ai.Strategy.Dominators;

/// <summary>How the war with each steward ended.</summary>
public static class WarEndings
{
    private static Galaxy Galaxy => Galaxy.Instance;
    private static IDominatorService Dominators => ServiceLocator.Get<IDominatorService>();

    /// <summary>What is known of it everywhere.</summary>
    public static string Tell(RurerSeries series) => TellAtTable(series).Split("\n\n")[0];

    /// <summary>In a vexil centre, with a word to the captain who was there.</summary>
    public static string TellAtTable(RurerSeries series)
    {
        var (ending, day) = series switch
        {
            RurerSeries.Ravuvu => (RavuvuEnding(), Galaxy.ravuvuTurnWin),
            RurerSeries.Zodire => (ZodireEnding(), Galaxy.zodireTurnWin),
            _ => (RuvaruEnding(), Galaxy.ruvaruTurnWin),
        };
        return $"FormRuinsRC_Win_{series}{ending}".Localize(
            "<Date>", GameCalendar.GameDateTxt(day),
            "<Planet>", Galaxy.IdToPlanet(Galaxy.ravuvuLanding)?.name ?? "");
    }

    /// <summary>The nearest table with a medal on it, if there is one.</summary>
    public static string? WhereMedalsWait(Player player)
    {
        MedalType[] medals = [MedalType.BossRavuvu, MedalType.BossZodire, MedalType.BossRuvaru];
        return !medals.All(player.HaveMedal) && NearestCentre(player) is { } centre
            ? "UI_WarIsOver_Medals".Localize("<Name>", centre.name, "<Star>", centre.CurrentStar.name)
            : null;
    }

    private static SpaceBase? NearestCentre(Player player) => player.CurrentStar.starDist
        .SelectMany(near => near.star.spaceBases)
        .FirstOrDefault(station => station is { shipType: TShipType.VexilCenter, isAlive: true });

    private static int RavuvuEnding() =>
        Galaxy.ravuvuSelfDestruction != 0 ? 1
        : Galaxy.ravuvuLanding != 0 ? 2
        : 3;

    private static int ZodireEnding() =>
        Galaxy.zodireLeave != 0 ? 2
        : Galaxy.zodireNewResearch != -1 && Dominators.zodire is not null ? 3
        : 1;

    private static int RuvaruEnding() =>
        Galaxy.ruvaruToStar != 0 ? 1
        : Galaxy.ruvaruWeaponLockTurn != 0 ? 2
        : Galaxy.ruvaruGrowLockTurn != 0 ? 3
        : Galaxy.ruvaruLandingLockTurn != 0 ? 4
        : Dominators.ruvaru is null ? 5
        : 1;
}
