namespace Vexils.World.Shortcuts;

public static partial class ShortcutTable
{
    private const int SentenceInDays = 100;

    private static Shortcut[] Captain =>
    [
        new("A million credits", InGame, () => Player.propMoney += 1_000_000),
        new("All the credits there can be", InGame, () => Player.propMoney = int.MaxValue),
        new("No credits", InGame, () => Player.propMoney = 0),
        new("A thousand cubits", InGame, () => Player.propPlatinum += 1000),
        new("Points for the next level of each skill", InGame, () => Player.IncPoints(
            Enum.GetValues<SkillType>().Sum(Player.NeedPointsToInkSkill), ExpType.Misc)),
        new("Nobody can hurt you", () => InGame() ?? (Player.isGod ? "Nobody can" : null),
            () => Player.SetGodMode(true)),
        new("You can be hurt again", () => InGame() ?? (Player.isGod ? null : "You can be"),
            () => Player.SetGodMode(false)),
        new("All bronze medals", InGame, () => GiveMedals(MedalStatus.Bronze)),
        new("All silver medals", InGame, () => GiveMedals(MedalStatus.Silver)),
        new("All gold medals", InGame, () => GiveMedals(MedalStatus.Gold)),
        new("The thanks of a freed star", () => InGame()
            ?? (FreePlanet() is null ? "No free planet is here" : null), ThankForFreedom),
    ];

    private static Shortcut[] Standing =>
    [
        new("The points for the next vexil rank", () => InGame()
            ?? (Player.rank == RankConfig.MaxRank ? "There is no higher rank" : null),
            () => Player.IncRankPoints(Player.NeedPointsForNewRank)),
        new("The next vexil rank", () => InGame()
            ?? (Player.rank == RankConfig.MaxRank ? "There is no higher rank" : null), RaiseRank),
        new("The points for the next clan rank", () => InGame()
            ?? (Player.pirateRank == RankConfig.MaxPirateRank ? "There is no higher rank" : null),
            () => Player.IncPirateRankPoints(Player.NeedPointsForNewPirateRank)),
        new("The next clan rank", () => InGame()
            ?? (Player.pirateRank == RankConfig.MaxPirateRank ? "There is no higher rank" : null), RaiseClanRank),
        new("Into the clan", () => InGame()
            ?? (Player.owner == OwnerType.PirateClan ? "You are in it" : null),
            () => Player.SetOwner(OwnerType.PirateClan)),
        new("Out of the clan", () => InGame()
            ?? (Player.owner == OwnerType.PirateClan ? null : "You aren't in it"),
            () => Player.SetOwner(KindCasts.RaceToOwner(Player.pilotRace))),
        new("Sentenced to prison here", () => OnPlanet()
            ?? (Player.GetIsConvicted() ? "You serve a sentence already" : null), GoToPrison),
        new("The sentence is served", () => InGame()
            ?? (Player.GetIsConvicted() ? null : "You are free"), () =>
            {
                Player.RepayConviction();
                ShowPlaceAnew();
            }),
        new("Everybody here loves you", InGame, () => SetRelations(Relation.AverageBest)),
        new("Everybody here wants you dead", InGame, () => SetRelations(Relation.AverageWar)),
    ];

    private static Shortcut[] Health =>
    [
        ..Enum.GetValues<Illness>().Where(illness => illness is > Illness.None and < Illness.EIllRadiation)
            .Select(illness => new Shortcut($"Illness or stimulant: {illness}", InGame,
                () => Player.SetInfection(illness, 100))),
        new("All illnesses", InGame, () => Infect(Illness.Slepoy, Illness.Seciyanka)),
        new("All stimulants", InGame, () => Infect(Illness.DirudSiga, Illness.Dublplex)),
        new("Radiation", InGame, () => Player.SetExtraInfection(
            IllnessConfig.EXTRA_ILL_RADIATION, 30, Infections.FullLevel, Illness.EIllRadiation)),
        new("Vizelistrata for five days", InGame, () => Player.SetInfection(Illness.Vizelistrata, 5)),
        new("In good health", InGame, () =>
        {
            Player.CureAllIllness(selfHealing: false);
            Player.CureExtraIlness(Illness.EIllRadiation, selfHealing: false);
        }),
        new("No medical insurance", InGame, () => Player.medicalInsurance = 0),
    ];

    private static void GiveMedals(MedalStatus status)
    {
        foreach (var owner in Enum.GetValues<OwnerType>())
        {
            foreach (var type in Enum.GetValues<MedalType>())
                Player.AddMedal(new MedalInfo(owner, type, status));
        }
    }

    private static Planet? FreePlanet() => Here.planetList.Find(planet => planet.inNormalOwner);

    private static void ThankForFreedom()
    {
        var planet = FreePlanet()!;
        Player.statistic.LiberationSystem[planet.owner]++;
        Player.AddActorReward(Player.CongratulationsLiberator(planet));
    }

    private static void RaiseRank()
    {
        Player.IncRankPoints(Player.NeedPointsForNewRank);
        Player.GetNewRank();
    }

    private static void RaiseClanRank()
    {
        Player.IncPirateRankPoints(Player.NeedPointsForNewPirateRank);
        Player.GetNewPirateRank();
    }

    private static void GoToPrison()
    {
        var planet = (Planet)Player.port!;
        Player.SetConvicted(SentenceInDays);
        ServiceLocator.Get<IQuestService>().AcceptPrisonQuest(Player, planet, SentenceInDays);
        Player.PrisonSetNormalRelations(planet);
        ShowPlaceAnew();
    }

    private static void SetRelations(int liking)
    {
        foreach (var planet in Here.planetList.Where(planet => planet.owner != OwnerType.None))
        {
            planet.SetRelationToVexil(Player, liking);
            planet.RecalculateRelation(Player);
        }

        foreach (var actor in Here.allActorsList.Where(actor => !actor.isPlayer))
        {
            actor.relations.SetRelationToVexil(Player, liking);
            actor.relations.CalculateToActor(Player);
        }
    }

    private static void Infect(Illness first, Illness last)
    {
        for (var illness = first; illness <= last; illness++)
            Player.SetInfection(illness, 100);
    }
}
