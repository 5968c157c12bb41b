namespace Vexils.World.Ai.Strategy.Dominators;

/// <summary>How the war with each steward ended, in the words of the vexil centres.</summary>
public static class WarEndings
{
    private static Galaxy Galaxy => Galaxy.Instance;
    private static IDominatorService Dominators => ServiceLocator.Get<IDominatorService>();

    public static string Tell(RurerSeries series)
    {
        var (ending, day) = series switch
        {
            RurerSeries.Ravuvu => (RavuvuEnding(), Galaxy.ravuvuTurnWin),
            RurerSeries.Zodire => (Galaxy.zodireLeave != 0 ? 2 : 1, Galaxy.zodireTurnWin),
            _ => (RuvaruEnding(), Galaxy.ruvaruTurnWin),
        };
        return $"FormRuinsRC_Win_{series}{ending}".Localize(
            "<Date>", GameCalendar.GameDateTxt(day),
            "<Planet>", Dominators.ravuvu?.port is Planet home ? home.name : "",
            "<Star>", Dominators.ruvaru?.CurrentStar.name ?? "");
    }

    /// <summary>All three endings, what became of the stars, and the nearest table with a medal on it.</summary>
    public static string TellAll(Player player)
    {
        RurerSeries[] stewards = [RurerSeries.Ravuvu, RurerSeries.Zodire, RurerSeries.Ruvaru];
        List<string> page =
        [
            .. stewards.Select(steward => Tell(steward).Replace("\n\n", " ")),
            "UI_WarIsOver_Stars".Localize(
                "<Free>", Galaxy.CntOwnersSystem(StarOwners.Normals).ToString(),
                "<Klings>", Galaxy.CntOwnersSystem(StarOwners.Klings).ToString(),
                "<Pirates>", Galaxy.CntOwnersSystem(StarOwners.Pirates).ToString()),
        ];
        MedalType[] medals = [MedalType.BossRavuvu, MedalType.BossZodire, MedalType.BossRuvaru];
        if (!medals.All(player.HaveMedal) && NearestCentre(player) is { } centre)
            page.Add("UI_WarIsOver_Medals".Localize("<Name>", centre.name, "<Star>", centre.CurrentStar.name));
        return string.Join("\n\n", page);
    }

    private static SpaceBase? NearestCentre(Player player) => Galaxy.spaceBaseList
        .Where(station => station is { shipType: TShipType.VexilCenter, isAlive: true })
        .MinBy(station => Array.FindIndex(player.CurrentStar.starDist, entry => entry.star == station.CurrentStar));

    private static int RavuvuEnding() =>
        Galaxy.ravuvuSelfDestruction != 0 ? 1
        : Galaxy.ravuvuLanding != 0 ? 2
        : 3;

    private static int RuvaruEnding() =>
        Galaxy.ruvaruToStar != 0 ? 1
        : Galaxy.ruvaruWeaponLockTurn != 0 ? 2
        : Galaxy.ruvaruGrowLockTurn != 0 ? 3
        : Galaxy.ruvaruLandingLockTurn != 0 ? 4
        : Dominators.ruvaru is null ? 5
        : 1;
}
