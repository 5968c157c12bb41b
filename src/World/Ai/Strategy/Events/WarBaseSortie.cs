namespace Vexils.World.Ai.Strategy.Events;

/// <summary>A few times a year a war base far from the front musters a squadron against a hidden kling star.</summary>
internal static class WarBaseSortie
{
    private const int Period = 133;
    private const int MoneyFactor = 200;

    public static void Consider(Galaxy galaxy)
    {
        if (galaxy.turn < GameTimeConfig.Instance.DayBeforeStart
            || galaxy.turn % Period != 0
            || MyRnd.Rnd01(galaxy.SystemInBattleCount + galaxy.turn * galaxy.rnd) < 0.5f)
            return;

        if (ChooseWarBase(galaxy) is not { } warBase
            || galaxy.starList.Sum(star => star.shipTypeCount[(int)TShipType.WarBase]) < 2
            || ChooseTarget(galaxy, warBase.CurrentStar) is not { } target
            || warBase.CurrentStar.MostAdvancedResidentalPlanet() is not { owner: < OwnerType.Rurer } shipyard)
            return;

        Muster(galaxy, shipyard, warBase);
        warBase.SetFly(target, galaxy.turn + MyRnd.Rnd(30, 40, galaxy.turn + shipyard.rnd));
    }

    private static SpaceBase? ChooseWarBase(Galaxy galaxy) => galaxy.starList
        .Where(star => star.shipTypeCount[(int)TShipType.WarBase] > 0 && !star.constellation.HaveDominatorShips())
        .Where((star, index) => MyRnd.Rnd01(galaxy.turn * (galaxy.rnd + index) * star.rnd) >= 0.2f)
        .LastOrDefault()
        ?.spaceBases.Find(station => station.shipType == TShipType.WarBase);

    private static Star? ChooseTarget(Galaxy galaxy, Star from)
    {
        int farEnough = GameUtils.RoundPortionInDiapason(galaxy.techLevel, 1, 6, 30, 60);
        return galaxy.starList.Find(star =>
            !star.constellation.FVisible
            && !star.InPirateConstellation
            && star.constellation.ShipTypeCount[(int)TShipType.WarBase] == 0
            && star.status.owners == StarOwners.Klings
            && star.allActorsList.Count > 4
            && star.allActorsList.TrueForAll(actor => actor.shipType == TShipType.Rurer)
            && !galaxy.WBFlyTo(star)
            && !ServiceLocator.Get<ILiberatorService>().WarriorsFlyTo(star)
            && MyRnd.Rnd01(galaxy.rnd * galaxy.turn * star.rnd) >= 0.7f
            && Star.Distance(from, star) >= farEnough);
    }

    private static void Muster(Galaxy galaxy, Planet shipyard, SpaceBase warBase)
    {
        int size = MyRnd.Rnd(4, 6, galaxy.turn * shipyard.rnd);
        for (int i = 0; i < size && !shipyard.star.OverpopulatedForBorn; i++)
        {
            Character warrior = i == 0 && galaxy.flagmansToBuild[(int)shipyard.race] >= 1
                ? shipyard.BuyBigWarrior(MoneyFactor)
                : shipyard.BuyWarrior(MoneyFactor);
            warBase.TakeOverNewborn(warrior);
        }
    }
}
