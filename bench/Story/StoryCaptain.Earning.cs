namespace Vexils.Bench.Story;

// Programs for one who wasn't given any: the pirates want leaven for the talking one, and the scientists sell the
// others once they have taken enough klings apart.
internal partial class StoryCaptain
{
    private const int MostYears = 10, LongestHunt = 60, FullHold = 8;

    private static bool KnowsProgram(ProgramType program) => Player.HaveProgram(program);

    public void Earn(Ending ending)
    {
        Player.ship.AddCargoHook(30, 8, OwnerType.People);
        int giveUp = Galaxy.turn + MostYears * HeadlessWorld.DaysInYear;
        while (!KnowsProgram(ProgramType.Intercom) || !KnowsProgram(ending.Program!.Value))
        {
            Require(Galaxy.turn < giveUp, $"no programs in {MostYears} years; research stands at "
                + $"{Galaxy.GetScienceResult(ending.Steward).Percent:0} %, with {Player.ship.NodesInStorage()} leaven");
            Hunt();
            HandIn(ending.Steward);
            if (!KnowsProgram(ProgramType.Intercom))
                BuyIntercom();
            SaveAndLoad();
        }

        End(ending);
    }

    /// <summary>Shoots klings where they are nearest, and takes along what is left of them.</summary>
    private void Hunt()
    {
        var ground = Player.CurrentStar.starDist.Select(near => near.star)
            .FirstOrDefault(star => Prey(star) is not null);
        if (ground is null)
        {
            PlayDay();
            return;
        }

        GoTo(ground);
        for (int day = 0; day < LongestHunt && Finds().Count < FullHold; day++)
        {
            Leave();
            if (ground.itemsDrop.Find(IsWanted) is { } crate)
                Orders.SetOrderTakeDrop(crate, withMove: true);
            else if (Prey(ground) is { } kling)
                Orders.SetOrderAttackAuto(kling);
            else
                return;
            PlayDay();
        }
    }

    private static bool IsWanted(SpaceContainer crate) => crate.item is not null && Orders.CanLift(crate.item)
        && (crate.item is UselessItem || (crate.item is Protoplasm && !KnowsProgram(ProgramType.Intercom)));

    private static Rurer? Prey(Star star) => star.allActorsList.OfType<Rurer>()
        .Where(kling => kling is { isAlive: true } && !kling.IsRurerBoss() && !kling.IsLanded())
        .MinBy(kling => kling.ship.HullSize);

    private static List<UselessItem> Finds() => [.. Player.ship.storage.HoldContents().OfType<UselessItem>()];

    private void HandIn(RurerSeries section)
    {
        Land(Nearest(TShipType.ScienceBase));
        foreach (var find in Finds())
            Orders.Do(Orders.HandingIn(find, section));

        string question = $"FormRuins_SB_Scn_PlayerBuyTech{section}";
        var talk = Receive();
        if (talk.Answers.Exists(answer => answer.key == question))
        {
            Say(talk, question, "FormRuins_SB_Scn_PlayerBuyTechOk");
        }
    }

    private void BuyIntercom()
    {
        Land(Nearest(TShipType.PirateBase));
        var talk = Receive();
        Say(talk, "FormRuins_PB_Program_PlayerAsk");
        talk.Choose(talk.GetAnswers().First(answer => answer.Subject is ProgramType.Intercom));
    }

    protected static SpaceBase Nearest(TShipType kind) => Player.CurrentStar.starDist
        .SelectMany(near => near.star.spaceBases).FirstOrDefault(station => station.shipType == kind)
        ?? throw new StoryStuckException($"there is no {kind}");
}
