namespace Vexils.World.Talks.Ports;

// Where the stewards are, and what brings the player nearer to them. It is asked again whenever the map has grown.
public sealed partial class ScienceBaseDialog
{
    public const string WhereAreStewards = "FormRuins_SB_Stewards_PlayerAsk";

    private bool OfferStewards()
    {
        if (NextChart.NearestSteward() is not { } steward)
            return false;

        Answers.Add(WhereAreStewards, () => TellOf(steward)).showForce = true;
        return true;
    }

    private void TellOf(Rurer steward)
    {
        var lair = steward.CurrentStar;
        var sky = FreeSky.Count();
        if (lair.VisibleOnMap || lair == Player.CurrentStar)
            Advise(steward, "OnMap", lair, lair.constellation);
        else if (!sky.AllowsCharting)
            Advise(steward, "Occupied", Player.CurrentStar.NearestStar(IsOccupied)!, lair.constellation,
                sky.Needed - sky.Free);
        else if (NextChart.Towards(lair.constellation) is var next && next != lair.constellation)
            Advise(steward, next.Stars.Exists(IsKlings) ? "FirstKlings" : "First", lair, next,
                lair.constellation.ChartedBefore().Count);
        else
            Advise(steward, "Chart", lair, lair.constellation);

        static bool IsOccupied(Star star) => star.VisibleOnMap && !FreeSky.IsFree(star);

        static bool IsKlings(Star star) => star.GetOwner() == StarOwners.Klings;
    }

    /// <param name="goal">A charted one can be flown to, from here and later from the journal.</param>
    private void Advise(Rurer steward, string way, Star goal, Constellation next, int count = 0)
    {
        const int RoundSum = 1000;
        var lair = steward.CurrentStar.constellation;
        int price = (NextChart.PriceOfWay(lair) + RoundSum - 1) / RoundSum * RoundSum;
        string[] tags =
        [
            "<Name>", BossKey(steward.series).Translate(), "<Sector>", lair.FName,
            "<Star>", goal.name, "<Next>", next.FName, "<Count>", $"{count}", "<Money>", $"{price}",
        ];
        bool isHere = goal == Player.CurrentStar;
        Reply(WithHouse($"FormRuins_SB_Stewards_{way}{(isHere ? "Here" : "")}".Translate(), tags));
        if (!isHere)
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
