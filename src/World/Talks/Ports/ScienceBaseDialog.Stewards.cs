namespace Vexils.World.Talks.Ports;

// Where the stewards are, and what brings the player nearer to them. It is asked again whenever the map has grown.
public sealed partial class ScienceBaseDialog
{
    public const string WhereAreStewards = "FormRuins_SB_Stewards_PlayerAsk";

    /// <summary>Of those at war, the one before whom the fewest constellations have to be charted.</summary>
    private static Rurer? NearestSteward()
    {
        var bosses = ServiceLocator.Get<IDominatorService>();
        return new[] { bosses.ravuvu, bosses.zodire, bosses.ruvaru }.OfType<Rurer>()
            .Where(boss => Galaxy.DominatorInWar(boss.series))
            .OrderByDescending(boss => boss.CurrentStar.VisibleOnMap)
            .ThenBy(boss => boss.CurrentStar.constellation.ChartedBefore().Count)
            .ThenBy(boss => Star.Distance(Player.CurrentStar, boss.CurrentStar))
            .FirstOrDefault();
    }

    private bool OfferStewards()
    {
        if (NearestSteward() is not { } steward)
            return false;

        Answers.Add(WhereAreStewards, () => TellOf(steward)).showForce = true;
        return true;
    }

    private void TellOf(Rurer steward)
    {
        var lair = steward.CurrentStar;
        var sky = FreeSky.Count();
        if (lair.VisibleOnMap)
            Advise(steward, "OnMap", lair, lair.constellation);
        else if (!sky.AllowsCharting)
            Advise(steward, "Occupied", Player.CurrentStar.NearestStar(IsOccupied)!, lair.constellation,
                sky.Needed - sky.Free);
        else if (lair.constellation.ChartedBefore() is { Count: > 0 } before)
            AdviseFirst(steward, before);
        else
            Advise(steward, "Chart", lair, lair.constellation);

        static bool IsOccupied(Star star) => star.VisibleOnMap && star.GetOwner() != StarOwners.Normals;
    }

    /// <summary>Of those on the way the one with the most klings, for whose scrap the scientists wait.</summary>
    private void AdviseFirst(Rurer steward, List<Constellation> before)
    {
        var next = before.Where(sector => sector.CanBePurchased())
            .OrderByDescending(sector => sector.Stars.Count(IsKlings))
            .ThenBy(sector => sector.Stars.Min(star => Star.Distance(Player.CurrentStar, star)))
            .First();
        Advise(steward, next.Stars.Exists(IsKlings) ? "FirstKlings" : "First", steward.CurrentStar, next, before.Count);

        static bool IsKlings(Star star) => star.GetOwner() == StarOwners.Klings;
    }

    /// <param name="goal">A charted one can be flown to, from here and later from the journal.</param>
    private void Advise(Rurer steward, string way, Star goal, Constellation next, int count = 0)
    {
        string[] tags =
        [
            "<Name>", BossKey(steward.series).Translate(), "<Sector>", steward.CurrentStar.constellation.FName,
            "<Star>", goal.name, "<Next>", next.FName, "<Count>", $"{count}",
        ];
        Reply(WithHouse($"FormRuins_SB_Stewards_{way}".Translate(), tags));
        if (goal != Player.CurrentStar)
            Answers.Insert(0, goal.VisibleOnMap ? RouteTo(goal) : Map());

        var journal = ServiceLocator.Get<IPlayerMessageService>();
        string key = $"{nameof(Advise)}{way}{goal.id}{next.FId}";
        if (!journal.HaveMessage(key))
            journal.AddNewsMessage($"GalaxyNews_Steward_{way}".Localize(tags), goal, key);
    }

    private Answer RouteTo(Star star) => new("FormGalaxy_HelpButCreate".Translate(), "FormGalaxy_HelpButCreate", () =>
    {
        SetFinished();
        JournalRoutes.ToStar(star);
    }) { IsMain = true, showForce = true };

    private static Answer Map() => new("UI_Talk_OpenMap".Translate(), "UI_Talk_OpenMap",
        () => Front.Flow.OpenScreen(ScreenType.GALAXY_MAP)) { IsMain = true, showForce = true };
}
